namespace Game.Services;

/// <summary>The survey, whom it is for, and what is known of this player. An empty list or name asks for nothing.</summary>
public interface KDRISurveyDataProvider
{
    const int AnyBucket = int.MinValue;

    /// <summary>Empty when there is no survey.</summary>
    string GetSurveyUrl();
    int GetSurveyVersion();
    int GetMinDaysBetweenPrompts();
    int GetMaxSurveyPrompts();
    string GetCurrentAppVersion();
    IReadOnlyList<string> GetValidAppVersions();
    bool IsExistingUser();
    bool IsSurveyForExistingUsersOnly();
    IReadOnlyList<KDRABTest> GetActiveABTests();
    string GetRequiredABTestName();
    int GetRequiredABTestBucketId();
    StorePlatform GetCurrentPlatform();
    IReadOnlyList<StorePlatform> GetValidPlatforms();
    DateTime GetCurrentTime();
    DateTime GetCurrentVersionInstallTime();

    /// <summary>The system's, as a culture name such as "en".</summary>
    string GetCurrentLanguage();
    bool IsInternetAccessible();
}
