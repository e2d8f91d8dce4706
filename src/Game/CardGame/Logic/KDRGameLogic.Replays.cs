namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    public abstract KDRDealReplayer replayer { get; }

    public bool IsGameBeingReplayed() => replayer.IsActive();

    /// <summary>Shows how the deal is won. The player's own game ends, its deal stays.</summary>
    public void ReplaySolutionForDeal(KDRDealBase? deal)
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
        if (!deal.CanViewShowMeHowToWin()) return;
        playerLogicState.ResetToBeginning();
        replayLogicState.ResetState();
        replayer.ReplaySolution(deal);
    }

    /// <summary>Called by the replayer when it has shown all, was stopped, or met a move that the rules refuse.</summary>
    public virtual void OnReplayCompleted(bool wasStopped)
    {
        CancelOutOfMovesCheckTimer();
        replayLogicState.gameInProgress = false;
        playfieldBase.PositionAllCards();
        playfieldBase.SetCardVisibility(false);
        replayer.EndReplay();
    }
}
