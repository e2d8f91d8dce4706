using Game.Goals;

namespace Game.CardGame;

// What happens when a game is given up, and in which order.
public abstract partial class KDRGameLogic
{
    private const string LAST_GAME_INFO_LOST = "lost";

    /// <summary>Gives the game in play up.</summary>
    public virtual void LoseGame(bool isReplay)
    {
        if (!CanGameBeLost(logicStateBase)) return;
        FinishDealAnimationImmediately();
        CheckForLostGame(logicStateBase, isReplay);
        HandleDataForGameLost();
        UI.SetUIForAfterGame();
        UI.ShowHUD(true);
        CancelOutOfMovesCheckTimer();
        TellOfFailedLevel();
    }

    /// <summary>A deal that nobody has touched can't be lost unless it is a level, nor a game whose last cards are on their way.</summary>
    public virtual bool CanGameBeLost(KDRGameLogicState state) =>
        state.gameInProgress && (state.movesMade > 0 || eventLevel is not null) && !IsWaitingOnAnimationForGameWon();

    /// <summary>A game that is left for another deal counts as lost.</summary>
    protected virtual void CheckForLostGame(KDRGameLogicState state, bool isReplayingSameDeal)
    {
        if (!CanGameBeLost(state) || state.currDealBase is not { } deal) return;
        if (!isReplayingSameDeal) OnGameLost();
        bool isWorthReporting = !isReplayingSameDeal || ShouldSendDealCollectionReportOnReplay();
        if (isWorthReporting && ShouldSendDealCollectionReport()) SendDealCollectionReport(gameWon: false, deal);
        if (state.movesMade > 0) KDRGoalsManager.IfEnabled?.GameLost(isReplayingSameDeal); // an untouched level breaks no row of wins
        eventLevel?.OnEventDealReset(isReplayingSameDeal);
    }

    protected virtual void OnGameLost()
    {
        if (currDealBase is not { } deal) return;
        ReportGameLostAnalytics(deal);
        statisticsBase.UpdateGameLostStatistics(deal, logicStateBase);
        lastGameScoreInfo = LAST_GAME_INFO_LOST;
        hintManagerBase.ClearCardHighlights();
    }

    protected virtual void HandleDataForGameLost() => logicStateBase.EndGame();

    /// <summary>The cards tell: a challenge that was tried on another day is a replay, too, but not of the game in play.</summary>
    private bool IsOnTheTable(KDRDealBase deal) => currDealBase?.cardOrderList.SequenceEqual(deal.cardOrderList) == true;
}
