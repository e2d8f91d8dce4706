namespace Game.Customize;

/// <summary>A table, cut and turned for the element as it is for the window.</summary>
public sealed class BackgroundPicture : Element
{
    private readonly LatePicture image;
    private KDRBackgroundDefinition? shown;
    private bool isLoaded;

    public BackgroundPicture() => image = Add(new LatePicture());

    public float Corner { init => image.Corner = value; }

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
        image.ShowNext((width, height) => artwork?.Draw(table.GetUVRectForBackground(width, height), width, height, table.KeepsProportions));
    }
}
