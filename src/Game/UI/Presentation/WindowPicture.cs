namespace Game.UI;

/// <summary>What the window has shown until now, as one flat picture. Below it everything may change at once: the player sees the
/// picture fade, and no layers that shine through each other.</summary>
internal sealed class WindowPicture : Element
{
    private const float LargestStep = 0.2f; // of the fade: the first frame of a new screen may be long, and would swallow it

    private readonly RenderTarget picture = Stage.Current.Painter.KeepPicture();
    private readonly int firstFrame = Stage.Current.Time.FrameNumber;
    private float fadeSeconds, share;

    public WindowPicture() => Anchor = Anchor.Fill;

    /// <summary>Taken in this frame.</summary>
    public bool IsNew => firstFrame == Stage.Time.FrameNumber;

    /// <summary>Whether the fade may begin.</summary>
    public Func<bool>? IsReady { get; init; }

    public void FadeAway(float seconds) => fadeSeconds = seconds;

    protected override void Update(float seconds)
    {
        if (share == 0 && IsReady?.Invoke() == false) return;
        share = Math.Min(1, share + Math.Min(seconds / fadeSeconds, LargestStep));
        Opacity = 1 - Motion.InOut(share);
        if (share == 1) Destroy();
    }

    protected override void Draw(Painter painter)
    {
        if (Stage.WindowSize == new Vector2(picture.Width, picture.Height)) painter.Quad(Rect, picture, Rect.Unit, Color.White);
    }

    protected override void Destroying() => picture.Destroy();
}
