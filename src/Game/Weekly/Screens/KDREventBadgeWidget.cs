using Game.Events;

namespace Game.Weekly;

/// <summary>The badge of a week.</summary>
public class KDREventBadgeWidget(float size) : KDREventHubBadgeWidget(size)
{
    /// <summary>A badge that isn't earned yet has the frame of the first.</summary>
    public virtual void SetEvent(KDRWeeklyEventDefinition definition, KDRWeeklyEventBadgeStatus status, int year)
    {
        BadgeLooks looks = KDRWeeklyEventsManager.instance!.weeklyEventsData.GetSagaMapBadgeNodeConfig();
        SetEvent(definition.eventResources.badgeTexture, looks.GetBadgeBorderSpriteForStatus((int)status),
            looks.GetBadgeColorForStatus((int)status, locked: false), looks.GetBorderColorForStatus((int)status), $"{year}");
    }
}

/// <summary>One week in the badge book.</summary>
public class KDREventBadgeTile() : KDREventsRewardCollectionBadgeReward(new KDREventBadgeWidget(BadgeSize))
{
    /// <summary>As the week stands now; null for one without a definition.</summary>
    public static KDREventsRewardCollectionData? EntryFor(KDRWeeklyEventsWeekArchive week, KDRWeeklyEventsManager manager)
    {
        var status = new WeeklyBadgeStatus { Rank = (int)week.badgeEarnedStatus };
        status.SetNewlyEarned(!week.viewed);
        return manager.GetEventDefinitionForWeek(week) is { } definition ? new(definition, status, week.startDate, week.endDate) : null;
    }
}
