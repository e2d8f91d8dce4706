using Game.Events;
using static Game.UI.KDRMessageBoxController;

namespace Game.Screens;

public partial class SpiderUIManager
{
    /// <summary>For a version that introduces the events hub to players who know the game without it.</summary>
    public void ShowNewFeaturesPopup()
    {
        const string Popup = "EventHubIntroPrompt";
        ShowMessageBox(Ask(LocKey.KDR.EVENTS_HUB_PROMPT_HEADER, LocKey.KDR.EVENTS_HUB_PROMPT_DESCRIPTION, MessageBoxPictures.EventsHub)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), Popup, "Close", null, ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.GENERAL_TRY_NOW), Popup, "TryNow",
                () => KDREventsHubManager.instance?.ShowEventsHub(showInstantly: false), ButtonColor.Green), Popup);
    }
}
