using System.Globalization;
using static Game.Daily.KDRDailyChallengesDayArchive;

namespace Game.Daily;

/// <summary>The link by which the support gives lost crowns back. Its code holds the first day in its upper half and the last
/// in its lower one: 16 bits for the year, 8 each for month and day.</summary>
public static class KDRDailyChallengesCrownRestore
{
    public static readonly RestoreLink Link = new("dccr", "CrownRestoreSecret");

    private static readonly DateTime FirstChallenge = new(2014, 7, 1);

    public static bool RestoreCrowns(KDRDailyChallengesArchives archives, string code, string hash)
    {
        if (!Link.IsGenuine(code, hash) || !long.TryParse(code, CultureInfo.InvariantCulture, out long bits)) return false;
        string first = ReadDay(bits >> 32), last = ReadDay(bits);
        if (!TryParse(first, out DateTime start) || !TryParse(last, out DateTime end) || start > end)
        {
            KDRLogger.LogErrorFormat("Attempted to restore crowns for an invalid date range ({0} - {1}).", first, last);
            return false;
        }
        RestoreCrownsBetweenDates(archives, start, end);
        return true;
    }

    /// <summary>Only days that anybody can have played. They get no result, so that any win can better them.</summary>
    public static void RestoreCrownsBetweenDates(KDRDailyChallengesArchives archives, DateTime start, DateTime end)
    {
        DateTime latest = KDRServerTimeManager.Now.Date.AddDays(KDRDailyChallengesManager.NUM_FUTURE_DAYS);
        KDRDailyChallengeStatus status = KDRDailyChallengesManager.instance?.doesGameSupportPerfectGames == true
            ? KDRDailyChallengeStatus.CompletedOnTimePerfect
            : KDRDailyChallengeStatus.CompletedOnTime;
        for (DateTime day = start < FirstChallenge ? FirstChallenge : start; day <= end && day <= latest; day = day.AddDays(1))
            archives.SetDataForDay(day, status, NoResult, NoResult, NoResult);
    }

    private static string ReadDay(long bits) =>
        $"{RightShiftAndMaskBits(bits, 16, 16):D4}-{RightShiftAndMaskBits(bits, 8, 8):D2}-{RightShiftAndMaskBits(bits, 0, 8):D2}";

    private static long RightShiftAndMaskBits(long value, int shift, int bitCount) => value >> shift & (1L << bitCount) - 1;

    private static bool TryParse(string text, out DateTime day) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out day);
}
