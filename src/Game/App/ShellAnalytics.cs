/*
 * Turns events around the game, rather than in it, into analytics calls. The methods hold no state
 * and pass straight on to LogEvent, whose first argument picks the receivers: Flurry, TreasureData
 * or both. Nothing here guards against repeats, so a caller that wants an event reported once has
 * to see to that itself.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;

namespace Game.App;

/// <summary>What the start, the saving, the prompts and the settings tell the analytics.</summary>
internal static class ShellAnalytics
{
    public static void TexturePackerStartupFailed(int numTries, float seconds) => LogEvent(TreasureData, "TexturePackerStartupFailed",
        ("parameter_texturePackerFailedCount", numTries), ("parameter_texturePackerFailedElapsedTime", seconds));

    public static void NewUserInstall() => LogEvent(TreasureData, NEW_USER_INSTALL);

    /// <summary>
    /// Sends two events: the number of games goes to both services, the region to Flurry alone. An
    /// unknown country goes out as empty text instead of null, so the parameter is there in either
    /// case.
    /// </summary>
    public static void Started(int gamesEverStarted)
    {
        LogEvent(FlurryAndTD, START, ("Games", gamesEverStarted));
        LogEvent(Flurry, START_REGION, ("Region", KDRUtil.GetCountryCode() ?? ""));
    }

    /// <summary>
    /// Reads adParamsReceived at the moment of the call. Called later than the dismissal, it could
    /// report parameters that came too late for the loading screen.
    /// </summary>
    public static void LoadingScreenDismissed() =>
        LogEvent(TreasureData, LOADING_SCREEN_DISMISSED, ("adParamsReceivedBeforeTimeOut", KDRAdManager.adParamsReceived));

    public static void LoadOrSaveFailed(string failType, string description) =>
        LogEvent(TreasureData, LOAD_SAVE_FAILED, ("load_save_fail_type", failType), ("load_save_fail_desc", description));

    public static void LegalNoticeShown() => LogEvent(FlurryAndTD, PRIVACY_IMP);

    public static void LegalNoticeAccepted() => LogEvent(FlurryAndTD, PRIVACY_OK);

    public static void UpdatePromptShown() => LogEvent(FlurryAndTD, NEW_UPDATE_PROMPT_SHOW);

    public static void UpdatePromptConfirmed() => LogEvent(FlurryAndTD, NEW_UPDATE_PROMPT_CONFIRM);

    public static void TrackingPrePromptShown() => LogEvent(FlurryAndTD, AD_USER_TRACKING_PRE_POPUP_SHOWN);

    public static void TrackingPrePromptClicked() => LogEvent(FlurryAndTD, AD_USER_TRACKING_PRE_POPUP_CLICKED);

    public static void TrackingPromptCompleted() => LogEvent(FlurryAndTD, AD_USER_TRACKING_POPUP_COMPLETE);

    public static void TapToPlayShown() => LogEvent(TreasureData, TAP_MOVE_PROMPT_SHOWN);

    public static void BadAd(string cachedAdInfo) => LogEvent(FlurryAndTD, BAD_AD, ("CachedAdInfo", cachedAdInfo));

    /// <summary>
    /// Takes seconds but reports minutes, as text with two decimals: a slice of 90 seconds becomes
    /// 1.50. The two counts go out as numbers.
    /// </summary>
    public static void PerformanceReport(int missedFrames, int lowMemoryWarnings, float sliceSeconds, float totalSeconds) =>
        LogEvent(TreasureData, GAME_PERFORMANCE_REPORT, ("MissedFrames", missedFrames), ("LowMemoryWarnings", lowMemoryWarnings),
            ("PerfSliceTimeMins", $"{sliceSeconds / 60:F2}"), ("PerfTotalTimeMins", $"{totalSeconds / 60:F2}"));

    /// <summary>
    /// The entry point is named for daily and random deals alone. With another type of deal, or
    /// with null, neither comparison holds and the event goes out without that parameter.
    /// </summary>
    public static void SettingsEntered(KDRDealBase? deal)
    {
        const string Event = SETTINGS_ENTER, EntryPoint = SETTINGS_ENTRY_POINT;
        if (deal?.type == KDRDealBase.Type.Daily) LogEvent(TreasureData, Event, (EntryPoint, "DailyChallenge"));
        else if (deal?.type == KDRDealBase.Type.Random) LogEvent(TreasureData, Event, (EntryPoint, "RandomDeal"));
        else LogEvent(TreasureData, Event);
    }

    /// <summary>
    /// The setting's name and its value travel as two parameters of one general event, so another
    /// setting could use the same event. The typed form takes the value as a bool rather than as
    /// text.
    /// </summary>
    public static void DarkModeChosen(bool isDark) => LogEventWithTypedParameters(FlurryAndTD, SETTING_SELECTED,
        new Dictionary<string, object?> { [SETTING_SELECTION_PARAM_KEY] = "DarkMode", [SETTING_SELECTION_VALUE_PARAM_KEY] = isDark });

    public static void HowToPlayShownFromSettings() => LogEvent(FlurryAndTD, HOW_TO_PLAY_SHOWN_FROM_SETTINGS);

    public static void MoreGames() => LogEvent(FlurryAndTD, MORE_GAMES);

    /// <summary>
    /// Tells that a choice was made, but not which one.
    /// </summary>
    public static void FullscreenChosen() => LogEvent(TreasureData, FULLSCREEN_CHOICE);
}
