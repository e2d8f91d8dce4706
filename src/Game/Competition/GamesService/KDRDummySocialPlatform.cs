/*
 * Answers its requests inside the call itself, with false or null, so a caller's callback has run
 * before the method returns. KDRSocialManager uses this platform unless it is given another at
 * construction. Because localUser is null here, the manager's isAuthenticated stays false and its
 * score and achievement methods stop before they reach the platform.
 */
namespace Game.Competition;

/// <summary>Where there is no games service: every request fails at once.</summary>
public sealed class KDRDummySocialPlatform : KDRSocialPlatform
{
    public override ILocalUser? localUser => null;

    public override void Authenticate(ILocalUser? user, Action<bool, string?>? callback, bool silent) => callback?.Invoke(false, null);

    public override void LoadUsers(string[] userIds, Action<IUserProfile[]?>? callback) => callback?.Invoke(null);

    public override void LoadFriends(ILocalUser? user, Action<bool>? callback) => callback?.Invoke(false);

    /// <summary>
    /// Null makes KDRSocialManager.ProcessSavedAchievements pass over a saved record, since it
    /// needs an achievement object to put the id and percentage in.
    /// </summary>
    public override IAchievement? CreateAchievement() => null;

    public override void LoadAchievements(Action<IAchievement[]?>? callback) => callback?.Invoke(null);

    public override void LoadAchievementDescriptions(Action<AchievementDescription[]?>? callback) => callback?.Invoke(null);

    public override void ReportProgress(string achievementId, double percentage, Action<bool>? callback) => callback?.Invoke(false);

    public override SocialLeaderboard? CreateLeaderboard() => null;

    public override void ReportScore(long score, string leaderboardId, Action<bool>? callback) => callback?.Invoke(false);

    public override void LoadScores(string leaderboardId, Action<SocialScore[]?>? callback) => callback?.Invoke(null);

    public override void LoadScores(SocialLeaderboard board, Action<bool>? callback) => callback?.Invoke(false);

    public override bool GetLoading(SocialLeaderboard board) => false;
}
