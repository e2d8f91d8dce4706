namespace Game.Goals;

/// <summary>One goal for each of the three daily slots.</summary>
public sealed class KDRGoalSet
{
    public KDRGoal?[] goals { get; } = new KDRGoal?[3];

    public bool HasValues() => Array.TrueForAll(goals, goal => goal is not null);

    public void TransitionToNewSet(KDRGoalSet other) => other.goals.CopyTo(goals, 0);

    public void ResetToEmpty() => Array.Clear(goals);
}
