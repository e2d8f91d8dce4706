namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>A place on a deal's boards needs a name: reporting the win asks for one.</summary>
    protected virtual bool CheckForNicknamePromptOnGameWon()
    {
        if (!UI.IsResultsUIShowing() || gameWonResultBase is not { IsNewBestOnLeaderboards: true } result || GameManager.PlayerHasValidAlias()) return false;
        if (currDealBase is not { } deal || GetWinningDealManagerForDeal(deal) is not { } manager) return false;
        manager.ReportWinningDealResults(deal, result);
        return true;
    }
}
