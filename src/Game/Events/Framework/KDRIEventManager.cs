namespace Game.Events;

/// <summary>What the hub and the badge book ask of every kind of event. Lists are new ones.</summary>
public interface KDRIEventManager
{
    KDRIEventArchiveCollection eventArchiveCollection { get; }
    List<KDRIEventInstance> GetActiveEvents();
    List<KDRIEventInstance> GetUpcomingEvents();
    List<KDRIEventInstance> GetExpiredEvents();

    /// <summary>The upcoming, the active, then the expired ones.</summary>
    List<KDRIEventInstance> GetAllEvents();

    List<KDRIEventDefinition> GetEventDefinitions();
    KDRIEventDefinition? GetEventDefinitionById(int id);

    /// <summary>The running events, then the archives; none whose definition is gone.</summary>
    List<KDREventsRewardCollectionData> GetEventsRewardCollectionData();

    /// <summary>The player picked the event's card. An event of another kind is ignored.</summary>
    void HandleEventSelected(KDRIEventInstance instance);

    bool IsPlayingEventDeal();
    KDRIEventInstance? GetEventForCurrentDeal();
    bool ShouldHidePlayfieldButton();
    void AttemptRewardCollectionRestore(string eventName, int numWeeks);
}
