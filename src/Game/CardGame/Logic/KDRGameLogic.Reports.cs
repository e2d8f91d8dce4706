namespace Game.CardGame;

// Played games tell the makers' server which deals can be won, and how.
public abstract partial class KDRGameLogic
{
    private const string AD_PARAMS_KEY_DEAL_COLLECTION_ENABLED = "DealCollection_Enabled", ReportSolutionsKey = "DC2";

    /// <summary>A random deal that was won is news; a known one only when the player found a shorter way.</summary>
    protected virtual bool ShouldReportNewDealsOrSolutions(KDRGameLogicState state) =>
        !wasDebugWin && KDRAdManager.GetAdParamBool(ReportSolutionsKey, false) && state.currDealBase?.type switch
        {
            KDRDealBase.Type.Random => true,
            KDRDealBase.Type.Winning or KDRDealBase.Type.Numbered => DidUserBeatSolutionMoves(state),
            _ => false,
        };

    protected virtual int GetUserSolutionLength(KDRGameLogicState state) => state.moveDataStack.Count;

    /// <summary>The place for a game whose server collects winnable deals.</summary>
    protected virtual void ReportNewDealOrSolution(KDRGameLogicState state, KDRGameWonResult result) { }

    protected virtual bool ShouldSendDealCollectionReportOnReplay() => true;

    /// <summary>The place for a game whose server collects all moves of games, won or lost.</summary>
    protected virtual void SendDealCollectionReport(bool gameWon, KDRDealBase deal) { }

    private static bool ShouldSendDealCollectionReport() => KDRAdManager.GetAdParamBool(AD_PARAMS_KEY_DEAL_COLLECTION_ENABLED, true);

    private bool DidUserBeatSolutionMoves(KDRGameLogicState state) =>
        state.currDealBase is { } deal && deal.CanViewShowMeHowToWin()
        && GetUserSolutionLength(state) is > 0 and var moves && moves < deal.GetNumSolutionMoves();
}
