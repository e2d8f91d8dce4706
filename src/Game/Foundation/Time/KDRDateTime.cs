namespace Game.Foundation;

/// <summary>The device's wall clock, read anew at each call.</summary>
public static class KDRDateTime
{
    public static DateTime Now => Stage.Current.Platform.Clock.Now.LocalDateTime;

    public static DateTime UtcNow => Stage.Current.Platform.Clock.Now.UtcDateTime;

    public static DateTime Today => Now.Date;

    /// <summary>As long as it really lasts: the day of a clock change has 23 or 25 hours. In some countries that change is at midnight, which
    /// then comes twice or never; what counts is when the player's clock first shows this moment or a later one.</summary>
    public static TimeSpan Until(DateTime moment)
    {
        if (moment <= Now) return moment - Now;
        TimeSpan before = TimeZoneInfo.Local.GetUtcOffset(moment.AddDays(-1)), after = TimeZoneInfo.Local.GetUtcOffset(moment.AddDays(1));
        DateTime first = DateTime.SpecifyKind(moment - (before > after ? before : after), DateTimeKind.Utc);
        if (first.ToLocalTime() < moment) first += (before - after).Duration();
        return first - UtcNow;
    }

    /// <summary>For draws that nobody wants to repeat.</summary>
    internal static int RandomSeed => unchecked((int)UtcNow.Ticks);
}
