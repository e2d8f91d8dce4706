namespace Game.Events;

public sealed class KDRHolidayEventDealObjective : ListedObjective;

public sealed class KDRHolidayEventsObjectives : DealObjectiveSet<KDRHolidayEventDealObjective>;

public class KDRHolidayEventsData() : ListedObjectivesData<KDRHolidayEventDealObjective>("Holiday")
{
    protected override DealObjectiveSet<KDRHolidayEventDealObjective> CreateSet() => new KDRHolidayEventsObjectives();
}
