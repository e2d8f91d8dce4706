namespace Game.UI;

/// <summary>Shows what another element of its size has drawn already.</summary>
public sealed class PictureCopy(LatePicture original) : RawImage
{
    protected override void LateUpdate(float seconds) => Texture = original.Texture;

    protected override void Draw(Painter painter, Color color)
    {
        if (original.Texture is { } texture) painter.Quad(painter.Pixels.Snap(Rect), texture, Part, color);
    }
}
