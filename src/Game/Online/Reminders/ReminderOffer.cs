using static Game.UI.KDRMessageBoxController;

namespace Game.Online;

/// <summary>Asks whether a feature may remind the player: three times at most, a week apart, and never once it may.</summary>
public abstract class ReminderOffer : KDRISaveable
{
    private const int MAX_NUM_TIMES_SHOWN = 3, MIN_DAYS_BETWEEN_PROMPTS = 7;
    private const string NUM_TIMES_DISPLAYED_KEY = "NumTimesDisplayed", LAST_TIME_DISPLAYED_KEY = "LastTimeDisplayed";
    private const string EARLIEST_DISPLAY_DATE_KEY = "EarliestDisplayDate";

    private DateTime lastTimeDisplayed, earliestDisplayDate;

    protected int numTimesDisplayed { get; private set; }

    /// <summary>The feature is there, and its reminders are off.</summary>
    protected abstract bool HasRemindersToOffer { get; }

    /// <summary>For when the player wants reminders and the system has refused them.</summary>
    public static void AskAboutRefusal(Action? onDecline, Action onAccept) =>
        KDRMessageBoxController.Ask(LocKey.KDR.ALLOW_NOTIFICATIONS_TITLE, LocKey.KDR.ALLOW_NOTIFICATIONS_MESSAGE, MessageBoxPictures.Warning)
            .First(LocKey.KDR.NO_THANKS, ButtonColor.Grey, onDecline)
            .Second(LocKey.KDR.YES, ButtonColor.Green, onAccept)
            .Show();

    public bool ShouldShow() =>
        HasRemindersToOffer && numTimesDisplayed < MAX_NUM_TIMES_SHOWN && KDRDateTime.Now >= earliestDisplayDate
        && (KDRDateTime.Now - lastTimeDisplayed).TotalDays >= MIN_DAYS_BETWEEN_PROMPTS;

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

    /// <summary>Shows the question, and counts that. Cancelling it is a no.</summary>
    protected void Ask(LocKey.KDR title, LocKey.KDR text, (LocKey.KDR Label, Action? Action) no, (LocKey.KDR Label, Action Action) yes,
        Action? onClosed = null)
    {
        KDRMessageBoxController.Ask(title, text, MessageBoxPictures.ThumbsUp)
            .First(no.Label, ButtonColor.Grey, no.Action)
            .Second(yes.Label, ButtonColor.Blue, yes.Action)
            .SetOnDismissedAction(onClosed)
            .Show();
        lastTimeDisplayed = KDRDateTime.Now;
        numTimesDisplayed++;
    }
}
