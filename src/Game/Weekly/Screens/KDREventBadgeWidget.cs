using Game.EventArt;
using Game.Events;

namespace Game.Weekly;

/// <summary>The badge of a week, always in its own colours.</summary>
public class KDREventBadgeWidget(float size) : KDREventHubBadgeWidget(size)
{
    /// <summary>A badge that isn't earned yet has the frame of the first.</summary>
    public virtual void SetEvent(KDRWeeklyEventDefinition definition, KDRWeeklyEventBadgeStatus status, int year) =>
        SetEvent(definition.eventResources.badgeTexture, definition.theme.Frame(Math.Max(1, (int)status)), Color.White, Color.White, $"{year}");
}

/// <summary>One week in the badge book.</summary>
public class KDREventBadgeTile() : KDREventsRewardCollectionBadgeReward(new KDREventBadgeWidget(BadgeSize))
{
    /// <summary>As the week stands now; null for one without a definition.</summary>
    public static KDREventsRewardCollectionData? EntryFor(KDRWeeklyEventsWeekArchive week, KDRWeeklyEventsManager manager)
    {
        var status = new KDRHolidayEventRewardsStatus { Rank = (int)week.badgeEarnedStatus };
        status.SetNewlyEarned(!week.viewed);
        return manager.GetEventDefinitionForWeek(week) is { } definition ? new(definition, status, week.startDate, week.endDate) : null;
    }
}
