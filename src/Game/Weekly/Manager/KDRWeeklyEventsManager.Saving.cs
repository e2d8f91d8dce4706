/*
 * Writes the state of the week, its calendar, prompts and objectives under fixed keys, and reads
 * it back at a start. The archives and the map controller store their own parts through the same
 * writer and reader. Loading goes from the calendar to the week and then to the rest, because
 * later fallbacks build on earlier values. Nothing here starts a new week: a stored week that is
 * over is left to RefreshEventIfNeeded. A key or format changed in one direction must be changed
 * in the other.
 */
using Game.Events;

namespace Game.Weekly;

public partial class KDRWeeklyEventsManager
{
    private const string DealsCompletedKey = "WeeklyEventDealsCompleted", StartedKey = "WeeklyEventStarted", RefreshKey = "WeeklyEventRefresh";
    private const string CurrentPrefix = "KDRWeeklyEventsManager.CurrentDealObjective.", NextPrefix = "KDRWeeklyEventsManager.NextDealObjective.";
    private const string TutorialEndKey = "TutorialEndDate", ReplaysKey = "NumReplaysCurrentObjective", ObjectiveTypeKey = "ActiveEventObjectiveType";
    private const string PaceKey = "PaceOfPrevWeeklyEvent", EarlierPaceKey = "PaceOfTwicePrevWeeklyEvent";
    private const string LengthKey = "DealsInCurrentlyWeeklyEvent", BadgeLevelsKey = "EventBadgeLevels", DecorationLevelsKey = "EventDecorationLevels";
    private const string BlockerDistanceKey = "saga_map_blocker_level_distance", LatestTimeKey = "WeeklyEventsLatestDateTimeEver";
    private const string DelayedStartKey = "DelayStartDateForNewUsers", DelayPassedKey = "DelayStartHasPassed";
    private const string EndingSoonShownKey = "HasShownEndingSoonPopupForCurrentEvent", UnfinishedKey = "UnfinishedWeeklyEventStartDate";

    // against their names, both are true while the prompt is still due
    private const string NewPromptDueKey = "HasShownNewEventPopupForCurrWeeklyEvent", EndPromptDueKey = "HasShownEndEventPopupForCurrWeeklyEvent";

    /// <summary>
    /// Joins and splits both level lists, as in "5,25,50"; with another character, stored lists
    /// could not be read.
    /// </summary>
    private const char LevelDivider = ',';

    /// <summary>Beside the hub nothing is written, and so the keys disappear.</summary>
    public override void SaveMyData(KDRIStorageWriter writer)
    {
        if (!IsFeatureEnabled()) return;
        writer.SetInt(DealsCompletedKey, dealsCompleted);
        writer.SetBool(StartedKey, eventStarted);
        // A missing objective writes no keys of its own.
        if (levels.currentDealObjective is { } current) writer.SaveMyDataWithPrefix(current, CurrentPrefix);
        if (levels.nextDealObjective is { } next) writer.SaveMyDataWithPrefix(next, NextPrefix);
        // Written as ticks and read with GetDateFromTicks, unlike the dates further down.
        writer.SetLong(RefreshKey, nextEventRefreshTime.Ticks);
        writer.SetLong(TutorialEndKey, tutorialEndDate.Ticks);
        writer.SetInt(ReplaysKey, levels.numReplaysOfCurrentObjective);
        archives.SaveMyData(writer);
        writer.SetFloat(PaceKey, paceOfPrevEvent);
        writer.SetFloat(EarlierPaceKey, paceOfTwicePrevEvent);
        writer.SetInt(LengthKey, dealsInCurrentEvent);
        writer.SetString(BadgeLevelsKey, string.Join(LevelDivider, dealsToBadgeStatus));
        writer.SetString(DecorationLevelsKey, string.Join(LevelDivider, dealsToDecorationNodeStatus));
        writer.SetBool(NewPromptDueKey, shouldShowNewEventPopupForCurrEvent);
        writer.SetBool(EndPromptDueKey, shouldShowEndEventPopupForCurrEvent);
        writer.SetBool(EndingSoonShownKey, hasShownEndingSoonPopupForCurrentEvent);
        writer.SetCalendarTime(UnfinishedKey, unfinishedEventStartDate);
        writer.SetCalendarTime(LatestTimeKey, latestDateTimeEver);
        writer.SetDateTime(DelayedStartKey, delayedStartDate);
        // Stored as passed once the date is reached, even if nothing forced it. After the next
        // load, a clock set back does not make the player wait again.
        writer.SetBool(DelayPassedKey, !ShouldWeeklyEventsBeDelayed());
        writer.SetInt(ObjectiveTypeKey, levels.activeDealObjectiveSetIndex);
        sagaMapWorldSpaceController.SaveMyData(writer);
        writer.SetInt(BlockerDistanceKey, currentBlockerLevelDistance);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // Comes first: the fallback for the unfinished week below is the week before
        // currentEventStartDate, which is derived from the refresh time read here.
        LoadCalendar(reader);
        LoadWeek(reader);
        // The values above are read even with the feature off; the objectives are not.
        if (IsFeatureEnabled()) LoadObjectives(reader);
        archives.LoadMyData(reader);
        (paceOfPrevEvent, paceOfTwicePrevEvent) = (reader.GetFloat(PaceKey, -1), reader.GetFloat(EarlierPaceKey, -1));
        shouldShowNewEventPopupForCurrEvent = reader.GetBool(NewPromptDueKey, false);
        shouldShowEndEventPopupForCurrEvent = reader.GetBool(EndPromptDueKey, false);
        hasShownEndingSoonPopupForCurrentEvent = reader.GetBool(EndingSoonShownKey, false);
        unfinishedEventStartDate = reader.GetDateTime(UnfinishedKey, currentEventStartDate.AddDays(-NUM_DAYS_IN_WEEK));
        sagaMapWorldSpaceController.LoadMyData(reader);
        // The holiday manager gets the method and not a list, so each call of it shows the
        // archives as they then are.
        KDRHolidayEventsManager.instance?.getWeeklyRecords = GetPlayedWeeks;
    }

