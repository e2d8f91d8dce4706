namespace Game.LevelMap;

/// <summary>What the window has shown until now, as one flat picture. The layers of a map would shine through each other if each of
/// them faded by itself.</summary>
internal sealed class WindowPicture : Element
{
    private readonly RenderTarget picture = Stage.Current.Painter.KeepPicture();

    public WindowPicture() => Anchor = Anchor.Fill;

    protected override void Draw(Painter painter) => painter.Quad(Rect, picture, Rect.Unit, Color.White);

    protected override void Destroying() => picture.Destroy();
}
