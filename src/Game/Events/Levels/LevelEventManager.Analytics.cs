/*
 * Fills the analytics columns for the weekly event and logs the player's clicks on the way to a
 * level. PopulatePlayerData adds details of the level while one is being played, and totals
 * whenever an event is active. AddRewardedVideoData does the same for a video, from
 * GetRVAnalyticsData, which event kinds can override. The private Log methods are called from the
 * map and hub code at the moment of each step, and read the win count and the blocker as they then
 * stand.
 */
using Game.Ads;
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;

namespace Game.Events;

// What the makers learn about the event.
public abstract partial class LevelEventManager<TManager, TInstance, TDefinition, TArchive> : IRewardedVideoDataSource
{
    private const string EventKey = "parameter_current_event", TypeKey = "parameter_current_event_type", WeekKey = "parameter_current_event_week";
    private const string LevelKey = "parameter_objective_event_deal_number";

    public virtual string GetEventTypeString() => $"{Words.Name} event";

    /// <summary>The level being played, or the one just won.</summary>
    public int GetEventDealNumberForAnalytics() => levels.HasCompletedCurrentEventDeal() ? LevelsWon : LevelsWon + 1;

    public virtual void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        // Without an active event even the totals are left out.
        if (!IsFeatureEnabled() || activeEvent is not { } running) return;
        if (IsPlayingEventDeal())
        {
            int blockerLevel = sagaMapWorldSpaceController.GetBlockerLevel();
            // TryAdd keeps a value that is already in the dictionary, while the columns set by
            // index below replace it.
            columns.TryAdd(EventKey, NameWithYear(running));
            columns.TryAdd(LevelKey, GetEventDealNumberForAnalytics());
            columns.TryAdd(WeekKey, WeekName);
            columns.TryAdd("parameter_rv_watched_current_session", KDRAdManager.instance?.rvsWatchedInCurrentSession ?? 0);
            columns.TryAdd("parameter_num_objectives_in_event", NumberOfLevels);
            // Levels that can be played before the next blocker, the current one included. With 20
            // levels and level 5 open, a blocker at 8 gives 8 - 5 = 3 (levels 5, 6 and 7), and a
            // negative blocker level gives 21 - 5 = 16.
            columns["parameter_objective_event_deals_available"] = (blockerLevel < 0 ? NumberOfLevels + 1 : blockerLevel) - highestUnlockedLevel;
            (string eventType, string objectiveType, string details) = DescribeLevelForAnalytics();
            columns.TryAdd(TypeKey, eventType);
            (columns["parameter_deal_objective_type"], columns["parameter_deal_objective_details"]) = (objectiveType, details);
        }
        (string eventsKey, string badgesKey, string dealsKey) = TotalsKeys;
        columns[eventsKey] = eventArchiveCollectionTyped.GetTotalNumCompletedEvents();
        (columns[badgesKey], columns[dealsKey]) = (GetNumRewardsEarned(), GetNumDealsCompleted());
    }

    /// <summary>What a video that is watched during a level reports.</summary>
    public virtual Dictionary<string, object?> GetRVAnalyticsData() => activeEvent is not { } running ? [] : new()
    {
        [EventKey] = NameWithYear(running), [TypeKey] = "objective event", [LevelKey] = GetEventDealNumberForAnalytics(),
    };

    public void AddRewardedVideoData(Dictionary<string, object?> columns)
    {
        if (!IsFeatureEnabled() || !IsPlayingEventDeal()) return;
        // Set by index, so the event's values win over those already in the columns.
        foreach ((string key, object? value) in GetRVAnalyticsData()) columns[key] = value;
    }

    /// <summary>The columns for completed events, badges and won levels.</summary>
    protected abstract (string Events, string Badges, string Deals) TotalsKeys { get; }

    protected abstract (string EventType, string ObjectiveType, string Details) DescribeLevelForAnalytics();

    /// <summary>
    /// Taken from the calendar's clock and not from the event's start, so an event that runs past a
    /// Sunday can report under two week numbers.
    /// </summary>
    private string WeekName => $"Week {GetCurrentWeekIndex()}";

    /// <summary>
    /// The year is that of the start, so an event that runs over New Year keeps one name. Without a
    /// definition the part before the dash is empty.
    /// </summary>
    private static string NameWithYear(TInstance about) => $"{about.GetDefinition()?.GetEventName().GetEnglish()}-{about.GetEventStartTime().Year}";

    private void LogEventSelected(TInstance selected) =>
        LogEvent(FlurryAndTD, EVENTS_HUB_PLAY_BUTTON_CLICKED, (EventKey, NameWithYear(selected)), (TypeKey, levels.PopupPrefix), (WeekKey, WeekName));

    /// <summary>
    /// Runs after the win has been counted, so no levels left means that this win completed the
    /// event.
    /// </summary>
    private void LogLevelUnlocked() => LogEvent(FlurryAndTD, levels.PopupPrefix + (levels.HasLevelsLeft ? EVENTS_PROGRESS_SUFFIX : EVENTS_COMPLETE_SUFFIX));

    private void LogCurrentNodeClicked() => LogEvent(FlurryAndTD, EVENT_SAGA_MAP_LEVEL_NODE_CLICK, (IF_RV_ICON_ON_PLAY_BUTTON, $"{IsNextLevelBlocked}"));

    private void LogPlayClicked()
    {
        if (IsNextLevelBlocked) LogEvent(FlurryAndTD, EVENT_SAGA_MAP_WATCH_AD_TO_UNLOCK_PLAY_CLICK);
        else LogEvent(FlurryAndTD, EVENT_SAGA_MAP_PLAY_CLICK, (IF_RV_ICON_ON_PLAY_BUTTON, bool.FalseString));
    }
}
