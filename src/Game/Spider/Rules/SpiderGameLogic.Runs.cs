using Game.Goals;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    // the card under a run turns over when the run has begun to leave
    private const float CARD_RUN_FLIP_CARD_DELAY = 0.15f;

    /// <summary>Where the next completed run goes; also the number of runs completed in this deal.</summary>
    public int currentEmptyFoundationIdx { get; private set; }

    /// <summary>Thirteen cards of one suit, from the King to the Ace on top.</summary>
    public static bool SpiderRunIsPossible(KDRCardStack stack) =>
        stack is SpiderTableauCardStack && stack.CanRemove(stack[stack.cards.Count - SpiderRules.NUM_CARDS_IN_RUN]);

    public int GetNumberOfRunsCompletedThisGame() => currentEmptyFoundationIdx;

    internal void UpdateCurrentFoundationIndex() =>
        currentEmptyFoundationIdx = foundations.Count(foundation => !foundation.IsEmpty());

    /// <summary>Sends a completed run away.</summary>
    internal void HandlePossibleSpiderRunComplete(SpiderTableauCardStack column)
    {
        if (currentEmptyFoundationIdx >= foundations.Length) return;
        if (SpiderRunIsPossible(column)) PerformCardRun(column, foundations[currentEmptyFoundationIdx]);
        else ScheduleOutOfMovesCheck();
    }

    /// <summary>After a run has landed.</summary>
    internal void CheckIfSpiderRunWonGame()
    {
        if (!HasGameBeenWon()) ScheduleOutOfMovesCheck();
        else if (GameManager.isInitialized) OnGameWon();
        else gameWonPendingAnim = true; // a saved game is laid out before the managers that pay for a win have started
    }

    private void PerformCardRun(SpiderTableauCardStack column, SpiderFoundationCardStack foundation)
    {
        Stack<KDRMoveData> undoStack = logicStateBase.moveDataStack;
        undoStack.Push(new(foundations[0], foundations[0], 0, gameplayTime, CHAINED_MOVE_TYPE));
        KDRGoalsManager.IfEnabled?.MoveRecorded();
        for (int i = 0; i < SpiderRules.NUM_CARDS_IN_RUN; i++) undoStack.Push(new(column, foundation, 1, gameplayTime));

        if (hintManager.hintsActive) hintManager.CancelHints(); // they were asked for while the run's last card flew, and point at its cards
        foundation.isAnimating = true;
        currentEmptyFoundationIdx++;
        score.AdjustScoreForCompletedRun(isUndo: false);
        float departure = MoveCardsBetweenStacks(column, foundation, SpiderRules.NUM_CARDS_IN_RUN, fromTop: true, () =>
        {
            foundation.isAnimating = false;
            CheckIfSpiderRunWonGame();
            if (!Settings.isReducedAnimationsEnabled && !IsDoingWinningSequence()) playfield.CelebrateRun(foundation);
        });
        FlipFaceDownCard(column, departure + CARD_RUN_FLIP_CARD_DELAY);
        UpdateSingleTableau(column);
        PlayMoveCardRunToFoundationSound(cardsFollowEachOther: departure > 0);
        KDRGoalsManager.IfEnabled?.MovePerformed();
        JudgeTheTable();
    }

    /// <summary>Nothing is left but complete runs: they leave by themselves.</summary>
    private bool IsFinalMove() =>
        Array.TrueForAll(tableaus, column => column.IsEmpty() || column.cards.Count == SpiderRules.NUM_CARDS_IN_RUN && SpiderRunIsPossible(column));
}
