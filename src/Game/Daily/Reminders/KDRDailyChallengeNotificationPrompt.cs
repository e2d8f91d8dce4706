using static Game.Daily.DailyPrompt;
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

/// <summary>Offers reminders, three times at most.</summary>
public sealed class KDRDailyChallengeNotificationPrompt : KDRISaveable
{
    private const int MAX_NUM_TIMES_SHOWN = 3, MIN_DAYS_BETWEEN_PROMPTS = 7;
    private const string TimesKey = "NumTimesDisplayed", LastTimeKey = "LastTimeDisplayed", EarliestKey = "EarliestDisplayDate";

    private static readonly (string Shown, string Accepted)[] Events =
    [
        (NOTIFICATION_PROMPT_1DC, NOTIFICATION_PROMPT_1DCYES), (NOTIFICATION_PROMPT_2DC, NOTIFICATION_PROMPT_2DCYES), (NOTIFICATION_PROMPT_3DC, NOTIFICATION_PROMPT_3DCYES),
    ];

    private int numTimesDisplayed;
    private DateTime lastTimeDisplayed, earliestDisplayDate;

    public static bool ShouldShow(int timesDisplayed, bool areRemindersOn, DateTime now, DateTime earliestDate, DateTime lastDisplay) =>
        timesDisplayed < MAX_NUM_TIMES_SHOWN && !areRemindersOn && now >= earliestDate && (now - lastDisplay).TotalDays >= MIN_DAYS_BETWEEN_PROMPTS;

    public bool ShouldShow() => ShouldShow(numTimesDisplayed, Manager.notificationsEnabled, KDRDateTime.Now, earliestDisplayDate, lastTimeDisplayed);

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
        Ask(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TITLE, LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TEXT, MessageBoxPictures.ThumbsUp)
            .First(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_NO, ButtonColor.Grey)
            .Second(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_YES, ButtonColor.Blue, () => Manager.EnableNotifications(OnAnswer, onlyIfPermissionGranted: true))
            .Show();
        lastTimeDisplayed = KDRDateTime.Now;
        numTimesDisplayed++;

        void OnAnswer(bool areOn)
        {
            if (areOn) DailyAnalytics.RemindersTurnedOn("Intro");
            DailyAnalytics.Log(accepted);
        }
    }

    public void ForbidPromptUntilDate(DateTime date)
    {
        if (date > earliestDisplayDate) earliestDisplayDate = date;
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(TimesKey, numTimesDisplayed);
        writer.SetDateTime(LastTimeKey, lastTimeDisplayed);
        writer.SetDateTime(EarliestKey, earliestDisplayDate);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        numTimesDisplayed = reader.GetInt(TimesKey, 0);
        lastTimeDisplayed = reader.GetDateTime(LastTimeKey, default);
        earliestDisplayDate = reader.GetDateTime(EarliestKey, default);
    }
}
