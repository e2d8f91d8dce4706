using System.Globalization;

namespace Game.Foundation;

public static partial class KDRUtil
{
    public const int NUM_SECONDS_IN_DAY = 86400, NUM_MINUTES_IN_DAY = 1440, NUM_HOURS_IN_DAY = 24;

    /// <param name="roundToNearestInt">Otherwise only whole days count.</param>
    public static int GetNumberOfDaysFromSeconds(int seconds, bool roundToNearestInt) =>
        roundToNearestInt ? (int)Math.Round((double)seconds / NUM_SECONDS_IN_DAY) : seconds / NUM_SECONDS_IN_DAY;

    /// <summary>"1:01:01", below an hour "10:00".</summary>
    public static string GetUserFriendlyTimeString(int seconds) => seconds / 3600 != 0
        ? $"{seconds / 3600}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}"
        : $"{seconds / 60}:{seconds % 60:D2}";

    /// <summary>Seconds since 1970 in universal time, as servers count them; the result is local.</summary>
    public static DateTime DateFromUnixTimestamp(double seconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(seconds * 1000)).ToLocalTime();

    /// <summary>The same in milliseconds.</summary>
    public static DateTime DateFromJavaTimestamp(long milliseconds) => DateFromUnixTimestamp(milliseconds / 1000.0);

    /// <summary>Seconds since 2001 in universal time.</summary>
    public static DateTime DateFromTimeIntervalSinceReferenceDate(double seconds) =>
        new DateTime(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddSeconds(seconds).ToLocalTime();

    /// <summary>Reads "12/31/2024". An empty text is the zero date; a wrong one is, too, and is logged.</summary>
    public static DateTime DateFromMonthDayYearString(string? text, char separator = '/')
    {
        if (string.IsNullOrEmpty(text)) return default;
        try
        {
            int[] numbers = [.. text.Split(separator).Take(3).Select(piece => int.Parse(piece, CultureInfo.InvariantCulture))];
            return numbers is [var month, var day, var year] ? new(year, month, day) : throw new FormatException("Too few numbers.");
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentOutOfRangeException)
        {
            KDRLogger.LogErrorFormat("Error parsing Date String: {0}", $"'{text}': {error.Message}");
            return default;
        }
    }

    /// <summary>Calendar months between two dates, in either order.</summary>
    public static int GetMonthDifference(DateTime date1, DateTime date2) =>
        Math.Abs((date2.Year - date1.Year) * 12 + date2.Month - date1.Month);

    public static DateTime GetFirstDayOfMonth(DateTime date) => new(date.Year, date.Month, 1);

    public static DateTime GetLastDayOfMonth(DateTime date) =>
        new(date.Year, date.Month, DateTime.DaysInMonth(date.Year, date.Month));

    public static DateTime GetFirstDayOfYear(DateTime date) => new(date.Year, 1, 1);

    public static DateTime GetLastDayOfYear(DateTime date) => new(date.Year, 12, 31);

    public static DateTime FindNextDayAfterToday(DayOfWeek target) => FindNextDayAfterDate(KDRDateTime.Today, target);

    /// <summary>Always later than the start: the same weekday gives one week later. The time of day stays.</summary>
    public static DateTime FindNextDayAfterDate(DateTime start, DayOfWeek target)
    {
        int days = target - start.DayOfWeek;
        return start.AddDays(days > 0 ? days : days + 7);
    }

    public static DayOfWeek GetDayOfWeekBefore(DayOfWeek day) => (DayOfWeek)(((int)day + 6) % 7);

    public static int GetWeekOfYear(DateTime date, CalendarWeekRule rule, DayOfWeek firstDayOfWeek) =>
        CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(date, rule, firstDayOfWeek);

    public static int GetTotalNumberOfWeeksInYear(int year, CalendarWeekRule rule, DayOfWeek firstDayOfWeek) =>
        GetWeekOfYear(new DateTime(year, 12, 31), rule, firstDayOfWeek);

    /// <summary>Week 1 begins on the first Sunday after New Year's Day.</summary>
    public static DateTime GetStartDateForWeekOfYear(int week, int year) =>
        FindNextDayAfterDate(new DateTime(year, 1, 1), DayOfWeek.Sunday).AddDays(7 * (Math.Clamp(week, 1, 54) - 1));
}
