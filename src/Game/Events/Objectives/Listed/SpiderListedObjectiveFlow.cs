using Game.Goals;

namespace Game.Events;

/// <summary>Listed levels of Spider: a set for one suit and one for two, and limits of time that fit the player.</summary>
public class SpiderListedObjectiveFlow<T>(
    IObjectiveEvent played, KDRDealBase.Type dealType, ListedObjectivesData<T> data, Func<DealObjectiveSet<T>, int, T?> findListed)
    : ListedObjectiveFlow<T>(played, dealType, data, findListed) where T : ListedObjective, new()
{
    public const int NO_STOCKPILE_EVENT_GOAL_ID = 5001;

    private const int ShortestLimit = 60, LimitStep = 5; // seconds

    // the seconds that a win takes all players on average, and that are assumed of one who has never won
    public int global1SuitAverageTime { get; init; } = 300;
    public int default1SuitAverageTime { get; init; } = 540;
    public int global2SuitAverageTime { get; init; } = 450;
    public int default2SuitAverageTime { get; init; } = 900;

    /// <summary>The id of the goal whose limit follows the player's own average.</summary>
    public int averageTimeBasedObjective { get; init; } = -1;

    public override bool IsEventRunWithoutAStockpile => IsPlayingEventDeal() && currentDealObjective?.goalId == NO_STOCKPILE_EVENT_GOAL_ID;

    public override bool UpdateActiveObjectiveType() => SpiderLevels.UpdateActiveObjectiveType(this);

    public override bool ShouldHideToolbarToShowHeaderObjective() => SpiderLevels.ShouldHideToolbarToShowHeaderObjective();

    protected override string GetObjectiveTypeName() => $"{SpiderLevels.GetNumberOfSuitsForEvent(owner)}Suit";

    /// <summary>The deal's own number counts as a replacement, too.</summary>
    protected override bool ReplaceDealNumberIfNeeded(T objective) => base.ReplaceDealNumberIfNeeded(objective) || GetReplacementDealNumber(objective) >= 0;

    protected override int UpdateDealObjectiveStatValue(KDRObjectiveGoal goal, int value)
    {
        if (goal.goalID != averageTimeBasedObjective) return value;
        int suits = SpiderLevels.GetNumberOfSuitsForEvent(owner);
        (int global, int assumed) = suits == 1 ? (global1SuitAverageTime, default1SuitAverageTime) : (global2SuitAverageTime, default2SuitAverageTime);
        string key = SpiderStatistics.GetStatKeyForSuitNumAndGameMode(suits, "avgTime", isSpiderette: false);
        int own = (int)(GameLogic.statisticsBase.GetRecord<KDRStatistics.AverageRecord>(key)?.value ?? 0);
        int limit = Math.Max(ShortestLimit, value + (own > 0 ? own : assumed) - global);
        return (limit + LimitStep - 1) / LimitStep * LimitStep;
    }
}
