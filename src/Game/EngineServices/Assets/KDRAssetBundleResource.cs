namespace Game.EngineServices;

/// <summary>Loads a thing when it is first needed, and keeps it until it is told to let it go.</summary>
public sealed class KDRAssetBundleResource<T> where T : class
{
    private KDRAsset<T>? assetContainer;

    public bool isLoaded => assetContainer is not null;

    /// <summary>Null, and an error in the log, when it can't be loaded.</summary>
    public T? GetAsset(KDRAssetBundleResourceDefinition? definition)
    {
        if (assetContainer?.asset is { } asset && asset is not ILiving { Destroyed: true }) return asset;
        if (definition is null)
        {
            KDRLogger.LogError("Unable to load asset. KDRAssetBundleResourceDefinition is null.");
            return null;
        }
        UnloadIfNeeded();
        assetContainer = definition.LoadAsset<T>();
        if (assetContainer?.asset is { } loaded) return loaded;

        UnloadIfNeeded();
        KDRLogger.LogErrorFormat("Unable to load asset ({0}) from AssetBundle ({1})", definition.resourceName, definition.assetBundleName);
        return null;
    }

    public void UnloadIfNeeded()
    {
        assetContainer.UnloadSafely();
        assetContainer = null;
    }
}
