namespace Game.Customize;

/// <summary>A table, cut and turned for the element as it is for the window.</summary>
public sealed class BackgroundPicture : Element
{
    private readonly LatePicture image;
    private KDRBackgroundDefinition? shown;
    private bool isLoaded;

    public BackgroundPicture() => image = Add(new LatePicture());

    public float Corner { init => image.Corner = value; }

    /// <summary>Only what lies around this point of the picture, so many times larger than for a window.</summary>
    public (Vector2 Middle, float Zoom)? Detail { get; init; }

    /// <summary>The earlier one stays until this one is drawn.</summary>
    public void Show(KDRBackgroundDefinition? background) => (shown, isLoaded) = (background, false);

    protected override void Enabled() => isLoaded &= shown?.ShouldReloadBackground() != true;

    protected override void Update(float seconds)
    {
        Vector2 size = Size;
        bool isTurned = shown?.RotateBackgroundIfNeeded(size.X, size.Y) == true;
        if (isTurned) size = new(size.Y, size.X);
        if (isLoaded && image.Size == size) return;

        (image.Size, image.LocalEuler, isLoaded) = (size, new(0, 0, isTurned ? -90 : 0), true);
        if (shown is not { } table)
        {
            image.Clear();
            return;
        }
        Artwork? artwork = table.LoadDefaultAsset(size).TakeArtwork(); // the player's photo has a file for each shape of the window
        image.Color = table.backgroundTint;
        image.ShowNext((width, height) => artwork?.Draw(FindPart(table, width, height), width, height, table.KeepsProportions));
    }

    private Rect FindPart(KDRBackgroundDefinition table, float width, float height)
    {
        Rect part = table.GetUVRectForBackground(width, height);
        if (Detail is not var (middle, zoom)) return part;
        Vector2 size = part.Size / zoom;
        return new(Vector2.Clamp(middle - size / 2, Vector2.Zero, Vector2.One - size), size);
    }
}
