/*
 * Keeps the lasting facts of a past event: which one it was, when it ran, whether it was completed
 * and what it earned. SetData fills an archive from an event instance; SaveMyData and LoadMyData
 * carry it through storage under key names that must stay alike in both. A subclass supplies the
 * type of the rewards status.
 */
namespace Game.Events;

/// <summary>What is remembered of an event that is over.</summary>
public interface KDRIEventArchive
{
    int eventDefinitionId { get; }
    DateTime startTime { get; }
    DateTime endTime { get; }

    /// <summary>Its last level was won.</summary>
    bool eventCompleted { get; }

    KDRIEventRewardsStatus rewardsStatus { get; }

    void SetData(KDRIEventInstance instance);
}

public abstract class KDREventArchive<TEventInstance> : KDRIEventArchive, KDRISaveable where TEventInstance : KDRIEventInstance
{
    /// <summary>
    /// Calls the subclass's override before the subclass's constructor body has run, so the
    /// override mustn't need anything set there.
    /// </summary>
    protected KDREventArchive() => rewardsStatus = CreateEventRewardStatus();

    public int eventDefinitionId { get; set; }
    public DateTime startTime { get; set; }
    public DateTime endTime { get; set; }
    public bool eventCompleted { get; set; }
    public KDRIEventRewardsStatus rewardsStatus { get; set; }

    /// <summary>
    /// An instance of another type makes the cast throw.
    /// </summary>
    public void SetData(KDRIEventInstance instance) => SetDataTyped((TEventInstance)instance);

    public virtual void SetDataTyped(TEventInstance instance)
    {
        eventDefinitionId = instance.eventDefinitionId;
        (startTime, endTime) = (instance.GetEventStartTime(), instance.GetEventEndTime());
        eventCompleted = instance.IsEventCompleted();
        rewardsStatus = instance.GetRewardsStatus();
    }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("EventDefinition", eventDefinitionId);
        writer.SetCalendarTime("StartTime", startTime);
        writer.SetCalendarTime("EndTime", endTime);
        writer.SetBool("EventCompleted", eventCompleted);
        // The prefix keeps the status's keys apart from those above; the cast throws if the status
        // isn't saveable.
        writer.SaveMyDataWithPrefix((KDRISaveable)rewardsStatus, "Rewards_");
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        eventDefinitionId = reader.GetInt("EventDefinition", 0);
        startTime = reader.GetDateTime("StartTime", DateTime.MinValue);
        endTime = reader.GetDateTime("EndTime", DateTime.MinValue);
        eventCompleted = reader.GetBool("EventCompleted", false);
        // A fresh status is made first, so nothing of the former one is left under the loaded
        // values.
        rewardsStatus = CreateEventRewardStatus();
        reader.LoadMyDataWithPrefix((KDRISaveable)rewardsStatus, "Rewards_");
    }

    /// <summary>Nothing earned yet; it must also be a <see cref="KDRISaveable"/>.</summary>
    protected abstract KDRIEventRewardsStatus CreateEventRewardStatus();
}
