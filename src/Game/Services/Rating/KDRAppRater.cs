/*
 * Decides from stored dates whether a rating request is due, and starts it.
 * SetupWithListOfPromptDays has to come before the first check, since an empty list yields no
 * milestone. Show and PrepareRaterIfNeeded both run CheckForNewCycle ahead of ShouldShowNow, so
 * that an expired cycle is judged by its new start date; the former then shows the request, the
 * latter only preloads the review. SaveMyData and LoadMyData carry the state from one session to
 * the next.
 */
namespace Game.Services;

/// <summary>Asks for a rating: once for each of a few milestones, counted in days, and anew a year after the last time.</summary>
public sealed partial class KDRAppRater : KDRISaveable
{
    public const string DONT_SHOW_AGAIN_KEY = "AppRater_DontShowAgain", LAST_PROMPT_SHOWN_DATE_KEY = "AppRater_LastPromptShownDate";

    private const string START_DATE_KEY = "AppRater_StartDate", NUM_PROMPTS_SHOWN_KEY = "AppRater_NumPromptsShown", RATED_KEY = "AppRater_Rated";
    private const int NoMilestone = -1;

    /// <summary>
    /// DateTime.MinValue in lastPromptShownDateTime means that nothing was shown in this cycle.
    /// </summary>
    private DateTime startDateTime, lastPromptShownDateTime;
    private int numPromptsShown;
    private bool dontShowAgain, rated;

    public int daysBetweenPrompts { get; private set; }

    public int daysBetweenCycles { get; private set; }

    /// <summary>Days since the cycle began, ascending.</summary>
    public IReadOnlyList<int> promptDaysList { get; private set; } = [];

    public Action? onShowingCallback { get; set; }

    public Action? onDismissedCallback { get; set; }

    public void SetupWithListOfPromptDays(int daysBetweenPrompts, int daysBetweenCycles, IReadOnlyList<int> promptDaysList) =>
        (this.daysBetweenPrompts, this.daysBetweenCycles, this.promptDaysList) = (daysBetweenPrompts, daysBetweenCycles, promptDaysList);

    public void Reset(DateTime startDate) =>
        (startDateTime, numPromptsShown, lastPromptShownDateTime, dontShowAgain, rated) = (startDate, 0, DateTime.MinValue, false, false);

    public void CheckForNewCycle(DateTime now)
    {
        // A cycle ends by the time since its last request, not since its start, so one without a
        // request runs on. Reset also clears rated and dontShowAgain, so both hold for one cycle
        // only.
        if (lastPromptShownDateTime != DateTime.MinValue && (now - lastPromptShownDateTime).TotalDays >= daysBetweenCycles) Reset(now);
    }

    /// <summary>A milestone that was missed is served late, but never twice.</summary>
    public bool ShouldShowNow(DateTime now)
    {
        int days = (now - startDateTime).Days;
        // The last match in the list is the latest milestone reached only while the list ascends.
        // With 3, 7, 14 on day 9 it is 7.
        int milestone = promptDaysList.LastOrDefault(day => day <= days, NoMilestone);
        if (rated || dontShowAgain || milestone == NoMilestone) return false;
        // With 3, 7, 14 and a gap of 3, a first request on day 6 leaves milestone 7 open, as 6 <
        // 7, but it waits until day 9. That one closes it, as 9 is not below 7, and the next is
        // due on day 14.
        return numPromptsShown == 0
            || (lastPromptShownDateTime - startDateTime).Days < milestone && (now - lastPromptShownDateTime).Days >= daysBetweenPrompts;
    }

    /// <summary>At a win, so that the store is ready when the results are.</summary>
    public void PrepareRaterIfNeeded()
    {
        CheckForNewCycle(KDRDateTime.Now);
        if (ShouldShowNow(KDRDateTime.Now)) PreloadGooglePlayReviewIfNeeded();
    }

    public bool Show() => Show(KDRDateTime.Now);

    public bool Show(DateTime now)
    {
        CheckForNewCycle(now);
        if (!ShouldShowNow(now)) return false;
        DoShow(now);
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetDateTime(START_DATE_KEY, startDateTime);
        writer.SetInt(NUM_PROMPTS_SHOWN_KEY, numPromptsShown);
        writer.SetDateTime(LAST_PROMPT_SHOWN_DATE_KEY, lastPromptShownDateTime);
        writer.SetBool(DONT_SHOW_AGAIN_KEY, dontShowAgain);
        writer.SetBool(RATED_KEY, rated);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        startDateTime = reader.GetDateTime(START_DATE_KEY, KDRDateTime.Now);
        numPromptsShown = reader.GetInt(NUM_PROMPTS_SHOWN_KEY, 0);
        lastPromptShownDateTime = reader.GetDateTime(LAST_PROMPT_SHOWN_DATE_KEY, DateTime.MinValue);
        dontShowAgain = reader.GetBool(DONT_SHOW_AGAIN_KEY, false);
        rated = reader.GetBool(RATED_KEY, false);
    }

    private void DoShow(DateTime now)
    {
        // Noted before the callback runs, so that a check made from there finds the milestone
        // served.
        lastPromptShownDateTime = now;
        numPromptsShown++;
        if (KDRGameManagerBase.instance is not { } game) return;
        onShowingCallback?.Invoke();
        Log(KDRAnalyticsKeys.RATE_MESSAGE_SHOWN);
        if (IsGoogleReviewsSupported()) game.Run(ShowStoreReview());
        else ShowMessageBox();
    }

    private static void Log(string name) => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, name);
}
