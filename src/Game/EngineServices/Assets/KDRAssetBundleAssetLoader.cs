using Engine.Files;

namespace Game.EngineServices;

/// <summary>Loads things that are shipped together, in one of the folders of drawings.</summary>
public static class KDRAssetBundleAssetLoader
{
    private static SharedAssets Loaded => Stage.Current.Shared<LoadedAssets>();

    /// <summary>Null, and an error in the log, when there is no such bundle. A thing that the bundle lacks gives a handle
    /// that holds nothing.</summary>
    public static KDRAssetBundleAsset<T>? LoadAsset<T>(string bundlePath, string assetPath) where T : class
    {
        var share = Loaded.Share($"{GetAssetBundlePathForCurrentPlatform(bundlePath)}/{assetPath}", ContentFiles.Load<T>);
        if (share is null && !HasBundle(bundlePath)) return null;
        return new(share?.Asset, share?.Release, bundlePath, assetPath);
    }

    /// <summary>Everything of one kind in a bundle; null when there is nothing.</summary>
    public static KDRAssetBundleAllAssets<T>? LoadAllAssetsFromBundle<T>(string bundlePath) where T : class
    {
        if (!HasBundle(bundlePath)) return null;
        T[] all = ContentFiles.LoadAll<T>(GetAssetBundlePathForCurrentPlatform(bundlePath));
        return all.Length == 0 ? null : new(all, bundlePath);
    }

    /// <summary>Below the content folder; the same on every system.</summary>
    public static string GetAssetBundlePathForCurrentPlatform(string bundlePath) => $"art/{bundlePath}";

    public static void DebugOutputLoadedAssets() => Loaded.WriteToLog($"KDRAssetBundleAssetLoader - OpenAssets: {Loaded.Count}");

    private static bool HasBundle(string bundlePath)
    {
        bool exists = Stage.Current.Platform.Files.ListContent(GetAssetBundlePathForCurrentPlatform(bundlePath)).Count > 0;
        if (!exists) KDRLogger.LogErrorFormat("AssetBundleLoader.Load() - Unable to load asset bundle from path: {0}", bundlePath);
        return exists;
    }

    private sealed class LoadedAssets : SharedAssets;
}
