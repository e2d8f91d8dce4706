using Game.EventArt;

namespace Game.Events;

/// <summary>The number of badges earned on a journey; it is stored.</summary>
public enum KDRTravelEventBadgeStatus { NONE, FirstBadge, SecondBadge, ThirdBadge }

public sealed class KDRTravelEventRewardsStatus : BadgeRewardsStatus
{
    public KDRTravelEventBadgeStatus badgeStatus => (KDRTravelEventBadgeStatus)Rank;
}

public sealed class KDRTravelEventRewards : KDREventRewards
{
    public override bool hasBadgeReward => true;

    public override KDRTravelEventBadgeRewardDefinition badgeReward { get; } = new();
}

/// <summary>In the book a badge looks as it does on the map.</summary>
public sealed class KDRTravelEventBadgeRewardDefinition : KDRIEventBadgeRewardDefinition, KDRIEventRewardDefinition
{
    // journeys are defined by their manager
    private static KDRTravelEventsSagaMapBadgeNodeConfig Looks => KDRTravelEventsManager.instance!.sagaMapBadgeNodeConfig;

    public EventPicture? GetBadgeSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        definition is KDRTravelEventDefinition journey && status is KDRTravelEventRewardsStatus ? journey.travelEventAssets.badgeSprite : null;

    public EventPicture? GetBadgeBorderSprite(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        status is KDRTravelEventRewardsStatus earned ? Looks.GetBadgeBorderSpriteForStatus(earned.badgeStatus) : null;

    public Color GetBadgeColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        status is KDRTravelEventRewardsStatus earned ? Looks.GetBadgeColorForStatus(earned.badgeStatus, locked: false) : Color.White;

    public Color GetBadgeBorderColor(KDRIEventDefinition definition, KDRIEventRewardsStatus status) =>
        status is KDRTravelEventRewardsStatus earned ? Looks.GetBorderColorForStatus(earned.badgeStatus) : Color.White;
}
