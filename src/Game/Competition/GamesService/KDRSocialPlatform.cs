/*
 * Widens IGamesService with a sign-in that can be silent, a reset of achievements and a default
 * screen. The shorter Authenticate overloads both lead to the abstract one with three parameters,
 * so a platform implements sign-in once. Requests that a platform must answer are abstract, while
 * the reset and the screens have empty bodies that it may override.
 */
namespace Game.Competition;

/// <summary>What the game asks of a games service, whichever stands behind it.</summary>
public abstract class KDRSocialPlatform : IGamesService
{
    public abstract ILocalUser? localUser { get; }

    public void Authenticate(ILocalUser? user, Action<bool, string?>? callback) => Authenticate(user, callback, silent: false);

    /// <summary>
    /// For callers without interest in the error text. The platform receives a callback even when
    /// the caller gave none.
    /// </summary>
    public void Authenticate(ILocalUser? user, Action<bool>? callback, bool silent = false) =>
        Authenticate(user, (success, _) => callback?.Invoke(success), silent);

    /// <param name="silent">Without asking the player anything.</param>
    public abstract void Authenticate(ILocalUser? user, Action<bool, string?>? callback, bool silent);

    public abstract void LoadUsers(string[] userIds, Action<IUserProfile[]?>? callback);

    public abstract void LoadFriends(ILocalUser? user, Action<bool>? callback);

    /// <summary>
    /// May return null, and callers have to check: KDRSocialManager then has nothing to report on.
    /// </summary>
    public abstract IAchievement? CreateAchievement();

    public abstract void LoadAchievements(Action<IAchievement[]?>? callback);

    public abstract void LoadAchievementDescriptions(Action<AchievementDescription[]?>? callback);

    public abstract void ReportProgress(string achievementId, double percentage, Action<bool>? callback);

    /// <summary>A platform that can't do this never answers.</summary>
    public virtual void ResetAllAchievements(Action<bool>? callback) { }

    /// <summary>
    /// On null, KDRSocialManager.LoadPlayersLeaderboardScore gives up without calling back.
    /// </summary>
    public abstract SocialLeaderboard? CreateLeaderboard();

    public abstract void ReportScore(long score, string leaderboardId, Action<bool>? callback);

    public abstract void LoadScores(string leaderboardId, Action<SocialScore[]?>? callback);

    public abstract void LoadScores(SocialLeaderboard board, Action<bool>? callback);

    public abstract bool GetLoading(SocialLeaderboard board);

    public virtual void ShowAchievementsUI() { }

    public virtual void ShowLeaderboardUI() { }

    public virtual void ShowDefaultSocialUI() { }
}
