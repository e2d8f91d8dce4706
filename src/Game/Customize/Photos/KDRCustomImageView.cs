namespace Game.Customize;

/// <summary>A frame with a photo in it, as it will be saved.</summary>
public sealed class KDRCustomImageView : Element
{
    private const float ZoomOfNotch = 0.05f, ZoomOfInch = 0.25f;

    private readonly Photo photo;

    public KDRCustomImageView()
    {
        Clips = true;
        Children = [new Image { Anchor = Anchor.Fill, Color = Color.Black }, photo = new Photo { Anchor = Anchor.Fill }];
    }

    public void Show(Texture? texture, KDRImagePickerCropTransformation transformation)
    {
        (photo.Texture, photo.ToFrame) = (texture, transformation.ToMatrix());
        Stage.Mark();
    }

    /// <param name="onScale">The wheel zooms, and so do two fingers.</param>
    /// <param name="onPan">Gets the way of a drag as shares of the frame.</param>
    public void SetCallbacks(Action<float> onScale, Action<Vector2> onPan, Action onDown)
    {
        TakesInput = true;
        WheelTurned = wheel => onScale(wheel.Movement.Y * ZoomOfNotch);
        Pinched = pixels => onScale(pixels / KDRUtil.GetScreenDPI() * ZoomOfInch);
        Dragged = drag => onPan(drag.Movement / ScreenBox.Size);
        Pressed = _ => onDown();
    }

    private sealed class Photo : RawImage
    {
        public Matrix3x2 ToFrame { get; set; }

        protected override void Draw(Painter painter, Color color)
        {
            if (!Texture.Live()) return;
            Span<Vertex> corners = stackalloc Vertex[4];
            for (int i = 0; i < corners.Length; i++)
            {
                var corner = new Vector2(i / 2, i % 2);
                corners[i] = new(new(Rect.Min + Vector2.Transform(corner, ToFrame) * Size, 0), corner, color.Fade(painter.Opacity).Packed);
            }
            painter.Quad(corners, Texture);
        }
    }
}
