/*
 * Keeps the state of one run of an event: its start and end, the levels won, whether it was tried,
 * and the reward status. A new run is built from its definition; a stored one is built with a
 * lookup and is complete only after LoadMyData has read the saved id and asked the lookup for the
 * definition. The time checks compare the two dates with KDRDateTime.Now. Progress is limited and
 * measured by the definition's level count, which is taken as 0 while there is no definition.
 */
namespace Game.Events;

public abstract class KDREventInstance<TEventDefinition, TEventRewards, TEventRewardsStatus> : KDRIEventInstance, KDRISaveable
    where TEventDefinition : class, KDRIEventDefinition
    where TEventRewards : KDREventRewards
    where TEventRewardsStatus : KDRIEventRewardsStatus, KDRISaveable
{
    private readonly Func<int, TEventDefinition?>? GetEventDefinitionByID;
    private int eventProgress;
    private bool hasEventBeenAttempted;

    protected KDREventInstance(TEventDefinition definition)
    {
        (eventDefinition, eventDefinitionId) = (definition, definition.definitionId);
        rewardsStatus = CreateRewardsStatus();
    }

    /// <summary>For an instance that is about to be loaded.</summary>
    protected KDREventInstance(Func<int, TEventDefinition?> getEventDefinitionByID)
    {
        // Until LoadMyData runs, the definition is null and its id 0, so a caller must load before
        // asking for levels or rewards.
        GetEventDefinitionByID = getEventDefinitionByID;
        rewardsStatus = CreateRewardsStatus();
    }

    public DateTime startTime { get; set; }
    public DateTime endTime { get; set; }
    public int eventDefinitionId { get; private set; }
    public TEventDefinition? eventDefinition { get; private set; }

    /// <summary>An archive that is made from the instance shares it.</summary>
    public TEventRewardsStatus rewardsStatus { get; private set; }

    public TEventRewards? rewards => eventDefinition?.rewards as TEventRewards;

    public KDRIEventDefinition? GetDefinition() => eventDefinition;

    public KDRIEventRewardsStatus GetRewardsStatus() => rewardsStatus;

    public void SetEventStartTime(DateTime time) => startTime = time;

    public DateTime GetEventStartTime() => startTime;

    public void SetEventEndTime(DateTime time) => endTime = time;

    public DateTime GetEventEndTime() => endTime;

    public TimeSpan GetTimeUntilEventStarts() => KDRDateTime.Until(startTime);

    public TimeSpan GetTimeRemainingInEvent() => KDRDateTime.Until(endTime);

    public bool IsEventUpcoming() => KDRDateTime.Now < startTime;

    /// <summary>
    /// Both ends are exclusive: at the exact instant of the start or the end this is false.
    /// </summary>
    public bool IsEventInProgress() => startTime < KDRDateTime.Now && KDRDateTime.Now < endTime;

    public bool IsEventExpired() => KDRDateTime.Now > endTime;

    /// <summary>An event that has lost its levels with its definition was never completed.</summary>
    public virtual bool IsEventCompleted() => GetNumberOfLevelsInEvent() is var levels && eventProgress >= levels && (levels > 0 || eventDefinition is not null);

    public virtual bool HasEventBeenAttempted() => hasEventBeenAttempted;

    public virtual void MarkEventAttempted()
    {
        hasEventBeenAttempted = true;
        KDREventsHubManager.IfEnabled?.MarkFirstEventEverHasBeenAttempted();
    }

    public virtual bool HasMadeProgressInEvent() => eventProgress > 0;

    public virtual int GetEventProgress() => eventProgress;

    /// <summary>
    /// 3 of 12 levels give 0.25. No levels give 0 without dividing, and the clamp covers a loaded
    /// progress above the level count: 15 of 12 gives 1.
    /// </summary>
    public virtual float GetEventProgressPercentage() =>
        GetNumberOfLevelsInEvent() is > 0 and var levels ? Math.Clamp((float)eventProgress / levels, 0, 1) : 0;

    public virtual int GetNumberOfLevelsInEvent() => eventDefinition?.GetNumberOfLevelsInEvent() ?? 0;

    public virtual bool IncrementEventProgress()
    {
        if (eventProgress >= GetNumberOfLevelsInEvent()) return false;
        SetEventProgress(eventProgress + 1);
        return true;
    }

    /// <summary>
    /// With 12 levels, 15 becomes 12 and -1 becomes 0. Without a definition the limit is 0, so
    /// whatever is passed becomes 0.
    /// </summary>
    public virtual void SetEventProgress(int progress) => eventProgress = Math.Max(0, Math.Min(progress, GetNumberOfLevelsInEvent()));

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetCalendarTime("StartTime", startTime);
        writer.SetCalendarTime("EndTime", endTime);
        writer.SetInt("EventProgress", eventProgress);
        // StoredList builds a key with this same ending when it reads a list's length, so the two
        // names must change together.
        writer.SetInt("EventDefinition", eventDefinitionId);
        writer.SetBool("HasEventBeenAttempted", hasEventBeenAttempted);
        writer.SaveMyDataWithPrefix(rewardsStatus, "Reward_");
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        startTime = reader.GetDateTime("StartTime", DateTime.MinValue);
        endTime = reader.GetDateTime("EndTime", DateTime.MinValue);
        // Assigned directly, because SetEventProgress would cut it to 0 while the definition is
        // still unresolved.
        eventProgress = reader.GetIntBetween("EventProgress", 0, CheckedReads.MostLevels, 0);
        eventDefinitionId = reader.GetInt("EventDefinition", 0);
        // The lookup may return null; the id stays, so the next save writes it again.
        if (GetEventDefinitionByID is not null) eventDefinition = GetEventDefinitionByID(eventDefinitionId);
        hasEventBeenAttempted = reader.GetBool("HasEventBeenAttempted", false);
        // A new object, so that loading doesn't write into a status that an archive already
        // shares.
        rewardsStatus = CreateRewardsStatus();
        reader.LoadMyDataWithPrefix(rewardsStatus, "Reward_");
    }

    /// <summary>Nothing earned yet. Called before the constructor of the derived class has run.</summary>
    protected abstract TEventRewardsStatus CreateRewardsStatus();
}
