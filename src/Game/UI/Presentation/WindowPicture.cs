namespace Game.UI;

/// <summary>What the window has shown until now, as one flat picture. Below it everything may change at once: the player sees the
/// picture fade, and no layers that shine through each other.</summary>
internal sealed class WindowPicture : Element
{
    private readonly RenderTarget picture = Stage.Current.Painter.KeepPicture();
    private readonly Vector2 windowSize = Stage.Current.WindowSize;
    private float fadeSeconds = float.PositiveInfinity;

    public WindowPicture() => Anchor = Anchor.Fill;

    public void FadeAway(float seconds) => fadeSeconds = seconds;

    protected override void Update(float seconds)
    {
        Opacity -= seconds / fadeSeconds;
        if (Opacity <= 0) Destroy();
    }

    protected override void Draw(Painter painter)
    {
        if (Stage.WindowSize == windowSize) painter.Quad(Rect, picture, Rect.Unit, Color.White);
    }

    protected override void Destroying() => picture.Destroy();
}
