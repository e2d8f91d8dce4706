namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>Every move comes this way: the rules decide, then it is recorded, then the cards go.</summary>
    /// <param name="onMoveAttempted">Called when the cards have arrived, or at once when the move was refused.</param>
    public void HandleMoveMade(KDRMoveData move, Action? onMoveAttempted = null, bool countAsMove = true)
    {
        if (!CanMoveBeMade(move))
        {
            OnMoveCannotBePerformed(onMoveAttempted);
            return;
        }
        numIndividualUndosPerformInRow = 0;
        RecordMoveMade(move, countAsMove);
        PerformMoveMade(move, onMoveAttempted);
    }

    public abstract bool CanMoveBeMade(KDRMoveData move);

    public abstract bool CanPerformUndo();

    public abstract void PerformUndo();

    protected abstract void PerformMoveMade(KDRMoveData move, Action? onMoveAttempted);

    protected virtual void RecordMoveMade(KDRMoveData move, bool countAsMove)
    {
        KDRGameLogicState game = logicStateBase;
        if (countAsMove) game.movesMade++;
        StartGameplayTimerIfNeeded();
        if (!move.isUndo) game.moveDataStack.Push(move);
        game.totalMovesDataStack.Push(move);
    }

    private void OnMoveCannotBePerformed(Action? onMoveAttempted)
    {
        if (IsGameBeingReplayed()) replayer.HandleSHMTWFailue();
        else onMoveAttempted?.Invoke();
    }
}
