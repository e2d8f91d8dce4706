/*
 * Chooses a goal for a slot and replaces one that the player skips. A roll takes the next starter
 * goal while there is one, and after that a random goal from the library that fits the player's
 * wins and experience. The skip counters and the ring of skipped ids steer it: the first lower the
 * difficulty, the second keep a goal from coming straight back. Both start again with each renewal
 * of the goals.
 */
using static Game.Goals.KDRGoal;

namespace Game.Goals;

// Which goal a slot gets. Skipping costs nothing, but makes the next goals of that slot easier for the rest of the day.
public partial class KDRGoalsManager
{
    private const int MAX_NUM_RECORDED_GOALS_SKIPPED = 3;

    private readonly int[] numGoalsSkipped = new int[MAX_NUM_GOAL_SLOTS]; // today, by slot
    private readonly int[] skippedGoals = new int[MAX_NUM_RECORDED_GOALS_SKIPPED]; // the ids of today's last skips, as a ring

    public bool hasEverSkippedGoal { get; private set; }

    public int numTotalGoalsSkipped => numGoalsSkipped.Sum();

    /// <summary>
    /// Made on first use and then kept, since it holds the position in each starter list.
    /// </summary>
    private KDRStarterGoalsController starterGoals => field ??= new(goalLibrary.starterGoals);

    /// <summary>The goal stays when there is no other.</summary>
    public void SkipGoalAtIndex(int slot)
    {
        if (GetActiveGoalAtIndex(slot) is not { } skipped)
        {
            KDRLogger.LogError("Index out of Range for HandleGoalWasSkipped(int).");
            return;
        }
        hasEverSkippedGoal = true;
        // Counted before the roll, so this skip already eases the replacement: the first skip of a
        // hard goal asks for a medium one. It counts even when no replacement is found.
        numGoalsSkipped[slot]++;
        if (RollGoalForIndex(slot) is not { } replacement) return;

        // The total places the id in the ring: skips 1, 2 and 3 fill entries 0, 1 and 2, and skip
        // 4 overwrites entry 0. Until now the skipped goal was excluded by still sitting in its
        // slot.
        skippedGoals[(numTotalGoalsSkipped - 1) % skippedGoals.Length] = skipped.goalID;
        Assign(slot, replacement);
        // A goal that arrives in the middle of a game is judged against the table at once. Assign
        // has already subscribed to it, so an immediate achievement is announced.
        if (ShouldGoalsProcessCurrentGameState()) replacement.ProcessCurrentGameState(GameLogic, notTriggeredByMove: true);
        GoalAnalytics.Replaced(replacement, skipped);
    }

    public void ResetGoalSkipTracking()
    {
        Array.Clear(numGoalsSkipped);
        Array.Clear(skippedGoals);
    }

    /// <summary>Without a fitting goal it takes one that is excluded, then an easier one. Null when there is none at all.</summary>
    public virtual KDRGoal? RollGoalForIndex(int slot)
    {
        int gamesWon = GameLogic.statisticsBase.numGamesEverWon;
        ulong experience = KDRProgressionManager.IsInitialized() ? KDRProgressionManager.instance!.GetTotalPlayerExp() : 0;
        // An id of 0 marks an unused entry of the ring.
        int[] excluded = [.. skippedGoals.Where(id => id > 0), .. GetActiveGoals().Select(goal => goal.goalID)];
        if (slot == EXTRA_GOAL_INDEX)
        {
            if (!isExtraGoalEnabled) return null;
            KDRGoal? extra = goalLibrary.RollExtraGoal(gamesWon, experience, excluded) ?? goalLibrary.RollExtraGoal(gamesWon, experience, null);
            extra?.MarkGoalAsExtra();
            return extra;
        }

        GoalDifficulty wanted = GetDefaultDifficultyForSlot(slot);
        if (starterGoals.GetNextGoal(wanted) is { } starter) return starter;
        for (GoalDifficulty level = EaseDifficultyIfAppropriate(wanted); level >= GoalDifficulty.Easy; level--)
        {
            KDRGoal? goal = goalLibrary.RollGoal(level, gamesWon, experience, excluded) ?? goalLibrary.RollGoal(level, gamesWon, experience, null);
            if (goal is null) continue;
            // Also true when no goal of the wanted level was found and the loop went down by
            // itself.
            goal.isEased = level != wanted;
            return goal;
        }
        return null;
    }

    private static GoalDifficulty GetDefaultDifficultyForSlot(int slot) => slot is 0 or 1 ? (GoalDifficulty)slot : GoalDifficulty.Hard;

    private GoalDifficulty EaseDifficultyIfAppropriate(GoalDifficulty difficulty)
    {
        // The difficulty serves as slot number here, as slots 0 to 2 are easy, medium and hard. A
        // hard slot gives medium goals after 1 to 3 skips and easy ones from the fourth; a medium
        // slot turns easy at the third.
        GoalDifficulty eased = (difficulty, numGoalsSkipped[(int)difficulty]) switch
        {
            (GoalDifficulty.Hard, >= 4) or (GoalDifficulty.Medium, >= 3) => GoalDifficulty.Easy,
            (GoalDifficulty.Hard, >= 1) => GoalDifficulty.Medium,
            _ => difficulty,
        };
        if (eased != difficulty) GoalAnalytics.Eased(eased);
        return eased;
    }
}
