/*
 * Turns toolbar presses into analytics events, choosing by button both the event's name and the
 * services that get it.
 */
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Screens;

internal static class ToolbarAnalytics
{
    /// <summary>
    /// A button without an arm here throws before anything is logged, so a new one needs its arm
    /// before its presses are reported.
    /// </summary>
    public static void Pressed(KDRToolbarButtons button)
    {
        (AnalyticsServices services, string name) = button switch
        {
            KDRToolbarButtons.Settings => (AnalyticsServices.Flurry, TOOLBAR_SETTINGS),
            KDRToolbarButtons.MoreGames => (AnalyticsServices.FlurryAndTD, TOOLBAR_GAMES),
            KDRToolbarButtons.Help => (AnalyticsServices.FlurryAndTD, TOOLBAR_HELP),
            KDRToolbarButtons.Play => (AnalyticsServices.Flurry, TOOLBAR_PLAY),
            KDRToolbarButtons.Hint => (AnalyticsServices.Flurry, TOOLBAR_HINT),
            KDRToolbarButtons.AutoComplete => (AnalyticsServices.Flurry, TOOLBAR_COMPLETE),
            _ => throw new ArgumentException($"Presses of {button} aren't counted here", nameof(button)),
        };
        KDRAnalyticsManager.LogEvent(services, name);
    }

    public static void MoreGamesPressedWhileDisabled() => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, TOOLBAR_GAMES_DISABLED);
}
