using Game.Events;

namespace Game.Weekly;

// From Sunday to Sunday, by the latest time ever seen: setting the clock back rewinds nothing.
public partial class KDRWeeklyEventsManager
{
    protected const int NUM_WEEKS_IN_YEAR = 53, NUM_DAYS_IN_WEEK = 7;

    private const int NewPlayerDelayInDays = 2;

    public static readonly DateTime dateFeatureIntroduced = new(2022, 1, 1);

    private DateTime sessionStartDate;
    private bool delayedStartHasPassed;

    public event Action? OnEventRefreshed;

    /// <summary>A new player waits for the next week that leaves him more than a day, in place of two days.</summary>
    public bool useOldEventLockout { get; init; }

    public DateTime latestDateTimeEver { get; private set; }

    /// <summary>The end of this week, and the start of the next.</summary>
    public DateTime nextEventRefreshTime { get; private set; }

    public DateTime currentEventStartDate => nextEventRefreshTime.AddDays(-NUM_DAYS_IN_WEEK);

    public DateTime delayedStartDate { get; private set; }

    /// <summary>To the week's end, or to a new player's start.</summary>
    public float approxSecondsToRefreshTime { get; private set; } = float.MaxValue;

    /// <summary>Levels won in the last week that had any, weighted by the days that were left.</summary>
    public float paceOfPrevEvent { get; private set; }

    public float paceOfTwicePrevEvent { get; private set; }

    protected virtual DayOfWeek WEEKLY_EVENT_REFRESH_DAY_OF_WEEK => DayOfWeek.Sunday;

    /// <summary>Or it is not the one that the clock shows: a clock that was far ahead has been set right.</summary>
    private bool IsWeekOver => latestDateTimeEver >= nextEventRefreshTime || nextEventRefreshTime > GetNextRefreshDate();

    private Func<string> TimeLeftText => field ??= () => GetTimeLeftString(addLabel: true, eventButtonTimer: false);

    /// <summary>From 0 to 52.</summary>
    public static int GetWeekIndexForDate(DateTime date) => KDRHolidayEventsManager.GetWeekIndexForDate(date) - 1;

    public int GetCurrentWeekIndex() => GetWeekIndexForDate(sessionStartDate);

    public virtual DateTime GetNextRefreshDate() => GetNextRefreshDate(latestDateTimeEver);

    /// <summary>Always on a later day.</summary>
    public DateTime GetNextRefreshDate(DateTime date) => KDRUtil.FindNextDayAfterDate(date.Date, WEEKLY_EVENT_REFRESH_DAY_OF_WEEK);

    public KDRWeeklyEventDefinition? GetWeeklyEventDefinitionById(int id) => weeklyEventsData.eventDefinitions.ElementAtOrDefault(id);

    public KDRWeeklyEventDefinition? GetEventDefinitionByDate(DateTime date) => GetWeeklyEventDefinitionById(GetWeekIndexForDate(date));

    public KDRWeeklyEventDefinition? GetCurrentEventDefinition() => GetEventDefinitionByDate(currentEventStartDate);

    public KDRWeeklyEventDefinition? GetPreviousEventDefinition() => GetEventDefinitionByDate(currentEventStartDate.AddDays(-NUM_DAYS_IN_WEEK));

    /// <summary>The last one that ended before the player had won all its levels, which may be weeks ago.</summary>
    public KDRWeeklyEventDefinition? GetUnfinishedEventDefinition() => GetEventDefinitionByDate(unfinishedEventStartDate);

    public KDRWeeklyEventDefinition? GetNextEventDefinition() => GetEventDefinitionByDate(nextEventRefreshTime);

    public DateTime GetCurrentOrComingSoonStartDate() => ShouldWeeklyEventsBeDelayed() ? delayedStartDate : currentEventStartDate;

    public KDRWeeklyEventDefinition? GetCurrentOrComingSoonEventDefinition() => GetEventDefinitionByDate(GetCurrentOrComingSoonStartDate());

    public virtual KDRWeeklyEventDefinition? GetEventDefinitionForWeek(KDRWeeklyEventsWeekArchive week) => GetWeeklyEventDefinitionById(week.definitionId);

    public bool ShouldWeeklyEventsBeDelayed() => !delayedStartHasPassed && KDRDateTime.Now < delayedStartDate;

    public void ForceDelayedStartHasPassed()
    {
        bool wasDelayed = ShouldWeeklyEventsBeDelayed();
        delayedStartHasPassed = true;
        if (wasDelayed) UI.weeklyEventsPlayfieldButton?.UpdateEventBadge(); // it may have shown the coming week
    }

    /// <param name="eventButtonTimer">Only the two largest units.</param>
    public virtual string GetTimeLeftString(bool addLabel, bool eventButtonTimer)
    {
        if ((int)approxSecondsToRefreshTime < 0) return KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_OUT_OF_TIME);
        string time = KDREventsHubManager.FormatTime((int)approxSecondsToRefreshTime, eventButtonTimer);
        return addLabel ? $"{KDRLocalization.Get(eventCompleted ? LocKey.KDR.NEXT_EVENT : LocKey.KDR.TIME_LEFT)} {time}" : time;
    }

    public virtual void RefreshEventIfNeeded(bool forceRefreshEvent)
    {
        if (!IsFeatureEnabled() || !IsWeekOver && !forceRefreshEvent) return;
        MakePromptsOfNewWeekDue();
        sessionStartDate = latestDateTimeEver;
        if (!eventCompleted) RecordPaceOfCurrentEvent();
        TakeValuesOfNextEvent();
        (eventStarted, dealsCompleted) = (false, 0);
        levels.currentDealObjective = levels.nextDealObjective = null;
        if (IsLevelInProgress) GameLogic.ClearCurrDeal();
        nextEventRefreshTime = GetNextRefreshDate();
        ResumeIfInterrupted();
        UpdateApproxSecondsToRefreshTime();
        levels.AssignNextDealObjective();
        ShowNewWeekOnMap();
        OnEventRefreshed?.Invoke();
    }

    protected virtual void UpdateApproxSecondsToRefreshTime() => approxSecondsToRefreshTime =
        (float)((ShouldWeeklyEventsBeDelayed() ? delayedStartDate : nextEventRefreshTime) - latestDateTimeEver).TotalSeconds;

    protected virtual float GetPaceModifier(int daysLeft) => daysLeft switch { >= 4 => 1.4f, >= 2 => 1.2f, _ => 1 };

    /// <summary>A week that a wrong clock has ended goes on where it was.</summary>
    private void ResumeIfInterrupted()
    {
        if (archives.GetArchiveForWeek(currentEventStartDate) is not { dealsCompleted: > 0, eventType: KDRWeeklyEventType.HOLIDAY } interrupted) return;
        (eventStarted, dealsCompleted) = (true, Math.Min(interrupted.dealsCompleted, dealsInCurrentEvent));
        shouldShowNewEventPopupForCurrEvent = false;
    }

    private void RecordPaceOfCurrentEvent()
    {
        if (dealsCompleted == 0) return;
        paceOfTwicePrevEvent = paceOfPrevEvent;
        paceOfPrevEvent = dealsCompleted * GetPaceModifier((nextEventRefreshTime - latestDateTimeEver).Days);
    }

    private void DelayWeeklyEventsOnFreshInstall() => delayedStartDate = useOldEventLockout
        ? GetNextRefreshDate(delayedStartDate.AddDays(1))
        : GameManager.freshInstallDateTime.AddDays(NewPlayerDelayInDays);

    private void UpdateLatestDateTimeEver() => latestDateTimeEver = CalendarClock.Follow(latestDateTimeEver);
}
