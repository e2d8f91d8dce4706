/*
 * Shows at most one reminder a day through AttemptToShow, and only on a day and before the hour
 * for which the manager has a notification planned. The day of the last showing is kept in the
 * save.
 */
using static Game.Daily.DailyPrompt;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

/// <summary>Reminds a player who is here anyway, on a day on which he would be reminded later.</summary>
public sealed class KDRDailyChallengeInGameReminder : KDRISaveable
{
    private const string LastDisplayedKey = "LastDisplayedDate";

    private DateTime lastDisplayedDate;

    public bool AttemptToShow()
    {
        if (!ShouldShow()) return false;
        Show();
        return true;
    }

    public bool ShouldShow()
    {
        // Read once, so that all the comparisons use the same day even around midnight. With a
        // notification at 20:00 the reminder can come at 18:00 and at 20:00 sharp, but no longer
        // at 20:01.
        DateTime now = KDRDateTime.Now;
        return lastDisplayedDate.Date != now.Date && Manager.uiLastShown.Date != now.Date
            && Manager.IsNotificationScheduledForDate(now) && now <= Manager.GetNotificationTimeForDate(now);
    }

    public void Show()
    {
        Ask(LocKey.KDR.DAILY_CHALLENGE_IN_GAME_REMINDER_TITLE, LocKey.KDR.DAILY_CHALLENGE_IN_GAME_REMINDER_TEXT, MessageBoxPictures.Challenges)
            .First(LocKey.KDR.DAILY_CHALLENGE_IN_GAME_REMINDER_NO, ButtonColor.Grey)
            .Second(LocKey.KDR.DAILY_CHALLENGE_IN_GAME_REMINDER_YES, ButtonColor.Green, () => Hub.AskToLeaveGame(Play))
            .Show();
        // Stored on showing, whatever the answer.
        lastDisplayedDate = KDRDateTime.Today;
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetDateTime(LastDisplayedKey, lastDisplayedDate);

    /// <summary>
    /// The default date equals no current day, so a new save doesn't suppress the reminder.
    /// </summary>
    public void LoadMyData(KDRIStorageReader reader) => lastDisplayedDate = reader.GetDateTime(LastDisplayedKey, default);

    /// <summary>Who plays ahead gets the day that has opened today.</summary>
    private static void Play()
    {
        LeaveMenusForChallenge();
        Hub.DealCurrentDailyChallenge(Manager.archives.HasChallengeBeenCompleted(KDRDateTime.Today) ? KDRDailyChallengesManager.NUM_FUTURE_DAYS : 0);
    }
}
