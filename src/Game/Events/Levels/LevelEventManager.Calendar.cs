using System.Globalization;

namespace Game.Events;

// One event in each week, chosen by the week's number. Setting the clock back neither rewinds an event nor repeats a week.
public abstract partial class LevelEventManager<TManager, TInstance, TDefinition, TArchive>
{
    private const int NUM_DAYS_IN_WEEK = 7;

    public int eventRefreshHour { get; init; }

    public DayOfWeek eventRefreshDayOfWeek { get; init; }

    public int eventDurationInDays { get; init; } = NUM_DAYS_IN_WEEK;

    /// <summary>The clock of the whole calendar.</summary>
    public DateTime latestDateTimeEver { get; private set; }

    /// <summary>No event lies before it.</summary>
    protected abstract DateTime dateFeatureIntroduced { get; }

    protected DateTime StartOfThisWeeksEvent => GetNextRefreshDate(latestDateTimeEver.AddDays(-NUM_DAYS_IN_WEEK));

    /// <summary>From 1 to 53. Week 1 is the first that begins on a Sunday of the year.</summary>
    public static int GetWeekIndexForDate(DateTime date) =>
        (KDRUtil.GetWeekOfYear(date, CalendarWeekRule.FirstFullWeek, DayOfWeek.Sunday) - 1)
        % KDRUtil.GetTotalNumberOfWeeksInYear(date.Year, CalendarWeekRule.FirstFullWeek, DayOfWeek.Sunday) + 1;

    public int GetCurrentWeekIndex() => GetWeekIndexForDate(latestDateTimeEver);

    public TDefinition? GetEventDefinitionByDate(DateTime date) => GetEventDefinitionByIdTyped(GetWeekIndexForDate(date));

    public DateTime GetNextRefreshDate() => GetNextRefreshDate(latestDateTimeEver);

    /// <summary>Always on a later day.</summary>
    public DateTime GetNextRefreshDate(DateTime date) => KDRUtil.FindNextDayAfterDate(date.Date, eventRefreshDayOfWeek).AddHours(eventRefreshHour);

    /// <summary>Records this week's event and those before it as completed.</summary>
    public override void AttemptRewardCollectionRestore(string eventName, int numWeeks)
    {
        if (eventName != Words.Name) return;
        if (numWeeks < 1)
            KDRLogger.LogError($"Skipping Reward Collection Restore: Number of reward collection weeks to restore is out of range. Restore weeks = {numWeeks}.");
        for (DateTime start = StartOfThisWeeksEvent; numWeeks-- > 0 && start >= dateFeatureIntroduced; start = start.AddDays(-NUM_DAYS_IN_WEEK))
        {
            if (CreateEvent(GetEventDefinitionByDate(start), start) is not { } restored) continue;
            restored.SetEventProgress(restored.GetNumberOfLevelsInEvent());
            restored.Badges.Rank = GetBadgeLevelsForCurrentEvent().Count;
            RecordEventArchive(restored);
        }
    }

    protected override void CheckForExpiredEvents()
    {
        if (activeEvent is not { } ended || !ended.IsEventExpired()) return;
        GameLogic.CountPendingWin(); // a level was won in time, and no game's show may begin under the prompt
        expiredEvents.Clear();
        expiredEvents.Add(ended);
        activeEvents.Remove(ended);
        HandleEventExpired(ended);
    }

    protected override void CheckForActiveEvents()
    {
        if (activeEvent?.IsEventInProgress() == true) return;
        TInstance? starting = upcomingEvent?.IsEventInProgress() == true ? upcomingEvent : activeEvent is null ? CreateEventOfThisWeek() : null;
        if (starting is null) return;
        upcomingEvents.Remove(starting);
        activeEvents.Clear();
        activeEvents.Add(starting);
        HandleEventStarted(starting);
    }

    protected override void CheckForUpcomingEvents()
    {
        upcomingEvents.RemoveAll(static planned => !planned.IsEventUpcoming());
        if (upcomingEvents.Count > 0 || CreateEventStartingAt(GetNextRefreshDate()) is not { } next) return;
        upcomingEvents.Add(next);
        HandleEventQueued(next);
    }

    protected override void HandleEventStarted(TInstance eventInstance)
    {
        ResumeIfInterrupted(eventInstance);
        ClearLevelFromTable();
        levels.currentDealObjective = null;
        levels.AssignNextDealObjective();
        ConfigureMapForNewEvent();
        base.HandleEventStarted(eventInstance);
    }

    protected override void HandleEventExpired(TInstance eventInstance)
    {
        ClearLevelFromTable();
        if (!GameLogic.IsDoingWinningSequence())
        {
            UI.FadeFromPresentPicture(Motion.PanelOut); // cards and panels go at once
            DismissSagaMap();
            // after a long sleep two events end at once: what the first has to say must still be read, and the second waits for a start
            bool isAnotherSpeaking = UI.GetTopDisplayedView() is KDREventsPromptController { eventInstance: { } about } && about != eventInstance;
            if (!isAnotherSpeaking) TellOfTheEnd();
        }
        base.HandleEventExpired(eventInstance);

        void TellOfTheEnd()
        {
            UI.DismissAllViewsImmediately();
            if (KDRGameManagerBase.instance!.isInitialized && !AttemptToShowEventExpiredPrompt() && !GameLogic.IsGameInProgress())
                UI.ShowPlayMenu(); // or nothing but an empty table would be left
        }
    }

    /// <summary>Null without a definition.</summary>
    protected TInstance? CreateEvent(TDefinition? definition, DateTime start)
    {
        TInstance? made = definition is null ? null : CreateEventInstance(definition);
        made?.SetEventStartTime(start);
        made?.SetEventEndTime(start.AddDays(eventDurationInDays));
        return made;
    }

    /// <summary>An event belongs to the week of the Sunday before it.</summary>
    private TInstance? CreateEventStartingAt(DateTime start) => CreateEvent(GetEventDefinitionByDate(start.AddDays(-(int)eventRefreshDayOfWeek)), start);

    private TInstance? CreateEventOfThisWeek()
    {
        DateTime start = StartOfThisWeeksEvent;
        return start < latestDateTimeEver && latestDateTimeEver < start.AddDays(eventDurationInDays) ? CreateEventStartingAt(start) : null;
    }

    /// <summary>The show of a level that is won keeps its cards.</summary>
    private void ClearLevelFromTable()
    {
        if (IsPlayingEventDeal() && !GameLogic.IsDoingWinningSequence()) GameLogic.ClearCurrDeal();
    }

    /// <summary>An event that a wrong clock has ended goes on where it was.</summary>
    private void ResumeIfInterrupted(TInstance starting)
    {
        List<TArchive> archives = eventArchiveCollectionTyped.GetEventArchivesTyped();
        if (archives.Find(archive => archive.startTime == starting.GetEventStartTime()) is not { } interrupted) return;
        interrupted.GoOnIn(starting);
        archives.Remove(interrupted);
        expiredEvents.RemoveAll(ended => ended.GetEventStartTime() == starting.GetEventStartTime());
    }

    private void UpdateLatestDateTimeEver()
    {
        DateTime before = latestDateTimeEver;
        latestDateTimeEver = CalendarClock.Follow(before);
        if (latestDateTimeEver >= before) return;
        foreach (TInstance interrupted in activeEvents.FindAll(static running => running.IsEventUpcoming()))
        {
            RecordEventArchive(interrupted); // what was won stays won, whichever of the two clocks was wrong
            activeEvents.Remove(interrupted);
        }
        upcomingEvents.Clear();
    }
}
