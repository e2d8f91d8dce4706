namespace Game.CardGame;

/// <summary>Whatever lies on the table comes from a shipped drawing, or from a picture file of the player.</summary>
internal static class TablePicture
{
    /// <summary>At once. Drawings get the given size, files keep their own.</summary>
    public static KDRAsset<Texture> Load(string path, Vector2 pixels)
    {
        if (Path.HasExtension(path)) return KDRFileAssetLoader.LoadTexture(path);
        (int width, int height) = (Math.Max(1, (int)pixels.X), Math.Max(1, (int)pixels.Y));
        return new KDRRuntimeAsset<Texture>(Draw(Stage.Current.Platform.Files, path, Rect.Unit, width, height)?.ToTexture());
    }

    /// <summary>Callable from any thread. Null for what is missing or broken.</summary>
    /// <param name="path">Files of the player have an extension, drawings have none.</param>
    /// <param name="part">From (0, 0) at the lower left to (1, 1).</param>
    /// <param name="keepsProportions">A file is cut to the wanted proportions, not stretched.</param>
    public static Picture? Draw(IFiles files, string path, Rect part, int width, int height, bool keepsProportions = false)
    {
        bool isPhoto = Path.HasExtension(path);
        try
        {
            if ((isPhoto ? files.Read(path) : files.ReadContent($"art/{path}.svg")) is not { } file) return null;
            if (isPhoto) return PictureFile.TryRead(file, out Picture? photo) ? photo.Stretch(keepsProportions ? Middle(photo) : part, width, height) : null;
            return VectorArt.TryRead(file, out VectorArt? art) ? art.DrawPart(part, width, height) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }

        Rect Middle(Picture photo) => Rect.Unit.Fit(new((float)width / photo.Width, (float)height / photo.Height));
    }
}
