namespace Engine.Scene;

/// <param name="Repeat">Zero for once.</param>
/// <param name="Data">What a click on this reminder hands to the game.</param>
public sealed record Reminder(DateTimeOffset Time, TimeSpan Repeat, string Channel, string Title, string Text, string Data);

/// <summary>Notes that the desktop shows at their time, if the game runs then and the player looks at something else.</summary>
public sealed class Reminders(Stage stage)
{
    private double nextLook;

    /// <summary>By a number that the game chooses.</summary>
    public Dictionary<int, Reminder> Pending { get; } = [];

    /// <summary>Only reminders of these are shown.</summary>
    public HashSet<string> Channels { get; } = [];

    /// <summary>How many the desktop has been given since they were last cleared.</summary>
    public int Shown { get; private set; }

    public void ClearShown()
    {
        if (Shown > 0) stage.Platform.Window.RemoveNotifications();
        Shown = 0;
    }

    /// <summary>Once a frame, and while a minimised game has no frames.</summary>
    internal void ShowDue()
    {
        if (Pending.Count == 0 || stage.Platform.Clock.Seconds < nextLook) return;
        nextLook = stage.Platform.Clock.Seconds + 1;
        DateTimeOffset now = stage.Platform.Clock.Now;
        while (FindDue(now) is { } code)
        {
            Pending.Remove(code, out Reminder? due);
            if (due!.Repeat > TimeSpan.Zero) Pending[code] = due with { Time = due.Time + due.Repeat * (Math.Floor((now - due.Time) / due.Repeat) + 1) };
            if (stage.HasFocus || !Channels.Contains(due.Channel)) continue;
            stage.Platform.Window.ShowNotification(due.Title, due.Text, due.Data);
            Shown++;
        }
    }

    private int? FindDue(DateTimeOffset now)
    {
        foreach ((int code, Reminder reminder) in Pending)
            if (reminder.Time <= now) return code;
        return null;
    }
}
