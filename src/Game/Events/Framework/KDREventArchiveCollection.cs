/*
 * Holds the archives of one kind of event and answers questions about them by year, date and
 * count. Recording goes through AddOrUpdateEventArchive, which replaces the archive that
 * IsSameEventArchive finds equal, or else adds a new one. The list is saved and loaded under keys
 * that begin with the collection's own prefix.
 */
namespace Game.Events;

/// <summary>All past events of one kind, in the order in which they were recorded. None is removed, unless it goes on.</summary>
public interface KDRIEventArchiveCollection
{
    /// <summary>An event that is recorded again keeps its place.</summary>
    void AddOrUpdateEventArchive(KDRIEventArchive archive);

    bool IsSameEventArchive(KDRIEventArchive a, KDRIEventArchive b);
    List<KDRIEventArchive> GetEventArchives();
    List<KDRIEventArchive> GetEventArchivesForYear(DateTime date);
    List<KDRIEventArchive> GetEventArchivesForDate(DateTime date);
    int GetTotalNumCompletedEvents();
    DateTime GetOldestViewableYear(DateTime currentTime);
    DateTime GetNewestViewableYear(DateTime currentTime);
}

public abstract class KDREventArchiveCollection<TEventArchive, TEventInstance>(string EVENTS_TYPE_PREFIX)
    : KDRIEventArchiveCollection, KDRISaveable
    where TEventArchive : KDREventArchive<TEventInstance>
    where TEventInstance : KDRIEventInstance
{
    private readonly List<TEventArchive> eventArchives = [];

    /// <summary>An empty one.</summary>
    public abstract TEventArchive CreatEventArchive();

    public void AddOrUpdateEventArchive(KDRIEventArchive archive)
    {
        int index = eventArchives.FindIndex(stored => IsSameEventArchive(stored, archive));
        if (index < 0) eventArchives.Add((TEventArchive)archive);
        else eventArchives[index] = (TEventArchive)archive;
    }

    /// <summary>
    /// All three must agree: an event recorded with another end time is added beside the old one.
    /// An override changes what AddOrUpdateEventArchive replaces.
    /// </summary>
    public virtual bool IsSameEventArchive(KDRIEventArchive a, KDRIEventArchive b) =>
        a.eventDefinitionId == b.eventDefinitionId && a.startTime == b.startTime && a.endTime == b.endTime;

    public bool HasEventArchives() => eventArchives.Count > 0;

    public List<KDRIEventArchive> GetEventArchives() => [.. eventArchives];

    /// <summary>
    /// The list itself, not a copy as in GetEventArchives: a caller that changes it changes the
    /// collection.
    /// </summary>
    public List<TEventArchive> GetEventArchivesTyped() => eventArchives;

    /// <summary>
    /// The start decides: an event from 30 December 2024 to 5 January 2025 is found only under
    /// 2024.
    /// </summary>
    public List<KDRIEventArchive> GetEventArchivesForYear(DateTime date) =>
        [.. eventArchives.Where(archive => archive.startTime.Year == date.Year)];

    /// <summary>
    /// Both ends count, so an archive is also found at the exact moment it starts or ends.
    /// </summary>
    public List<KDRIEventArchive> GetEventArchivesForDate(DateTime date) =>
        [.. eventArchives.Where(archive => archive.startTime <= date && date <= archive.endTime)];

    public int GetNumRewardsEarned() => eventArchives.Count(archive => archive.rewardsStatus.IsRewardEarned());

    public int GetTotalNumCompletedEvents() => eventArchives.Count(archive => archive.eventCompleted);

    /// <summary>The first of January of the oldest event's year, but never later than now.</summary>
    public DateTime GetOldestViewableYear(DateTime currentTime)
    {
        // Min would throw on an empty list, so without archives the given time is used. With the
        // oldest event on 14 May 2023 the result is 1 January 2023.
        DateTime oldest = HasEventArchives() ? eventArchives.Min(archive => archive.startTime) : currentTime;
        var newYear = new DateTime(oldest.Year, 1, 1);
        return newYear < KDRDateTime.Now ? newYear : KDRDateTime.Now;
    }

    public DateTime GetNewestViewableYear(DateTime currentTime) => currentTime;

    public virtual void SaveMyData(KDRIStorageWriter writer) => Stored.Save(writer, eventArchives);

    public virtual void LoadMyData(KDRIStorageReader reader) => Stored.Load(reader, eventArchives, CreatEventArchive);

    /// <summary>
    /// Saving and loading both take their keys from here, so they agree: a prefix "A_" gives
    /// "A_NumArchives" and "A_Archive".
    /// </summary>
    private StoredList Stored => new(EVENTS_TYPE_PREFIX + "NumArchives", EVENTS_TYPE_PREFIX + "Archive");
}
