/*
 * Holds one week's dates, badge and wins, and saves them under fixed keys that
 * KDRWeeklyEventsArchives prefixes with the list index. Loading gives each missing key a default,
 * and one of those defaults depends on the badge read just before it.
 */
namespace Game.Weekly;

/// <summary>What the player has won in one week.</summary>
public sealed class KDRWeeklyEventsWeekArchive : KDRISaveable
{
    /// <summary>The week index.</summary>
    public int definitionId { get; set; }

    public DateTime startDate { get; set; }

    /// <summary>The week's last moment.</summary>
    public DateTime endDate { get; set; }

    public KDRWeeklyEventBadgeStatus badgeEarnedStatus { get; set; }

    /// <summary>Its badge has been seen in the book.</summary>
    public bool viewed { get; set; }

    public int dealsCompleted { get; set; }

    public KDRWeeklyEventType eventType { get; set; } = KDRWeeklyEventType.HOLIDAY;

    public bool hasBeenCompleted { get; set; }

    /// <summary>
    /// Compares only the definition and the dates, so two records of a week match even if their
    /// badges or wins differ.
    /// </summary>
    public static bool IsSameWeek(KDRWeeklyEventsWeekArchive weekA, KDRWeeklyEventsWeekArchive weekB) =>
        (weekA.definitionId, weekA.startDate, weekA.endDate) == (weekB.definitionId, weekB.startDate, weekB.endDate);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("Id", definitionId);
        writer.SetCalendarTime("StartDate", startDate);
        writer.SetCalendarTime("EndDate", endDate);
        writer.SetBool("Viewed", viewed);
        // Stored as a number, so renumbering the enum would change the meaning of saved badges.
        writer.SetInt("BadgeEarned", (int)badgeEarnedStatus);
        writer.SetInt("DealsCompleted", dealsCompleted);
        writer.SetBool("EventCompleted", hasBeenCompleted);
        writer.SetInt("EventType", (int)eventType);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        definitionId = reader.GetInt("Id", 0);
        startDate = reader.GetDateTime("StartDate", default);
        endDate = reader.GetDateTime("EndDate", default);
        viewed = reader.GetBool("Viewed", false);
        badgeEarnedStatus = (KDRWeeklyEventBadgeStatus)reader.GetInt("BadgeEarned", 0);
        // Read with the bounds 0 and MostLevels, since the archives add this number to their
        // total.
        dealsCompleted = reader.GetIntBetween("DealsCompleted", 0, CheckedReads.MostLevels, 0);
        // Where the key is missing, a week counts as completed if its badge is exactly the third.
        // The badge must therefore be read first.
        hasBeenCompleted = reader.GetBool("EventCompleted", badgeEarnedStatus == KDRWeeklyEventBadgeStatus.ThirdBadge);
        eventType = (KDRWeeklyEventType)reader.GetInt("EventType", (int)KDRWeeklyEventType.HOLIDAY);
    }
}
