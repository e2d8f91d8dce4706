/*
 * Runs the script commands whose outcome depends on the screen, as iterators that Play advances by
 * one step a frame. Until, Gone, Click and Drag hand a condition to Await, which asks it again
 * each frame and meanwhile clicks an interruption that has come to rest. Clicks and drags only
 * enter the window's queue, so their effect shows after the stage has read them. A wait that fails
 * throws, and Continue logs that and drops the remaining commands.
 */
using System.Collections;
using System.Numerics;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Machine;

// The commands that wait for the screen. Each of their steps is a frame; they count the game's time, never the computer's.
public sealed partial class InputScript
{
    private const double PatienceSeconds = 120;
    /// <summary>
    /// Longer than a double click may take, so two click commands in a row on one place stay two
    /// single clicks.
    /// </summary>
    private const double RestBeforeClick = Pointer.DoubleClickSeconds + 0.05;
    private const double RestBeforeInterruption = 2; // what the script waits for comes first

    private readonly List<Target> interruptions = [];

    private IEnumerable Until(Stage stage, string wanted) => Await(() => Sight.Shows(stage, wanted), stage, $"'{wanted}' didn't appear");

    private IEnumerable Gone(Stage stage, string unwanted) => Await(() => !Sight.Shows(stage, unwanted), stage, $"'{unwanted}' didn't go");

    private IEnumerable Click(Stage stage, string wanted)
    {
        var target = new Target(wanted);
        foreach (object? frame in Await(() => target.HasRested(stage, RestBeforeClick), stage, $"'{wanted}' can't be clicked")) yield return frame;
        Click(stage, target.Place);
    }

    private IEnumerable Drag(Stage stage, int count, string fromName, string toName)
    {
        string failure = $"{count} can't be dragged from '{fromName}' to '{toName}'";
        (Vector2 start, Vector2 end) = (default, default);
        foreach (object? frame in Await(FindWay, stage, failure)) yield return frame;

        // Counted before the press, for the check at the end: 3 before and still 3 afterwards
        // means that the drag failed.
        int? before = Sight.FindPile(stage, toName)?.Count;
        Send(stage, start, InputKind.PointerMove, InputKind.PointerDown);
        yield return null;
        Send(stage, Vector2.Lerp(start, end, 0.5f), InputKind.PointerMove);
        yield return null;
        Send(stage, end, InputKind.PointerMove, InputKind.PointerUp);
        do yield return null;
        while (stage.HasInputLeft);
        if (Sight.FindPile(stage, toName)?.Count == before) throw new InvalidOperationException($"{failure}: nothing has arrived");

        bool FindWay()
        {
            if (Sight.FindGrip(stage, fromName, count) is not { } from || Sight.FindGrip(stage, toName, 0) is not { } to) return false;
            (start, end) = (from, to);
            return true;
        }
    }

    private IEnumerable Await(Func<bool> isTrue, Stage stage, string failure)
    {
        // Unread input holds back the test, because the screen doesn't show its effect yet. The
        // deadline is set at the first step: a wait begun at 10 seconds fails from 130 on.
        for (double end = now + PatienceSeconds; stage.HasInputLeft || !isTrue();)
        {
            if (now >= end) throw new TimeoutException($"{failure}. The screen shows: {string.Join(" | ", Sight.ReadTexts(stage))}");
            if (interruptions.Find(one => one.HasRested(stage, RestBeforeInterruption)) is { } answer) Click(stage, answer.Place);
            yield return null;
        }
    }

    private void Click(Stage stage, Vector2 point) => Send(stage, point, InputKind.PointerMove, InputKind.PointerDown, InputKind.PointerUp);

    /// <summary>Something to click, which is watched from frame to frame.</summary>
    private sealed class Target(string nameOrText)
    {
        private double? restsSince;

        public Vector2 Place { get; private set; }

        /// <summary>True once for each rest of that length.</summary>
        public bool HasRested(Stage stage, double seconds)
        {
            double now = stage.Time.RealSeconds;
            Vector2? found = Sight.FindPlaceToClick(stage, nameOrText);
            // A jump of more than a pixel since the last look ends the rest, so nothing is clicked
            // in flight. The time runs from the first look that finds the place unmoved.
            restsSince = found is { } place && Vector2.Distance(place, Place) <= 1 ? restsSince ?? now : null;
            Place = found ?? default;
            // Without a rest the difference is null, and comparing null gives false, hence the
            // negated form.
            if (!(now - restsSince >= seconds)) return false;
            restsSince = null;
            return true;
        }
    }
}
