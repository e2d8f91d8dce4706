using Game.Goals;

namespace Game.Events;

/// <summary>One level of an event: its cards, and what is asked of the player.</summary>
public abstract class EventDealObjective : KDRISaveable
{
    /// <summary>The seed of the deal.</summary>
    public int dealNumber { get; set; }

    /// <summary>Of a template among the event's goals.</summary>
    public int goalId { get; set; }

    /// <summary>The player's own copy of the template; null until <see cref="ObjectiveFlow.RetrieveBackingGoal"/>.</summary>
    public KDRObjectiveGoal? backingGoal { get; set; }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("DealNumber", dealNumber);
        writer.SetInt("GoalId", goalId);
        backingGoal?.SaveMyData(writer);
    }

    /// <summary>The goal's own keys are read by the flow, which knows the templates.</summary>
    public virtual void LoadMyData(KDRIStorageReader reader) => (dealNumber, goalId) = (reader.GetInt("DealNumber", 0), reader.GetInt("GoalId", 0));
}
