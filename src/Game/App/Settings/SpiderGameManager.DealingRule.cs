/*
 * Changes the rule for unrestricted deals, with a warning first if a ranked game would lose its
 * rank. SetUnrestrictedDeal decides whether to ask, and both the direct way and the confirmed one
 * end in ChangeDealingRule.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.App;

public partial class SpiderGameManager
{
    /// <summary>A deal that is ranked loses its rank when the rule changes, so the player is asked first.</summary>
    public void SetUnrestrictedDeal(bool isEnabled)
    {
        // Without a deal the pattern doesn't match, so the rule changes without a question.
        bool isRanked = gameLogic.currDeal is { type: KDRDealBase.Type.Winning or KDRDealBase.Type.Daily, isSpiderette: false };
        // Once the rule has changed during a deal there is no rank left to lose, so further
        // changes go through unasked.
        if (isRanked && gameLogic.IsGameInProgress() && !gameLogic.unrestrictedDealWasChangedThisDeal) ShowDealingRuleWarning(isEnabled);
        else ChangeDealingRule(isEnabled);
    }

    private void ShowDealingRuleWarning(bool isEnabled) => KDRUIManager.instance!.CreateMessageBox()
        .SetTitle(GetAppTitle())
        .SetMainText(KDRLocalization.Get(LocKey.Game.CHANGE_UNRESTRICTED_DEAL_WARNING_MESSAGE))
        .SetImage(MessageBoxPictures.Warning)
        .First(LocKey.KDR.CANCEL, ButtonColor.Grey, UpdateSettingsMenu) // the switch goes back
        .Second(LocKey.Game.CHANGE_UNRESTRICTED_DEAL_WARNING_CONFIRM, ButtonColor.Red, () => ChangeDealingRule(isEnabled))
        .Show();

    private void ChangeDealingRule(bool isEnabled)
    {
        // Set at each change, even one back to the earlier rule.
        gameLogic.unrestrictedDealWasChangedThisDeal = true;
        gameSettings.unrestrictedDealOption = isEnabled;
        KDRUIManager.instance!.settingsMenu?.RefreshEntry("UnrestrictedDeal");
        gameLogic.winningDealCache?.FillCache();
    }
}
