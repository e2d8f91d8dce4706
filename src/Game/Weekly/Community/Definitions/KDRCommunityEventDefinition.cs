namespace Game.Weekly;

/// <summary>All players win games toward one total; each tier that it passes gives them a reward of the variant they have chosen.</summary>
public sealed partial class KDRCommunityEventDefinition : KDRTimedEventDefinition, KDRISaveable
{
    private const string AD_PARAMS_CONFIG_STRING_SAVE_KEY = "LastAdParamsConfigString", AD_PARAMS_VARIANTS_ARRAY_SAVE_KEY = "LastAdParamsVariantsString";

    // the makers' last texts that were accepted: with them the event outlasts a start without parameters
    private string lastAdParamsConfigString = "", lastAdParamsVariantsString = "";

    /// <summary>Its number is the statistic that the server counts.</summary>
    public enum CommunityEventGoal { Wins = 1 }

    public int serverEventId { get; set; } = 5;

    public CommunityEventGoal goalType { get; set; } = CommunityEventGoal.Wins;

    /// <summary>The server counts all platforms together.</summary>
    public bool usesSharedPlatform { get; set; }

    public List<KDRCommunityEventVariant> variants { get; set; } = [];

    public List<KDRCommunityEventTierRequirements> tierRequirements { get; set; } = [];

    /// <summary>For each day of the event, the player's own wins that make a full share.</summary>
    public List<int> helperThresholdPerDay { get; set; } = [];

    /// <summary>The numbers of "among the top so many".</summary>
    public List<int> helperRankingTiers { get; set; } = [];

    /// <summary>Of an A/B test; empty for everybody.</summary>
    public string requiredBucket { get; set; } = "";

    public int minimumVersionCode { get; set; } = 1;

    public string GetSaveLoadPrefix() => $"CommunityEvent_{eventId}_";

    public void ClearAdParamsCache() => lastAdParamsConfigString = lastAdParamsVariantsString = "";

    public KDRCommunityEventDefinition Copy() => (KDRCommunityEventDefinition)MemberwiseClone();

    /// <summary>Logs the first rule that is broken.</summary>
    public bool IsValid()
    {
        string? flaw = variants.Count == 0 ? "without variants"
            : tierRequirements.Count == 0 ? "without tier requirements"
            : helperThresholdPerDay.Count == 0 ? "without helper thresholds"
            : helperRankingTiers.Count == 0 ? "without helper ranking tiers"
            : serverEventId < 1 ? "with an invalid server ID"
            : minimumVersionCode < 0 ? "with an invalid version number"
            : eventBeforePlayableDayCount < 0 ? "with an invalid before playable day count"
            : eventAfterPlayableDayCount < 0 ? "with an invalid after playable day count"
            : startDate != default && endDate != default && endDate <= startDate ? "with invalid dates"
            : !Rises(helperThresholdPerDay) ? "with invalid helper thresholds"
            : !Rises(tierRequirements.ConvertAll(tier => tier.requirementCount)) ? "with invalid tier requirements"
            : variants.Exists(variant => variant.tierRewards.Count != tierRequirements.Count) ? "with inconsistent tier counts"
            : null;
        if (flaw is not null) KDRLogger.LogError($"Trying to build event '{eventId}' {flaw}");
        return flaw is null;

        static bool Rises(List<int> numbers) => numbers.Zip(numbers.Prepend(0)).All(pair => pair.First > pair.Second);
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        if (lastAdParamsConfigString != "") writer.SetString(AD_PARAMS_CONFIG_STRING_SAVE_KEY, lastAdParamsConfigString);
        if (lastAdParamsVariantsString != "") writer.SetString(AD_PARAMS_VARIANTS_ARRAY_SAVE_KEY, lastAdParamsVariantsString);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        lastAdParamsConfigString = reader.GetString(AD_PARAMS_CONFIG_STRING_SAVE_KEY, "") ?? "";
        lastAdParamsVariantsString = reader.GetString(AD_PARAMS_VARIANTS_ARRAY_SAVE_KEY, "") ?? "";
    }
}

/// <summary>An event that is shipped with the game.</summary>
/// <param name="startDateString">Such as "12/31/2026"; empty keeps the definition's own date.</param>
public sealed record KDRCommunityEventDefinitionSO(KDRCommunityEventDefinition definition, string startDateString = "", string endDateString = "")
{
    /// <summary>A copy.</summary>
    public KDRCommunityEventDefinition GetDefinition()
    {
        KDRCommunityEventDefinition copy = definition.Copy();
        if (startDateString != "") copy.startDate = KDRUtil.DateFromMonthDayYearString(startDateString);
        if (endDateString != "") copy.endDate = KDRUtil.DateFromMonthDayYearString(endDateString);
        return copy;
    }
}
