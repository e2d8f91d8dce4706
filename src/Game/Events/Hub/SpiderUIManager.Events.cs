using Game.Events;

namespace Game.Screens;

public partial class SpiderUIManager
{
    private static void OnPlayMenuEventsPressed()
    {
        Settings.selectedGameModeIsSpiderette = false;
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
        KDREventsHubManager.Available?.ShowEventsHub(showInstantly: false);
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.EVENTS_PLAY_MENU_BUTTON_CLICK);
    }
}
