/*
 * Reports what happens in the customizing screens: each method turns one step into at most one
 * KDRAnalyticsManager.LogEvent call and fixes which services hear of it. The class keeps no state,
 * and callers decide when a step counts; for card faces, seasons and puzzles they pass the event
 * name too.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Customize;

internal static class CustomizeAnalytics
{
    /// <summary>
    /// The name of the enum member is sent, so renaming one changes the reported value.
    /// </summary>
    public static void PreviewShown(KDRCustomizePreviewController.PreviewType mode) =>
        KDRAnalyticsManager.LogEvent(FlurryAndTD, ENTERED_SURFACE_SELECTOR, ("surface_type", mode.ToString()));

    public static void ThemeSelectorOpened() => KDRAnalyticsManager.LogEvent(FlurryAndTD, "ThemeSelectorOpened");

    public static void ThemePreviewed() => KDRAnalyticsManager.LogEvent(FlurryAndTD, "ThemePreviewed");

    /// <summary>
    /// Reported from 1: index 0 goes out as theme 1.
    /// </summary>
    public static void ThemeSet(int index) => KDRAnalyticsManager.LogEvent(FlurryAndTD, "ThemeSet", ("Theme", index + 1));

    public static void NewCardFace(string eventName) => KDRAnalyticsManager.LogEvent(Flurry, eventName);

    /// <summary>Nothing for a season without a name for it.</summary>
    public static void Season(string eventName, KDRThemeEventSpecification season)
    {
        if (season.messageBoxShowEventName.Length > 0) KDRAnalyticsManager.LogEvent(FlurryAndTD, eventName, ("iambackground", season.messageBoxShowEventName));
    }

    public static void SeasonsSwitchedOff() => KDRAnalyticsManager.LogEvent(FlurryAndTD, IAM_NOTIFICATION_DISABLED);

    public static void ReminderShown() => KDRAnalyticsManager.LogEvent(FlurryAndTD, IAM_BACKGROUND);

    public static void DownloadStarted(int backgroundId, uint earlierDownloads) => KDRAnalyticsManager.LogEvent(
        FlurryAndTD, DLC_BACKGROUND_DOWNLOAD, ("backgrounddownloaded", backgroundId), ("downloadnumber", earlierDownloads));

    public static void Puzzles(string eventName) => KDRAnalyticsManager.LogEvent(TreasureData, eventName);
}
