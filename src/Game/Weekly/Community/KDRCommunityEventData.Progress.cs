namespace Game.Weekly;

// How far the community has come, what that has brought, and the player's share in it.
public sealed partial class KDRCommunityEventData
{
    private const float LeastProgressOfAWinner = 0.001f;
    private const int LargestRanking = 500000;

    private float maxHelperPercentage;

    private bool AreAllTiersReached => GetNumberOfTiersCompleted() == GetMaximumNumberOfTiers();

    public static string FormatProgressPercentage(float value) => value.ToString("P2", KDRLocalization.currentCulture);

    public KDRCommunityEventVariant? GetSelectedVariant() => eventDefinition.variants.Find(variant => variant.variantId == variantSelected);

    public string GetSelectedVariantName() => GetSelectedVariant()?.displayName ?? "";

    public List<KDRCommunityEventResourceDefinition?> GetPreviewDefinitionsForSelectedVariants(bool includeNulls) =>
        GetSelectedVariant()?.GetPreviewDefinitionsForRewards(includeNulls) ?? [];

    public List<KDRCommunityEventTierRequirements> GetTierRequirements() => eventDefinition.tierRequirements;

    public int GetMaximumNumberOfTiers() => GetTierRequirements().Count;

    public int GetNumberOfTiersCompleted() => TiersReachedBy(serverData.cachedCommunityProgress);

    /// <summary>The last one when all are reached.</summary>
    /// <param name="isLastSeenValue">By the total that the player has seen, not the latest.</param>
    public int GetInProgressTierIndex(bool isLastSeenValue) => Math.Min(TiersReachedBy(Total(isLastSeenValue)), GetMaximumNumberOfTiers() - 1);

    /// <summary>From 0 to 1.</summary>
    public float GetProgressTowardsNextTierPercentageValue(bool isLastSeenValue)
    {
        int tier = GetInProgressTierIndex(isLastSeenValue);
        if (tier < 0) return 1;
        int from = tier == 0 ? 0 : GetTierRequirements()[tier - 1].requirementCount, to = GetTierRequirements()[tier].requirementCount;
        return Math.Clamp((float)(Total(isLastSeenValue) - from) / (to - from), playerWins > 0 ? LeastProgressOfAWinner : 0, 1);
    }

    public string GetProgressTowardsNextTierPercentageText(bool isLastSeenValue) =>
        FormatProgressPercentage(GetProgressTowardsNextTierPercentageValue(isLastSeenValue));

    public List<KDRCommunityEventResourceDefinition> GetAllRewardsForAllVariants() =>
        [.. eventDefinition.variants.SelectMany(variant => variant.GetAllDefinitionsForRewards())];

    public List<KDRCommunityEventResourceDefinition> GetRewardsUnlockedForTier(int tierIndex) =>
        GetSelectedVariant()?.tierRewards.GetIndexOrDefault(tierIndex)?.GetAllDefinitionsForRewards() ?? [];

    /// <summary>Those of the tiers reached; at the end those of all variants.</summary>
    public void UnlockRewardsIfNeeded()
    {
        IEnumerable<KDRCommunityEventResourceDefinition> earned = hasShownEventEndPopup
            ? GetAllRewardsForAllVariants()
            : Enumerable.Range(0, GetNumberOfTiersCompleted()).SelectMany(GetRewardsUnlockedForTier);
        foreach (KDRCommunityEventResourceDefinition reward in earned) reward.UnlockResource();
    }

    public void ForceAllRewardsUnlocked()
    {
        if (!AreAllTiersReached) serverData.cachedCommunityProgress = GetTierRequirements()[^1].requirementCount;
        UnlockRewardsIfNeeded();
    }

    /// <summary>The player's wins against what a helper wins up to today, from 0 to 1.</summary>
    /// <param name="getMax">The highest that it has ever been.</param>
    public float GetHelperPercentage(bool getMax)
    {
        List<int> thresholds = eventDefinition.helperThresholdPerDay;
        if (thresholds.Count == 0) return 1;
        int lastDay = Math.Min((eventDefinition.endDate - eventDefinition.startDate).Days, thresholds.Count) - 1;
        int day = Math.Max(0, Math.Min((KDRDateTime.Today - eventDefinition.startDate).Days, lastDay));
        float share = Math.Clamp((float)playerWins / thresholds[day], 0, 1);
        maxHelperPercentage = Math.Max(maxHelperPercentage, share);
        return getMax ? maxHelperPercentage : share;
    }

    /// <summary>The ranks divide the share evenly, from the widest at none to the narrowest at a full one.</summary>
    public string GetHelperRankingTopPlayersNumberText(bool getMax)
    {
        int[] ranks = [.. eventDefinition.helperRankingTiers.OrderDescending()];
        float share = GetHelperPercentage(getMax);
        return ranks.Where((_, i) => share >= (float)i / (ranks.Length - 1)).LastOrDefault(LargestRanking).ToString("N0", KDRLocalization.currentCulture);
    }

    private int Total(bool isLastSeenValue) => isLastSeenValue ? serverData.lastViewedCommunityProgress : serverData.cachedCommunityProgress;

    private int TiersReachedBy(int total) => GetTierRequirements().TakeWhile(tier => tier.requirementCount <= total).Count();
}
