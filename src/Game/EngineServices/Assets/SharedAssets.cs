using Engine.Files;

namespace Game.EngineServices;

/// <summary>What one loader of the running game has loaded.</summary>
internal abstract class SharedAssets
{
    private readonly KDRAssetReferenceCounter<object> counter = new(ContentFiles.Unload);

    public int Count => counter.Count;

    /// <summary>A share in what is loaded under the path already, or in what the function loads now. Null when that is
    /// nothing.</summary>
    public (T Asset, Action Release)? Share<T>(string path, Func<string, T?> load) where T : class
    {
        string key = $"{path} as {typeof(T).Name}";
        if (counter.GetReferenceAndIncrementForKey(key) is not T asset)
        {
            if (load(path) is not { } loaded) return null;
            counter.AddReferenceForKey(key, asset = loaded);
        }
        return (asset, () => counter.DecrementReferenceForKey(key));
    }

    /// <summary>For the search for a handle that is never unloaded.</summary>
    public void WriteToLog(string heading)
    {
        List<string> lines = [heading];
        counter.ExecuteForEachReference((key, asset, users) => lines.Add($"Asset: {key} Type: {asset.GetType().Name} RefCount: {users}"));
        Stage.Current.Platform.Log.Write(LogLevel.Info, string.Join(Environment.NewLine, lines));
    }
}
