/*
 * Answers questions about the manager's events and definitions, and passes a picked event on to
 * the kind that owns it. The list getters copy into new lists, so a caller may reorder or empty a
 * result without disturbing the manager, but the events inside are the manager's own objects.
 * Definitions are found by id in the assigned collection, and the badge book's entries are joined
 * from events and archives through those definitions.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Events;

// What the hub asks. It all works on the loaded data, also while the feature is off.
public abstract partial class KDREventManagerBase<TEventManager, TEventInstance, TEventDefinition, TEventArchive>
{
    public KDRIEventArchiveCollection eventArchiveCollection => eventArchiveCollectionTyped;

    public static TEventInstance? GetEventAtIndex(List<TEventInstance>? events, int index) => events.GetIndexOrDefault(index);

    public static bool TryGetStronglyTypedEventInstance(KDRIEventInstance? any, [NotNullWhen(true)] out TEventInstance? typed) =>
        (typed = any as TEventInstance) is not null;

    public List<KDRIEventInstance> GetActiveEvents() => [.. activeEvents];

    public List<KDRIEventInstance> GetUpcomingEvents() => [.. upcomingEvents];

    public List<KDRIEventInstance> GetExpiredEvents() => [.. expiredEvents];

    public List<KDRIEventInstance> GetAllEvents() => [.. upcomingEvents, .. activeEvents, .. expiredEvents];

    public List<KDRIEventDefinition> GetEventDefinitions() => [.. GetEventDefinitionsTyped()];

    public List<TEventDefinition> GetEventDefinitionsTyped() => [.. eventDefinitionCollection?.GetEventDefinitions() ?? []];

    public KDRIEventDefinition? GetEventDefinitionById(int id) => GetEventDefinitionByIdTyped(id);

    /// <summary>
    /// A linear search that gives null when no collection is assigned or no id matches. LoadEvents
    /// hands this method to stored instances as their lookup.
    /// </summary>
    public TEventDefinition? GetEventDefinitionByIdTyped(int id) =>
        eventDefinitionCollection?.GetEventDefinitions().Find(definition => definition.definitionId == id);

    public List<KDREventsRewardCollectionData> GetEventsRewardCollectionData()
    {
        List<KDREventsRewardCollectionData> entries = [];
        // Expired events aren't read from their list: HandleEventExpired records an archive for
        // them, and the loop over the archives brings them in.
        foreach (TEventInstance running in activeEvents)
            if (running.GetDefinition() is { } definition) entries.Add(new(running, definition));
        foreach (TEventArchive archive in eventArchiveCollectionTyped.GetEventArchivesTyped())
            if (GetEventDefinitionById(archive.eventDefinitionId) is { } definition) entries.Add(new(archive, definition));
        return entries;
    }

    public void HandleEventSelected(KDRIEventInstance eventInstance)
    {
        // The cast decides whether the event belongs to this kind; null fails it too, so the typed
        // handler gets a real instance.
        if (TryGetStronglyTypedEventInstance(eventInstance, out TEventInstance? typed)) HandleEventSelectedTyped(typed);
    }

    public abstract bool IsPlayingEventDeal();

    public abstract KDRIEventInstance? GetEventForCurrentDeal();

    public virtual bool ShouldHidePlayfieldButton() => false;

    public virtual void AttemptRewardCollectionRestore(string eventName, int numWeeks) { }

    protected abstract void HandleEventSelectedTyped(TEventInstance eventInstance);
}
