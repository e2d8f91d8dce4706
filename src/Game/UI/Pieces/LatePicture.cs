namespace Game.UI;

/// <summary>A picture that another thread draws in the pixels of the element, and again when their number changes. Until then the
/// earlier one is stretched.</summary>
public class LatePicture : RawImage
{
    private Func<int, int, Picture?>? painter;
    private Action? onMissing;
    private Task<Picture?>? drawing;
    private Vector2 drawnSize;

    /// <summary>Of the picture in the element's pixels; more for one that is enlarged.</summary>
    public float Sharpness { get; set; } = 1;

    /// <summary>Canvas units.</summary>
    public float Corner { get; set; }

    /// <param name="draw">Gets width and height, on another thread.</param>
    public void Show(Func<int, int, Picture?>? draw, Action? missing = null)
    {
        (painter, onMissing, drawing, drawnSize) = (draw, missing, null, default);
        Replace(null);
    }

    /// <summary>Stretched over the element.</summary>
    public void Show(Artwork? artwork) => Show(artwork is null ? null : (width, height) => artwork.Draw(Rect.Unit, width, height));

    /// <param name="drawing">Such as "cards/shadow".</param>
    public void Show(string drawing) => Show(Artwork.OfDrawing(Stage.Platform.Files, drawing));

    /// <summary>A picture file of the player's, as large as it fits into the element.</summary>
    public void ShowWhole(string file) => Show(new Artwork(file, Stage.Platform.Files.Read).DrawWhole);

    /// <summary>The earlier picture stays until this one is there.</summary>
    public void ShowNext(Func<int, int, Picture?> draw) => (painter, drawnSize) = (draw, default);

    public void ShowNext(Artwork? artwork)
    {
        if (artwork is null) Clear();
        else ShowNext((width, height) => artwork.Draw(Rect.Unit, width, height));
    }

    public void Clear() => Show(draw: null);

    protected override void Enabled() => Stage.Painter.FinishingPictures += FinishDrawing;

    protected override void Disabled() => Stage.Painter.FinishingPictures -= FinishDrawing;

    protected override void Destroying() => Replace(null);

    protected override void LateUpdate(float seconds)
    {
        if (drawing is { IsCompleted: true }) Finish();
        if (drawing is not null) KDRGameManagerBase.instance?.ResetFrameRateLimiterTimer(Motion.PanelIn);
        else StartDrawingIfOutdated();
    }

    protected override void Draw(Painter painter, Color color)
    {
        if (Texture is not null) base.Draw(painter, color);
    }

    private static float PixelsPerUnit => Stage.Current.WindowSize.Y / ScreenFit.CanvasSize.Y;

    private Vector2 WantedSize => Vector2.Round(Size * PixelsPerUnit * Sharpness);

    /// <summary>Shows the right picture at once.</summary>
    private void FinishDrawing()
    {
        Finish();
        StartDrawingIfOutdated();
        Finish();
    }

    private void StartDrawingIfOutdated()
    {
        if (painter is not null && Stage.Platform.Graphics.DrawsPictures && WantedSize is { X: >= 1, Y: >= 1 } size && size != drawnSize)
            StartDrawing(painter, size);
    }

    private void StartDrawing(Func<int, int, Picture?> draw, Vector2 size)
    {
        drawnSize = size;
        float corner = Corner * PixelsPerUnit * Sharpness;
        drawing = Task.Run(() =>
        {
            Picture? picture = draw((int)size.X, (int)size.Y);
            if (picture is null || corner == 0) return picture;
            using var rounded = new Collage(picture.Width, picture.Height, corner: corner);
            return rounded.Add(picture).ToPicture();
        });
    }

    private void Finish()
    {
        if (drawing is not { } done) return;
        drawing = null;
        Replace(done.Result is { } picture ? new Texture(picture.Width, picture.Height, picture.Pixels) { HasSmallerCopies = Sharpness > 1 } : null);
        if (Texture is not null) return;
        painter = null; // it isn't tried again
        onMissing?.Invoke();
    }

    private void Replace(Texture? texture)
    {
        Texture?.Destroy();
        Texture = texture;
        texture?.DropPixels();
    }
}
