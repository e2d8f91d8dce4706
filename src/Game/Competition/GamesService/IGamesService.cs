namespace Game.Competition;

/// <summary>A platform's service for sign-in, achievements and leaderboards. It answers on the main thread.</summary>
public interface IGamesService
{
    ILocalUser? localUser { get; }

    /// <param name="callback">With success and the text of an error.</param>
    void Authenticate(ILocalUser? user, Action<bool, string?>? callback);

    void LoadUsers(string[] userIds, Action<IUserProfile[]?>? callback);

    void LoadFriends(ILocalUser? user, Action<bool>? callback);

    IAchievement? CreateAchievement();

    void LoadAchievements(Action<IAchievement[]?>? callback);

    void LoadAchievementDescriptions(Action<AchievementDescription[]?>? callback);

    void ReportProgress(string achievementId, double percentage, Action<bool>? callback);

    SocialLeaderboard? CreateLeaderboard();

    void ReportScore(long score, string leaderboardId, Action<bool>? callback);

    void LoadScores(string leaderboardId, Action<SocialScore[]?>? callback);

    /// <summary>Fills the board.</summary>
    void LoadScores(SocialLeaderboard board, Action<bool>? callback);

    bool GetLoading(SocialLeaderboard board);

    void ShowAchievementsUI();

    void ShowLeaderboardUI();
}

public interface IUserProfile
{
    string id { get; }

    string userName { get; }
}

public interface ILocalUser : IUserProfile
{
    bool authenticated { get; }
}

public interface IAchievement
{
    string id { get; set; }

    /// <summary>From 0 to 100.</summary>
    double percentCompleted { get; set; }

    bool completed { get; }

    /// <summary>The zero date when it was never reported.</summary>
    DateTime lastReportedDate { get; }

    void ReportProgress(Action<bool>? callback);
}

public sealed record AchievementDescription(string id, string title, string description);

public sealed record SocialScore(string userID, long value);

/// <summary>A question about a leaderboard of the service, and its answer.</summary>
public sealed class SocialLeaderboard
{
    public enum TimeScope { Today, Week, AllTime }

    public string id { get; set; } = "";

    public TimeScope timeScope { get; set; }

    public string[] userFilter { get; set; } = [];

    public SocialScore? localUserScore { get; set; }
}
