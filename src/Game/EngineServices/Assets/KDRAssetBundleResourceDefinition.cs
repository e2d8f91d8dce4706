/*
 * Names a resource by its bundle and its own name, and loads it through KDRAssetBundleAssetLoader.
 * The typed records settle what kind of thing is loaded, so their callers need no type argument. A
 * definition keeps nothing that it loads: the caller owns the handle and must unload it.
 */
namespace Game.EngineServices;

/// <summary>Names a thing in a bundle.</summary>
public record KDRAssetBundleResourceDefinition(string assetBundleName, string resourceName)
{
    private const string NoBundle = "None";

    /// <summary>
    /// Ask this before loading where a name may be unset, since LoadAsset refuses only empty names
    /// and passes "None" on.
    /// </summary>
    public bool IsSet() => assetBundleName is not ("" or NoBundle) && resourceName.Length > 0;

    /// <summary>
    /// A missing bundle gives null, but a missing resource in an existing bundle gives a handle
    /// whose asset is null, so check both.
    /// </summary>
    public KDRAsset<T>? LoadAsset<T>() where T : class
    {
        if (assetBundleName.Length > 0 && resourceName.Length > 0)
            return KDRAssetBundleAssetLoader.LoadAsset<T>(assetBundleName, resourceName);
        KDRLogger.LogError($"Failed to load asset. {(assetBundleName.Length == 0 ? "AssetBundle" : "Resource")} name was null.");
        return null;
    }
}

public record KDRAssetBundleResourceDefinitionTyped<T>(string assetBundleName, string resourceName)
    : KDRAssetBundleResourceDefinition(assetBundleName, resourceName) where T : class
{
    public KDRAsset<T>? LoadAsset() => LoadAsset<T>();
}

public sealed record KDRAssetBundleTextureResourceDefinition(string assetBundleName, string resourceName)
    : KDRAssetBundleResourceDefinitionTyped<Texture>(assetBundleName, resourceName);

public sealed record KDRAssetBundleSpriteResourceDefinition(string assetBundleName, string resourceName)
    : KDRAssetBundleResourceDefinitionTyped<Sprite>(assetBundleName, resourceName);

/// <summary>Names a configuration, which is loaded as its text.</summary>
public sealed record KDRAssetBundleConfigResourceDefinition(string assetBundleName, string resourceName)
    : KDRAssetBundleResourceDefinitionTyped<string>(assetBundleName, resourceName);
