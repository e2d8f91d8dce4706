/*
 * Joins a journey's rewards to its badges: the rank that the base keeps is read as a badge status,
 * and the reward takes its looks from the manager's badge config.
 */
using Game.EventArt;

namespace Game.Events;

/// <summary>The number of badges earned on a journey; it is stored.</summary>
public enum KDRTravelEventBadgeStatus { NONE, FirstBadge, SecondBadge, ThirdBadge }

public sealed class KDRTravelEventRewardsStatus : BadgeRewardsStatus
{
    /// <summary>
    /// The cast checks nothing: rank 2 is SecondBadge, but a rank above 3 would be a value without
    /// a name.
    /// </summary>
    public KDRTravelEventBadgeStatus badgeStatus => (KDRTravelEventBadgeStatus)Rank;
}

public sealed class KDRTravelEventRewards : KDREventRewards
{
    public override bool hasBadgeReward => true;

    public override KDRTravelEventBadgeRewardDefinition badgeReward { get; } = new();
}

public sealed class KDRTravelEventBadgeRewardDefinition : ThemedBadgeReward<KDRTravelEventDefinition, KDRTravelEventRewardsStatus>
{
    /// <summary>
    /// Read anew at each call, and the manager must exist by then.
    /// </summary>
    protected override BadgeLooks Looks => KDRTravelEventsManager.instance!.sagaMapBadgeNodeConfig;
}

public sealed class KDRTravelEventsSagaMapBadgeNodeConfig : BadgeLooks
{
    /// <summary>
    /// GetValues sorts by number, so the slice from 1 leaves out NONE.
    /// </summary>
    public KDRTravelEventsSagaMapBadgeNodeConfig() =>
        sagaMapBadgeConfigs = [.. Enum.GetValues<KDRTravelEventBadgeStatus>()[1..].Select(status => new TravelEventsSagaMapBadgeConfig(status))];

    protected override int PathFillStandIn => FirstBadge;

    protected override Enum NameOf(int status) => (KDRTravelEventBadgeStatus)status;

    public sealed record TravelEventsSagaMapBadgeConfig(KDRTravelEventBadgeStatus Status) : BadgeLook((int)Status, EventThemes.Travel(1).Frame((int)Status));
}
