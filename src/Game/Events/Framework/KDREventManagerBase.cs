namespace Game.Events;

/// <summary>Keeps the coming, the running and the last event of one kind, and the archives of all that are over. The kind
/// brings the calendar: three checks, run once a second, that move events from list to list.</summary>
public abstract partial class KDREventManagerBase<TEventManager, TEventInstance, TEventDefinition, TEventArchive>
    : KDRSingletonManagerBehaviour<TEventManager>, KDRIEventManager
    where TEventManager : KDREventManagerBase<TEventManager, TEventInstance, TEventDefinition, TEventArchive>
    where TEventInstance : class, KDRIEventInstance, KDRISaveable
    where TEventDefinition : class, KDRIEventDefinition
    where TEventArchive : KDREventArchive<TEventInstance>
{
    private float secondsSinceCheck;

    public event Action<TEventInstance>? onEventUpcoming, onEventStarted, onEventExpired;

    /// <summary>Everybody outside asks this before anything else.</summary>
    public static bool IsFeatureAvailable() => instance?.IsFeatureEnabled() == true;

    public KDREventDefinitionCollectionSO<TEventDefinition>? eventDefinitionCollection { get; set; }

    public KDREventArchiveCollection<TEventArchive, TEventInstance> eventArchiveCollectionTyped =>
        field ??= CreateEventArchives(EVENTS_TYPE_PREFIX);

    /// <summary>Stands before each of the manager's keys in the save.</summary>
    public abstract string EVENTS_TYPE_PREFIX { get; }

    protected List<TEventInstance> upcomingEvents { get; } = [];
    protected List<TEventInstance> activeEvents { get; } = [];
    protected List<TEventInstance> expiredEvents { get; } = [];

    /// <summary>Real seconds between two checks.</summary>
    protected virtual float UPDATE_INTERVAL => 1;

    public virtual bool IsFeatureEnabled() => true;

    public override void DoFirstUpdate()
    {
        if (eventDefinitionCollection is null)
            KDRLogger.LogError("Event Definition Collection is null. Did you forget to assign it in the inspector?");
        KDREventsHubManager.IfEnabled?.RegisterEventManager(this);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!IsFeatureAvailable()) return;
        secondsSinceCheck += timeVals.deltaRealTime;
        if (secondsSinceCheck <= UPDATE_INTERVAL) return;
        secondsSinceCheck = 0;
        CheckEventsStatus();
    }

    /// <summary>An event that ends and the next one that starts are handled in the same check.</summary>
    protected virtual void CheckEventsStatus()
    {
        CheckForExpiredEvents();
        CheckForActiveEvents();
        CheckForUpcomingEvents();
    }

    protected abstract void CheckForUpcomingEvents();

    protected abstract void CheckForActiveEvents();

    protected abstract void CheckForExpiredEvents();

    protected virtual void HandleEventQueued(TEventInstance eventInstance) => Announce(onEventUpcoming, eventInstance);

    protected virtual void HandleEventStarted(TEventInstance eventInstance) => Announce(onEventStarted, eventInstance);

    protected virtual void HandleEventExpired(TEventInstance eventInstance)
    {
        RecordEventArchive(eventInstance);
        Announce(onEventExpired, eventInstance);
    }

    protected abstract TEventInstance CreateEventInstance(TEventDefinition definition);

    /// <summary>One that is about to be loaded.</summary>
    protected abstract TEventInstance CreateEventInstance(Func<int, TEventDefinition?> getEventDefinitionById);

    /// <summary>A higher badge that was restored while the event ran is kept.</summary>
    protected virtual void RecordEventArchive(TEventInstance eventInstance)
    {
        TEventArchive archive = CreateEventArchive(eventInstance);
        bool isOutranked = eventArchiveCollectionTyped.GetEventArchivesTyped().Exists(stored =>
            eventArchiveCollectionTyped.IsSameEventArchive(stored, archive) && stored.rewardsStatus.Rank > archive.rewardsStatus.Rank);
        if (!isOutranked) eventArchiveCollectionTyped.AddOrUpdateEventArchive(archive);
    }

    protected virtual TEventArchive CreateEventArchive(TEventInstance eventInstance)
    {
        TEventArchive archive = eventArchiveCollectionTyped.CreatEventArchive();
        archive.SetDataTyped(eventInstance);
        return archive;
    }

    protected abstract KDREventArchiveCollection<TEventArchive, TEventInstance> CreateEventArchives(string prefix);

    private static void Announce(Action<TEventInstance>? listeners, TEventInstance eventInstance)
    {
        listeners?.Invoke(eventInstance);
        KDREventsHubManager.IfEnabled?.HandleEventsHubEventsUpdated();
    }
}
