/*
 * Turns parsed daily challenge days and monthly trophies into the entries that this edition's
 * archives use. MigrateDailyChallengeData first writes the days and notes which were completed,
 * then fills each trophy month with made-up completed days until its crowns are accounted for.
 * Each written month also gets its length and widens the range from oldest to newest month. All
 * keys lie under one common prefix, so the helpers must be called inside it.
 */
using Game.Daily;

namespace Game.App;

/// <param name="dealTypesPlayed">How often the day's challenge was played with each set of rules.</param>
public sealed record ParsedDailyChallengeArchive(
    KDRDailyChallengeStatus status, int score, int moves, int time, int day, int month, int year, int[] dealTypesPlayed);

/// <param name="amountWon">Crowns.</param>
public sealed record ParsedTrophyArchive(int year, int month, int amountWon);

// Writes the older edition's daily challenges as this one's archives.
public static partial class SpiderNativeDataMigrator
{
    public const int NumDealTypes = 8;

    public static void MigrateDailyChallengeData(List<ParsedDailyChallengeArchive> days, List<ParsedTrophyArchive> trophies, KDRDictionaryStorage data)
    {
        // Without a single day nothing is written, not even the trophies.
        if (days.Count == 0) return;
        data.ExecuteWithPrefix("DailyChallengesArchives", () =>
        {
            // Must be complete before the trophies are handled, since these days are taken off the
            // crowns. As a set it counts a day that is listed twice only once.
            HashSet<(int Year, int Month, int Day)> completed = [];
            // Impossible dates are dropped here without a report, because GetMonthCode and
            // DaysInMonth need a real month.
            foreach (ParsedDailyChallengeArchive day in days.Where(day => IsDate(day.year, day.month, day.day)))
            {
                SaveDailyChallengeArchive(day, data);
                if (day.status is KDRDailyChallengeStatus.CompletedLate or KDRDailyChallengeStatus.CompletedOnTime) completed.Add((day.year, day.month, day.day));
                SaveMonth(day.year, day.month, data);
            }
            foreach (ParsedTrophyArchive trophy in trophies.Where(trophy => IsDate(trophy.year, trophy.month, 1)))
            {
                SpoofTrophyArchiveData(trophy, completed, data);
                SaveMonth(trophy.year, trophy.month, data);
            }
        });
    }

    /// <summary>Of old months only the number of crowns was kept: those without a day go to the earliest free ones.</summary>
    private static void SpoofTrophyArchiveData(ParsedTrophyArchive trophy, HashSet<(int Year, int Month, int Day)> completed, KDRDictionaryStorage data)
    {
        (int year, int month, int crowns) = trophy;
        int length = DateTime.DaysInMonth(year, month);
        int[] free = [.. Enumerable.Range(1, length).Where(day => !completed.Contains((year, month, day)))];
        // The bracket is the number of days already completed. With 30 days, 4 of them completed,
        // and 10 crowns, 26 are free and the first 6 of those are filled. If the completed days
        // cover the crowns, the count is 0 or negative and Take yields nothing.
        foreach (int day in free.Take(crowns - (length - free.Length)))
            SaveDailyChallengeArchive(new(KDRDailyChallengeStatus.CompletedOnTime, 0, 0, 0, day, month, year, [.. Enumerable.Repeat(1, NumDealTypes)]), data);
    }

    /// <summary>
    /// The key prefix is the month code followed by the day counted from 0, so the 1st of a month
    /// ends in 0 and the 31st in 30.
    /// </summary>
    private static void SaveDailyChallengeArchive(ParsedDailyChallengeArchive archive, KDRDictionaryStorage data) =>
        data.ExecuteWithPrefix($"{KDRDailyChallengesArchives.GetMonthCode(archive.year, archive.month)}{archive.day - 1}", () =>
        {
            data.SetInt("SCORE", archive.score);
            data.SetInt("MOVES", OrNoResult(archive.moves));
            data.SetInt("TIME", OrNoResult(archive.time));
            data.SetInt("STATUS", (int)archive.status);
            for (int i = 0; i < archive.dealTypesPlayed.Length; i++) data.SetInt($"GAME_TYPE{i}", archive.dealTypesPlayed[i]);
        });

    // the older edition has 0 where it knows no result, and no win could better that
    private static int OrNoResult(int timeOrMoves) => timeOrMoves > 0 ? timeOrMoves : KDRDailyChallengesDayArchive.NoResult;

    /// <summary>
    /// May run many times for one month with the same result. The first month finds neither limit
    /// and becomes both; later ones only move them outwards. This relies on later months having
    /// greater codes.
    /// </summary>
    private static void SaveMonth(int year, int month, KDRDictionaryStorage data)
    {
        const string Oldest = "OldestMonthArchiveCode", Newest = "NewestMonthArchiveCode";
        int code = KDRDailyChallengesArchives.GetMonthCode(year, month);
        data.SetInt($"{code}NumDays", DateTime.DaysInMonth(year, month));
        data.SetInt(Oldest, Math.Min(code, data.GetInt(Oldest, code)));
        data.SetInt(Newest, Math.Max(code, data.GetInt(Newest, code)));
    }

    /// <summary>
    /// The order matters: DaysInMonth throws for a year or month out of range, so both are tested
    /// before it is called.
    /// </summary>
    private static bool IsDate(int year, int month, int day) =>
        year is >= 1 and <= 9999 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month);
}
