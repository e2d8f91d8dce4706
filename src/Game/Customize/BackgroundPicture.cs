namespace Game.Customize;

/// <summary>A table, cut and turned for the element as it is for the window.</summary>
public sealed class BackgroundPicture : Element
{
    private readonly LatePicture image;
    private KDRBackgroundDefinition? shown;
    private string? shownPath;

    public BackgroundPicture() => image = Add(new LatePicture());

    public float Corner { init => image.Corner = value; }

    public void Show(KDRBackgroundDefinition? background) => (shown, shownPath) = (background, null);

    protected override void Update(float seconds)
    {
        Vector2 size = Size;
        bool isTurned = shown?.RotateBackgroundIfNeeded(size.X, size.Y) == true;
        if (isTurned) size = new(size.Y, size.X);
        if (shownPath is not null && image.Size == size) return;

        (image.Size, image.LocalEuler) = (size, new(0, 0, isTurned ? -90 : 0));
        string path = shown?.GetPath() ?? ""; // the player's photo has a file for each shape of the window
        if (path == shownPath) return;
        shownPath = path;
        if (shown is not { } table)
        {
            image.Clear();
            return;
        }
        IFiles files = Stage.Platform.Files;
        image.Color = table.backgroundTint;
        image.Show((width, height) => TablePicture.Draw(files, path, table.GetUVRectForBackground(width, height), width, height, table.KeepsProportions));
    }
}
