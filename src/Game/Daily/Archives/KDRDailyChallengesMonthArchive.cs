/*
 * Holds one slot for each day of a month, null until something has happened on that day. Callers
 * count days from 1, while the array and the storage keys count from 0. An archive made without a
 * length is empty and is meant to be filled by LoadMyData, which takes the length from storage.
 * Merging builds new records, so neither source is altered.
 */
namespace Game.Daily;

/// <summary>The days of one month, counted from 1.</summary>
public sealed class KDRDailyChallengesMonthArchive(int daysInMonth = 0) : KDRISaveable
{
    private const int MostDays = 31;

    private KDRDailyChallengesDayArchive?[] days = new KDRDailyChallengesDayArchive?[daysInMonth];

    /// <summary>
    /// After loading, the caller compares this with the calendar to tell a stored month from a
    /// missing one.
    /// </summary>
    public int numDays => days.Length;

    public bool IsValidDay(int day) => day >= 1 && day <= numDays;

    public KDRDailyChallengesDayArchive? GetArchiveForDay(int day, bool create)
    {
        if (!IsValidDay(day)) throw new ArgumentOutOfRangeException(nameof(day), $"Tried to fetch data for an invalid day ({day}) in a month with {numDays} days.");
        // With create a missing record is made and kept in its slot; without it the empty slot
        // comes back as null.
        return create ? days[day - 1] ??= new() : days[day - 1];
    }

    public void SetArchiveForDay(int day, KDRDailyChallengesDayArchive? record)
    {
        if (!IsValidDay(day)) throw new ArgumentOutOfRangeException(nameof(day), $"Tried to set data for an invalid day ({day}) in a month with {numDays} days.");
        days[day - 1] = record;
    }

    /// <summary>
    /// Empty slots fail the pattern and are passed over.
    /// </summary>
    public int GetNumCrownsEarned(bool jeweledOnly) => days.Count(day => day is { hasBeenCompleted: true } && (!jeweledOnly || day.status.IsJeweled));

    /// <summary>A new month with the best of both; null when they differ in length.</summary>
    public KDRDailyChallengesMonthArchive? Merge(KDRDailyChallengesMonthArchive other)
    {
        if (numDays != other.numDays)
        {
            KDRLogger.LogError("Tried to merge two instances of KDRDailyChallengesMonthArchive, but they do not have the same number of days.");
            return null;
        }
        // A day known to one side only is copied, so the new month shares no record with the old
        // ones; a day known to neither stays null.
        return new() { days = [.. days.Zip(other.days, (a, b) => a is null || b is null ? (a ?? b)?.GetCopy() : KDRDailyChallengesDayArchive.Merge(a, b))] };
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("NumDays", numDays);
        // Day 1 goes under the prefix 0. Days without a record are not written.
        for (int index = 0; index < numDays; index++)
            if (days[index] is { } day) writer.SaveMyDataWithPrefix(day, $"{index}");
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        // Clamped, so a damaged number can neither make the array creation fail nor ask for more
        // than 31 days.
        days = new KDRDailyChallengesDayArchive?[Math.Clamp(reader.GetInt("NumDays", 0), 0, MostDays)];
        for (int index = 0; index < numDays; index++)
        {
            var day = new KDRDailyChallengesDayArchive();
            reader.LoadMyDataWithPrefix(day, $"{index}");
            // A day that was not written loads as NeverAttempted, and its slot stays null.
            if (day.status != KDRDailyChallengeStatus.NeverAttempted) days[index] = day;
        }
    }
}
