/*
 * Turns a click on a reminder into log events, flags and, for daily challenges and goals, a screen
 * to open. TakeLaunches hands the payload to HandleLaunchFromNotification, which may store the
 * attempt in announcedScreen. At a start, ShowStartupPrompts clears that field and tries the same
 * screens among its invitations; while the game runs, ShowAnnouncedScreen, called from Update,
 * opens the screen as soon as the table is free.
 */
using Game.Daily;
using Game.Goals;
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRNotificationManager;

namespace Game.App;

// A click on one of the game's own reminders, which starts the game or comes back to it.
public abstract partial class KDRGameManagerBase
{
    public const string DailyChallengeReminderKey = "isDailyChallengeReminder", NewGoalsReminderKey = "isNewGoalsReminder";
    public const string PuzzlePieceReminderKey = "isPuzzlePieceReminder";

    // what the reminder announced, until nothing else is in the way
    private Func<bool>? announcedScreen;

    public bool enteredFromDailyChallengeNotification { get; private set; }

    public bool enteredFromGoalsNotification { get; private set; }

    /// <summary>The player is here: what is shown has done its work, and the days to the next ones count from today.</summary>
    private static void RenewLocalNotifications()
    {
        KDRNotificationManager.instance?.ClearAllLocalNotifications();
        KDRNotificationManager.instance?.RefreshLocalNotifications();
    }

    private void ShowAnnouncedScreen()
    {
        // Waits without losing the announcement: the field stays set until the boot screen is gone
        // and the table is at rest.
        if (announcedScreen is null || KDRLoadingScreenController.instance is not null || !CanShowResumePrompts()) return;
        Func<bool> show = announcedScreen;
        // Emptied before the call, so there is one attempt per click, even when show answers
        // false.
        announcedScreen = null;
        show();
    }

    private void HandleLaunchFromNotification(string data)
    {
        if (data.Length == 0 || KDRUtil.DeserializeJSonStringToDictionary(data) is not { } payload) return;
        HashSet<string> keys = [.. payload.GetKeys()];
        // The first key that is found decides. A payload with both the daily and the goals key
        // counts as daily, and if TryGetBool answers false for it, nothing else is looked at.
        if (keys.Contains(DailyChallengeReminderKey))
        {
            if (!payload.TryGetBool(DailyChallengeReminderKey)) return;
            KDRAnalyticsManager.LogEvent(FlurryAndTD, ENTERED_FROM_DAILY_NOTIFICATION);
            enteredFromDailyChallengeNotification = true;
            Announce<KDRDailyChallengesController>(AttemptToShowCalendarForReminder);
        }
        else if (keys.Contains(NewGoalsReminderKey))
        {
            KDRAnalyticsManager.LogEvent(FlurryAndTD, ENTERED_FROM_GOAL_NOTIFICATION);
            enteredFromGoalsNotification = true;
            Announce<KDRGoalsController>(AttemptToShowGoalsOfReminder);
        }
        else if (keys.Contains(PuzzlePieceReminderKey)) KDRAnalyticsManager.LogEvent(TreasureData, ENTERED_FROM_PUZZLE_PIECE_NOTIFICATION);
        else if (keys.Contains(COMEBACK_NOTIFICATION_DAY_ID_FIELD)) LogComeBack(COMEBACK_NOTIFICATION, COMEBACK_NOTIFICATION_DAY_ID_FIELD);
        else if (keys.Contains(DOUBLE_XP_COMEBACK_NOTIFICATION_DAY_ID_FIELD))
        {
            LogComeBack(ENTERED_FROM_DOUBLE_XP_NOTIFICATION, DOUBLE_XP_COMEBACK_NOTIFICATION_DAY_ID_FIELD);
            KDRNotificationManager.instance?.OnDoubleXPReminderClicked();
        }

        // With the screen already open there is nothing to announce, and an earlier announcement
        // is dropped, too. The flags set before the call stay.
        void Announce<TScreen>(Func<bool> show) where TScreen : class => announcedScreen = KDRUIManager.instance!.IsShowingUI<TScreen>() ? null : show;

        void LogComeBack(string name, string dayKey) => KDRAnalyticsManager.LogEvent(TreasureData, name, ("CBNotification", payload.TryGetInt(dayKey)));
    }
}
