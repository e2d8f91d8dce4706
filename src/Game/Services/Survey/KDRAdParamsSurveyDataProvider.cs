/*
 * Supplies the survey prompter with conditions from the ad parameters and with facts about the
 * game, the device and its tests. Nothing is cached here, so a changed parameter counts at the
 * next call. Missing parameters fall back to values that leave the survey off or its conditions
 * open, apart from the prompt limits and platforms, which have defaults of their own.
 */
using System.Text;

namespace Game.Services;

/// <summary>Reads the makers' parameters and the running game, anew each time.</summary>
public sealed class KDRAdParamsSurveyDataProvider(KDRGameManagerBase gameManager) : KDRISurveyDataProvider
{
    private const int SURVEY_VERSION_DEFAULT = 1, SURVEY_MAX_PROMPTS_DEFAULT = 2, SURVEY_MIN_DAYS_DEFAULT = 3;

    public string GetSurveyUrl()
    {
        // The placeholders are filled in within the builder. The prompter compares the finished
        // text with the last one, so a different result counts as a new survey.
        var url = new StringBuilder(KDRAdManager.GetAdParamString("surveyUrl", ""));
        if (url.Length > 0) KDRUtil.ReplaceStringBuilderDataParameters(url);
        return url.ToString();
    }

    public int GetSurveyVersion() => KDRAdManager.GetAdParamInt("surveyVersion", SURVEY_VERSION_DEFAULT);

    public int GetMinDaysBetweenPrompts() => KDRAdManager.GetAdParamInt("surveyMinDays", SURVEY_MIN_DAYS_DEFAULT);

    public int GetMaxSurveyPrompts() => KDRAdManager.GetAdParamInt("surveyMaxPrompts", SURVEY_MAX_PROMPTS_DEFAULT);

    public string GetCurrentAppVersion() => KDRUtil.versionFull;

    public IReadOnlyList<string> GetValidAppVersions() => KDRAdManager.GetAdParamArray("surveyAppVersions") ?? [];

    public bool IsExistingUser() => gameManager.isExistingUser;

    public bool IsSurveyForExistingUsersOnly() => KDRAdManager.GetAdParamBool("surveyExistingUsersOnly", false);

    public IReadOnlyList<KDRABTest> GetActiveABTests() => KDRABTestManager.instance?.GetActiveABTests() ?? [];

    public string GetRequiredABTestName() => KDRAdManager.GetAdParamString("surveyABTestName", "");

    public int GetRequiredABTestBucketId() => KDRAdManager.GetAdParamInt("surveyABTestBucketId", KDRISurveyDataProvider.AnyBucket);

    public StorePlatform GetCurrentPlatform() => KDRUtil.GetCompiledPlatform();

    /// <summary>
    /// A missing or empty list means the two phone platforms, not all of them. Names that
    /// PlatformNamed does not know turn into null and are dropped by OfType: "iOS" and "web" leave
    /// iOS.
    /// </summary>
    public IReadOnlyList<StorePlatform> GetValidPlatforms() => KDRAdManager.GetAdParamArray("surveyPlatforms") is { } names && names.Any()
        ? [.. names.Select(PlatformNamed).OfType<StorePlatform>()]
        : [StorePlatform.Android, StorePlatform.iOS];

    public DateTime GetCurrentTime() => KDRDateTime.Now;

    public DateTime GetCurrentVersionInstallTime() => gameManager.currVersionInstallDateTime;

    public string GetCurrentLanguage() => Stage.Current.Platform.Facts.Language;

    public bool IsInternetAccessible() => KDRUtil.IsInternetAvailable();

    /// <summary>
    /// The invariant culture matters: under Turkish rules "IOS" would get a dotless i and match
    /// nothing.
    /// </summary>
    private static StorePlatform? PlatformNamed(string name) => name.ToLowerInvariant() switch
    {
        "android" => StorePlatform.Android,
        "ios" => StorePlatform.iOS,
        _ => null,
    };
}
