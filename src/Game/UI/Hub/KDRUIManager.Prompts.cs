using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// questions and notices that several features share
public abstract partial class KDRUIManager
{
    private const string WifiImage = "Message Box Images/Img_Popup_Icon_MessageBox_Wifi_";
    private const string WarningImage = "Message Box Images/Img_Popup_Icon_MessageBox_Warning_";

    public void ShowNetworkNotAvailableMessageBox(Action? onDismiss) => ShowMessageBox(CreateMessageBox()
        .SetMainText(KDRLocalization.Get(LocKey.KDR.NONET2))
        .SetImage(WifiImage)
        .SetButton1(KDRLocalization.Get(LocKey.KDR.OK), onDismiss, ButtonColor.Blue));

    /// <summary>Asks before a new deal ends the one in play.</summary>
    public void ShowDealForfeitPopup(Action? onDeal, bool goalsRedeal) => ShowMessageBox(CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.DEAL_IN_PROGRESS_TITLE))
        .SetImage(WarningImage)
        .SetMainText(KDRLocalization.Get(goalsRedeal ? LocKey.KDR.GOAL_DEAL_IN_PROGRESS_MESSAGE : LocKey.KDR.DEAL_IN_PROGRESS_MESSAGE))
        .SetButton1(KDRLocalization.Get(LocKey.KDR.CANCEL), null, ButtonColor.Red)
        .SetButton2(KDRLocalization.Get(goalsRedeal ? LocKey.KDR.REDEAL : LocKey.KDR.NEW_DEAL), onDeal, ButtonColor.Blue));
}
