namespace Game.UI;

/// <summary>Lies over a popup until the player has seen it for a moment, and takes the clicks that were meant for something else.</summary>
internal sealed class PopupShield : Element
{
    public const float Seconds = Motion.PanelIn + 0.5f;

    private const float BeyondSafeArea = 2; // as large as the dimmer

    private readonly int firstFrame = Stage.Current.Time.FrameNumber;
    private float secondsLeft = Seconds;

    /// <param name="mustBeRead">A hand that only goes on clicking where it was isn't reading yet, and waits anew. One that has moved to a
    /// button is.</param>
    public PopupShield(bool mustBeRead = false)
    {
        (Name, Anchor, Scale, TakesInput) = ("Shield", Anchor.Fill, BeyondSafeArea, true);
        Vector2 hand = Stage.Pointer.PressPosition;
        Pressed = _ =>
        {
            if (mustBeRead && Stage.Pointer.HasStayedAt(hand)) secondsLeft = Seconds;
            Stage.Pointer.Select(Parent?.Find<InputField>(withInactive: false)); // a click on it is meant, however early
        };
    }

    protected override void Update(float seconds)
    {
        if (Stage.Time.FrameNumber <= firstFrame + 1) return; // these seconds, at a start many, have passed before its first picture was there
        if (Parent is Element { Opacity: 0 }) return; // another panel takes its place
        secondsLeft -= seconds;
        if (secondsLeft <= 0) Destroy();
    }
}
