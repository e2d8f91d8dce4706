namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    private int shownDealNumber;

    public SpiderNumberedDealLabelController gameNumberText { get; }

    private void UpdateDealNumber()
    {
        bool isNumbered = GameLogic.currDeal is { type: KDRDealBase.Type.Numbered, gameId: > 0 } && !GameLogic.IsGameBeingReplayed();
        int number = isNumbered ? GameLogic.currDeal!.gameId : 0;
        if (number == shownDealNumber) return;
        shownDealNumber = number;
        gameNumberText.SetLabelVisibility(isNumbered);
        if (isNumbered) gameNumberText.SetNumberedDealText(KDRLocalization.Get(LocKey.KDR.DEAL_NUMBER, number));
    }

    /// <summary>In upright windows the toolbar takes the whole width.</summary>
    private void UpdateGameNumberToggleVisibility(bool animate) =>
        gameNumberText.SetToggleVisibility(isLandscape || !toolBar.IsToolbarShowing(), animate);
}
