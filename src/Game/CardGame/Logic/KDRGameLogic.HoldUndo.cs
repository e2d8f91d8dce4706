using static Game.UI.KDRMessageBoxController;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const float NotHeld = -1;
    private const string NUM_PROMPTS_TO_USER = "NUM_HOLD_UNDO_PROMPTS";

    private readonly KDRHoldUndoBehavior holdUndoBehavior = KDRHoldUndoBehavior.Standard;
    private float holdUndoTotalTime = NotHeld;
    private bool isPerformingHoldUndo; // also for a moment after the button was let go
    private int numIndividualUndosPerformInRow;
    private int numHoldUndoPromptsShown;
    private bool holdUndoPromptedThisSession;

    protected float holdUndoTimeUntilNextTrigger { get; set; }

    private bool CanPromptHoldUndo =>
        !holdUndoPromptedThisSession && numHoldUndoPromptsShown < holdUndoBehavior.numPromptsToUser;

    public bool IsPerformingChainUndo() => isPerformingHoldUndo;

    /// <summary>The undo button went down: undo repeats until <see cref="StopHoldUndoBehavior"/>.</summary>
    public void StartHoldUndoBehavior()
    {
        if (isPerformingHoldUndo) return;
        holdUndoTotalTime = 0;
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(0);
    }

    public void StopHoldUndoBehavior()
    {
        holdUndoTotalTime = NotHeld;
        if (isPerformingHoldUndo)
            new KDRCountdownTimer(holdUndoBehavior.timeInSecUntilNextUndoClick, _ => isPerformingHoldUndo = false).Start();
    }

    protected virtual void UpdateUndoButton(KDRTimeVals timeVals)
    {
        if (holdUndoTotalTime < 0 || !CanPerformUndo()) return;
        if (Stage.Pointer.Phase == PointerPhase.Began) return; // this frame's seconds, maybe many, have passed before the press
        holdUndoTotalTime += timeVals.deltaRealTime;
        holdUndoTimeUntilNextTrigger -= timeVals.deltaRealTime;
        if (holdUndoTimeUntilNextTrigger >= 0) return;

        isPerformingHoldUndo = true;
        if (CanPromptHoldUndo) CountHoldUndoPrompt(); // who has found it needs no prompt
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(holdUndoTotalTime);
        PerformUndo();
    }

    /// <summary>Tells players who undo many moves one by one that they can hold the button.</summary>
    protected virtual void CheckHoldUndoMessage()
    {
        if (isPerformingHoldUndo || !CanPromptHoldUndo || IsPlayingMultiplayerMatch()) return;
        if (++numIndividualUndosPerformInRow <= holdUndoBehavior.individualUndoThreshold) return;
        CountHoldUndoPrompt();
        Ask(LocKey.KDR.HOLD_UNDO_MESSAGE_TITLE, LocKey.KDR.HOLD_UNDO_MESSAGE_DESC)
            .First(LocKey.KDR.CLOSE, ButtonColor.Blue)
            .SetCancelable(false, byBackKey: true)
            .Show();
    }

    private void CountHoldUndoPrompt()
    {
        holdUndoPromptedThisSession = true;
        numHoldUndoPromptsShown++;
    }
}
