/*
 * Fits the journey events to Spider: the constructor fills the base class's fields with the two
 * level files, the goal and the music start values, and the overrides add Spider's objective flow
 * and player data. The share of a level's solution to skip is drawn from the deal number alone,
 * within partialDealMinMaxRange. It is therefore not stored, and PopulatePlayerData reports it by
 * working it out again.
 */
using Game.EventArt;
using Game.Goals;

namespace Game.Events;

/// <summary>The journeys of Spider, with their shipped levels for one suit and for two.</summary>
public sealed partial class SpiderTravelEventsManager : KDRTravelEventsManager
{
    public SpiderTravelEventsManager()
    {
        travelEventObjectives = [new(KDRTravelEventsObjectives.GetFileName(numSuits: 1)), new(KDRTravelEventsObjectives.GetFileName(numSuits: 2))];
        objectiveGoalsLibrary = [CreateSolveThisDeal()];
        musicStartValues = [0, 11, 22, 33, 44];
    }

    /// <summary>
    /// Null while there is no instance, and also when the instance is a manager of another type.
    /// </summary>
    public static SpiderTravelEventsManager? gameInstance => instance as SpiderTravelEventsManager;

    public PartialDealMinMaxRange partialDealMinMaxRange { get; init; } = PartialDealMinMaxRange.Shipped;

    /// <summary>The same for the same deal.</summary>
    public float GetPercentageOfDealToSkip(int dealNumber) => partialDealMinMaxRange.For(dealNumber);

    public override void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        // Only a deal of an event that also has an objective gets the column, with text such as
        // "80%". TryAdd keeps a value that is there already.
        if (GetEventForCurrentDeal() is not null && currentDealObjective is { } level)
            columns.TryAdd("parameter_moves_offset_pct", $"{GetPercentageOfDealToSkip(level.dealNumber)}%");
        base.PopulatePlayerData(columns);
    }

    protected override TravelObjectiveFlow CreateObjectiveFlow() => new SpiderTravelObjectiveFlow(this);

    /// <summary>
    /// Without a music manager nothing happens, and no start value is drawn either.
    /// </summary>
    protected override void SetupAdditionalLogicForNextMusicTrack() =>
        SpiderMusicManager.gameInstance?.AttemptToOffsetMusicTracksStartTime(musicStartValues.GetNextRandomElement());

    private static SpiderDealObjectivePartialSolveGoal CreateSolveThisDeal() => new()
    {
        name = "SolveThisDeal", goalID = SOLVE_THIS_DEAL_GOAL_ID, locDisplayFormatString = new(LocKey.KDR.DEAL_OBJECTIVE_SOLVE_THIS_DEAL),
        objectiveHeaderDisplaySO = new KDRObjectiveHeaderDisplayStatSO(), onlyEvaluatePostMovePerformed = true,
        stats =
        [
            new SpiderGoalStatRuns
            {
                backingLogicalOp = new() { logicOp = KDRLogicOperatorInt.LogicalOperators.GreaterThanOrEqual, storedRhs = SpiderRules.Spider.Foundations },
                useStatProgress = true, ignoreMaxValue = true, includesHeadStart = true,
            },
        ],
    };

    /// <summary>How much of a level's solution is played for the player; both ends belong to it.</summary>
    public readonly record struct PartialDealMinMaxRange(int minPercentage, int maxPercentage)
    {
        /// <summary>The shipped levels are chosen for it: make them anew when it changes.</summary>
        public static readonly PartialDealMinMaxRange Shipped = new(78, 86);

        /// <summary>
        /// Next leaves out its upper bound, hence the 1: the shipped range asks for Next(78, 87)
        /// and gets 78 to 86. Fresh dice with the deal number as seed make each call for a deal
        /// agree.
        /// </summary>
        public float For(int dealNumber) => new SceneryDice(dealNumber).Next(minPercentage, maxPercentage + 1);
    }
}
