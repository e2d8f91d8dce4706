using static Game.UI.KDRMessageBoxController;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    public abstract KDRDealReplayer replayer { get; }

    public bool IsGameBeingReplayed() => replayer.IsActive();

    public void ReplaySolutionForCurentDeal() => ReplaySolutionForDeal(currDealBase);

    /// <summary>Shows how the deal is won. The player's own game ends, its deal stays.</summary>
    public virtual void ReplaySolutionForDeal(KDRDealBase? deal)
    {
        if (deal is null || !deal.IsValidDeal())
        {
            KDRLogger.LogError("Attempting to use Show Me How To Win on an invalid deal. Exiting early.");
            return;
        }
        if (gameState != State.Normal)
        {
            KDRLogger.LogError("Attempting to use Show Me How to Win while a game is being dealt.");
            return;
        }
        if (!deal.CanViewShowMeHowToWin() || !IsFitToDeal(deal)) return;
        CountPendingWin();
        CheckForLostGame(playerLogicState, isReplayingSameDeal: IsOnTheTable(deal));
        playerLogicState.ResetToBeginning();
        replayLogicState.ResetState();
        replayer.ReplaySolution(deal);
    }

    public virtual void StopReplay() => replayer.StopReplay();

    /// <summary>The place for a game whose special events put something on the table: a solution is shown without it.</summary>
    public virtual void ShowSpecialEventPlayfieldUI(bool show) { }

    /// <summary>Called by the replayer when it has shown all, was stopped, or met a move that the rules refuse.</summary>
    public virtual void OnReplayCompleted(bool wasStopped)
    {
        bool isShown = wasStopped || HasGameBeenWon();
        CancelOutOfMovesCheckTimer();
        FinishDealAnimationImmediately();
        replayLogicState.gameInProgress = false;
        playfieldBase.PositionAllCards();
        playfieldBase.SetCardVisibility(false);
        replayer.EndReplay();
        UI.SetUIForAfterGame();
        ShowEndOfReplay(isShown);
    }

    protected virtual void OnReplayCompleteNewDeal() => UI.ShowPlayMenu();

    protected virtual void OnReplayCompleteRedeal()
    {
        playerLogicState.currDealBase = replayLogicState.currDealBase; // the player may have come from another deal
        DealReplay(fromShowMeHowToWin: true);
    }

    private void ShowEndOfReplay(bool isShown)
    {
        KDRMessageBoxController box = isShown
            ? Ask(LocKey.KDR.SMHTW_REPLAY_TITLE, LocKey.KDR.SMHTW_REPLAY_MESSAGE, MessageBoxPictures.Replay)
                .First(LocKey.KDR.MENU, ButtonColor.Grey, OnReplayCompleteNewDeal)
                .Second(LocKey.KDR.YES, ButtonColor.Blue, OnReplayCompleteRedeal)
            : Ask(LocKey.KDR.SMHTW_SOLUTION_ERROR_TITLE, LocKey.KDR.SMHTW_SOLUTION_ERROR_BODY, MessageBoxPictures.Warning)
                .First(LocKey.KDR.OK, ButtonColor.Blue);
        box.Show();
    }
}
