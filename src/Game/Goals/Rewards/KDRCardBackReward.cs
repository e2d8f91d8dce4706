using Game.Customize;

namespace Game.Goals;

/// <summary>A card back, with the message that announces it.</summary>
public sealed record KDRCardBackReward(
    string rewardKey, int cardBackId, string messageBoxImageName, LocString titleString, LocString mainTextString)
    : KDRVisualCustomizationReward(rewardKey)
{
    public override void SetRewardStatus(bool isUnlocked)
    {
        if (Options.GetCardBackForId(cardBackId) is { } back) back.IsActive = isUnlocked;
    }

    public void ShowCardBackRewardMessagebox()
    {
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(ui.CreateMessageBox()
            .SetTitle(titleString.Get())
            .SetImage("Message Box Images/" + messageBoxImageName)
            .SetMainText(mainTextString.Get())
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), null, KDRMessageBoxController.ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.PREVIEW), ShowPreview, KDRMessageBoxController.ButtonColor.Blue));
    }

    private void ShowPreview()
    {
        KDRGameLogic game = KDRGameManagerBase.instance!.gameLogicBase;
        if (Options.GetCardBackForId(cardBackId) is { } back)
            KDRUIManager.instance!.ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.CardBack, game.currentBackground, game.currentCardFace, back);
        else KDRLogger.LogErrorFormat("Unable to find Card Back with ID: {0}.  Did you forget to update the VisualCustomizationOptions asset?", cardBackId);
    }
}
