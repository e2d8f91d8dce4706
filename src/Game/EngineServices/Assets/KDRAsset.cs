using Engine.Files;

namespace Game.EngineServices;

/// <summary>A share in something that was loaded. Whoever holds it unloads it once, and doesn't use the thing after that.</summary>
public abstract class KDRAsset<T>(T? asset, Action? release) where T : class
{
    /// <summary>Null when there was nothing to load.</summary>
    public T? asset { get; private set; } = asset;

    public bool isLoaded { get; private set; } = true;

    /// <summary>The kind of handle, and where its thing came from.</summary>
    protected abstract string Source { get; }

    public void Unload()
    {
        if (!isLoaded) return;
        isLoaded = false;
        asset = null;
        release?.Invoke();
    }

    public override string ToString() => $"[{Source}-Type:{typeof(T).Name}-Loaded:{isLoaded}";
}

public sealed class KDRAssetBundleAsset<T>(T? asset, Action? release, string srcAssetBundlePath, string srcAssetPath)
    : KDRAsset<T>(asset, release) where T : class
{
    protected override string Source => $"KDRAssetBundleAsset-BundlePath:{srcAssetBundlePath}-AssetPath:{srcAssetPath}";
}

/// <summary>Everything of one kind in a bundle; its <see cref="KDRAsset{T}.asset"/> is the first of them.</summary>
public sealed class KDRAssetBundleAllAssets<T> : KDRAsset<T> where T : class
{
    private readonly T[] all;

    public KDRAssetBundleAllAssets(T[] all, string srcAssetBundlePath)
        : base(all.FirstOrDefault(), () => Array.ForEach(all, ContentFiles.Unload)) =>
        (this.all, Source) = (all, $"KDRAssetBundleAllAssets-BundlePath:{srcAssetBundlePath}");

    public T[]? allAssets => isLoaded ? all : null;

    protected override string Source { get; }
}

public sealed class KDRResourcesAsset<T>(T asset, Action release, string resourcesPath) : KDRAsset<T>(asset, release) where T : class
{
    protected override string Source => $"KDRResourcesAsset-ResourcePath:{resourcesPath}";
}

public sealed class KDRFileLoadAsset<T>(T? asset, Action? release, string filePathCacheKey) : KDRAsset<T>(asset, release) where T : class
{
    protected override string Source => $"KDRFileLoadedAsset-FilePath:{filePathCacheKey}";
}

/// <summary>Something that was made while the game runs, and ends with its one handle.</summary>
public sealed class KDRRuntimeAsset<T>(T? made) : KDRAsset<T>(made, made is null ? null : () => ContentFiles.Unload(made)) where T : class
{
    protected override string Source => $"KDRRuntimeAsset-Asset:{asset}";
}

public static class KDRAssetExtensions
{
    public static void UnloadSafely<T>(this KDRAsset<T>? handle) where T : class => handle?.Unload();

    /// <summary>An artwork can still be drawn when its handle is gone.</summary>
    public static Artwork? TakeArtwork(this KDRAsset<Artwork>? handle)
    {
        Artwork? artwork = handle?.asset;
        handle.UnloadSafely();
        return artwork;
    }
}
