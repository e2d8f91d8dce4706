using System.Globalization;

namespace Game.Foundation;

public static class DateTimeExtensions
{
    /// <summary>Whole seconds since the start of 1970 as the date's own clock shows it: a local time isn't converted.</summary>
    public static long SecondsSinceEpoch(this DateTime date) => (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>Month, day and two digits of the year: "3/14/26".</summary>
    public static string ToShortDateStringNoLeadingZero(this DateTime date) =>
        date.ToString("M/d/yy", CultureInfo.InvariantCulture);
}
