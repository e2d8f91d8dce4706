namespace Game.Goals;

/// <summary>Every goal that the player can be given, and the roll among them.</summary>
public sealed class KDRGoalLibrary
{
    private const string ShippedFile = "goals/goals.json";

    public KDRGoal[] allGoals { get; init; } = [];

    public KDRStarterGoalLibrary starterGoals { get; init; } = new([], [], []);

    public static KDRGoalLibrary ReadShipped() => GoalFiles.ReadLibrary(ShippedFile);

    /// <summary>A copy that can be judged and saved. Its owner sets it in progress.</summary>
    public static T CreateRuntimeGoalFromTemplate<T>(T template) where T : KDRGoal
    {
        var goal = (T)template.CopyForPlayer();
        goal.DetermineDynamicStatContent();
        goal.ResetGoalStats();
        return goal;
    }

    /// <summary>Null when no template has that name any more.</summary>
    public KDRGoal? CreateGoalInstanceForName(string? name)
    {
        KDRGoal?[] templates = [.. allGoals, .. starterGoals.easyGoals, .. starterGoals.mediumGoals, .. starterGoals.hardGoals];
        return Array.Find(templates, goal => goal is not null && goal.name == name) is { } found ? CreateRuntimeGoalFromTemplate(found) : null;
    }

    /// <summary>Null when no goal fits.</summary>
    public KDRGoal? RollGoal(KDRGoal.GoalDifficulty difficulty, int gamesWon, ulong experience, IReadOnlyCollection<int>? excludedIds) =>
        RollGoal(goal => CanBeOffered(goal, gamesWon, experience, excludedIds) && goal.difficulty == difficulty);

    public KDRGoal? RollExtraGoal(int gamesWon, ulong experience, IReadOnlyCollection<int>? excludedIds) =>
        RollGoal(goal => CanBeOffered(goal, gamesWon, experience, excludedIds) && goal.canBeExtraGoal);

    public KDRGoal? RollGoal(Predicate<KDRGoal> filter) =>
        new KDRWeightedList<KDRGoal>(GetGoalsForFilter(filter)).GetRandomItem(KDRDateTime.RandomSeed) is { } template
            ? CreateRuntimeGoalFromTemplate(template)
            : null;

    public KDRGoal[] GetGoalsForFilter(Predicate<KDRGoal> filter) => Array.FindAll(allGoals, filter);

    /// <summary>The statistics come first and are always asked: some remember what they have answered.</summary>
    public static bool CanBeOffered(KDRGoal goal, int gamesWon, ulong experience, IReadOnlyCollection<int>? excludedIds) =>
        goal.stats.TrueForAll(stat => stat?.RequirementsForAllowingGoalMet() != false)
        && excludedIds?.Contains(goal.goalID) != true
        && gamesWon >= goal.gamesUntilAvailable
        && HasRequiredXP(goal, experience)
        && goal.IsGoalValidForSettings();

    /// <summary>Both ends belong to the window.</summary>
    public static bool HasRequiredXP(KDRGoal goal, ulong experience) =>
        goal.minExpRequired < 0 || goal.maxExpRequired < 1
        || experience >= (ulong)goal.minExpRequired && experience <= (ulong)goal.maxExpRequired;
}
