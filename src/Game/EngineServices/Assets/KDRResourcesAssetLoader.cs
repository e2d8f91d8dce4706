using Engine.Files;

namespace Game.EngineServices;

/// <summary>Loads shipped files, each once for all that use it.</summary>
public static class KDRResourcesAssetLoader
{
    private const string RESOURCES_PREFIX = "Resources/";

    private static SharedAssets Loaded => Stage.Current.Shared<LoadedAssets>();

    /// <summary>Null, and an error in the log, when there is nothing of this kind.</summary>
    /// <param name="assetPath">Below the content folder, with or without extension.</param>
    public static KDRResourcesAsset<T>? LoadAsset<T>(string? assetPath) where T : class
    {
        string? path = GetResourcesPath(assetPath);
        if (path is null) return null;
        if (Loaded.Share(path, ContentFiles.Load<T>) is var (asset, release)) return new(asset, release, path);
        KDRLogger.LogError("KDRResourcesAssetLoader - Unable to load asset from Resources path: " + path);
        return null;
    }

    public static void DebugOutputLoadedAssets() => Loaded.WriteToLog($"KDRResourcesAssetLoader - Assets: {Loaded.Count}");

    /// <summary>The part behind "Resources/", if the path has that.</summary>
    internal static string? GetResourcesPath(string? fullAssetPath)
    {
        if (string.IsNullOrEmpty(fullAssetPath)) return null;
        int prefix = fullAssetPath.IndexOf(RESOURCES_PREFIX, StringComparison.Ordinal);
        return prefix < 0 ? fullAssetPath : fullAssetPath[(prefix + RESOURCES_PREFIX.Length)..];
    }

    private sealed class LoadedAssets : SharedAssets;
}
