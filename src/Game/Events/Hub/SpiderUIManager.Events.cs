/*
 * Answers the play menu's events button: it leaves Spiderette mode and records the entry point
 * first, then opens the hub or, while that is unavailable, the weekly event.
 */
using Game.Events;

namespace Game.Screens;

public partial class SpiderUIManager
{
    private void OnPlayMenuEventsPressed()
    {
        Settings.selectedGameModeIsSpiderette = false;
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
        if (KDREventsHubManager.IfEnabled is not { } hub)
        {
            ShowWeeklyEventFromPlayMenu();
            return;
        }
        hub.ShowEventsHub(showInstantly: false);
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.EVENTS_PLAY_MENU_BUTTON_CLICK);
    }
}
