using Game.Goals;

namespace Game.Weekly;

/// <param name="requirementCount">The community's total at which the tier is reached.</param>
public readonly record struct KDRCommunityEventTierRequirements(int requirementCount);

/// <summary>A theme that the player can choose, with its rewards tier by tier.</summary>
public sealed record KDRCommunityEventVariant(string variantId, string displayName, List<KDRCommunityEventTierRewards> tierRewards)
{
    /// <param name="includeNulls">Keeps the places of tiers that have no single reward to show.</param>
    public List<KDRCommunityEventResourceDefinition?> GetPreviewDefinitionsForRewards(bool includeNulls) =>
        [.. tierRewards.Select(tier => tier.GetPreviewDefinitionForRewards()).Where(reward => includeNulls || reward is not null)];

    public List<KDRCommunityEventResourceDefinition> GetAllDefinitionsForRewards() => [.. tierRewards.SelectMany(tier => tier.GetAllDefinitionsForRewards())];
}

public sealed class KDRCommunityEventTierRewards(IReadOnlyList<KDRCommunityEventTierReward> tierRewards)
{
    private List<KDRCommunityEventResourceDefinition>? definitions;

    /// <summary>Without those that the game doesn't have.</summary>
    public List<KDRCommunityEventResourceDefinition> GetAllDefinitionsForRewards() =>
        definitions ??= [.. tierRewards.Select(reward => reward.GetResourceDefinitionForReward()).OfType<KDRCommunityEventResourceDefinition>()];

    /// <summary>Null unless the tier has exactly one reward.</summary>
    public KDRCommunityEventResourceDefinition? GetPreviewDefinitionForRewards() => GetAllDefinitionsForRewards() is [var only] ? only : null;
}

/// <param name="rewardID">Of a card back, a background or card faces.</param>
/// <param name="optionalResourcesPathName">A shipped drawing that stands for it, in place of its own.</param>
public sealed record KDRCommunityEventTierReward(int rewardID, KDRVisualCustomizationRewardType type, string optionalResourcesPathName = "")
{
    public KDRCommunityEventResourceDefinition? GetResourceDefinitionForReward()
    {
        KDRCustomizationOptions options = KDRGameManagerBase.instance!.gameLogicBase.playCustomizationOptions;
        (KDRResourceDefinition? resource, string? kind) = type switch
        {
            KDRVisualCustomizationRewardType.CardFace => (options.GetCardFaceForId(rewardID), "Card Face"),
            KDRVisualCustomizationRewardType.Background => (options.GetBackgroundForId(rewardID), "Background"),
            KDRVisualCustomizationRewardType.CardBack => (options.GetCardBackForId(rewardID), "Card Back"),
            _ => default((KDRResourceDefinition?, string?)),
        };
        if (resource is not null) return new(resource, type, optionalResourcesPathName);
        if (kind is not null) KDRLogger.LogError($"Unable to find {kind} with ID: {rewardID}.  Did you forget to update the VisualCustomizationOptions asset?");
        return null;
    }
}
