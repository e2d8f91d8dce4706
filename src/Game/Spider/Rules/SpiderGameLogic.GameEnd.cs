using Game.Daily;

namespace Game.Spider;

// What Spider adds to the steps of a win and a loss.
public partial class SpiderGameLogic
{
    /// <summary>A move has decided the game, and its cards are still on their way.</summary>
    public bool gameWonPendingAnim { get; private set; }

    public override bool HasGameBeenWon() =>
        (IsDealObjectiveMet || stock.IsEmpty() && Array.TrueForAll(tableaus, column => column.IsEmpty()))
        && !Array.Exists(foundations, foundation => foundation.isAnimating);

    public override bool IsWaitingOnAnimationForGameWon() => gameWonPendingAnim;

    public override void OnGameWon()
    {
        bool counts = ShouldDoWinningSequence();
        if (counts) CompleteTheScore();
        base.OnGameWon();
        if (!counts) return;
        lastGameScoreInfo = FormattableString.Invariant($"Won: {score.value}");
        KDRAnalyticsManager.instance?.FireGamesWonEvent();
        DailyAnalytics.CrownEarned(dailyChallengeResults);
    }

    /// <summary>The game wasn't played under the dealing rule that its deal was made for.</summary>
    public bool UnrestrictedDealSettingChanged(KDRGameLogicState state) =>
        state.currDealBase is not SpiderDeal deal || unrestrictedDealWasChangedThisDeal || deal.isUnrestricted != Settings.unrestrictedDealOption;

    protected override void HandleDataForGameWon()
    {
        base.HandleDataForGameWon();
        gameWonPendingAnim = false;
    }

    protected override KDRGameWonResult GetGameWonResults(KDRDealBase deal) => stats.UpdateGameWonStatistics(deal, playerLogicState, score.value);

    protected override void UpdateWinningDealLeaderboardOnGameWon(KDRDealBase deal, KDRGameWonResult result)
    {
        bool isComparable = deal is SpiderDeal { isSpiderette: false } && !UnrestrictedDealSettingChanged(playerLogicState);
        if (isComparable) base.UpdateWinningDealLeaderboardOnGameWon(deal, result);
    }

    protected override bool ShouldReportNewDealsOrSolutions(KDRGameLogicState state) =>
        !UnrestrictedDealSettingChanged(state) && base.ShouldReportNewDealsOrSolutions(state);

    protected override void HandleUIForGameWon(KDRDealBase deal, KDRGameWonResult result)
    {
        base.HandleUIForGameWon(deal, result);
        UI.SetHUDButtonInteraction(false);
    }

    protected override void OnGameLost()
    {
        base.OnGameLost();
        lastGameScoreInfo = FormattableString.Invariant($"Lost: {score.value}");
    }

    /// <summary>After each move: it may have met a level's objective, or left nothing but complete runs.</summary>
    private void NoteCertainWin()
    {
        if (!ShouldDoWinningSequence() || !(IsDealObjectiveMet || HasGameBeenWon() || stock.IsEmpty() && IsFinalMove())) return;
        gameWonPendingAnim = true;
        UI.SetUIButtonInteraction(false);
    }

    /// <summary>A win that can't wait for its last cards counts their runs as landed.</summary>
    private void CompleteTheScore()
    {
        foreach (SpiderTableauCardStack column in tableaus)
            if (SpiderRunIsPossible(column)) HandlePossibleSpiderRunComplete(column);
        foreach (SpiderFoundationCardStack foundation in foundations) foundation.isAnimating = false;
        score.AdjustScoreForGameWon(logicState.movesMade, gameplayTime);
    }
}
