/*
 * Keeps the scheduled reminders in step with what the registered providers want.
 * RefreshLocalNotifications cancels, asks each provider for its full list and schedules it through
 * localNotificationService, then adds the come-back reminders. Those depend on ad parameters, so
 * they are left out until OnAdParamsReady, registered in DoFirstUpdate, has run; it then adds them
 * without asking the providers again. Subclasses can replace the come-back set through
 * ShouldScheduleComeBackNotifications and ScheduleComeBackNotification.
 */
namespace Game.Online;

/// <summary>Collects the reminders that features want, and adds those that ask a player to come back.</summary>
public class KDRNotificationManager : KDRSingletonManagerBehaviour<KDRNotificationManager>
{
    public const string NOTIFICATION_CHANNEL_ID_DAILY_CHALLENGE = "DailyNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_COME_BACK = "ComeBackNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_NEW_GOALS = "NewGoalsNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_PUZZLE_PIECE = "PuzzlePieceNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_SPECIAL_EVENTS = "SpecialEventsNotificationChannelID";
    public const string COMEBACK_NOTIFICATION_DAY_ID_FIELD = "comeBackNotificationDay";
    public const string DOUBLE_XP_COMEBACK_NOTIFICATION_DAY_ID_FIELD = "doubleXpComeBackNotificationDay";

    private const int ComeBackHour = 19;

    /// <summary>
    /// These numbers repeat values of KDRRequestCodes and must change with them.
    /// comeBackRequestCodes is also paired by position with ComeBackReminders, so it needs at least
    /// as many entries.
    /// </summary>
    public static readonly IReadOnlyList<int> dailyChallengeRequestCodes = [0, -1, -2, -3, -4], comeBackRequestCodes = [7, 8, 9],
        newGoalsRequestCodes = [1, 3, 4, 5, 6], newPuzzlePieceRequestCodes = [10, 11, 12, 13, 14], specialEventRequestCodes = [15];

    private static readonly (int Days, LocKey.KDR Text)[] ComeBackReminders =
    [
        (14, LocKey.KDR.COME_BACK_NOTIFICATION_MESSAGE_1), (28, LocKey.KDR.COME_BACK_NOTIFICATION_MESSAGE_2), (60, LocKey.KDR.COME_BACK_NOTIFICATION_MESSAGE_3),
    ];

    private readonly List<KDRINotificationProvider> notificationProviders = [];
    private bool adParamsReady;

    public enum KDRRequestCodes
    {
        /// <summary>
        /// Values count up from -5, which makes DailyChallenge 0, NewGoals 1, ComeBack_1 7 and
        /// SpecialEvents 15. A name inserted in the middle shifts all later codes away from the
        /// lists above.
        /// </summary>
        DailyChallengeBadge = -5, DailyChallenge_5, DailyChallenge_4, DailyChallenge_3, DailyChallenge_2, DailyChallenge,
        NewGoals, GoalsLeft, RetentionTwoDays, RetentionThreeDays, RetentionSevenDays, RetentionThirtyDays,
        ComeBack_1, ComeBack_2, ComeBack_3, PuzzlePiece, PuzzlePiece_2, PuzzlePiece_3, PuzzlePiece_4, PuzzlePiece_5, SpecialEvents,
    }

    /// <summary>
    /// Can be set only during construction, by an initializer or a subclass constructor; the
    /// default shows nothing.
    /// </summary>
    public KDRLocalNotificationServiceBase localNotificationService { get; init; } = new();

    public bool localNotificationsEnabled => localNotificationService.localNotificationsEnabled;

    public int scheduledLocalNotificationCount => localNotificationService.scheduledLocalNotificationCount;

    public int receivedLocalNotificationCount => localNotificationService.receivedLocalNotificationCount;

    public void RegisterNotificationProvider(KDRINotificationProvider provider)
    {
        if (!notificationProviders.Contains(provider)) notificationProviders.Add(provider);
    }

    public void UnRegisterNotificationProvider(KDRINotificationProvider provider) => notificationProviders.Remove(provider);

    /// <summary>For a provider whose wishes have changed.</summary>
    public virtual void RefreshLocalNotifications()
    {
        // Comes first because providers name only what they want now; a reminder no longer wanted
        // would otherwise stay pending.
        CancelAllLocalNotifications();
        foreach (KDRINotificationProvider provider in notificationProviders) provider.GetLocalNotificationsToSchedule().ForEach(ScheduleLocalNotification);
        RefreshComeBackNotifications();
    }

    public void ScheduleLocalNotification(KDRNotification? notification)
    {
        // A null notification makes the comparison false, so it is dropped just like one whose
        // time has passed.
        if (notification?.fireDate >= KDRDateTime.Now) localNotificationService.ScheduleLocalNotification(notification);
    }

    public void CancelAllLocalNotifications() => localNotificationService.CancelAllLocalNotifications();

    /// <summary>Takes away those that are shown.</summary>
    public void ClearAllLocalNotifications() => localNotificationService.ClearAllLocalNotifications();

    /// <summary>The callback learns whether reminders are allowed.</summary>
    public void RegisterForLocalNotifications(Action<bool>? callback = null) => localNotificationService.RegisterForLocalNotifications(callback);

    /// <summary>The player follows the reminder that promises him more experience.</summary>
    public virtual void OnDoubleXPReminderClicked() { }

    public override void DoFirstUpdate() => KDRAdManager.RegisterOnAdParamsReadyCB(OnAdParamsReady);

    protected virtual bool ShouldScheduleComeBackNotifications() => true;

    /// <summary>
    /// Counts whole days from today and fires at 19:00. With 0 days it is dropped once 19:00 has
    /// passed; with -1 it lies in the past and is always dropped.
    /// </summary>
    protected void ScheduleComeBackNotification(int code, string ordinalKey, int ordinal, int days, string text) =>
        ScheduleLocalNotification(new(KDRGameManagerBase.instance?.GetAppTitle() ?? "", text)
        {
            requestCode = code,
            notificationChannelID = NOTIFICATION_CHANNEL_ID_COME_BACK,
            fireDate = KDRDateTime.Today.AddDays(days).AddHours(ComeBackHour),
            userInfo = { [ordinalKey] = ordinal },
        });

    private void OnAdParamsReady()
    {
        adParamsReady = true;
        RefreshComeBackNotifications();
    }

    private void RefreshComeBackNotifications()
    {
        if (!adParamsReady) return;
        // Cancels before the checks below, so that reminders scheduled earlier also go when the
        // parameters or a subclass now forbid them.
        foreach (int code in comeBackRequestCodes) localNotificationService.CancelLocalNotification(code);
        if (!KDRAdManager.GetAdParamBool("ComeBackNotificationsEnabled", true) || !ShouldScheduleComeBackNotifications()) return;
        foreach ((int i, (int usualDays, LocKey.KDR text)) in ComeBackReminders.Index())
        {
            // The parameter names count from 1: the first reminder reads ComeBackNotificationsDay1
            // and falls back to 14. A setting of -1 switches a single reminder off, and the upper
            // limit of about a century keeps the date within what DateTime can hold.
            int days = Math.Clamp(KDRAdManager.GetAdParamInt($"ComeBackNotificationsDay{i + 1}", usualDays), -1, 36_500);
            ScheduleComeBackNotification(comeBackRequestCodes[i], COMEBACK_NOTIFICATION_DAY_ID_FIELD, i + 1, days, KDRLocalization.Get(text));
        }
    }
}
