namespace Game.Foundation;

/// <summary>The device's wall clock, read anew at each call.</summary>
public static class KDRDateTime
{
    public static DateTime Now => Stage.Current.Platform.Clock.Now.LocalDateTime;

    public static DateTime UtcNow => Stage.Current.Platform.Clock.Now.UtcDateTime;

    public static DateTime Today => Now.Date;

    /// <summary>For draws that nobody wants to repeat.</summary>
    internal static int RandomSeed => unchecked((int)UtcNow.Ticks);
}
