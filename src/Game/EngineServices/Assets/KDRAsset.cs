using Engine.Files;

namespace Game.EngineServices;

/// <summary>A share in something that was loaded. Whoever holds it unloads it once, and doesn't use the thing after that.</summary>
public class KDRAsset<T>(T? asset, Action? release) where T : class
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

    public override string ToString() => $"[KDRAsset-Asset:{asset}-Type:{typeof(T).Name}-Loaded:{isLoaded}";
}

/// <summary>Something that was made while the game runs, and ends with its one handle.</summary>
public sealed class KDRRuntimeAsset<T>(T asset) : KDRAsset<T>(asset, () => ContentFiles.Unload(asset)) where T : class;

public static class KDRAssetExtensions
{
    public static void UnloadSafely<T>(this KDRAsset<T>? handle) where T : class => handle?.Unload();
}
