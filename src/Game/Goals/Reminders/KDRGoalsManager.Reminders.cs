/*
 * Schedules the evening reminders of new goals and keeps the switch that turns them on. Turning it
 * on can go through a permission request first, and a refusal leads to a prompt about it. Each
 * change made through DoSetGoalNotificationsEnabled refreshes the scheduled notifications, for
 * which GetLocalNotificationsToSchedule supplies the list while the switch is on and goals are
 * available.
 */
namespace Game.Goals;

// Evening reminders of new goals. They count from the day on which the game last ran.
public partial class KDRGoalsManager : KDRINotificationProvider
{
    private const int notificationHour = 20;

    /// <summary>
    /// Days are counted from the evening before the next refresh of the goals.
    /// </summary>
    private static readonly (int Days, LocKey.KDR Text)[] Reminders =
    [
        (1, LocKey.KDR.GOAL_NOTIFICATION_D1_BODY), (2, LocKey.KDR.GOAL_NOTIFICATION_D2_BODY), (3, LocKey.KDR.GOAL_NOTIFICATION_D3_BODY),
        (7, LocKey.KDR.GOAL_NOTIFICATION_D7_BODY), (30, LocKey.KDR.GOAL_NOTIFICATION_D30_BODY),
    ];

    public bool goalNotificationsEnabled { get; private set; }

    public KDRDailyGoalsNotificationPrompt notificationPrompt { get; } = new();

    public virtual List<KDRNotification> GetLocalNotificationsToSchedule()
    {
        if (!goalNotificationsEnabled || !AreGoalsAvailable()) return [];
        // If the goals next refresh on the 11th, this is the 10th at 20:00, and the first
        // reminders come at that hour on the 11th, 12th, 13th and 17th.
        DateTime thisEvening = GetNextRefreshDate().Date.AddDays(-1).AddHours(notificationHour);
        string title = KDRLocalization.Get(LocKey.KDR.DAILY_GOALS), game = KDRGameManagerBase.instance!.GetAppTitle();
        return
        [
            .. Reminders.Zip(KDRNotificationManager.newGoalsRequestCodes, (reminder, code) => new KDRNotification(title, KDRLocalization.Get(reminder.Text, game))
            {
                requestCode = code,
                notificationChannelID = KDRNotificationManager.NOTIFICATION_CHANNEL_ID_NEW_GOALS,
                fireDate = thisEvening.AddDays(reminder.Days),
                userInfo = { [KDRGameManagerBase.NewGoalsReminderKey] = true },
            }),
        ];
    }

    /// <summary>The switch of the settings.</summary>
    public void SetGoalNotificationsEnabled(bool isEnabled)
    {
        if (isEnabled) EnableDailyGoalNotifications(null, onlyIfPermitted: true);
        else DoSetGoalNotificationsEnabled(false);
    }

    /// <summary>Without asking for permission.</summary>
    public void DoSetGoalNotificationsEnabled(bool isEnabled)
    {
        // Set before the refresh, because the list of notifications depends on it.
        goalNotificationsEnabled = isEnabled;
        KDRNotificationManager.instance!.RefreshLocalNotifications();
    }

    /// <param name="onAnswered">Whether reminders are allowed.</param>
    public void EnableDailyGoalNotifications(Action<bool>? onAnswered, bool onlyIfPermitted)
    {
        if (onlyIfPermitted) KDRNotificationManager.instance!.RegisterForLocalNotifications(HandleAnswer);
        else HandleAnswer(true);

        void HandleAnswer(bool isAllowed)
        {
            // If reminders are already on, neither branch runs, but the caller still gets the
            // answer.
            if (!goalNotificationsEnabled && isAllowed) DoSetGoalNotificationsEnabled(true);
            else if (!goalNotificationsEnabled) ShowOpenOSNotificationPagePrompt();
            onAnswered?.Invoke(isAllowed);
        }
    }

    /// <summary>With yes they stay on until the next start or resume finds them still forbidden.</summary>
    private void ShowOpenOSNotificationPagePrompt() =>
        ReminderOffer.AskAboutRefusal(KDRGameManagerBase.instance!.UpdateSettingsMenu, () => DoSetGoalNotificationsEnabled(true));

    private void VerifyNotificationsEligibility()
    {
        // Acts only when the switch is on but notifications are no longer allowed; the settings
        // menu is then updated to show it as off.
        if (!goalNotificationsEnabled || KDRNotificationManager.instance!.localNotificationsEnabled) return;
        goalNotificationsEnabled = false;
        KDRGameManagerBase.instance!.UpdateSettingsMenu();
    }
}
