/*
 * Stores each month under a code that numbers the months in one unbroken row, together with the
 * codes of the oldest and newest. Loading needs only these two ends: it tries every code between
 * them and keeps the months that turn out to have been stored. The crown totals are not stored but
 * counted again from the loaded days.
 */
namespace Game.Daily;

public sealed partial class KDRDailyChallengesArchives : KDRISaveable
{
    /// <summary>
    /// It gives no valid year, so GetDateFromMonthCode turns it back into null.
    /// </summary>
    public const int INVALID_MONTH_CODE = int.MinValue;

    private const int MAX_NUM_FUTURE_MONTH_ARCHIVES = 1, MonthsInYear = 12;
    private const string OldestKey = "OldestMonthArchiveCode", NewestKey = "NewestMonthArchiveCode";

    public static int GetMonthCode(DateTime? date) => date is { } day ? GetMonthCode(day.Year, day.Month) : INVALID_MONTH_CODE;

    /// <summary>
    /// Neighbouring months differ by 1 even across a new year: December 2024 is 24299 and January
    /// 2025 is 24300.
    /// </summary>
    public static int GetMonthCode(int year, int month) => year * MonthsInYear + month - 1;

    /// <summary>The month's first day; null for a code that names none.</summary>
    public static DateTime? GetDateFromMonthCode(int code) => code / MonthsInYear is >= 1 and <= 9999 and var year ? new(year, code % MonthsInYear + 1, 1) : null;

    public void SaveMyData(KDRIStorageWriter writer)
    {
        foreach ((DateTime first, KDRDailyChallengesMonthArchive month) in archivedMonths) writer.SaveMyDataWithPrefix(month, $"{GetMonthCode(first)}");
        writer.SetInt(OldestKey, GetMonthCode(oldestMonthOnRecord));
        writer.SetInt(NewestKey, GetMonthCode(newestMonthOnRecord));
    }

    /// <summary>What is in memory already is merged with what was stored.</summary>
    public void LoadMyData(KDRIStorageReader reader)
    {
        if (GetDateFromMonthCode(reader.GetInt(OldestKey, INVALID_MONTH_CODE)) is { } stored) NoteMonth(stored);
        DateTime last = GetDateFromMonthCode(reader.GetInt(NewestKey, INVALID_MONTH_CODE)) ?? KDRDateTime.Today.AddMonths(MAX_NUM_FUTURE_MONTH_ARCHIVES);
        // Months in memory may be newer than the stored ones, so the later end is taken.
        int lastCode = Math.Max(GetMonthCode(last), GetMonthCode(newestMonthOnRecord));
        // With no oldest month the code is invalid, and the loop ends before its first round.
        for (int code = GetMonthCode(oldestMonthOnRecord); code <= lastCode && GetDateFromMonthCode(code) is { } first; code++)
        {
            var month = new KDRDailyChallengesMonthArchive();
            reader.LoadMyDataWithPrefix(month, $"{code}");
            // A month that was never stored loads with 0 days and is dropped here, so gaps in the
            // row do no harm.
            if (month.numDays == GetMaxNumCrownsForMonth(first)) archivedMonths[first] = GetArchiveForMonth(first)?.Merge(month) ?? month;
        }
        (totalChallengesCompleted, totalChallengesCompletedOnTime) = (GetTotalNumberOfCrownsEarned(), GetNumberOfJeweledCrowns());
    }
}
