using Game.EventArt;
using Game.Events;

namespace Game.Weekly;

/// <summary>The number of badges earned in a week; it is stored.</summary>
public enum KDRWeeklyEventBadgeStatus { NONE, FirstBadge, SecondBadge, ThirdBadge, FourthBadge, FifthBadge }

/// <summary>The frames of a holiday's badges.</summary>
public sealed class WeeklyEventsSagaMapBadgeNodeConfig : BadgeLooks
{
    public WeeklyEventsSagaMapBadgeNodeConfig() => sagaMapBadgeConfigs =
        [.. Enumerable.Range(1, (int)KDRWeeklyEventBadgeStatus.FifthBadge).Select(status => new BadgeLook(status, EventThemes.Holiday(1).Frame(status)))];

    protected override Enum NameOf(int status) => (KDRWeeklyEventBadgeStatus)status;
}

// how the badge book sees a week

internal sealed class WeeklyBadgeStatus : BadgeRewardsStatus;

public sealed class WeeklyRewards : KDREventRewards
{
    public override bool hasBadgeReward => true;

    public override KDRIEventBadgeRewardDefinition badgeReward { get; } = new Badge();

    private sealed class Badge : ThemedBadgeReward<KDRWeeklyEventDefinition, WeeklyBadgeStatus>
    {
        protected override BadgeLooks Looks => KDRWeeklyEventsManager.instance!.weeklyEventsData.GetSagaMapBadgeNodeConfig();
    }
}
