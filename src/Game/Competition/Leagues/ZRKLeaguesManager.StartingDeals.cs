namespace Game.Competition;

// Until his first game is completed, a new player gets deals and opponents that were chosen for him.
public partial class ZRKLeaguesManager
{
    private int nextLeaguesStartingDealsIndex;

    public IReadOnlyList<ZRKDealAsset> leaguesStartingDeals { get; init; } = [];

    private ZRKDealAsset? NextStartingDeal => leaguesStartingDeals.ElementAtOrDefault(nextLeaguesStartingDealsIndex);

    public bool ShouldGiveStartingDeal() => NextStartingDeal is not null && !HasSuspendedLeaguesGameSaved();

    /// <summary>The encoded order; empty when none is left.</summary>
    public string GetNextLeaguesStartingDealsData() => NextStartingDeal?.GetEncodedStringForDeal() ?? "";

    public void LeaguesStartingDealDealt() => nextLeaguesStartingDealsIndex++;

    public bool AreAllFTUEDealsCompleted() => nextLeaguesStartingDealsIndex >= leaguesStartingDeals.Count;

    /// <summary>The one that was dealt last.</summary>
    public T? GetCurrentLeaguesStartingDealsParams<T>() where T : ZRKDealAsset
    {
        int index = nextLeaguesStartingDealsIndex - 1;
        if (index >= 0 && index < leaguesStartingDeals.Count) return leaguesStartingDeals[index] as T;
        KDRLogger.LogError($"Attempting to use nextLeaguesStartingDealsIndex while out of range, value: {nextLeaguesStartingDealsIndex}");
        return leaguesStartingDeals.ElementAtOrDefault(index < 0 ? 0 : leaguesStartingDeals.Count - 1) as T;
    }

    public ZRKIBotDefinition[] GetLeaguesFTUEBotDefinitions() => leaguesStartingDeals[0].GetOrderedBotDefinitions();

    private void EndStartingDeals() => nextLeaguesStartingDealsIndex = leaguesStartingDeals.Count;
}
