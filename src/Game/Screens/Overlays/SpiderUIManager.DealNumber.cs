/*
 * Keeps the label of a numbered deal in step with the current deal and with the toolbar.
 * UpdateDealNumber notices a changed number, sets the label and then decides anew whether there is
 * room for it.
 */
namespace Game.Screens;

public partial class SpiderUIManager
{
    /// <summary>
    /// 0 means no number, which matches a label that begins hidden.
    /// </summary>
    private int shownDealNumber;

    public SpiderNumberedDealLabelController gameNumberText { get; }

    /// <summary>In upright and nearly square windows the toolbar takes the whole width.</summary>
    private bool IsNumberBesideToolbar =>
        toolBar.GetWidth() + 2 * (gameNumberText.currentlyDisplayedElement.ground.WishOn(0).Preferred + 2 * Metrics.ToolbarMargin)
        <= ScreenFit.CanvasSize.X - safeAreaLeftOffset - safeAreaRightOffset;

    public override float GetMiniBottomBarHeight() =>
        gameNumberText.currentlyDisplayedElement is var shown && shown.GetLabelVisibility() ? shown.GetLabelHeight() : 0;

    private void UpdateDealNumber()
    {
        SpiderDeal? deal = GameLogic.IsGameBeingReplayed() ? null : GameLogic.currDeal;
        int number = deal?.type == KDRDealBase.Type.Numbered ? deal.gameId : 0;
        if (number == shownDealNumber) return;
        shownDealNumber = number;
        gameNumberText.SetLabelVisibility(number > 0);
        if (number > 0) gameNumberText.SetNumberedDealText(KDRLocalization.Get(LocKey.KDR.DEAL_NUMBER, number));
        // Must follow the text, because IsNumberBesideToolbar measures the label that holds it.
        UpdateGameNumberToggleVisibility(animate: false);
        TellCompanionsToolbarToggled(); // an event's button stands on the number
    }

    /// <summary>
    /// Room is counted on both sides of the toolbar: one 600 wide and a label needing 100 with its
    /// margins take 800.
    /// </summary>
    private void UpdateGameNumberToggleVisibility(bool animate) =>
        gameNumberText.SetToggleVisibility(IsHUDSetToShow && (IsNumberBesideToolbar || !toolBar.IsToolbarShowing()), animate);
}
