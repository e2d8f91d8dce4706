namespace Game.Foundation;

/// <summary>The device's wall clock, read anew at each call.</summary>
public static class KDRDateTime
{
    public static DateTime Now => Stage.Current.Platform.Clock.Now.LocalDateTime;

    public static DateTime UtcNow => Stage.Current.Platform.Clock.Now.UtcDateTime;

    public static DateTime Today => Now.Date;

    /// <summary>As long as it really lasts: the day of a clock change has 23 or 25 hours.</summary>
    public static TimeSpan Until(DateTime moment)
    {
        if (moment <= Now) return moment - Now;
        var tick = new TimeSpan(1);
        return (moment - tick).ToUniversalTime() - UtcNow + tick; // to the end of the moment before: some midnights come twice, others never
    }

    /// <summary>For draws that nobody wants to repeat.</summary>
    internal static int RandomSeed => unchecked((int)UtcNow.Ticks);
}
