namespace Game.EngineServices;

/// <summary>Counts who uses what was loaded under a key. A moment after the last one has let go of it, it is destroyed,
/// unless somebody has taken it again: a screen that opens while another one closes finds its pictures still there.</summary>
public sealed class KDRAssetReferenceCounter<T>(Action<T> doDestroyDelegate) where T : class
{
    private const float timeBeforeReferenceDestruction = 0.1f;

    private readonly Dictionary<string, Reference> assetReferences = [];
    private readonly List<Reference> oldAssetReferences = []; // the one released first comes first
    private KDRTimerBase? destructionCheckTimer;

    /// <summary>Those in use, and those that wait for their end.</summary>
    public int Count => assetReferences.Count;

    /// <summary>Null when nothing is loaded under the key.</summary>
    public T? GetReferenceAndIncrementForKey(string key)
    {
        if (!assetReferences.TryGetValue(key, out Reference? reference)) return null;
        if (reference.Users++ == 0) oldAssetReferences.Remove(reference);
        return reference.Asset;
    }

    /// <summary>Keeps what was just loaded, for its first user. A key that is taken keeps what it has.</summary>
    public void AddReferenceForKey(string key, T asset) => assetReferences.TryAdd(key, new(key, asset));

    public void DecrementReferenceForKey(string key)
    {
        if (!assetReferences.TryGetValue(key, out Reference? reference) || reference.Users == 0) return;
        if (--reference.Users > 0) return;
        reference.DestroyAt = Stage.Current.Time.RealSeconds + timeBeforeReferenceDestruction;
        oldAssetReferences.Add(reference);
        if (destructionCheckTimer is null) CheckLater();
    }

    /// <summary>Gets each key, its thing, and how many use it.</summary>
    public void ExecuteForEachReference(Action<string, T, int> action)
    {
        foreach (Reference reference in assetReferences.Values) action(reference.Key, reference.Asset, reference.Users);
    }

    private void CheckLater() => destructionCheckTimer =
        KDRTimerManager.instance?.StartCountdownTimer(timeBeforeReferenceDestruction, DestructionTimerHandler);

    private void DestructionTimerHandler(KDRTimerBase timer)
    {
        destructionCheckTimer = null;
        while (oldAssetReferences.Count > 0 && oldAssetReferences[0] is var oldest && oldest.DestroyAt <= Stage.Current.Time.RealSeconds)
        {
            oldAssetReferences.RemoveAt(0);
            assetReferences.Remove(oldest.Key);
            doDestroyDelegate(oldest.Asset);
        }
        if (oldAssetReferences.Count > 0) CheckLater();
    }

    private sealed class Reference(string key, T asset)
    {
        public string Key { get; } = key;
        public T Asset { get; } = asset;
        public int Users { get; set; } = 1;
        public double DestroyAt { get; set; }
    }
}
