using static Game.Goals.KDRGoal;

namespace Game.Goals;

// Goals are paid by a won game only. One that is still unpaid at midnight is lost.
public partial class KDRGoalsManager
{
    private readonly int[] numGoalsWon = new int[MAX_NUM_GOAL_SLOTS]; // ever: easy, medium, hard, extra

    public int totalXPEarnedFromGoals { get; private set; }

    public int numTimesBonusEarned { get; private set; }

    public int numTotalGoalsWon => numGoalsWon.Sum();

    /// <summary>The payments that wait to be shown: the goals in the order of their slots, then the bonus.</summary>
    public Queue<KDRProgressionDelta> goalsProgressionDeltas { get; } = new();

    public bool IsAnyCurrentGoalAwarded() => Array.Exists(currentGoals, IsAwarded);

    public bool IsAnyOldGoalAwarded() => Array.Exists(oldGoals, IsAwarded);

    public bool IsAnyGoalAwarded() => IsAnyCurrentGoalAwarded() || IsAnyOldGoalAwarded();

    public void MarkAllAwardedGoalsAsShown()
    {
        foreach (KDRGoal? goal in oldGoals.Concat(currentGoals).Where(IsAwarded)) goal?.currentGoalState = GoalState.AwardedAndSeen;
    }

    /// <summary>The oldest payment has been shown, or never will be.</summary>
    public void DequeuePayment()
    {
        if (goalsProgressionDeltas.TryDequeue(out _)) KDRProgressionManager.instance?.DequeueProgressionDeltaQueue();
    }

    /// <summary>Does without the celebration of all that was paid.</summary>
    public void SkipAwardShow()
    {
        while (goalsProgressionDeltas.Count > 0) DequeuePayment();
        MarkAllAwardedGoalsAsShown();
    }

    /// <summary>Whether these goals have just earned the bonus. The extra goal has no part in it.</summary>
    public static bool CompletesTheDay(IEnumerable<KDRGoal?> goals, GoalState newlyDone)
    {
        KDRGoal[] regular = [.. goals.OfType<KDRGoal>().Where(goal => !goal.isExtraGoal)];
        return regular.Any(goal => goal.currentGoalState == newlyDone)
            && regular.Count(goal => goal.currentGoalState >= newlyDone) >= BASE_GOAL_SLOTS;
    }

    public void AddGoalsParameters(IDictionary<string, string> parameters) => GoalAnalytics.AddTotals(parameters, this, numGoalsWon);

    private static bool IsAwarded(KDRGoal? goal) => goal?.currentGoalState == GoalState.Awarded;

    private void ProcessCompletedGoalsOnGameWon()
    {
        bool isBonusDue = CompletesTheDay(currentGoals, GoalState.Achieved);
        foreach (KDRGoal goal in GetActiveGoals().Where(goal => goal.currentGoalState == GoalState.Achieved))
        {
            goal.currentGoalState = GoalState.Awarded;
            Pay(goal.Reward);
            numGoalsWon[goal.isExtraGoal ? EXTRA_GOAL_INDEX : (int)goal.difficulty]++;
            GoalAnalytics.Completed(goal, numTotalGoalsWon);
        }
        if (!isBonusDue) return;
        Pay(bonusExperience);
        GoalAnalytics.BonusCompleted(++numTimesBonusEarned);
    }

    private void Pay(int experience)
    {
        totalXPEarnedFromGoals += experience;
        if (KDRProgressionManager.IfEnabled is { } progression) goalsProgressionDeltas.Enqueue(progression.AddExpToPlayer((uint)experience));
    }
}
