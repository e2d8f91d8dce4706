/*
 * Plans the reminders and keeps them in step with the player's choice and the system's permission.
 * Turning them on or off goes through SwitchNotifications, which restarts the count of days and
 * asks the notification manager to refresh. The planned times are not stored but computed from the
 * start date, the hour and the fixed list of days, both for the notifications and for the reminder
 * within the game.
 */
namespace Game.Daily;

// Reminders on the days after the player was last at the challenges, by the computer's own clock.
public abstract partial class KDRDailyChallengesManager : KDRINotificationProvider
{
    private const int DEFAULT_NOTIFICATION_HOUR = 20, DEFAULT_NOTIFICATION_MINUTE = 0;

    /// <summary>
    /// Days after notificationsScheduledDate. Zip pairs them in order with the request codes and
    /// stops at the shorter list, so a further day needs a further code.
    /// </summary>
    private static readonly int[] NOTIFICATION_DAYS = [1, 2, 3, 7, 30];

    private int notificationHour = DEFAULT_NOTIFICATION_HOUR, notificationMinute = DEFAULT_NOTIFICATION_MINUTE;
    private DateTime notificationsScheduledDate;

    public bool notificationsEnabled { get; private set; }

    public KDRDailyChallengeNotificationPrompt notificationPrompt { get; } = new();

    public KDRDailyChallengeInGameReminder inGameReminder { get; } = new();

    /// <summary>
    /// Times already past are left out. Counted from a Monday, on Wednesday at 21:00 days 1 and 2
    /// are gone, and Thursday and days 7 and 30 remain.
    /// </summary>
    public virtual List<KDRNotification> GetLocalNotificationsToSchedule() => !notificationsEnabled ? [] :
    [
        .. NOTIFICATION_DAYS
            .Zip(KDRNotificationManager.dailyChallengeRequestCodes, (days, code) =>
                ScheduleNotification(GetNotificationTimeForDate(notificationsScheduledDate).AddDays(days), code))
            .Where(reminder => reminder.fireDate >= KDRDateTime.Now),
    ];

    /// <param name="callback">Learns whether reminders are allowed.</param>
    public void EnableNotifications(Action<bool>? callback, bool onlyIfPermissionGranted)
    {
        // OnAnswer runs directly if no permission is demanded. The callback is told the answer in
        // either case, but a refusal leaves the setting unchanged.
        if (onlyIfPermissionGranted) KDRNotificationManager.instance!.RegisterForLocalNotifications(OnAnswer);
        else OnAnswer(true);

        void OnAnswer(bool isAllowed)
        {
            if (isAllowed) SwitchNotifications(true);
            callback?.Invoke(isAllowed);
        }
    }

    public void DisableNotifications() => SwitchNotifications(false);

    /// <summary>The days count from today again.</summary>
    public void RefreshNotifications()
    {
        // Must be set before the refresh, because the list of notifications is computed from it.
        notificationsScheduledDate = KDRDateTime.Today;
        KDRNotificationManager.instance?.RefreshLocalNotifications();
    }

    public void OnAppResume() => VerifyNotificationsEligibility();

    /// <summary>
    /// Compares whole dates without their hours. With a start on the 1st it is true on the 2nd,
    /// 3rd, 4th, 8th and 31st, and false on the 1st itself.
    /// </summary>
    public bool IsNotificationScheduledForDate(DateTime date) => notificationsEnabled && NOTIFICATION_DAYS.Contains((date.Date - notificationsScheduledDate.Date).Days);

    public DateTime GetNotificationTimeForDate(DateTime date) => date.Date + new TimeSpan(notificationHour, notificationMinute, 0);

    private void VerifyNotificationsEligibility()
    {
        // Only a definite false from the notification manager goes on to switch reminders off; a
        // missing manager gives null and changes nothing.
        if (!notificationsEnabled || KDRNotificationManager.instance?.localNotificationsEnabled != false) return;
        DisableNotifications();
        KDRUIManager.instance?.GetShowingUI<KDRDailyChallengesController>()?.OnNotificationsEnabledStateChanged(false);
    }

    private void SwitchNotifications(bool isOn)
    {
        // Without this, turning on what is already on would move the start date to today.
        if (notificationsEnabled == isOn) return;
        notificationsEnabled = isOn;
        RefreshNotifications();
    }

    private static KDRNotification ScheduleNotification(DateTime time, int requestCode) =>
        new(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_TITLE), KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_BODY))
        {
            requestCode = requestCode,
            notificationChannelID = KDRNotificationManager.NOTIFICATION_CHANNEL_ID_DAILY_CHALLENGE,
            fireDate = time,
            userInfo = { [KDRGameManagerBase.DailyChallengeReminderKey] = true },
        };
}
