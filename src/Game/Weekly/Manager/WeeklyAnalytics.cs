/*
 * Logs the clicks and progress of the weekly event and fills in the columns it adds to player data
 * and to rewarded video reports. The static class turns each action into one log call, while the
 * manager's part writes into dictionaries that its callers hand in. PopulatePlayerData adds the
 * totals of the archives and calls AddLevel only while the event is being played or its map is
 * open. Level and video columns both come from Describe and differ in the number passed to it: the
 * level for one, the week for the other.
 */
using Game.Ads;
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;

namespace Game.Weekly;

/// <summary>What the makers learn about the weekly event.</summary>
internal static class WeeklyAnalytics
{
    public static void TableButtonClicked() => LogEvent(FlurryAndTD, WEEKLY_EVENT_PLAYFIELD_BUTTON_CLICK);

    public static void MenuButtonClicked() => LogEvent(FlurryAndTD, WEEKLY_EVENT_PLAY_MENU_BUTTON_CLICK);

    public static void CurrentNodeClicked(bool isBlocked) => LogEvent(FlurryAndTD, WEEKLY_EVENT_MAP_LEVEL_NODE_CLICK, (IF_RV_ICON_ON_PLAY_BUTTON, $"{isBlocked}"));

    /// <summary>
    /// One event per win: the win that completes the week is logged as complete and not as progress
    /// too.
    /// </summary>
    public static void LevelUnlocked(bool isWeekCompleted) => LogEvent(FlurryAndTD, isWeekCompleted ? WEEKLY_EVENT_COMPLETE : WEEKLY_EVENT_PROGRESS);

    public static void PlayClicked(bool isBlocked)
    {
        // A blocked level has an event of its own, so the icon parameter is sent only with the
        // plain play event, where its value is "False".
        if (isBlocked) LogEvent(FlurryAndTD, WEEKLY_EVENT_MAP_WATCH_AD_TO_UNLOCK_PLAY_CLICK);
        else LogEvent(FlurryAndTD, WEEKLY_EVENT_MAP_PLAY_CLICK, (IF_RV_ICON_ON_PLAY_BUTTON, bool.FalseString));
    }
}

public partial class KDRWeeklyEventsManager : IPlayerDataSource, IRewardedVideoDataSource
{
    public virtual string GetEventTypeString() => "weekly event";

    public virtual void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        // The dictionary stays untouched while the hub is available, before a refresh time is set,
        // or in a week without a definition.
        if (!IsFeatureEnabled() || nextEventRefreshTime == default || GetCurrentEventDefinition() is null) return;
        if (IsPlayingEvent()) AddLevel(columns);
        columns["stat_totalobjectiveeventscompleted"] = archives.GetTotalNumCompletedEvents();
        columns["stat_badges"] = archives.GetNumBadgesEarned();
        columns["stat_totalobjectivedealscompleted"] = archives.GetNumDealsCompleted();
        columns["parameter_objective_event_status"] = $"{GetCurrentEventStatus()}";
        columns.TryAdd("parameter_num_objectives_in_event", dealsInCurrentEvent);
        if (levels.IsPlayingEventDeal()) columns["parameter_is_weekly_event_tutorial_deal"] = isTutorialActive;
        columns["parameter_last_one_event_objs_completed"] = LevelsWonWeeksAgo(1);
        columns["parameter_last_two_event_objs_completed"] = LevelsWonWeeksAgo(2);

        // Steps back whole weeks from the current start date and looks for the archive that spans
        // that day. A week without an archive is reported as "0".
        string LevelsWonWeeksAgo(int weeks) => $"{archives.GetArchiveForWeek(currentEventStartDate.AddDays(-NUM_DAYS_IN_WEEK * weeks))?.dealsCompleted ?? 0}";
    }

    /// <summary>What a video that is watched during a level reports: in the place of the level, the number of the week.</summary>
    public Dictionary<string, object?> GetWeeklyEventsRVAnalyticsData() => Describe(GetCurrentWeekIndex() + 1);

    public void AddRewardedVideoData(Dictionary<string, object?> columns)
    {
        if (!IsFeatureEnabled() || !levels.IsPlayingEventDeal()) return;
        // Overwrites keys that are already there, unlike AddLevel, which uses TryAdd for the same
        // columns and so keeps an earlier value.
        foreach ((string key, object? value) in GetWeeklyEventsRVAnalyticsData()) columns[key] = value;
    }

    private void AddLevel(Dictionary<string, object?> columns)
    {
        foreach ((string key, object? value) in Describe(GetCurrDealObjectiveIndex() + 1)) columns.TryAdd(key, value);
        columns.TryAdd("parameter_rv_watched_current_session", KDRAdManager.instance?.rvsWatchedInCurrentSession ?? 0);
        int blockerLevel = sagaMapWorldSpaceController.GetBlockerLevel();
        columns["parameter_deal_objective_type"] = levels.Goal?.name ?? "";
        columns["parameter_current_event_week"] = $"Week {GetCurrentWeekIndex() + 1}";
        columns["parameter_deal_objective_details"] = levels.Goal?.GetGoalDisplayDescription(forAnalytics: true) ?? "";
        // Counts the levels from the one to play up to the blocker, or to the end when the blocker
        // level is negative. With 20 levels and 4 won, level 5 is next: no blocker gives 21 - 5 =
        // 16, and a blocker at 8 gives 8 - 5 = 3, for levels 5, 6 and 7.
        columns["parameter_objective_event_deals_available"] = (blockerLevel < 0 ? dealsInCurrentEvent + 1 : blockerLevel) - highestUnlockedLevel;
    }

    /// <summary>
    /// Empty in a week without a definition, so the callers' loops then add nothing.
    /// </summary>
    private Dictionary<string, object?> Describe(int dealNumber) => GetCurrentEventDefinition() is not { } week ? [] : new()
    {
        ["parameter_current_event"] = $"{week.GetEnglishEventLocationName()}-{currentEventStartDate.Year}",
        ["parameter_current_event_type"] = "objective event",
        ["parameter_objective_event_deal_number"] = dealNumber,
        ["parameter_is_objective_event_tutorial_deal"] = isTutorialActive,
    };
}
