namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const float NotHeld = -1;

    private readonly KDRHoldUndoBehavior holdUndoBehavior = KDRHoldUndoBehavior.Standard;
    private float holdUndoTotalTime = NotHeld;

    protected float holdUndoTimeUntilNextTrigger { get; set; }

    /// <summary>The undo button went down: undo repeats until <see cref="StopHoldUndoBehavior"/>.</summary>
    public void StartHoldUndoBehavior()
    {
        holdUndoTotalTime = 0;
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(0);
    }

    public void StopHoldUndoBehavior() => holdUndoTotalTime = NotHeld;

    protected virtual void UpdateUndoButton(KDRTimeVals timeVals)
    {
        if (holdUndoTotalTime < 0) return;
        holdUndoTotalTime += timeVals.deltaRealTime;
        holdUndoTimeUntilNextTrigger -= timeVals.deltaRealTime;
        if (holdUndoTimeUntilNextTrigger >= 0) return;
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(holdUndoTotalTime);
        PerformUndo();
    }
}
