namespace Game.CardGame;

/// <summary>How fast undo repeats while its button is held.</summary>
/// <param name="delayUntilNextTrigger">Seconds until the next undo, by how long the button has been held.</param>
public sealed record KDRHoldUndoBehavior(Curve delayUntilNextTrigger)
{
    public static readonly KDRHoldUndoBehavior Standard = new(new Curve(new CurveKey(0, 0.5f), new CurveKey(0.5f, 0.25f), new CurveKey(3, 0.08f)));

    public float GetTimeUntilNextTrigger(float holdTime) => delayUntilNextTrigger.Evaluate(holdTime);
}
