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
}
