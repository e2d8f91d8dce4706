namespace Game.Spider;

public sealed partial class SpiderGameLogic
{
    /// <summary>A held undo button waits this long after a row or a run has come back.</summary>
    private const float UndoPauseLength = 0.6f;

    /// <summary>With restricted undo, a dealt row stays dealt.</summary>
    public bool CanPerformUndo() =>
        IsGameInProgress() && gameState == State.Normal && !IsFinalMove() && MayUndoLastRecord();

    /// <summary>Takes the last move back, with the cards it turned and the run it completed; or a whole dealt row.</summary>
    public override void PerformUndo()
    {
        if (!CanPerformUndo()) return;
        KDRMoveData last = logicStateBase.moveDataStack.Peek();
        if (last.fromStackIdx < tableaus.Length && last.toStackIdx < tableaus.Length) CheckHoldUndoMessage();
        PlaySound(Sounds?.undoSound);
        while (UndoRecord() && MayUndoLastRecord()) { }
        LockPlayfield(false);
        ScheduleOutOfMovesCheck();
    }

    protected override void UpdateUndoButton(KDRTimeVals timeVals)
    {
        if (CanPerformUndo()) base.UpdateUndoButton(timeVals);
    }

    private bool MayUndoLastRecord() =>
        logicStateBase.moveDataStack.TryPeek(out KDRMoveData? last)
        && (last.fromStackIdx != stock.stackIndex || Settings.unrestrictedUndoOption);

    /// <summary>True when the step goes on with the record below.</summary>
    private bool UndoRecord()
    {
        KDRMoveData record = logicStateBase.moveDataStack.Pop();
        KDRCardStack from = playfield.allStacks[record.fromStackIdx], to = playfield.allStacks[record.toStackIdx];
        if (record.type == CHAINED_MOVE_TYPE)
        {
            holdUndoTimeUntilNextTrigger = UndoPauseLength;
            if (from == stock)
            {
                score.AdjustScoreForMiniDealUndo();
                RecordUndo(record);
                return false;
            }
            currentEmptyFoundationIdx--;
            foundations[currentEmptyFoundationIdx].isAnimating = false;
            score.AdjustScoreForCompletedRun(isUndo: true);
            return true; // the move that completed the run
        }
        if (from == to)
        {
            from.GetTopCard()!.FlipToSide(KDRCard.Side.Back, animate: !Settings.isReducedAnimationsEnabled);
            score.AdjustScoreForFlippedTableauCard(isUndo: true);
            return true; // the move that uncovered the card
        }

        MoveCardsBetweenStacks(to, from, record.numCards, fromTop: false);
        UpdateTableauGroups(from, to);
        if (from == stock) stock.GetTopCard()!.FlipToSide(KDRCard.Side.Back, animate: false);
        if (from == stock || to is SpiderFoundationCardStack) return true;

        score.AdjustScoreForUndo();
        RecordUndo(record);
        return false;
    }

    private void RecordUndo(KDRMoveData record)
    {
        var undo = new KDRMoveData(record.toStackIdx, record.fromStackIdx, record.numCards, gameplayTime, record.type, isUndo: true);
        RecordMoveMade(undo, countAsMove: true);
        logicStateBase.undosUsed++;
    }
}
