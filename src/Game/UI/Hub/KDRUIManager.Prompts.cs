using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// questions and notices that several features share
public abstract partial class KDRUIManager
{
    /// <summary>Also when there is a network, but the server has failed.</summary>
    public void ShowNetworkNotAvailableMessageBox(Action? onDismiss) => ShowMessageBox(
        CreateNetworkMessageBox(KDRUtil.IsInternetAvailable() ? LocKey.KDR.SERVER_ERROR_MESSAGE : LocKey.KDR.NONET2, onDismiss),
        KDRAnalyticsKeys.INTERNET_REQUIRED_PROMPT);

    public void ShowGenericNetworkErrorMessageBox(Action? onDismiss) =>
        ShowMessageBox(CreateNetworkMessageBox(LocKey.KDR.GDPR_ERROR_BODY, onDismiss));

    /// <summary>Asks before a new deal ends the one in play.</summary>
    public void ShowDealForfeitPopup(Action? onDeal, bool goalsRedeal) => ShowMessageBox(CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.DEAL_IN_PROGRESS_TITLE))
        .SetImage(MessageBoxPictures.Warning)
        .SetMainText(KDRLocalization.Get(goalsRedeal ? LocKey.KDR.GOAL_DEAL_IN_PROGRESS_MESSAGE : LocKey.KDR.DEAL_IN_PROGRESS_MESSAGE))
        .SetButton1(KDRLocalization.Get(LocKey.KDR.CANCEL), null, ButtonColor.Grey)
        .SetButton2(KDRLocalization.Get(goalsRedeal ? LocKey.KDR.REDEAL : LocKey.KDR.NEW_DEAL), onDeal, ButtonColor.Blue));

    /// <summary>For a device that is set to end every program as soon as the player leaves it.</summary>
    public void ShowDisableDontKeepActivitiesPrompt(Action? onDismissed)
    {
        string title = KDRGameManagerBase.instance!.GetAppTitle();
        ShowView(CreateMessageBox()
            .SetTitle(title)
            .SetMainText(KDRLocalization.Get(LocKey.KDR.TURN_OFF_DONT_KEEP_ACTIVITIES, title))
            .SetImage(MessageBoxPictures.Warning)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.OK), null, ButtonColor.Blue)
            .SetOnDismissedAction(onDismissed));
    }

    private KDRMessageBoxController CreateNetworkMessageBox(LocKey.KDR text, Action? onDismiss) => CreateMessageBox()
        .SetMainText(KDRLocalization.Get(text))
        .SetImage(MessageBoxPictures.NoNetwork)
        .SetButton1(KDRLocalization.Get(LocKey.KDR.OK), onDismiss, ButtonColor.Blue);
}
