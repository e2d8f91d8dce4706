namespace Game.CardGame;

/// <summary>The picture under the cards, drawn on another thread for the size of the window. The old one stays, stretched if the
/// size has changed, until the new one is ready.</summary>
public sealed class KDRBackground : MeshNode
{
    // in larger windows the picture is enlarged a little
    private const float MostPixels = 5.5e6f;
    private const float RestSeconds = 0.2f;
    private const int FramesAfterResize = 60;
    private const float FootShare = 0.09f; // of the height

    private readonly Camera camera;
    private KDRBackgroundDefinition? shown;
    private Task<(Picture Picture, Color Edge, Color Foot)?>? drawing;
    private int framesToWait;
    private bool isOutdated;
    private float restedSeconds;
    private Vector2 size;

    /// <param name="camera">Shows the table's colour where no picture is while the window is resized.</param>
    public KDRBackground(Camera camera)
    {
        this.camera = camera;
        camera.Background = edgeColor;
        Mesh = KDRUtil.CreateSimpleQuadMesh(0, 0);
        Mesh.Fill(Color.White);
    }

    /// <summary>The one shown or about to be.</summary>
    public KDRBackgroundDefinition? bgDefinition { get; private set; }

    /// <summary>Called a frame after it has turned out that a chosen table has no picture. The earlier one stays.</summary>
    public Action? Failed { get; set; }

    public bool IsDrawing => drawing is not null;

    /// <summary>The colour at the picture's edge.</summary>
    public Color edgeColor { get; private set; } = Tones.Felt.Now;

    /// <summary>The colour below the toolbar.</summary>
    public Color footColor { get; private set; } = Tones.Felt.Now;

    /// <param name="frames">After so many frames it is there at the latest.</param>
    public void ChangeBackground(KDRBackgroundDefinition definition, int frames)
    {
        bgDefinition = definition;
        StartDrawing(definition, frames);
    }

    /// <summary>Covers a window of so many pixels. The definition may have another picture for them.</summary>
    public void SetBackgroundDimensions(float width, float height)
    {
        if (size == new Vector2(width, height) && bgDefinition?.ShouldReloadBackground() != true) return;
        size = new(width, height);
        isOutdated = bgDefinition is not null;
        restedSeconds = 0;
        Fit();
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (drawing is not null && (drawing.IsCompleted || --framesToWait <= 0)) TakePicture();
        if (!isOutdated || bgDefinition is null) return;
        restedSeconds += timeVals.deltaRealTime;
        if (restedSeconds >= RestSeconds) StartDrawing(bgDefinition, FramesAfterResize);
    }

    /// <summary>Shows the right picture at once.</summary>
    public void FinishDrawing()
    {
        if (drawing is null && isOutdated) StartDrawing(bgDefinition!, frames: 0);
        if (drawing is not null) TakePicture();
    }

    protected override void Draw(Painter painter)
    {
        if (drawing is not null && framesToWait == 0) TakePicture(); // the first one is needed at once
        if (Material is not null) base.Draw(painter);
    }

    private void Fit()
    {
        bool isTurned = bgDefinition?.RotateBackgroundIfNeeded(size.X, size.Y) == true;
        LocalRotation = Angles.FromEuler(new(0, 0, isTurned ? -90 : 0));
        KDRUtil.SetQuadMeshSize(Mesh!, isTurned ? size.Y : size.X, isTurned ? size.X : size.Y);
    }

    private void StartDrawing(KDRBackgroundDefinition definition, int frames)
    {
        framesToWait = frames;
        isOutdated = false;
        Vector2 shown = definition.RotateBackgroundIfNeeded(size.X, size.Y) ? new(size.Y, size.X) : size;
        Vector2 pixels = shown * Math.Min(1, MathF.Sqrt(MostPixels / (size.X * size.Y)));
        Rect part = definition.GetUVRectForBackground(shown.X, shown.Y);
        Artwork? artwork = definition.LoadDefaultAsset(pixels).TakeArtwork();
        (int width, int height) = (Math.Max(1, (int)pixels.X), Math.Max(1, (int)pixels.Y));
        drawing = Task.Run<(Picture, Color, Color)?>(() => artwork?.Draw(part, width, height, definition.KeepsProportions) is { } picture
            ? (picture, FindMean(picture, 0, 1, picture.Height), FindMean(picture, width / 4, width - width / 4, Math.Max(1, (int)(height * FootShare))))
            : null);
    }

    private void TakePicture()
    {
        Task<(Picture, Color, Color)?> done = drawing!;
        drawing = null; // also when it has failed
        if (done.Result is not var (picture, edge, foot))
        {
            KDRLogger.LogError($"The background '{bgDefinition?.name}' is missing or broken");
            if (shown != bgDefinition && Failed is not null) Stage.Post(Failed);
            bgDefinition = shown = shown == bgDefinition ? null : shown; // it isn't tried again
            isOutdated &= bgDefinition is not null;
            return;
        }
        shown = bgDefinition;
        SetBackgroundTexture(picture.ToTexture(), bgDefinition!.backgroundTint);
        camera.Background = edgeColor = edge * bgDefinition.backgroundTint;
        footColor = foot * bgDefinition.backgroundTint;
        Fit();
    }

    /// <summary>The mean of the pixels in some columns of the lowest rows.</summary>
    private static Color FindMean(Picture picture, int left, int right, int rows)
    {
        Vector3 sum = default;
        for (int row = 0; row < rows; row++)
            for (int i = (row * picture.Width + left) * 4; i < (row * picture.Width + right) * 4; i += 4)
                sum += new Vector3(picture.Pixels[i], picture.Pixels[i + 1], picture.Pixels[i + 2]);
        Vector3 mean = sum / (rows * (right - left)) / byte.MaxValue;
        return new(mean.X, mean.Y, mean.Z);
    }

    private void SetBackgroundTexture(Texture texture, Color tint)
    {
        texture.DropPixels();
        Material?.Texture?.Destroy();
        Material = new() { Texture = texture, Color = tint, Blends = false };
    }
}