    /// <summary>
    /// Travel weeks lie in the same archive and are told apart by the last value.
    /// </summary>
    private List<PlayedWeek> GetPlayedWeeks() => archives.GetWeekArchives().ConvertAll(week => new PlayedWeek(week.definitionId,
        week.startDate, week.endDate, week.dealsCompleted, week.hasBeenCompleted, (int)week.badgeEarnedStatus, week.eventType == KDRWeeklyEventType.TRAVEL));

    private void LoadCalendar(KDRIStorageReader reader)
    {
        // Without a stored time the clock's own is taken, and then brought up to date like any
        // other.
        latestDateTimeEver = reader.GetDateTime(LatestTimeKey, KDRDateTime.Now);
        UpdateLatestDateTimeEver();
        // With no stored refresh time the week ends at this very moment, so IsWeekOver is true and
        // the next refresh begins the first week.
        nextEventRefreshTime = sessionStartDate = latestDateTimeEver;
        // A stored Wednesday at 05:00 goes back three days and five hours, to Sunday at 00:00. A
        // stored Sunday at 00:00 stays as it is, and Max keeps a weekday before the refresh day
        // from moving the date forward.
        if (reader.GetDateFromTicks(RefreshKey) is { } stored)
        {
            // weeks of older versions began on other days and at other hours
            nextEventRefreshTime = stored.AddDays(-Math.Max(0, stored.DayOfWeek - WEEKLY_EVENT_REFRESH_DAY_OF_WEEK)).AddHours(-stored.Hour);
        }
        // Falls back to the default date, which IsTutorialActive takes to mean that no level has
        // been dealt.
        tutorialEndDate = reader.GetDateFromTicks(TutorialEndKey) ?? default;
        delayedStartDate = reader.GetDateTime(DelayedStartKey, GameManager.freshInstallDateTime);
        delayedStartHasPassed = reader.GetBool(DelayPassedKey, false);
        if (delayedStartHasPassed && GameManager.gameLastRanDateTime > KDRDateTime.Now) delayedStartDate = KDRDateTime.Now;
    }

    private void LoadWeek(KDRIStorageReader reader)
    {
        eventStarted = reader.GetBool(StartedKey, false);
        // The length is read before the wins, which are capped by it: 60 stored wins in a week of
        // 50 levels become 50.
        dealsInCurrentEvent = reader.GetIntBetween(LengthKey, 0, CheckedReads.MostLevels, GetDefaultNumberDealObjectivesPerWeek());
        dealsCompleted = Math.Min(reader.GetInt(DealsCompletedKey, 0), dealsInCurrentEvent);
        // Missing or empty text gives null, and then the default levels apply.
        dealsToBadgeStatus = ReadLevels(BadgeLevelsKey) ?? defaultBadgeLevels;
        dealsToDecorationNodeStatus = ReadLevels(DecorationLevelsKey) ?? defaultDecorationLevels;
        currentBlockerLevelDistance = reader.GetIntBetween(BlockerDistanceKey, -1, CheckedReads.MostLevels, sagaMapDefinitions.blockerLevelsDistance);

        List<int>? ReadLevels(string key) =>
            reader.GetString(key, null) is { Length: > 0 } text ? KDRHolidayEventInstance.FormatListOfLevelsFromString(text, LevelDivider) : null;
    }

    private void LoadObjectives(KDRIStorageReader reader)
    {
        levels.activeDealObjectiveSetIndex = reader.GetInt(ObjectiveTypeKey, 0);
        levels.numReplaysOfCurrentObjective = reader.GetInt(ReplaysKey, 0);
        levels.currentDealObjective = levels.LoadObjective(reader, CurrentPrefix);
        // A stored objective of another type becomes null here, as if none had been saved.
        levels.nextDealObjective = levels.LoadObjective(reader, NextPrefix) as KDRDealObjective;
    }
}
