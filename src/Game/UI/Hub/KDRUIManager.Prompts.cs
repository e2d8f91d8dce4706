using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// questions and notices that several features share
public abstract partial class KDRUIManager
{
    public void ShowNetworkNotAvailableMessageBox(Action? onDismiss) => ShowMessageBox(CreateMessageBox()
        .SetMainText(KDRLocalization.Get(LocKey.KDR.NONET2))
        .SetImage(MessageBoxPictures.NoNetwork)
        .SetButton1(KDRLocalization.Get(LocKey.KDR.OK), onDismiss, ButtonColor.Blue));

    /// <summary>Asks before a new deal ends the one in play.</summary>
    public void ShowDealForfeitPopup(Action? onDeal, bool goalsRedeal) => ShowMessageBox(CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.DEAL_IN_PROGRESS_TITLE))
        .SetImage(MessageBoxPictures.Warning)
        .SetMainText(KDRLocalization.Get(goalsRedeal ? LocKey.KDR.GOAL_DEAL_IN_PROGRESS_MESSAGE : LocKey.KDR.DEAL_IN_PROGRESS_MESSAGE))
        .SetButton1(KDRLocalization.Get(LocKey.KDR.CANCEL), null, ButtonColor.Red)
        .SetButton2(KDRLocalization.Get(goalsRedeal ? LocKey.KDR.REDEAL : LocKey.KDR.NEW_DEAL), onDeal, ButtonColor.Blue));
}
