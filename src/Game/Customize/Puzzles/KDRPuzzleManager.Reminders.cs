/*
 * Keeps the player's choice about piece reminders and supplies the notifications to schedule. A
 * request to turn them on goes through EnablePuzzlePieceNotifications, which may ask the system
 * first, and then DoSetPuzzlePieceNotificationsEnabled stores the choice and refreshes the
 * schedule. OnAppResume checks whether the system still allows them.
 */
using static Game.EngineServices.LocKey.KDR;

namespace Game.Customize;

public partial class KDRPuzzleManager : KDRINotificationProvider
{
    /// <summary>
    /// The place in this list also picks the request code, so newPuzzlePieceRequestCodes must have
    /// at least as many entries.
    /// </summary>
    private static readonly (int Days, LocKey.KDR Body)[] Reminders =
    [
        (1, PUZZLE_PIECE_NOTIFICATION_D1_BODY), (2, PUZZLE_PIECE_NOTIFICATION_D2_BODY), (3, PUZZLE_PIECE_NOTIFICATION_D3_BODY),
        (7, PUZZLE_PIECE_NOTIFICATION_D7_BODY), (30, PUZZLE_PIECE_NOTIFICATION_D30_BODY),
    ];

    public int notificationHour { get; init; } = 20;

    public bool puzzlePieceNotificationsEnabled { get; private set; }

    public static void RefreshNotifications() => KDRNotificationManager.instance?.RefreshLocalNotifications();

    /// <summary>
    /// Gives an empty list when reminders are off or no puzzle is left. Otherwise days count from
    /// today at midnight, so with hour 20 the first reminder comes tomorrow at 20:00.
    /// </summary>
    public virtual List<KDRNotification> GetLocalNotificationsToSchedule() => !puzzlePieceNotificationsEnabled || !HasIncompletePuzzles() ? [] :
    [
        .. Reminders.Select((reminder, i) =>
            new KDRNotification(KDRLocalization.Get(PUZZLE_PIECE_NOTIFICATION_TITLE), KDRLocalization.Get(reminder.Body, Game.GetAppTitle()))
            {
                requestCode = KDRNotificationManager.newPuzzlePieceRequestCodes[i],
                notificationChannelID = KDRNotificationManager.NOTIFICATION_CHANNEL_ID_PUZZLE_PIECE,
                fireDate = KDRDateTime.Today.AddDays(reminder.Days).AddHours(notificationHour),
                userInfo = { [KDRGameManagerBase.PuzzlePieceReminderKey] = true },
            }),
    ];

    public void OnAppResume() => VerifyNotificationsEligibility();

    public void SetPuzzlePieceNotificationsEnabled(bool isEnabled)
    {
        // While the puzzle visuals are off, even a request to turn reminders on turns them off.
        if (isEnabled && puzzlePieceVisualsEnabled) EnablePuzzlePieceNotifications(null, onlyIfPermissionGranted: true);
        else DoSetPuzzlePieceNotificationsEnabled(false);
    }

    public void EnablePuzzlePieceNotifications(Action<bool>? onAnswer, bool onlyIfPermissionGranted)
    {
        // Without onlyIfPermissionGranted the system is not asked and the answer counts as yes.
        if (onlyIfPermissionGranted) KDRNotificationManager.instance!.RegisterForLocalNotifications(Answer);
        else Answer(true);

        void Answer(bool isGranted)
        {
            // When reminders are already on, neither branch runs and just onAnswer is called. A
            // refusal leads to the prompt about the system's settings.
            if (!puzzlePieceNotificationsEnabled && isGranted) DoSetPuzzlePieceNotificationsEnabled(true);
            else if (!puzzlePieceNotificationsEnabled) ShowOpenOSNotificationPagePrompt();
            onAnswer?.Invoke(isGranted);
        }
    }

    public void DoSetPuzzlePieceNotificationsEnabled(bool isEnabled)
    {
        // Stored before the refresh, because GetLocalNotificationsToSchedule reads it.
        puzzlePieceNotificationsEnabled = isEnabled;
        RefreshNotifications();
        if (isEnabled) CustomizeAnalytics.Puzzles(KDRAnalyticsKeys.TURNED_ON_PUZZLE_NOTIFICATIONS);
    }

    public void SetPuzzlePieceVisualsEnabled(bool isEnabled)
    {
        puzzlePieceVisualsEnabled = isEnabled;
        // Hiding the visuals ends the reminders; showing them again does not bring the reminders
        // back.
        if (!isEnabled) DoSetPuzzlePieceNotificationsEnabled(false);
    }

    private void VerifyNotificationsEligibility()
    {
        // Goes on only if a notification manager exists and says that notifications are off.
        // Without a manager the choice is kept.
        if (!puzzlePieceNotificationsEnabled || KDRNotificationManager.instance is not { localNotificationsEnabled: false }) return;
        puzzlePieceNotificationsEnabled = false;
        Game.UpdateSettingsMenu();
    }
}
