/*
 * Short ways for the goal tests to build conditions and running goals and to look at what a goal
 * saves. InProgress copies a template through the library, as its statistics would otherwise be
 * shared with the test's template.
 */
using Game.Goals;
using static Game.Foundation.KDRLogicOperatorBase<int>;

namespace Game.Tests.Goals;

internal static class GoalMaking
{
    public static KDRLogicOperatorInt AtLeast(int target) => new() { logicOp = LogicalOperators.GreaterThanOrEqual, storedRhs = target };

    public static KDRLogicOperatorInt AtMost(int target) => new() { logicOp = LogicalOperators.LessThanOrEqual, storedRhs = target };

    /// <summary>The player's copy of a goal with these statistics.</summary>
    public static KDRGoal InProgress(params KDRGoalStatBase[] stats) => InProgress(new KDRGoal { name = "Goal", stats = [.. stats] });

    public static T InProgress<T>(T template) where T : KDRGoal
    {
        // The state is set on the copy, so one template can start several independent goals.
        T goal = KDRGoalLibrary.CreateRuntimeGoalFromTemplate(template);
        goal.currentGoalState = KDRGoal.GoalState.InProgress;
        return goal;
    }

    public static KDRDictionaryStorage Saved(this KDRISaveable saveable)
    {
        var storage = new KDRDictionaryStorage();
        saveable.SaveMyData(storage);
        return storage;
    }
}
