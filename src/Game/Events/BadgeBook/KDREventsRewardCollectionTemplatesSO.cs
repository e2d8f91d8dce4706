namespace Game.Events;

public sealed record RewardTileTemplate(Type TileType, Func<KDREventsRewardCollectionRewardBase> Create)
{
    public static RewardTileTemplate Of<TTile>() where TTile : KDREventsRewardCollectionRewardBase, new() => new(typeof(TTile), () => new TTile());
}

/// <summary>Which tile of the badge book shows which kind of reward.</summary>
public class KDREventsRewardCollectionTemplatesSO
{
    public RewardTileTemplate badgeRewardTemplate { get; init; } = RewardTileTemplate.Of<KDREventsRewardCollectionBadgeReward>();

    /// <summary>Null for rewards that have none.</summary>
    public virtual RewardTileTemplate? GetTemplateForRewardType(KDREventRewards? rewards) => rewards is { hasBadgeReward: true } ? badgeRewardTemplate : null;
}
