using System.Numerics;

namespace Engine.Layout;

// Which clicks are meant for what they hit: those on something that the player has had the time to see there.
public sealed partial class Pointer
{
    public const double DoubleClickSeconds = 0.5;

    // what was below a screen that a click has closed is soon meant: both may have their Done in the same place
    private const double SecondsToTakeIn = 0.35;

    // who clicks sooner than that after opening a screen knows by heart what comes where
    private const double SecondsByHeart = 0.5;

    // in drag thresholds: unlike the mouse, a finger that taps again comes down some millimetres beside
    private const int SpreadOfFinger = 3;

    private Element? lastClicked;
    private Moment? lastClick;
    private double pressSeconds, pressedAfter; // noticed in this frame, but maybe older
    private double screenSeenAt; // since when the new screen's first picture is there
    private bool isPressBlind; // made long before that

    /// <summary>Went down right after a click on an element, in the same place: the second half of a double click. What has
    /// appeared there meanwhile isn't meant.</summary>
    public bool RepeatsClick => lastClick is { } first && HasStayedAt(first.Place)
        && pressedAfter - first.Seconds < (HasNewScreen ? DoubleClickSeconds : SecondsToTakeIn);

    /// <summary>A finger went down last, and neither the mouse nor a pen.</summary>
    internal bool IsFinger { get; private set; }

    /// <summary>When and where the pointer went down last, to ask <see cref="Repeats"/> later.</summary>
    public Moment LastPress => new(pressSeconds, now.PressPosition);

    /// <summary>Since the last click a screen has come that the player has yet to take in: even a slow double click on what has
    /// opened it means nothing there.</summary>
    public bool HasNewScreen
    {
        get;
        set => (field, screenSeenAt) = (value, value ? double.PositiveInfinity : 0);
    }

    /// <summary>A click, or a key that does the same, is being answered right now: what happens is the player's own wish.</summary>
    public bool IsAnswering { get; private set; }

    public void Answer(Action wish)
    {
        IsAnswering = true;
        try
        {
            wish();
        }
        finally
        {
            IsAnswering = false;
        }
    }

    /// <summary>What follows comes by itself: the player has only closed what was there before.</summary>
    public void EndAnswer() => IsAnswering = false;

    /// <summary>Both together are one double click, also when the program was held up and has noticed the second one late.</summary>
    public bool Repeats(Moment? earlier, double seconds = DoubleClickSeconds) =>
        earlier is { } first && pressedAfter - first.Seconds < seconds
        && Vector2.DistanceSquared(now.PressPosition, first.Place) <= DragThreshold * DragThreshold; // the next card of a column is near

    /// <summary>The pointer went down last where it had been before, as exactly as its kind can.</summary>
    public bool HasStayedAt(Vector2 place) =>
        Vector2.Distance(now.PressPosition, place) <= DragThreshold * (IsFinger ? SpreadOfFinger : 1);

    /// <summary>The picture of the frame before was its first one.</summary>
    private void NoteScreenSeen() => screenSeenAt = Math.Min(screenSeenAt, stage.Time.RealSeconds);

    private void NotePress()
    {
        (pressSeconds, pressedAfter) = (stage.Time.RealSeconds, stage.InputAfter);
        isPressBlind = screenSeenAt - pressedAfter > SecondsByHeart;
    }

    private void Click(Element element)
    {
        if (!IsMeant(element)) return;
        (lastClicked, lastClick, HasNewScreen) = (element, LastPress, false);
        Answer(() => element.OnClicked(now));
    }

    /// <summary>The second half of a double click is only for what took the first. A press from long before a screen's first picture, of
    /// which a program that was held up hears late, isn't for that screen.</summary>
    private bool IsMeant(Element? element) => !isPressBlind && !RepeatsClick || element is not null && element == lastClicked;

    public readonly record struct Moment(double Seconds, Vector2 Place);
}
