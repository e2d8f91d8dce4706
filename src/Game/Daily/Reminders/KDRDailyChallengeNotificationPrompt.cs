/*
 * Asks whether to turn reminders on, and logs the showing and the acceptance under names that
 * depend on how often the offer has been made.
 */
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Daily;

/// <summary>Offers reminders after a won challenge.</summary>
public sealed class KDRDailyChallengeNotificationPrompt : ReminderOffer
{
    /// <summary>
    /// Indexed by numTimesDisplayed through a clamp: 0 takes the first pair, 2 the third, and
    /// higher counts stay with the third.
    /// </summary>
    private static readonly (string Shown, string Accepted)[] Events =
    [
        (NOTIFICATION_PROMPT_1DC, NOTIFICATION_PROMPT_1DCYES), (NOTIFICATION_PROMPT_2DC, NOTIFICATION_PROMPT_2DCYES), (NOTIFICATION_PROMPT_3DC, NOTIFICATION_PROMPT_3DCYES),
    ];

    protected override bool HasRemindersToOffer => !DailyPrompt.Manager.notificationsEnabled;

    public bool AttemptToShow()
    {
        if (!ShouldShow()) return false;
        Show();
        return true;
    }

    public void Show()
    {
        (string shown, string accepted) = Events[Math.Clamp(numTimesDisplayed, 0, Events.Length - 1)];
        DailyAnalytics.Log(shown);
        Ask(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TITLE, LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TEXT,
            no: (LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_NO, null), yes: (LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_YES, Accept));

        // The acceptance is logged even if permission is then refused; RemindersTurnedOn is logged
        // only when it is granted. The name logged is the one chosen at the showing.
        void Accept() => DailyPrompt.Manager.EnableNotifications(areOn =>
        {
            if (areOn) DailyAnalytics.RemindersTurnedOn("Intro");
            DailyAnalytics.Log(accepted);
        }, onlyIfPermissionGranted: true);
    }
}
