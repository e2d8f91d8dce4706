namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>A held undo button waits this long after a row or a run has come back.</summary>
    private const float UndoPauseLength = 0.6f;

    /// <summary>Steps since the undo button was last let go.</summary>
    public int numCardsUndoneThisUndoSequence { get; private set; }

    public void ResetNumCardsUndoneThisUndoSequence() => numCardsUndoneThisUndoSequence = 0;

    /// <summary>With restricted undo, a dealt row stays dealt, and so do the runs that it completed.</summary>
    public override bool CanPerformUndo() =>
        IsGameInProgress() && gameState == State.Normal && !gameWonPendingAnim && !IsFinalMove()
        && FindLastAction() is { } action && (action.fromStackIdx != stock.stackIndex || Settings.unrestrictedUndoOption);

    /// <summary>Takes the last move back, with the cards it turned and the run it completed; or a whole dealt row.</summary>
    public override void PerformUndo()
    {
        if (!CanPerformUndo()) return;
        KDRTouchInputManager.instance?.CancelTouchingCardGroup();
        sounds?.undoSound.Play();
        while (logicState.moveDataStack.TryPop(out KDRMoveData? record) && UndoRecord(record)) { }
        ScheduleOutOfMovesCheck();
        JudgeAfterUndo();
        if (IsGameInProgress()) CheckHoldUndoMessage(); // last: the step starts the play time, which the message stops
    }

    /// <summary>What the player did last. The runs and turned cards that it led to are recorded after it.</summary>
    private KDRMoveData? FindLastAction()
    {
        foreach (KDRMoveData record in logicStateBase.moveDataStack)
            if (record.fromStackIdx != record.toStackIdx && playfield.allStacks[record.toStackIdx] is SpiderTableauCardStack) return record;
        return null;
    }

    /// <summary>True when the step goes on with the record below.</summary>
    private bool UndoRecord(KDRMoveData record)
    {
        KDRCardStack from = playfield.allStacks[record.fromStackIdx], to = playfield.allStacks[record.toStackIdx];
        if (record.type == CHAINED_MOVE_TYPE) return HandleChainedUndo(record, from);
        if (from == to) return HandleCardFlipUndo(from);

        MoveCardsBetweenStacks(to, from, record.numCards, fromTop: false);
        UpdateSingleTableau(from);
        UpdateSingleTableau(to);
        if (from == stock) stock.GetTopCard()!.FlipToSide(KDRCard.Side.Back, animate: !Settings.isReducedAnimationsEnabled);
        if (from == stock || to is SpiderFoundationCardStack) return true;

        score.AdjustScoreForUndo();
        HandleStandardUndo(record);
        return false;
    }

    /// <summary>A dealt row is back in the stock, or a completed run in its column.</summary>
    private bool HandleChainedUndo(KDRMoveData record, KDRCardStack from)
    {
        holdUndoTimeUntilNextTrigger = UndoPauseLength;
        if (from == stock)
        {
            score.AdjustScoreForMiniDealUndo();
            HandleStandardUndo(record);
            return false;
        }
        playfield.EndCelebration();
        KDRAudioManager.instance?.StopRequest(runSound);
        currentEmptyFoundationIdx--;
        foundations[currentEmptyFoundationIdx].isAnimating = false;
        score.AdjustScoreForCompletedRun(isUndo: true);
        return true; // the move that completed the run
    }

    private bool HandleCardFlipUndo(KDRCardStack column)
    {
        column.GetTopCard()!.FlipToSide(KDRCard.Side.Back, animate: !Settings.isReducedAnimationsEnabled);
        score.AdjustScoreForFlippedTableauCard(isUndo: true);
        return true; // the move that uncovered the card
    }

    private void HandleStandardUndo(KDRMoveData record)
    {
        var undo = new KDRMoveData(record.toStackIdx, record.fromStackIdx, record.numCards, gameplayTime, record.type, isUndo: true);
        RecordMoveMade(undo, countAsMove: true);
        logicState.undosUsed++;
        numCardsUndoneThisUndoSequence++;
    }
}
