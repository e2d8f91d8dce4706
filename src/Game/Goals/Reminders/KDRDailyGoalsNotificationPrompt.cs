using static Game.UI.KDRMessageBoxController;

namespace Game.Goals;

/// <summary>Offers reminders after a goal has been celebrated, a few times at most.</summary>
public sealed class KDRDailyGoalsNotificationPrompt : KDRISaveable
{
    private const int MAX_NUM_TIMES_SHOWN = 3, MIN_DAYS_BETWEEN_PROMPTS = 7;
    private const string NUM_TIMES_DISPLAYED_KEY = "NumTimesDisplayed", LAST_TIME_DISPLAYED_KEY = "LastTimeDisplayed";
    private const string EARLIEST_DISPLAY_DATE_KEY = "EarliestDisplayDate";

    private int numTimesDisplayed;
    private DateTime lastTimeDisplayed, earliestDisplayDate;

    public bool ShouldShow() =>
        KDRGoalsManager.IfEnabled is { goalNotificationsEnabled: false }
        && numTimesDisplayed < MAX_NUM_TIMES_SHOWN
        && KDRDateTime.Now >= earliestDisplayDate
        && KDRDateTime.Now - lastTimeDisplayed >= TimeSpan.FromDays(MIN_DAYS_BETWEEN_PROMPTS);

    /// <param name="onClosed">Only when it was shown.</param>
    public bool AttemptToShow(Action? onClosed)
    {
        if (!ShouldShow()) return false;
        GoalAnalytics.ReminderPromptShown();
        KDRUIManager.instance!.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.GOAL_NOTIFICATION_PROMPT_TITLE))
            .SetMainText(KDRLocalization.Get(LocKey.KDR.GOAL_NOTIFICATION_PROMPT_TEXT))
            .SetImage(MessageBoxPictures.ThumbsUp)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.GOAL_NOTIFICATION_PROMPT_NO), Decline, ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.GOAL_NOTIFICATION_PROMPT_YES), Accept, ButtonColor.Blue)
            .SetCancelAction(Decline)
            .SetOnDismissedAction(onClosed)
            .Show();
        lastTimeDisplayed = KDRDateTime.Now;
        numTimesDisplayed++;
        return true;
    }

    public void ForbidPromptUntilDate(DateTime date)
    {
        if (date > earliestDisplayDate) earliestDisplayDate = date;
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(NUM_TIMES_DISPLAYED_KEY, numTimesDisplayed);
        writer.SetDateTime(LAST_TIME_DISPLAYED_KEY, lastTimeDisplayed);
        writer.SetDateTime(EARLIEST_DISPLAY_DATE_KEY, earliestDisplayDate);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        numTimesDisplayed = reader.GetInt(NUM_TIMES_DISPLAYED_KEY, 0);
        lastTimeDisplayed = reader.GetDateTime(LAST_TIME_DISPLAYED_KEY, default);
        earliestDisplayDate = reader.GetDateTime(EARLIEST_DISPLAY_DATE_KEY, default);
    }

    private static void Decline() => GoalAnalytics.ReminderPromptAnswered(isYes: false);

    private static void Accept() => KDRGoalsManager.instance!.EnableDailyGoalNotifications(isAllowed =>
    {
        if (isAllowed) GoalAnalytics.ReminderPromptAnswered(isYes: true);
    }, onlyIfPermitted: true);
}
