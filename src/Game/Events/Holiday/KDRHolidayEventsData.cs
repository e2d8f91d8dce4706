/*
 * Gives the generic lists of levels their holiday types and holds the badge looks that the manager
 * passes on to the map.
 */
using Game.Goals;

namespace Game.Events;

public sealed class KDRHolidayEventDealObjective : ListedObjective;

public sealed class KDRHolidayEventsObjectives : DealObjectiveSet<KDRHolidayEventDealObjective>;

/// <summary>For a game that offers its goals in groups; Spider names the goal of each level.</summary>
public sealed record KDRHolidayEventsObjectiveGroups(List<KDRHolidayEventsObjectiveGroup> groups);

public sealed record KDRHolidayEventsObjectiveGroup(List<KDRGoal> goals);

public class KDRHolidayEventsData() : ListedObjectivesData<KDRHolidayEventDealObjective>("Holiday")
{
    public HolidayEventsSagaMapBadgeNodeConfig sagaMapBadgeNodeConfig { get; init; } = new();

    public virtual HolidayEventsSagaMapBadgeNodeConfig GetSagaMapBadgeNodeConfig() => sagaMapBadgeNodeConfig;

    /// <summary>
    /// Sets made here have the holiday's own type, while callers go on working with the generic
    /// DealObjectiveSet.
    /// </summary>
    protected override DealObjectiveSet<KDRHolidayEventDealObjective> CreateSet() => new KDRHolidayEventsObjectives();
}
