/*
 * Forwards the calls of KDRSocialManager to the IGamesService given at construction, callbacks
 * included, and keeps no state of its own. Answers therefore come when the service gives them, not
 * necessarily before the call returns. ResetAllAchievements and ShowDefaultSocialUI have no
 * counterpart in IGamesService, so they keep the empty bodies of KDRSocialPlatform: a reset is
 * never answered here.
 */
using System.Diagnostics;

namespace Game.Competition;

/// <summary>Hands everything to a real games service, which decides by itself whether to ask the player.</summary>
public class KDREngineSocialPlatform(IGamesService service) : KDRSocialPlatform
{
    /// <summary>
    /// Read from the service at each access, so KDRSocialManager.isAuthenticated follows the
    /// service's present state instead of a copy taken at sign-in.
    /// </summary>
    public override ILocalUser? localUser => service.localUser;

    public override void Authenticate(ILocalUser? user, Action<bool, string?>? callback, bool silent)
    {
        Debug.WriteLine("Authenticating the user! Or at least attempting to.");
        // IGamesService.Authenticate has no parameter for silent, so a silent sign-in reaches the
        // service in the same form as one that may ask.
        service.Authenticate(user, callback);
    }

    public override void LoadUsers(string[] userIds, Action<IUserProfile[]?>? callback) => service.LoadUsers(userIds, callback);

    public override void LoadFriends(ILocalUser? user, Action<bool>? callback) => service.LoadFriends(user, callback);

    public override IAchievement? CreateAchievement() => service.CreateAchievement();

    public override void LoadAchievements(Action<IAchievement[]?>? callback) => service.LoadAchievements(callback);

    public override void LoadAchievementDescriptions(Action<AchievementDescription[]?>? callback) => service.LoadAchievementDescriptions(callback);

    public override void ReportProgress(string achievementId, double percentage, Action<bool>? callback) =>
        service.ReportProgress(achievementId, percentage, callback);

    public override SocialLeaderboard? CreateLeaderboard() => service.CreateLeaderboard();

    public override void ReportScore(long score, string leaderboardId, Action<bool>? callback) => service.ReportScore(score, leaderboardId, callback);

    public override void LoadScores(string leaderboardId, Action<SocialScore[]?>? callback) => service.LoadScores(leaderboardId, callback);

    public override void LoadScores(SocialLeaderboard board, Action<bool>? callback) => service.LoadScores(board, callback);

    public override bool GetLoading(SocialLeaderboard board) => service.GetLoading(board);

    public override void ShowAchievementsUI() => service.ShowAchievementsUI();

    public override void ShowLeaderboardUI() => service.ShowLeaderboardUI();
}
