/*
 * Unlocks one card back and announces it in a message box that can lead to a preview. The card
 * back is looked up by its ID each time it is needed, so the reward holds no reference to the
 * option itself.
 */
using Game.Customize;
using static Game.UI.KDRMessageBoxController;

namespace Game.Goals;

/// <summary>A card back, with the message that announces it.</summary>
public sealed record KDRCardBackReward(
    string rewardKey, int cardBackId, string messageBoxImageName, LocString titleString, LocString mainTextString)
    : KDRVisualCustomizationReward(rewardKey)
{
    public override void SetRewardStatus(bool isUnlocked)
    {
        // An unknown ID is passed over without a log entry here; ShowPreview does log it.
        if (Options.GetCardBackForId(cardBackId) is { } back) back.IsActive = isUnlocked;
    }

    public void ShowCardBackRewardMessagebox()
    {
        Ask(titleString, mainTextString, "Message Box Images/" + messageBoxImageName)
            .First(LocKey.KDR.CLOSE, ButtonColor.Grey)
            .Second(LocKey.KDR.PREVIEW, ButtonColor.Blue, ShowPreview)
            .Show();
    }

    private void ShowPreview()
    {
        KDRGameLogic game = KDRGameManagerBase.instance!.gameLogicBase;
        // Keeps the player's current background and card face, so only the card back differs from
        // the running game.
        if (Options.GetCardBackForId(cardBackId) is { } back)
            KDRUIManager.instance!.ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.CardBack, game.currentBackground, game.currentCardFace, back);
        else KDRLogger.LogErrorFormat("Unable to find Card Back with ID: {0}.  Did you forget to update the VisualCustomizationOptions asset?", cardBackId);
    }
}
