namespace Game.CardGame;

/// <summary>Shows what the player could do: all useful moves one after the other when asked, and the best one by itself
/// after a while without activity. The game says which moves there are and how one is shown.</summary>
public abstract partial class KDRHintManager
{
    private const int FramesBeforeCancel = 2;

    private readonly List<KDRTweenerBase> hintTweeners = [];
    private int cancelHintCountdown;

    /// <summary>The player asked, and the moves are being shown.</summary>
    public bool hintsActive { get; private set; }

    /// <summary>The best move is marked on the table.</summary>
    public bool autoHintsActive { get; protected set; }

    /// <summary>The player has asked for hints, and gets them.</summary>
    public KDREvent onHintRequested { get; } = new();

    public int numUsefulMoves => GetUsefulMovesList().Count;

    protected abstract KDRGameLogic gameLogicBase { get; }

    public bool ShowingHints() => hintsActive || autoHintsActive;

    /// <summary>Best first. The list is valid until the next call.</summary>
    public abstract List<KDRMoveData> GetUsefulMovesList();

    /// <summary>Those of the moves that the objective of a level asks for; none in an ordinary game.</summary>
    public virtual List<KDRMoveData> GetUsefulObjectiveMoves(List<KDRMoveData> usefulMoves) =>
        gameLogicBase.eventLevel?.Goal?.GetUsefulObjectiveMoves(gameLogicBase, usefulMoves) ?? [];

    /// <summary>Shows one hint after the other; false when nothing can be shown now.</summary>
    public bool PerformHints()
    {
        cancelHintCountdown = 0; // the press on the button was a touch, too
        if (hintsActive || !CanShowHints()) return false;
        ClearHints();
        onHintRequested.Trigger();
        hintsActive = true;
        DoSingleHint([.. GetUsefulMovesList()], 0);
        return true;
    }

    public void DoUpdate()
    {
        if (cancelHintCountdown > 0 && --cancelHintCountdown == 0) CancelHints();
    }

    /// <summary>A touch ends all hints, except when it asks for them.</summary>
    public void ScheduleCancelHints() => cancelHintCountdown = FramesBeforeCancel;

    public void CancelHints()
    {
        ClearHints();
        ScheduleAutoHints();
    }

    public virtual void ClearHints()
    {
        CleanupHintsObjects();
        cancelHintCountdown = 0;
        hintsActive = autoHintsActive = false;
    }

    /// <summary>The cards have another size: what is shown doesn't fit them any more. Asked for hints, the game goes on with
    /// the next one.</summary>
    public void UpdateHintCardDimensions()
    {
        if (autoHintsActive) CancelHints();
        if (!hintsActive) return;
        foreach (KDRTweenerBase tweener in hintTweeners.ToArray()) tweener.Remove(tweenValueToEnd: true, callOnComplete: true);
    }

    protected bool CanShowHints() =>
        gameLogicBase.gameState == KDRGameLogic.State.Normal && gameLogicBase.IsGameInProgress() && !gameLogicBase.IsGameBeingReplayed()
        && !gameLogicBase.IsWaitingOnAnimationForGameWon() && !gameLogicBase.isAutoCompleteRunning;

    protected void DoSingleHint(KDRMoveData[] moves, int index)
    {
        CleanupHintsObjects();
        if (!hintsActive || index > 0 && index >= moves.Length) CancelHints();
        else PerformSingleHint(moves, index);
    }

    /// <summary>Shows one move and then calls <see cref="DoSingleHint"/> for the next one.</summary>
    protected abstract void PerformSingleHint(KDRMoveData[] moves, int index);

    /// <summary>A hint's tweener ends with the hint.</summary>
    protected void StartHintTweener(KDRTweenerBase tweener)
    {
        hintTweeners.Add(tweener);
        tweener.Start();
    }

    protected virtual void CleanupHintsObjects()
    {
        foreach (KDRTweenerBase tweener in hintTweeners) tweener.Remove(tweenValueToEnd: false, callOnComplete: false);
        hintTweeners.Clear();
        ReturnHintCards();
    }
}
