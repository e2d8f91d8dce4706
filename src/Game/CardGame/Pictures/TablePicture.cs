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
        if (!Path.HasExtension(path))
            return Read(() => files.ReadContent($"art/{path}.svg")) is { } file && VectorArt.TryRead(file, out VectorArt? art) ? art.DrawPart(part, width, height) : null;
        if (ReadPhoto(files, path) is not { } photo) return null;
        return photo.Stretch(keepsProportions ? Rect.Unit.Fit(new((float)width / photo.Width, (float)height / photo.Height)) : part, width, height);
    }

    /// <summary>A file of the player's, neither cut nor stretched: what it leaves free is transparent.</summary>
    public static Picture? DrawWhole(IFiles files, string path, int width, int height)
    {
        if (ReadPhoto(files, path) is not { } photo) return null;
        using var collage = new Collage(width, height);
        return collage.Add(photo, Rect.Unit.Fit(new((float)photo.Width / width, (float)photo.Height / height))).ToPicture();
    }

    private static Picture? ReadPhoto(IFiles files, string path) =>
        Read(() => files.Read(path)) is { } file && PictureFile.TryRead(file, out Picture? photo) ? photo : null;

    private static byte[]? Read(Func<byte[]?> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
