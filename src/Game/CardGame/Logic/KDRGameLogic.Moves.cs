using Game.Goals;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>Undos and single cards of a row included.</summary>
    public int totalMovesMade => logicStateBase.totalMovesDataStack.Count;

    /// <summary>Those that can still be taken back.</summary>
    public int totalMovesMadeNoUndos => logicStateBase.moveDataStack.Count;

    public int totalUndosUsed => logicStateBase.undosUsed;

    /// <summary>Of the player's own game; null before his first move.</summary>
    public KDRMoveData? GetLastMoveMadeData() => playerLogicState.totalMovesDataStack.TryPeek(out KDRMoveData? move) ? move : null;

    /// <summary>Every move comes this way: the rules decide, then it is recorded, then the cards go.</summary>
    /// <param name="onMoveAttempted">Called when the cards have arrived, or at once when the move was refused.</param>
    public virtual void HandleMoveMade(KDRMoveData move, Action? onMoveAttempted = null, bool countAsMove = true)
    {
        if (!CanMoveBeMade(move))
        {
            OnMoveCannotBePerformed(move, onMoveAttempted);
            return;
        }
        numIndividualUndosPerformInRow = 0;
        RecordMoveMade(move, countAsMove);
        PerformMoveMade(move, onMoveAttempted);
        KDRGoalsManager.IfEnabled?.MovePerformed();
        AttemptToShowAutoCompletePopUp();
    }

    public abstract bool CanMoveBeMade(KDRMoveData move);

    public abstract bool CanPerformUndo();

    public abstract void PerformUndo();

    protected abstract void PerformMoveMade(KDRMoveData move, Action? onMoveAttempted);

    protected virtual void RecordMoveMade(KDRMoveData move, bool countAsMove)
    {
        KDRGameLogicState game = logicStateBase;
        if (countAsMove) game.movesMade++;
        if (countAsMove && game.movesMade == 1) MarkChallengeAttempted();
        StartGameplayTimerIfNeeded();
        if (!IsGameBeingReplayed()) RecordMoveMadeAnalytics(move, countAsMove);
        if (!move.isUndo) game.moveDataStack.Push(move);
        game.totalMovesDataStack.Push(move);
        multiplayerReplayer?.HandlePlayerMove(move);
        KDRGoalsManager.IfEnabled?.MoveRecorded();
    }

    protected virtual void OnMoveCannotBePerformed(KDRMoveData move, Action? onMoveAttempted)
    {
        if (IsGameBeingReplayed()) replayer.HandleSHMTWFailue();
        else onMoveAttempted?.Invoke();
    }
}
