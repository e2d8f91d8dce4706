using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsManager;

namespace Game.App;

/// <summary>What the start, the saving, the prompts and the settings tell the analytics.</summary>
internal static class ShellAnalytics
{
    public static void TexturePackerStartupFailed(int numTries, float seconds) => LogEvent(TreasureData, "TexturePackerStartupFailed",
        ("parameter_texturePackerFailedCount", numTries), ("parameter_texturePackerFailedElapsedTime", seconds));

    public static void NewUserInstall() => LogEvent(TreasureData, "newUserInstall");

    public static void Started(int gamesEverStarted)
    {
        LogEvent(FlurryAndTD, "Start", ("Games", gamesEverStarted));
        LogEvent(Flurry, "StartRegion", ("Region", KDRUtil.GetCountryCode() ?? ""));
    }

    public static void LoadingScreenDismissed() =>
        LogEvent(TreasureData, "LoadingScreenDismissed", ("adParamsReceivedBeforeTimeOut", KDRAdManager.adParamsReceived));

    public static void LoadOrSaveFailed(string failType, string description) =>
        LogEvent(TreasureData, "load_save_failed", ("load_save_fail_type", failType), ("load_save_fail_desc", description));

    public static void LegalNoticeShown() => LogEvent(FlurryAndTD, "privacy_imp");

    public static void LegalNoticeAccepted() => LogEvent(FlurryAndTD, "privacy_ok");

    public static void UpdatePromptShown() => LogEvent(FlurryAndTD, "NewUpdatePrompt_Show");

    public static void UpdatePromptConfirmed() => LogEvent(FlurryAndTD, "NewUpdatePrompt_Confirm");

    public static void TrackingPrePromptShown() => LogEvent(FlurryAndTD, "AdUserTrackingPrePrompt");

    public static void TrackingPrePromptClicked() => LogEvent(FlurryAndTD, "AdUserTrackingPreClick");

    public static void TrackingPromptCompleted() => LogEvent(FlurryAndTD, "AdUserTrackingPromptComplete");

    public static void TapToPlayShown() => LogEvent(TreasureData, "TapToPlayShown");

    public static void BadAd(string cachedAdInfo) => LogEvent(FlurryAndTD, "BadAd", ("CachedAdInfo", cachedAdInfo));

    public static void PerformanceReport(int missedFrames, int lowMemoryWarnings, float sliceSeconds, float totalSeconds) =>
        LogEvent(TreasureData, "GamePerformanceReport", ("MissedFrames", missedFrames), ("LowMemoryWarnings", lowMemoryWarnings),
            ("PerfSliceTimeMins", $"{sliceSeconds / 60:F2}"), ("PerfTotalTimeMins", $"{totalSeconds / 60:F2}"));

    public static void SettingsEntered(KDRDealBase? deal)
    {
        const string Event = "SettingsEnter", EntryPoint = "parameter_settings_entry_point";
        if (deal?.type == KDRDealBase.Type.Daily) LogEvent(TreasureData, Event, (EntryPoint, "DailyChallenge"));
        else if (deal?.type == KDRDealBase.Type.Random) LogEvent(TreasureData, Event, (EntryPoint, "RandomDeal"));
        else LogEvent(TreasureData, Event);
    }

    public static void DarkModeChosen(bool isDark) => LogEventWithTypedParameters(FlurryAndTD, "SettingSelected",
        new Dictionary<string, object?> { ["SettingSelection"] = "DarkMode", ["SettingSelectionValue"] = isDark });

    public static void HowToPlayShownFromSettings() => LogEvent(FlurryAndTD, "HowToPlayShownFromSettings");

    public static void MoreGames() => LogEvent(FlurryAndTD, "MoreGames");

    public static void FullscreenChosen() => LogEvent(TreasureData, "FullscreenChoice");
}
