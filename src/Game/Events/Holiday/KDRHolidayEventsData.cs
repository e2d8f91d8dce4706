namespace Game.Events;

public sealed class KDRHolidayEventDealObjective : ListedObjective;

public sealed class KDRHolidayEventsObjectives : DealObjectiveSet<KDRHolidayEventDealObjective>;

public class KDRHolidayEventsData() : ListedObjectivesData<KDRHolidayEventDealObjective>("Holiday")
{
    public HolidayEventsSagaMapBadgeNodeConfig sagaMapBadgeNodeConfig { get; init; } = new();

    public virtual HolidayEventsSagaMapBadgeNodeConfig GetSagaMapBadgeNodeConfig() => sagaMapBadgeNodeConfig;

    protected override DealObjectiveSet<KDRHolidayEventDealObjective> CreateSet() => new KDRHolidayEventsObjectives();
}
