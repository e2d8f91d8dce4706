namespace Game.UI;

/// <summary>Lies over a popup until the player has seen it for a moment, and takes the clicks that were meant for something else.</summary>
internal sealed class PopupShield : Element
{
    public const float Seconds = Motion.PanelIn + 0.5f;

    private const float BeyondSafeArea = 2; // as large as the dimmer

    private readonly int firstFrame = Stage.Current.Time.FrameNumber;
    private float secondsLeft = Seconds;

    public PopupShield()
    {
        (Name, Anchor, Scale, TakesInput) = ("Shield", Anchor.Fill, BeyondSafeArea, true);
        Pressed = _ => Stage.Pointer.Select(Parent?.Find<InputField>(withInactive: false)); // which goes on taking the keys
    }

    protected override void Update(float seconds)
    {
        if (Stage.Time.FrameNumber <= firstFrame + 1) return; // these seconds, at a start many, have passed before its first picture was there
        if (Parent is Element { Opacity: 0 }) return; // another panel takes its place
        secondsLeft -= seconds;
        if (secondsLeft <= 0) Destroy();
    }
}
