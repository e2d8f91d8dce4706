namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>Of the last won game; null from the next deal on.</summary>
    public KDRGameWonResult? gameWonResult { get; private set; }

    /// <summary>Won or lost, and the score.</summary>
    public string lastGameScoreInfo { get; private set; } = "";

    public abstract bool HasGameBeenWon();

    /// <summary>A win is certain and waits until its last card has landed.</summary>
    public abstract bool IsWaitingOnAnimationForGameWon();

    /// <summary>Counts the win, once.</summary>
    public void OnGameWon()
    {
        if (!IsGameInProgress() || IsGameBeingReplayed()) return;
        KDRCoreAudioHooks.instance?.victorySound.Play();
        AddWinBonus();
        EndGame();
        gameWonResult = statisticsBase.UpdateGameWonStatistics(currDealBase!, logicStateBase, CalculateGameScore());
        lastGameScoreInfo = FormattableString.Invariant($"Won: {gameWonResult.score}");
        GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        QueueWinningSequences(currDealBase!);
    }

    /// <summary>Gives the game in play up.</summary>
    public void LoseGame(bool isReplay)
    {
        if (!CanGameBeLost()) return;
        FinishDealAnimationImmediately();
        CheckForLostGame(isReplay);
        EndGame();
        CancelOutOfMovesCheckTimer();
    }

    protected abstract void AddWinBonus();

    private void EndGame()
    {
        logicStateBase.gameInProgress = false;
        logicStateBase.gameplayTimer.Stop();
    }

    /// <summary>A deal that nobody has touched can't be lost.</summary>
    private bool CanGameBeLost() => IsGameInProgress() && logicStateBase.movesMade > 0;

    /// <summary>A game that is left for another deal counts as lost.</summary>
    private void CheckForLostGame(bool isReplayingSameDeal)
    {
        if (CanGameBeLost() && !isReplayingSameDeal) OnGameLost();
    }

    private void OnGameLost()
    {
        statisticsBase.UpdateGameLostStatistics(currDealBase!, logicStateBase);
        lastGameScoreInfo = FormattableString.Invariant($"Lost: {CalculateGameScore()}");
    }
}
