/*
 * Runs iterators in slices, where each yielded Wait says when the next slice may run. Start runs
 * the first slice at once and lists the routine only if it goes on; Advance then asks IsDue about
 * the listed ones and lets Step move them. Passes with endOfFrame false and true are both needed,
 * as neither wakes what waits for the other. Ending is only a flag, and Advance drops flagged
 * routines after its loop.
 */
namespace Engine.Scene;

/// <summary>What a routine waits for; null waits for the next frame.</summary>
public sealed class Wait
{
    private Wait() { }

    internal double Seconds { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal bool FrameEnd { get; private init; }

    /// <summary>Until the frame's late hooks have run.</summary>
    public static readonly Wait EndOfFrame = new() { FrameEnd = true };

    public static Wait ForSeconds(double seconds) => new() { Seconds = seconds };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}

/// <summary>Steps that run over several frames; they end with their node.</summary>
public sealed class Routine(Node owner, IEnumerator<Wait?> steps)
{
    internal Node Owner { get; } = owner;
    internal IEnumerator<Wait?> Steps { get; } = steps;
    internal double WakeAt;

    public bool Ended { get; internal set; }

    /// <summary>
    /// A routine that stops itself still runs on to its next yield.
    /// </summary>
    public void Stop() => Ended = true;
}

internal sealed class Routines(Stage stage)
{
    private readonly List<Routine> running = [];

    public Routine Start(Node owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, steps);
        Step(routine);
        if (!routine.Ended) running.Add(routine);
        return routine;
    }

    /// <summary>Continues what is due: at the end of the frame only those that wait for it.</summary>
    public void Advance(bool endOfFrame)
    {
        int count = running.Count; // what starts now has already made its step
        for (int i = 0; i < count; i++)
        {
            Routine routine = running[i];
            // Only destruction ends a routine here; one whose owner is merely inactive goes on.
            if (!routine.Owner.Live()) routine.Ended = true;
            if (!routine.Ended && IsDue(routine, endOfFrame)) Step(routine);
        }
        running.RemoveAll(routine => routine.Ended);
    }

    private bool IsDue(Routine routine, bool endOfFrame)
    {
        Wait? wait = routine.Steps.Current;
        // The late pass wakes EndOfFrame waits and nothing else; the normal pass skips them.
        if (endOfFrame || wait is { FrameEnd: true }) return endOfFrame && wait is { FrameEnd: true };
        if (wait is null) return true;
        if (wait.Condition is not null) return Holds(routine, wait.Condition);
        return stage.Time.GameSeconds >= routine.WakeAt;
    }

    private bool Holds(Routine routine, Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            routine.Ended = true;
            stage.Report(error, routine.Owner);
            // False keeps Advance from stepping the routine that has just ended.
            return false;
        }
    }

    private void Step(Routine routine)
    {
        try
        {
            if (!routine.Steps.MoveNext())
            {
                routine.Ended = true;
                return;
            }
        }
        catch (Exception error)
        {
            routine.Ended = true;
            stage.Report(error, routine.Owner);
            return;
        }
        // Counted in game time: ForSeconds(2) yielded at 10 is due in the first normal pass at 12
        // or later.
        routine.WakeAt = stage.Time.GameSeconds + (routine.Steps.Current?.Seconds ?? 0);
    }
}
