/*
 * Writes and reads the three event lists and then the archives, using one table of keys and lists
 * for both directions so that saving and loading agree.
 */
namespace Game.Events;

public abstract partial class KDREventManagerBase<TEventManager, TEventInstance, TEventDefinition, TEventArchive>
{
    public string AppendEventsTypePrefix(string key) => EVENTS_TYPE_PREFIX + key;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        SaveEvents(writer);
        eventArchiveCollectionTyped.SaveMyData(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        LoadEvents(reader);
        eventArchiveCollectionTyped.LoadMyData(reader);
    }

    protected virtual void SaveEvents(KDRIStorageWriter writer)
    {
        foreach ((StoredList stored, List<TEventInstance> events) in StoredEvents) stored.Save(writer, events);
    }

    protected virtual void LoadEvents(KDRIStorageReader reader)
    {
        // The lists are refilled in place, and new items get the id lookup because their
        // definition is known only once their own data is read.
        foreach ((StoredList stored, List<TEventInstance> events) in StoredEvents)
            stored.Load(reader, events, () => CreateEventInstance(GetEventDefinitionByIdTyped));
    }

    private (StoredList, List<TEventInstance>)[] StoredEvents =>
    [
        (Stored("NumUpcoming", "Upcoming"), upcomingEvents),
        (Stored("NumActive", "Active"), activeEvents),
        (Stored("NumExpired", "Expired"), expiredEvents),
    ];

    /// <summary>
    /// With the prefix "Kind_", the upcoming list has its length under "Kind_NumUpcoming" and its
    /// first item under "Kind_Upcoming_0".
    /// </summary>
    private StoredList Stored(string countKey, string itemName) => new(AppendEventsTypePrefix(countKey), AppendEventsTypePrefix(itemName));
}
