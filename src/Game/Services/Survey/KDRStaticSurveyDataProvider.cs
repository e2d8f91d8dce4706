/*
 * Feeds the survey prompter constant answers that pass its conditions, so that the invitation can
 * be tried without ad parameters. Once the survey is taken, the prompter still stops inviting.
 */
namespace Game.Services;

/// <summary>For trying the invitation: fixed values with which everybody is invited at once, and again and again.</summary>
public sealed class KDRStaticSurveyDataProvider(string surveyUrl) : KDRISurveyDataProvider
{
    /// <summary>
    /// Time stands still from construction on. The first check sees five days since the install,
    /// later ones zero days since the last prompt, and both reach the minimum of zero.
    /// </summary>
    private readonly DateTime currentTime = KDRDateTime.Now;

    public string GetSurveyUrl() => surveyUrl;
    public int GetSurveyVersion() => 1;
    public int GetMinDaysBetweenPrompts() => 0;
    public int GetMaxSurveyPrompts() => int.MaxValue;
    public string GetCurrentAppVersion() => "1.0";
    public IReadOnlyList<string> GetValidAppVersions() => [];
    public bool IsExistingUser() => true;
    public bool IsSurveyForExistingUsersOnly() => false;
    public IReadOnlyList<KDRABTest> GetActiveABTests() => [];
    public string GetRequiredABTestName() => "";
    public int GetRequiredABTestBucketId() => KDRISurveyDataProvider.AnyBucket;
    public StorePlatform GetCurrentPlatform() => StorePlatform.Android;
    public IReadOnlyList<StorePlatform> GetValidPlatforms() => [];
    public DateTime GetCurrentTime() => currentTime;
    public DateTime GetCurrentVersionInstallTime() => currentTime.AddDays(-5);
    public string GetCurrentLanguage() => "en";
    public bool IsInternetAccessible() => true;
}
