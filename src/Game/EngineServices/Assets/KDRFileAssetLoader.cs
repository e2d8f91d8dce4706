namespace Game.EngineServices;

/// <summary>Loads pictures of the player's own files, each once for all that show it.</summary>
public static class KDRFileAssetLoader
{
    private static SharedAssets Loaded => Stage.Current.Shared<LoadedAssets>();

    /// <summary>Without the file, or with a broken one, the answer holds no texture. A file that has changed is loaded
    /// anew.</summary>
    public static KDRFileLoadAsset<Texture> LoadTexture(string filePath, bool repeats = false, bool hasSmallerCopies = false)
    {
        IFiles files = Stage.Current.Platform.Files;
        if (!files.Exists(filePath)) return new(null, null, "");
        string key = $"{filePath} {files.LastChangeUtc(filePath).Ticks}";
        var share = Loaded.Share(key, _ => Decode());
        return new(share?.Asset, share?.Release, key);

        Texture? Decode()
        {
            var texture = new Texture(1, 1) { Name = filePath, Repeats = repeats, HasSmallerCopies = hasSmallerCopies };
            if (ReadFile(filePath) is not { } file || !texture.Load(file)) return null;
            texture.DropPixels();
            return texture;
        }
    }

    /// <summary>To be drawn in any size. Without the file the answer holds nothing.</summary>
    public static KDRFileLoadAsset<Artwork> LoadArtwork(string filePath)
    {
        IFiles files = Stage.Current.Platform.Files;
        return new(files.Exists(filePath) ? new Artwork(filePath, files.Read) : null, null, filePath);
    }

    public static void DebugOutputLoadedAssets() => Loaded.WriteToLog($"KDRFileAssetLoader - Assets: {Loaded.Count}");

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

    private sealed class LoadedAssets : SharedAssets;
}
