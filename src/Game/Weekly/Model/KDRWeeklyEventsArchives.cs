/*
 * Holds a list of week records and works out badge counts, totals and years from it at each call.
 * SetDataForWeek creates or updates the record that spans the given start date. Saving writes each
 * record with its list index as prefix, then the count; loading empties the list and reads the
 * records back in the same order.
 */
namespace Game.Weekly;

/// <summary>All weeks in which a level was won, the running one included.</summary>
public sealed class KDRWeeklyEventsArchives : KDRISaveable
{
    private const string CountKey = "KDRWeeklyEventsArchiveNumWeekArchives";

    private readonly List<KDRWeeklyEventsWeekArchive> weekArchives = [];

    /// <summary>
    /// The cast to a nullable date makes Min return null for an empty list, where plain dates would
    /// throw.
    /// </summary>
    public DateTime? oldestYearOnRecord => weekArchives.Min(week => (DateTime?)week.startDate);

    /// <summary>A badge is never lowered.</summary>
    public void SetDataForWeek(DateTime startDate, DateTime endDate, int definitionId, KDRWeeklyEventBadgeStatus badgeEarnedStatus,
        bool viewed, int dealsCompleted, bool eventCompleted, KDRWeeklyEventType eventType)
    {
        // Calling again for the same week finds the record added before, so a week isn't listed
        // twice.
        if (GetArchiveForWeek(startDate) is not { } week) weekArchives.Add(week = new());
        (week.definitionId, week.startDate, week.endDate) = (definitionId, startDate, endDate);
        // The viewed flag changes only together with a higher badge. With SecondBadge stored, a
        // call with SecondBadge and viewed false leaves a badge that was seen as seen.
        if (badgeEarnedStatus > week.badgeEarnedStatus) (week.badgeEarnedStatus, week.viewed) = (badgeEarnedStatus, viewed);
        (week.hasBeenCompleted, week.dealsCompleted, week.eventType) = (eventCompleted, dealsCompleted, eventType);
    }

    /// <summary>
    /// Both ends count as part of the week. If records overlap, the one added last wins; null if
    /// none spans the date.
    /// </summary>
    public KDRWeeklyEventsWeekArchive? GetArchiveForWeek(DateTime date) => weekArchives.FindLast(week => week.startDate <= date && date <= week.endDate);

    /// <summary>
    /// This is the list itself, so a change made by the caller changes the archive.
    /// </summary>
    public List<KDRWeeklyEventsWeekArchive> GetWeekArchives() => weekArchives;

    /// <summary>
    /// A week belongs to the year it starts in, even if it ends in the next. The list is new but
    /// its records are the stored ones, which SetYearViewed relies on.
    /// </summary>
    public List<KDRWeeklyEventsWeekArchive> GetWeekArchivesForYear(int year) => weekArchives.FindAll(week => week.startDate.Year == year);

    public void SetYearViewed(int year) => GetWeekArchivesForYear(year).ForEach(week => week.viewed = true);

    public DateTime GetOldestViewableYear(DateTime currentTime)
    {
        // January 1 of the oldest year; with no weeks on record, of the given time's year. The
        // result is never later than now.
        var first = new DateTime((oldestYearOnRecord ?? currentTime).Year, 1, 1);
        return first < KDRDateTime.Now ? first : KDRDateTime.Now;
    }

    public int GetNumBadgesEarned() => weekArchives.Count(week => week.badgeEarnedStatus != KDRWeeklyEventBadgeStatus.NONE);

    public int GetNumDealsCompleted() => weekArchives.Sum(week => week.dealsCompleted);

    public int GetTotalNumCompletedEvents() => weekArchives.Count(week => week.hasBeenCompleted);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        for (int i = 0; i < weekArchives.Count; i++) writer.SaveMyDataWithPrefix(weekArchives[i], $"{i}");
        writer.SetInt(CountKey, weekArchives.Count);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        weekArchives.Clear();
        // The key to look for joins the index prefix and the record's own "Id" key, so a change to
        // either must be made here too.
        for (int i = 0, count = reader.GetLength(CountKey, index => $"{index}Id"); i < count; i++)
        {
            weekArchives.Add(new());
            reader.LoadMyDataWithPrefix(weekArchives[i], $"{i}");
        }
    }
}
