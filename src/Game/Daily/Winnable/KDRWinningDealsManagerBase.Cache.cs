namespace Game.Daily;

// The deals in stock, in one list for each deal-type index.
public abstract partial class KDRWinningDealsManagerBase<T>
{
    private readonly Dictionary<int, List<KDRDealBase>> winningDealsCache = [];

    protected int MAX_CACHE_COUNT_DEFAULT { get; init; } = 1;

    protected IEnumerable<KDRDealBase> AllCachedDeals => winningDealsCache.Values.SelectMany(deals => deals);

    /// <summary>For the rules that the player has chosen.</summary>
    public abstract int GetCurrentDealTypeIndex();

    public abstract int GetDealTypeIndexFromDeal(KDRDealBase deal);

    /// <summary>Asks for the deals that are missing; they come later.</summary>
    public abstract void FillCache();

    public int GetMaxCacheCount() => MAX_CACHE_COUNT_DEFAULT;

    public void ClearCache() => winningDealsCache.Clear();

    public int GetCurrentCacheSize(int index) => CachedDeals(index).Count;

    public bool HasCachedWinningDeals() => HasCachedWinningDeals(GetCurrentDealTypeIndex());

    public bool HasCachedWinningDeals(int index) => GetCurrentCacheSize(index) > 0;

    public bool IsCacheFull() => IsCacheFull(GetCurrentDealTypeIndex());

    public bool IsCacheFull(int index) => GetCurrentCacheSize(index) >= GetMaxCacheCount();

    /// <summary>Also beyond the maximum, and a second time.</summary>
    public void AddWinningDealToCache(KDRDealBase? deal)
    {
        if (deal is null) return;
        int index = GetDealTypeIndexFromDeal(deal);
        winningDealsCache.TryAdd(index, []);
        winningDealsCache[index].Add(deal);
    }

    public bool RemoveDealFromCache(KDRDealBase deal) => winningDealsCache.GetValueOrDefault(GetDealTypeIndexFromDeal(deal))?.Remove(deal) == true;

    public bool CacheContainsDealId(KDRDealBase deal) => CachedDeals(GetDealTypeIndexFromDeal(deal)).Any(cached => cached.gameId == deal.gameId);

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        int count = 0;
        foreach (KDRDealBase deal in AllCachedDeals) writer.SaveMyDataWithPrefix(deal, string.Format(null, GetWinningDealsKey(), count++));
        writer.SetInt(GetWinningDealsCacheCountKey(), count);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        ClearCache(); // a first update that is repeated loads again
        int count = reader.GetLength(GetWinningDealsCacheCountKey(), index => string.Format(null, GetWinningDealsKey(), index) + "Type");
        for (int i = 0; i < count; i++)
        {
            KDRDealBase deal = CreateGameDeal();
            reader.LoadMyDataWithPrefix(deal, string.Format(null, GetWinningDealsKey(), i));
            if (deal.IsValidDeal()) AddWinningDealToCache(deal);
            else KDRLogger.LogError("Bad cached winning deal");
        }
    }

    /// <summary>With {0} for the deal's place.</summary>
    protected abstract string GetWinningDealsKey();

    protected abstract string GetWinningDealsCacheCountKey();

    /// <summary>An empty one, to load a stored deal into.</summary>
    protected abstract KDRDealBase CreateGameDeal();

    protected IReadOnlyList<KDRDealBase> CachedDeals(int index) => winningDealsCache.GetValueOrDefault(index) ?? [];
}
