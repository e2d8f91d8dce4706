namespace Game.CardGame;

/// <summary>How fast undo repeats while its button is held, and when players are told about it.</summary>
/// <param name="delayUntilNextTrigger">Seconds until the next undo, by how long the button has been held.</param>
/// <param name="individualUndoThreshold">Single undos in a row before the prompt.</param>
/// <param name="numPromptsToUser">In the whole life of the game.</param>
/// <param name="timeInSecUntilNextUndoClick">After a held button was let go, until it can be held again.</param>
public sealed record KDRHoldUndoBehavior(
    Curve delayUntilNextTrigger, int individualUndoThreshold, int numPromptsToUser, float timeInSecUntilNextUndoClick)
{
    public static readonly KDRHoldUndoBehavior Standard =
        new(new Curve(new CurveKey(0, 0.5f), new CurveKey(0.5f, 0.25f), new CurveKey(3, 0.08f)), 8, 2, 0.2f);

    public float GetTimeUntilNextTrigger(float holdTime) => delayUntilNextTrigger.Evaluate(holdTime);
}
