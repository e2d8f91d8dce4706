/*
 * Replaces the usual come-back reminders with three that promise double experience, and decides
 * when that reward is due. Each refresh schedules them anew, counted from today, so they reach
 * only a player who stays away. The reward is triggered in two ways: by following a reminder,
 * which also raises onDoubleXPTriggered, or by loading a saved date that has passed, which only
 * sets hasTriggeredDoubleXP.
 */
namespace Game.Online;

/// <summary>Spider asks players back with a reward: who returns after two weeks earns double experience.</summary>
public sealed class SpiderNotificationManager : KDRNotificationManager
{
    private const string DOUBLE_XP_TRIGGER_DATE_KEY = "DoubleXPTriggerDate";
    private const int DOUBLE_XP_NOTIFICATION_DAY_1 = 14;

    /// <summary>
    /// These codes lie outside KDRRequestCodes, so CancelAllLocalNotifications leaves them pending;
    /// the next refresh overwrites them under the same codes.
    /// </summary>
    private static readonly (int Code, int Days, LocKey.Game Text)[] DoubleXPReminders =
    [
        (101, DOUBLE_XP_NOTIFICATION_DAY_1, LocKey.Game.DOUBLE_XP_NOTIFICATION_MESSAGE_1),
        (102, 28, LocKey.Game.DOUBLE_XP_NOTIFICATION_MESSAGE_2),
        (103, 60, LocKey.Game.DOUBLE_XP_NOTIFICATION_MESSAGE_3),
    ];

    public SpiderNotificationManager() => localNotificationService = new SpiderAndroidNotificationService();

    public static SpiderNotificationManager? gameInstance => instance as SpiderNotificationManager;

    public KDREvent onDoubleXPTriggered { get; } = new();

    /// <summary>The player has been away long enough for the reward.</summary>
    public bool hasTriggeredDoubleXP { get; private set; }

    public void DeleteNativeNotificationChannels() => (localNotificationService as SpiderAndroidNotificationService)?.DeleteNativeAndroidNotificationChannels();

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        // Needed at each start to push the dates forward; the base method only registers for the
        // ad parameters.
        RefreshLocalNotifications();
    }

    public override void OnDoubleXPReminderClicked()
    {
        hasTriggeredDoubleXP = true;
        onDoubleXPTriggered.Trigger();
    }

    public override void RefreshLocalNotifications()
    {
        base.RefreshLocalNotifications();
        foreach ((int i, (int code, int days, LocKey.Game text)) in DoubleXPReminders.Index())
            ScheduleComeBackNotification(code, DOUBLE_XP_COMEBACK_NOTIFICATION_DAY_ID_FIELD, i + 1, days, KDRLocalization.Get(text));
    }

    /// <summary>
    /// Stores the start of this run plus 14 days, or now plus 14 days without a game manager. A run
    /// begun on 1 March stores 15 March, so loading on 16 March grants the reward.
    /// </summary>
    public override void SaveMyData(KDRIStorageWriter writer) => writer.SetDateTime(
        DOUBLE_XP_TRIGGER_DATE_KEY, (KDRGameManagerBase.instance?.gameBootDateTime ?? KDRDateTime.Now).AddDays(DOUBLE_XP_NOTIFICATION_DAY_1));

    public override void LoadMyData(KDRIStorageReader reader)
    {
        DateTime triggerDate = reader.GetDateTime(DOUBLE_XP_TRIGGER_DATE_KEY, default);
        // A missing date reads as default and must not count as long past. The |= keeps a reward
        // that a clicked reminder has already set.
        hasTriggeredDoubleXP |= triggerDate != default && triggerDate < KDRDateTime.Now;
    }

    /// <summary>
    /// Keeps the base class from adding its own reminders for days 14, 28 and 60 beside the ones
    /// above.
    /// </summary>
    protected override bool ShouldScheduleComeBackNotifications() => false;
}

/// <summary>
/// Names the channels whose reminders may appear; the come-back channel is required for the double
/// experience reminders.
/// </summary>
public sealed class SpiderAndroidNotificationService() : KDRAndroidNotificationService(
    KDRNotificationManager.NOTIFICATION_CHANNEL_ID_DAILY_CHALLENGE, KDRNotificationManager.NOTIFICATION_CHANNEL_ID_COME_BACK,
    KDRNotificationManager.NOTIFICATION_CHANNEL_ID_NEW_GOALS)
{
    /// <summary>Those of the older edition.</summary>
    public void DeleteNativeAndroidNotificationChannels()
    {
        DeleteNotificationChannel("zq_spider");
        DeleteNotificationChannel("zq_spider_come_back");
    }
}
