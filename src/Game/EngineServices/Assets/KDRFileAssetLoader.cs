namespace Game.EngineServices;

/// <summary>Loads pictures of the player's own files, each once for all that show it.</summary>
public static class KDRFileAssetLoader
{
    /// <summary>Without the file, or with a broken one, the answer holds no texture. A file that has changed is loaded
    /// anew.</summary>
    public static KDRAsset<Texture> LoadTexture(string filePath, bool repeats = false, bool hasSmallerCopies = false)
    {
        IFiles files = Stage.Current.Platform.Files;
        if (!files.Exists(filePath)) return new(null, null);
        string key = $"{filePath} {files.LastChangeUtc(filePath).Ticks}";
        return SharedAssets.Share(key, _ => Decode()) ?? new(null, null);

        Texture? Decode()
        {
            var texture = new Texture(1, 1) { Name = filePath, Repeats = repeats, HasSmallerCopies = hasSmallerCopies };
            if (ReadFile(filePath) is not { } file || !texture.Load(file)) return null;
            texture.DropPixels();
            return texture;
        }
    }

    private static byte[]? ReadFile(string filePath)
    {
        try
        {
            return Stage.Current.Platform.Files.Read(filePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            KDRLogger.LogWarning($"The picture '{filePath}' can't be read: {error.Message}");
            return null;
        }
    }
}
