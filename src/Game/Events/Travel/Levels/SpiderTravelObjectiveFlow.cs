/*
 * Starts a journey's Spider levels partly solved. Once the cards lie in their stacks the goal
 * makes the first moves, and afterwards it flies the completed runs in. Levels with another kind
 * of goal skip both steps.
 */
namespace Game.Events;

/// <summary>Levels with one suit or two, which begin partly solved.</summary>
public sealed class SpiderTravelObjectiveFlow(SpiderTravelEventsManager journeys) : TravelObjectiveFlow(journeys)
{
    public override bool UpdateActiveObjectiveType() => SpiderLevels.UpdateActiveObjectiveType(this);

    public override bool ShouldHideToolbarToShowHeaderObjective() => SpiderLevels.ShouldHideToolbarToShowHeaderObjective();

    public override void OnDealCardsAddedToStacks()
    {
        // SkipMoves needs plain JSON: a drawn level is a copy, whose constructor has unpacked the
        // solution.
        if (journeys.currentDealObjective is { backingGoal: SpiderDealObjectivePartialSolveGoal goal } level)
            goal.SkipMoves(level.solutionStringValue, journeys.GetPercentageOfDealToSkip(level.dealNumber));
    }

    public override void OnDealAnimatedIn(float cardTravelTime, float timeBetweenCards, float stockStartDelay) =>
        (Goal as SpiderDealObjectivePartialSolveGoal)?.AnimateCardsIntoPosition(cardTravelTime, timeBetweenCards, stockStartDelay);
}
