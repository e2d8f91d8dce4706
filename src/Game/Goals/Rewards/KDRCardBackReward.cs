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
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), null, KDRMessageBoxController.ButtonColor.Blue));
    }
}
