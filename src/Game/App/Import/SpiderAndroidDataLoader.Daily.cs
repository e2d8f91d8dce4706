/*
 * Carries over what the player chose and was shown about the daily challenges, from the older
 * edition's preferences into data. One method converts the settings, the other the history of
 * prompts, which includes the list of times that MigrateStuckPromptShowTimes splits up. Neither
 * depends on the other's result.
 */
namespace Game.App;

// The reminders and prompts of the daily challenges.
public sealed partial class SpiderAndroidDataLoader
{
    private const int DaysToNextIntroduction = 7;

    private void LoadDailyChallengeSettings()
    {
        data.SetBool("DailyChallengeNotificationsEnabled", Flag("notificationsEnabled"));
        // The older time is minutes since midnight: 1230 becomes hour 20 and minute 30. A missing
        // or negative one writes neither key.
        if (Flag("notificationsEnabled") && Number("notifyTimeOfDay") is >= 0 and int minutes)
        {
            data.SetInt("DailyChallengeNotificationTime_Hour", minutes / 60);
            data.SetInt("DailyChallengeNotificationTime_Minute", minutes % 60);
        }
        data.SetBool("HasViewedDailyChallengeMenu", Flag("hasViewedTutorial"));
        data.SetBool("DailyChallengeHasViewedFirstTrophy",
            Flag("hasViewedTrophyRoom") && (Flag("shownBronzeEarnedMessage") || Flag("shownSilverEarnedMessage") || Flag("shownGoldEarnedMessage")));
    }

    private void LoadDailyChallengePrompts()
    {
        // Three separate flags become one count: with the first and third set, it is 2.
        data.SetInt("DailyChallengeNotificationPromptNumTimesDisplayed", Enumerable.Range(1, 3).Count(i => Flag($"shownDailyNotificationPrompt{i}")));
        SetDate("DailyChallengeNotificationPromptLastTimeDisplayed", Day("dailyNotificationPromptLastShownDate"));
        if (Text("noMoreMovesPromptDismissed") is { } times) MigrateStuckPromptShowTimes(times);
        SetDate("DailyChallengeInGameReminderLastDisplayedDate", Day("lastRemindDate"));
        SetDate("DAILY_CHALLENGE_EXPIRATION_NOTIFICATION_LAST_SHOWN", Day("lastRolloverDate"));
        // Seven days after the last prompt; without that date the sum stays null.
        SetDate("DailyChallengeIntro_StartDate", Day("lastTryPromptDate")?.AddDays(DaysToNextIntroduction));
        // Without a campaign the method ends here, so whatever doesn't belong to campaigns must
        // stand above.
        if (older.GetString("CurrentDailyChallengeEventID", null) is not { } campaign) return;
        data.SetString("DailyChallengeCampaignCurrentDailyChallengeCampaignID", campaign);
        foreach (string phase in (string[])["Upcoming", "Active", "Ending"])
            data.SetBool($"DailyChallengeCampaignShowCampaignMessage_{phase}", Flag($"ShowEventMessage{phase}"));
    }

    /// <param name="text">Times in milliseconds, the oldest first; here the newest has the index 0.</param>
    private void MigrateStuckPromptShowTimes(string text)
    {
        List<long> times = KDRUtil.ParseListOfLongsFromString(text, ' ');
        if (times.Count == 0)
        {
            SpiderNativeDataMigrator.OnMigrationError($"Unable to migrate \"Stuck?\" prompt shown times because the string could not be parsed: {text}", null);
            return;
        }
        // Reads from the end, which turns the order round: of the times 100, 200 and 300, index 0
        // gets 300 and index 2 gets 100.
        for (int i = 0; i < times.Count; i++) data.SetDateTime($"DailyChallengeStuckPromptLastTimeShown{i}", KDRUtil.DateFromJavaTimestamp(times[^(i + 1)]));
        // Reached only with at least one time parsed; text that yields none is reported and leaves
        // this flag alone.
        data.SetBool("DailyChallengeStuckPromptHasBeenDismissed", true);
    }
}
