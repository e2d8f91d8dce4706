namespace Game.Winning;

/// <summary>Counts sixty steps in a second, whatever the display does.</summary>
internal sealed class FixedSteps
{
    public const float Seconds = 1 / 60f;

    private float owed;

    /// <summary>Rounds, so that frames of about a step's length get one each instead of now none and now two.</summary>
    public int Take(float seconds)
    {
        owed += seconds / Seconds;
        int steps = (int)MathF.Round(owed);
        owed -= steps;
        return steps;
    }
}
