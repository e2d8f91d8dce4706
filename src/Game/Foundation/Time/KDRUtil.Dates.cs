using System.Globalization;

namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>"1:01:01", below an hour "10:00".</summary>
    public static string GetUserFriendlyTimeString(int seconds) => seconds / 3600 != 0
        ? $"{seconds / 3600}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}"
        : $"{seconds / 60}:{seconds % 60:D2}";

    /// <summary>The short date of the player's language.</summary>
    public static string GetCultureAppropriateDateTimeString(DateTime date)
    {
        CultureInfo culture = KDRLocalization.currentCulture;
        return culture.Name == "en-US" ? date.ToShortDateStringNoLeadingZero() : date.ToString("d", culture);
    }

    /// <summary>Seconds since 1970 in universal time, as servers count them; the result is local.</summary>
    public static DateTime DateFromUnixTimestamp(double seconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(seconds * 1000)).ToLocalTime();

    /// <summary>The same in milliseconds.</summary>
    public static DateTime DateFromJavaTimestamp(long milliseconds) => DateFromUnixTimestamp(milliseconds / 1000.0);

    /// <summary>Reads "12/31/2024". An empty text is the zero date; a wrong one is, too, and is logged.</summary>
    public static DateTime DateFromMonthDayYearString(string? text)
    {
        if (string.IsNullOrEmpty(text)) return default;
        if (TryReadMonthDayYear(text, out DateTime date)) return date;
        KDRLogger.LogErrorFormat("Error parsing Date String: {0}", text);
        return default;
    }

    /// <summary>Calendar months between two dates, in either order.</summary>
    public static int GetMonthDifference(DateTime date1, DateTime date2) =>
        Math.Abs((date2.Year - date1.Year) * 12 + date2.Month - date1.Month);

    public static DateTime GetFirstDayOfMonth(DateTime date) => new(date.Year, date.Month, 1);

    public static DateTime GetLastDayOfMonth(DateTime date) =>
        new(date.Year, date.Month, DateTime.DaysInMonth(date.Year, date.Month));

    public static DateTime GetFirstDayOfYear(DateTime date) => new(date.Year, 1, 1);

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

    internal static bool TryReadMonthDayYear(string text, out DateTime date) =>
        DateTime.TryParseExact(text.Replace(" ", ""), "M/d/yyyy", CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
}
