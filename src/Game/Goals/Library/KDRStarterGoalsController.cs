using static Game.Goals.KDRGoal;

namespace Game.Goals;

/// <summary>The first goals of a new player, in the order in which he gets them. The lists are equally long.</summary>
public sealed record KDRStarterGoalLibrary(KDRGoal?[] easyGoals, KDRGoal?[] mediumGoals, KDRGoal?[] hardGoals)
{
    public int numGoalsPerDifficulty => easyGoals.Length;
}

/// <summary>Hands the starter goals out; each difficulty goes through its list at its own pace.</summary>
public sealed class KDRStarterGoalsController(KDRStarterGoalLibrary data) : KDRISaveable
{
    private static readonly string[] Keys = ["NextEasyGoalIndex", "NextMediumGoalIndex", "NextHardGoalIndex"];

    private readonly int[] nextGoals = new int[Keys.Length];

    public bool HasMoreGoalsAvailableForDifficulty(GoalDifficulty difficulty) => NextGoalForDifficulty(difficulty) < data.numGoalsPerDifficulty;

    public bool HasAnyRemainingGoals() => nextGoals.Any(index => index < data.numGoalsPerDifficulty);

    public int NextGoalForDifficulty(GoalDifficulty difficulty)
    {
        if (Enum.IsDefined(difficulty)) return nextGoals[(int)difficulty];
        KDRLogger.LogError("KDRStarterGoalLibrary.nextGoalForDifficulty passed invalid difficulty");
        return int.MaxValue;
    }

    /// <summary>Null when the list has run out, or has a gap here.</summary>
    public KDRGoal? GetNextGoal(GoalDifficulty difficulty)
    {
        if (!HasMoreGoalsAvailableForDifficulty(difficulty)) return null;
        int index = nextGoals[(int)difficulty]++;
        KDRGoal?[][] lists = [data.easyGoals, data.mediumGoals, data.hardGoals];
        if (lists[(int)difficulty].GetIndexOrDefault(index) is { } template) return KDRGoalLibrary.CreateRuntimeGoalFromTemplate(template);

        KDRLogger.LogError($"Starter Goal is missing for {difficulty} Goals at Element {index} - please make sure the starter goal list "
            + "is configured correctly and is not missing any references.");
        return null;
    }

    public void ResetNextGoalIndexes() => Array.Clear(nextGoals);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        for (int i = 0; i < Keys.Length; i++) writer.SetInt(Keys[i], nextGoals[i]);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        for (int i = 0; i < Keys.Length; i++) nextGoals[i] = reader.GetInt(Keys[i], 0);
    }
}
