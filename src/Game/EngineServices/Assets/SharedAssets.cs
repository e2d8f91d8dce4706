using Engine.Files;

namespace Game.EngineServices;

/// <summary>What the running game has loaded, whichever loader it came through.</summary>
public sealed class SharedAssets
{
    private readonly KDRAssetReferenceCounter<object> counter = new(ContentFiles.Unload);

    /// <summary>A share in what is loaded under the key already, or in what the function loads now. Null when that is
    /// nothing.</summary>
    internal static KDRAsset<T>? Share<T>(string path, Func<string, T?> load) where T : class
    {
        KDRAssetReferenceCounter<object> counter = Stage.Current.Shared<SharedAssets>().counter;
        string key = $"{typeof(T).Name} {path}";
        if (counter.GetReferenceAndIncrementForKey(key) is not T asset)
        {
            if (load(path) is not { } loaded) return null;
            counter.AddReferenceForKey(key, asset = loaded);
        }
        return new(asset, () => counter.DecrementReferenceForKey(key));
    }

    /// <summary>For the search for a handle that is never unloaded.</summary>
    public static void DebugOutputLoadedAssets() => Stage.Current.Shared<SharedAssets>().counter.ExecuteForEachReference((key, asset, users) =>
        Stage.Current.Platform.Log.Write(LogLevel.Info, $"Asset: {key} Type: {asset.GetType().Name} RefCount: {users}"));
}
