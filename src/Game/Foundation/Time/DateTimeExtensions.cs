using System.Globalization;

namespace Game.Foundation;

public static class DateTimeExtensions
{
    public static readonly DateTime EPOCH_TIME = DateTime.UnixEpoch;

    // Whole units since the start of 1970 as the date's own clock shows it: a local time isn't converted.
    public static long MillisecondsSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerMillisecond;

    public static long SecondsSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerSecond;

    public static long MinutesSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerMinute;

    public static long HoursSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerHour;

    public static long DaysSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Days;

    /// <summary>Month, day and two digits of the year: "3/14/26".</summary>
    public static string ToShortDateStringNoLeadingZero(this DateTime date) =>
        date.ToString("M/d/yy", CultureInfo.InvariantCulture);
}
