namespace Game.Online;

/// <summary>A feature that wants to remind the player.</summary>
public interface KDRINotificationProvider
{
    /// <summary>All that it wants now: what it has asked for before is cancelled.</summary>
    List<KDRNotification> GetLocalNotificationsToSchedule();
}

/// <summary>A reminder to be shown at a local time.</summary>
public sealed record KDRNotification(string title = "", string body = "")
{
    public enum RepeatInterval { NoRepeat = 0, Day = 16, Hour = 32, Minute = 64, Second = 128, Week = 256 }

    /// <summary>It replaces a pending one with the same code.</summary>
    public int requestCode { get; init; } = -1;

    public string notificationChannelID { get; init; } = "";

    public DateTime fireDate { get; init; } = KDRDateTime.Now;

    public RepeatInterval interval { get; init; }

    /// <summary>Comes back when the game is started from the reminder: texts, whole numbers and truth values.</summary>
    public Dictionary<string, object> userInfo { get; init; } = [];

    public TimeSpan GetRepeatIntervalAsTimeSpan() => interval switch
    {
        RepeatInterval.Second => TimeSpan.FromSeconds(1),
        RepeatInterval.Minute => TimeSpan.FromMinutes(1),
        RepeatInterval.Hour => TimeSpan.FromHours(1),
        RepeatInterval.Day => TimeSpan.FromDays(1),
        RepeatInterval.Week => TimeSpan.FromDays(7),
        _ => TimeSpan.Zero,
    };
}
