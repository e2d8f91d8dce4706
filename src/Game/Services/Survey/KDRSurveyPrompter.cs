/*
 * Decides whether to invite the player to a survey, shows the message box and remembers the
 * outcome. AttemptToShowSurveyPrompt is the regular way in: it checks the address, lets
 * CanShowSurvey weigh the provider's conditions, then shows the box and counts the prompt. The
 * saved fields describe the survey last considered, so LoadMyData has to run before the first
 * attempt for earlier prompts to count.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.Services;

/// <summary>Invites the player to a survey, a few times and some days apart. Another address or version is a new survey.</summary>
public class KDRSurveyPrompter(KDRISurveyDataProvider provider) : KDRISaveable
{
    private const string LAST_SURVEY_URL_KEY = "LastSurveyUrl", LAST_SURVEY_VERSION_KEY = "LastSurveyVersion", LAST_SURVEY_PROMPT_TIME = "LastSurveyPromptTime";
    private const string CURR_SURVEY_TIMES_PROMPTED = "CurrSurveyTimesPrompted", CURR_SURVEY_TAKEN = "CurrSurveyTaken";

    private readonly KDRISurveyDataProvider dataProvider =
        provider ?? throw new ArgumentException("Attempted to create an KDRSurveyPrompter with an invalid data provider.");

    private string lastSurveyUrl = "";
    private int lastSurveyVersion, currSurveyTimesPrompted;
    private DateTime lastSurveyPromptTime;
    private bool currSurveyTaken;

    /// <summary>
    /// Returns true when the invitation went ahead. The prompt is counted whatever the player
    /// answers, so declining uses up one of the allowed prompts but leaves the survey open for a
    /// later one.
    /// </summary>
    public bool AttemptToShowSurveyPrompt()
    {
        string url = dataProvider.GetSurveyUrl();
        if (!Addresses.MayOpen(url) || !CanShowSurvey(url)) return false;
        ShowSurveyPrompt(url);
        currSurveyTimesPrompted++;
        lastSurveyPromptTime = dataProvider.GetCurrentTime();
        return true;
    }

    /// <summary>
    /// The survey counts as taken once its address is opened; whether it was completed is not known
    /// here.
    /// </summary>
    public void ShowSurvey(string surveyUrl)
    {
        currSurveyTaken = true;
        Stage.Current.Platform.Window.OpenAddress(surveyUrl);
    }

    /// <summary>
    /// Skips the conditions and leaves count and time alone, though accepting still marks the
    /// survey as taken.
    /// </summary>
    public void DebugForceShowSurveyPrompt() => ShowSurveyPrompt(dataProvider.GetSurveyUrl());

    public void DebugMarkSurveyAsTaken() => currSurveyTaken = true;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(LAST_SURVEY_URL_KEY, lastSurveyUrl);
        writer.SetInt(LAST_SURVEY_VERSION_KEY, lastSurveyVersion);
        writer.SetDateTime(LAST_SURVEY_PROMPT_TIME, lastSurveyPromptTime);
        writer.SetInt(CURR_SURVEY_TIMES_PROMPTED, currSurveyTimesPrompted);
        writer.SetBool(CURR_SURVEY_TAKEN, currSurveyTaken);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        lastSurveyUrl = reader.GetString(LAST_SURVEY_URL_KEY, "") ?? "";
        lastSurveyVersion = reader.GetInt(LAST_SURVEY_VERSION_KEY, 0);
        // With nothing saved this is the earliest possible date, so the wait is counted from the
        // install of the version.
        lastSurveyPromptTime = reader.GetDateTime(LAST_SURVEY_PROMPT_TIME, default);
        currSurveyTimesPrompted = reader.GetInt(CURR_SURVEY_TIMES_PROMPTED, 0);
        currSurveyTaken = reader.GetBool(CURR_SURVEY_TAKEN, false);
    }

    /// <summary>
    /// More than a question: a new address or version is stored here and resets count and answer,
    /// even if a later condition then refuses. The time of the last prompt is kept, so a new survey
    /// still waits its days. Offline, nothing is touched.
    /// </summary>
    private bool CanShowSurvey(string url)
    {
        if (!dataProvider.IsInternetAccessible()) return false;
        if (url != lastSurveyUrl || dataProvider.GetSurveyVersion() != lastSurveyVersion)
            (lastSurveyUrl, lastSurveyVersion, currSurveyTimesPrompted, currSurveyTaken) = (url, dataProvider.GetSurveyVersion(), 0, false);
        return !currSurveyTaken
            && dataProvider.GetCurrentLanguage().Split('-')[0] == "en"
            && currSurveyTimesPrompted < dataProvider.GetMaxSurveyPrompts()
            && HaveEnoughDaysPassed()
            && Allows(dataProvider.GetValidAppVersions(), dataProvider.GetCurrentAppVersion())
            && (!dataProvider.IsSurveyForExistingUsersOnly() || dataProvider.IsExistingUser())
            && IsInRequiredTest()
            && Allows(dataProvider.GetValidPlatforms(), dataProvider.GetCurrentPlatform());

        static bool Allows<T>(IReadOnlyList<T> valid, T own) => valid.Count == 0 || valid.Contains(own);
    }

    /// <summary>
    /// Counts from the later of install and last prompt, so an update starts the wait again. With a
    /// minimum of 3, a prompt on day 8 and an update on day 10 allow the next on day 13. Parts of
    /// days count: 2.9 is too few.
    /// </summary>
    private bool HaveEnoughDaysPassed()
    {
        DateTime installed = dataProvider.GetCurrentVersionInstallTime();
        DateTime since = installed > lastSurveyPromptTime ? installed : lastSurveyPromptTime;
        return (dataProvider.GetCurrentTime() - since).TotalDays >= dataProvider.GetMinDaysBetweenPrompts();
    }

    /// <summary>
    /// No required name lets everybody pass. Otherwise the player must be in the first active test
    /// of that name and, unless AnyBucket is set, in that very bucket; having no bucket then fails.
    /// </summary>
    private bool IsInRequiredTest()
    {
        if (dataProvider.GetRequiredABTestName() is not { Length: > 0 } name) return true;
        int bucket = dataProvider.GetRequiredABTestBucketId();
        return dataProvider.GetActiveABTests().FirstOrDefault(test => test.testName == name) is { IsUserInTest: true } required
            && (bucket == KDRISurveyDataProvider.AnyBucket || bucket == required.GetBucket()?.id);
    }

    private void ShowSurveyPrompt(string url)
    {
        if (KDRGameManagerBase.instance is null) return;
        Ask(LocKey.KDR.SURVEY_PROMPT_TITLE, LocKey.KDR.SURVEY_PROMPT_TEXT, MessageBoxPictures.Survey)
            .First(LocKey.KDR.NO_THANKS, ButtonColor.Grey, Decline)
            .Second(LocKey.KDR.TAKE_SURVEY, ButtonColor.Green, Accept)
            .SetCancelAction(Decline)
            .Show();
        Log(KDRAnalyticsKeys.SURVEY_PROMPT);

        static void Decline() => Log(KDRAnalyticsKeys.SURVEY_NO);

        void Accept()
        {
            Log(KDRAnalyticsKeys.SURVEY_YES);
            ShowSurvey(url);
        }
    }

    private static void Log(string name) => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, name);
}
