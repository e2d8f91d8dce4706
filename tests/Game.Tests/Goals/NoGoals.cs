using Game.Goals;

namespace Game.Tests;

internal static class NoGoals
{
    /// <summary>Before the first frame. No toast tells of goals, and no experience or level comes between a win and its results.</summary>
    public static SpiderGameManager WithoutGoals(this SpiderGameManager manager)
    {
        KDRGoalsManager.instance!.DestroyNow();
        KDRProgressionManager.instance!.DestroyNow();
        return manager;
    }
}
