using Game.Goals;

namespace Game.Events;

/// <summary>A journey's levels are drawn at random. They have no limit to break: one fails only by running out of moves.</summary>
public class TravelObjectiveFlow(KDRTravelEventsManager manager) : ObjectiveFlow(manager, KDRDealBase.Type.TravelEvent)
{
    /// <summary>Every level asks the same, so only the first says it.</summary>
    public override bool ShouldPlayObjectiveIntroAnimation => owner.LevelsWon == 0;

    public override bool ShouldPlayObjectiveAchievedSequence => false;

    public override bool TurnsCardsAfterDeal => false;

    public override bool TellsOfFailure => false;

    /// <summary>Null for a set that is missing or empty.</summary>
    public List<KDRTravelEventDealObjective>? GetAllDealObjectives(int setIndex)
    {
        if (manager.travelEventObjectives.ElementAtOrDefault(setIndex)?.objectives is { Count: > 0 } objectives) return objectives;
        KDRLogger.LogErrorFormat("GetAllDealObjectives() failed because travelEventObjectives is an empty list for deal type index {0}.", setIndex);
        return null;
    }

    public virtual List<KDRTravelEventDealObjective>? GetActiveObjectives() => GetAllDealObjectives(activeDealObjectiveSetIndex);

    protected override KDRTravelEventDealObjective? GetNextDealObjective() =>
        GetActiveObjectives() is { } objectives ? new(objectives[Stage.Current.Random.Next(objectives.Count)]) : null;

    protected override KDRTravelEventDealObjective CreateEmptyObjective() => new();

    protected override KDRObjectiveGoal? GetObjectiveGoalFromGoalID(int goalId) => manager.objectiveGoalsLibrary.FirstOrDefault(goal => goal.goalID == goalId);
}
