namespace Game.EngineServices;

/// <summary>A share in something that was loaded. Whoever holds it unloads it once, and doesn't use the thing after that.</summary>
public sealed class KDRAsset<T>(T? asset, Action? release) where T : class
{
    /// <summary>Null when there was nothing to load.</summary>
    public T? asset { get; private set; } = asset;

    public bool isLoaded { get; private set; } = true;

    public void Unload()
    {
        if (!isLoaded) return;
        isLoaded = false;
        asset = null;
        release?.Invoke();
    }
}

public static class KDRAssetExtensions
{
    public static void UnloadSafely<T>(this KDRAsset<T>? handle) where T : class => handle?.Unload();
}
