/*
 * Adds to the weekly event what is particular to Spider: the number of suits, the pace modifier
 * and the change from journeys to holidays. The suits are noted with each event deal and handed
 * out by FixedNumberOfSuits once a deal is completed. The change is made in the first update,
 * after loading, because it works on the loaded archives and progress. From then on
 * eventChangedStartDate and the type of a week decide which list its definition comes from.
 */
using Game.Events;

namespace Game.Weekly;

/// <summary>The weekly event of Spider: with one suit or two, which is settled by the week's first win.</summary>
public class SpiderWeeklyEventsManager(KDRWeeklyEventsData? data = null) : KDRWeeklyEventsManager(data ?? new SpiderWeeklyEventsData())
{
    /// <summary>
    /// Names in the save: if one is changed, the old value is no longer found and the default is
    /// loaded.
    /// </summary>
    private const string SuitsKey = "SuitsForCurrentEvent", ChangedKey = "HasEventChanged", ChangedDateKey = "EventChangedStartDate";

    /// <summary>
    /// 0 as long as no event game has been dealt.
    /// </summary>
    private int numSuitsForCurrentEvent;
    private bool hasEventsChanged; // from journeys to holidays
    private DateTime eventChangedStartDate;

    public readonly record struct EventsPaceModifierParam(int numOfDaysLeftOrMore, float paceModifier = 1);

    public static SpiderWeeklyEventsManager? gameInstance => IfEnabled as SpiderWeeklyEventsManager;

    public SpiderTravelEventDefinitions travelEventDefinitions { get; init; } = new();

    public IReadOnlyList<EventsPaceModifierParam> eventsPaceModifierParams { get; init; } = [new(5, 1.5f), new(2, 1.2f)];

    /// <summary>
    /// A number only from the first completed deal until the event is completed; null leaves the
    /// suits open.
    /// </summary>
    public override int? FixedNumberOfSuits => dealsCompleted > 0 && !eventCompleted && numSuitsForCurrentEvent > 0 ? numSuitsForCurrentEvent : null;

    public int GetNumberOfSuitsForEvent() => SpiderLevels.GetNumberOfSuitsForEvent(this);

    public void OnNumberOfSuitsOptionChanged()
    {
        // Once a deal is completed or while a level is played the objectives stay, as new ones
        // would not fit the progress made.
        if (!IsLevelInProgress && dealsCompleted == 0) ReInitializeWeeklyEventObjectivesWithNewData();
    }

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        if (!hasEventsChanged && GameManager.isExistingUser) HandleEventsChangedMigration();
        // Also set for new players, so that they are not taken for existing ones in a later run.
        hasEventsChanged = true;
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        if (!IsFeatureEnabled()) return;
        base.SaveMyData(writer);
        writer.SetInt(SuitsKey, numSuitsForCurrentEvent);
        writer.SetBool(ChangedKey, hasEventsChanged);
        writer.SetCalendarTime(ChangedDateKey, eventChangedStartDate);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        numSuitsForCurrentEvent = reader.GetInt(SuitsKey, 0);
        // A saved 4 becomes 1, while 0 passes and means that nothing is settled.
        if (numSuitsForCurrentEvent > 2)
        {
            KDRLogger.LogError($"Unsupported number of suits: {numSuitsForCurrentEvent}. Defaulting to 1-suit.");
            numSuitsForCurrentEvent = 1;
        }
        base.LoadMyData(reader);
        hasEventsChanged = reader.GetBool(ChangedKey, false);
        // Read after the base has loaded, because the default is the start of the current event.
        eventChangedStartDate = reader.GetDateTime(ChangedDateKey, currentEventStartDate);
    }

    /// <summary>
    /// The week under way at the change ends after that date, so only its type shows that it was a
    /// journey. An id beyond the list of journeys gives null.
    /// </summary>
    public override KDRWeeklyEventDefinition? GetEventDefinitionForWeek(KDRWeeklyEventsWeekArchive week) =>
        week.endDate < eventChangedStartDate || week.eventType == KDRWeeklyEventType.TRAVEL
            ? travelEventDefinitions.travelEventDefinitions.ElementAtOrDefault(week.definitionId)
            : base.GetEventDefinitionForWeek(week);

    public override void OnWeeklyEventGameDealt()
    {
        base.OnWeeklyEventGameDealt();
        numSuitsForCurrentEvent = GetNumberOfSuitsForEvent();
    }

    /// <summary>
    /// The highest threshold comes first: 6 days left give 1.5, 3 give 1.2, and 1 matches no entry.
    /// It then gets new(0), whose modifier is 1; a plain default of the struct would have 0.
    /// </summary>
    protected override float GetPaceModifier(int daysLeft) => eventsPaceModifierParams
        .OrderByDescending(entry => entry.numOfDaysLeftOrMore).FirstOrDefault(entry => daysLeft >= entry.numOfDaysLeftOrMore, new(0)).paceModifier;

    protected override ListedObjectiveFlow<KDRDealObjective> CreateObjectiveFlow() =>
        new SpiderListedObjectiveFlow<KDRDealObjective>(this, KDRDealBase.Type.WeeklyEvent, weeklyEventsData, FindListedObjective)
        {
            averageTimeBasedObjective = SpiderHolidayEventsManager.WinInTimeGoalId,
        };

    /// <summary>All weeks so far were journeys. One that was begun counts as completed, and a holiday takes its place.</summary>
    private void HandleEventsChangedMigration()
    {
        archives.GetWeekArchives().ForEach(week => week.eventType = KDRWeeklyEventType.TRAVEL);
        if (dealsCompleted > 0)
        {
            // A minute is cut off at both ends, so the stored span lies within the week: from
            // 00:00 to 00:00 becomes 00:01 to 23:59. Being viewed already, the badge does not
            // count as new.
            archives.SetDataForWeek(currentEventStartDate.AddMinutes(1), nextEventRefreshTime.AddMinutes(-1), GetWeekIndexForDate(currentEventStartDate),
                KDRWeeklyEventBadgeStatus.ThirdBadge, viewed: true, dealsCompleted, eventCompleted: true, KDRWeeklyEventType.TRAVEL);
        }
        // Has to follow the archiving, which still needs the dates and the completed deals of the
        // old week.
        RefreshEventIfNeeded(forceRefreshEvent: true);
        // Cleared after the refresh, so that a value set there does not announce the end of the
        // journey.
        shouldShowEndEventPopupForCurrEvent = false;
    }
}
