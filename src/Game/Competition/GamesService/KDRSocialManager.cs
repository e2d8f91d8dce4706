/*
 * Controls access to the games service: AuthenticateUser signs the player in, and
 * AreSocialFeaturesAvailable guards what follows. LoadMyData must come before DoFirstUpdate, which
 * unpacks the saved achievements and then replaces the saved enabled flag with the ad parameter.
 * The first successful sign-in with a waiting callback sets IsInitialized and requests the
 * achievements. Scores and screens go through AvailablePlatform, which is null until then.
 */
namespace Game.Competition;

/// <summary>Signs the player in to a games service. Whatever needs one does nothing until that has succeeded.</summary>
public partial class KDRSocialManager : KDRSingletonManagerBehaviour<KDRSocialManager>
{
    private const string SOCIAL_ENABLED_KEY = "SOCIAL_MANAGER_ENABLED";

    public KDRSocialPlatform currentPlatform { get; init; } = new KDRDummySocialPlatform();

    /// <summary>The makers' parameter has the last word, at every sign-in.</summary>
    public bool socialEnabled { get; private set; }

    /// <summary>A sign-in that somebody waited for has succeeded.</summary>
    public bool IsInitialized { get; private set; }

    public bool isAuthenticated => socialEnabled && currentPlatform.localUser is { authenticated: true };

    /// <summary>With success and the text of an error.</summary>
    public KDREvent<bool, string?> onAuthenticationPerformed { get; } = new();

    /// <summary>
    /// IsInitialized stays true once set, so a player who is signed out later is noticed through
    /// isAuthenticated.
    /// </summary>
    public bool AreSocialFeaturesAvailable() => IsInitialized && isAuthenticated;

    public override void DoFirstUpdate()
    {
        ProcessSavedAchievements();
        UpdateSocialEnabledFlagFromAdParams();
    }

    public void UpdateSocialEnabledFlagFromAdParams() => socialEnabled = KDRAdManager.GetAdParamBool("GPGLoginEnabled", false);

    /// <summary>
    /// A true set here lasts only until AuthenticateUser reads the parameter again. If that is
    /// false, the callback gets false and no sign-in is attempted.
    /// </summary>
    public virtual void SetSocialEnabled(bool enabled, Action<bool>? callback = null)
    {
        socialEnabled = enabled;
        if (enabled) AuthenticateUser(callback, silent: false);
    }

    /// <summary>
    /// A null callback stays null rather than being wrapped, because the other overload takes a
    /// callback as the sign that somebody waits and only then lets the sign-in set IsInitialized.
    /// </summary>
    public void AuthenticateUser(Action<bool>? callback, bool silent) =>
        AuthenticateUser(callback is null ? null : (success, _) => callback(success), silent);

    public void AuthenticateUser(Action<bool, string?>? callback, bool silent)
    {
        UpdateSocialEnabledFlagFromAdParams();
        if (!socialEnabled)
        {
            callback?.Invoke(false, null);
            return;
        }
        // Delegates run in the order they were added: the caller's callback, then
        // OnInitialAuthentication, then the event. During the first sign-in the caller thus still
        // finds IsInitialized false, while listeners to the event, such as
        // UpdateNicknameWithSocialAlias, find it true.
        if (callback is not null && !IsInitialized) callback += (success, _) => OnInitialAuthentication(success);
        callback += onAuthenticationPerformed.Trigger;
        // A player who is already signed in gets the answer at once, without a call to the
        // platform.
        if (isAuthenticated) callback(true, null);
        else currentPlatform.Authenticate(currentPlatform.localUser, callback, silent);
    }

    public string GetUserSocialAlias() => AreSocialFeaturesAvailable() ? currentPlatform.localUser!.userName : "";

    /// <summary>A listener for <see cref="onAuthenticationPerformed"/>. The nickname server isn't asked.</summary>
    public virtual void UpdateNicknameWithSocialAlias(bool success, string? error)
    {
        if (!success || KDRGameManagerBase.instance?.nicknameManager is not { } names) return;
        string alias = GetUserSocialAlias();
        if (alias.Length > 0 && alias != names.nickname) names.SetUpdatedNickname(alias);
    }

    public virtual void ShowAchievementsUI() => AvailablePlatform?.ShowAchievementsUI();

    public virtual void ShowLeaderboardsUI() => AvailablePlatform?.ShowLeaderboardUI();

    public virtual void ShowDefaultSocialUI() => AvailablePlatform?.ShowDefaultSocialUI();

    public virtual void ReportLeaderboardScore(string leaderboardId, long score) => AvailablePlatform?.ReportScore(score, leaderboardId, null);

    /// <summary>Never answers a player who isn't signed in.</summary>
    public void LoadPlayersLeaderboardScore(string leaderboardId, Action<bool, long>? callback)
    {
        // Once AvailablePlatform isn't null, localUser isn't either, which the filter below relies
        // on.
        if (callback is null || AvailablePlatform?.CreateLeaderboard() is not { } board) return;
        (board.id, board.timeScope, board.userFilter) = (leaderboardId, SocialLeaderboard.TimeScope.AllTime, [currentPlatform.localUser!.id]);
        LoadSocialScores(callback, board);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool(SOCIAL_ENABLED_KEY, socialEnabled);
        writer.SetString(ACTIVE_ACHIEVEMENTS_KEY, WriteActiveAchievements());
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        socialEnabled = reader.GetBool(SOCIAL_ENABLED_KEY, socialEnabled);
        // Kept as text, since the objects are made by the platform in ProcessSavedAchievements.
        pendingActiveAchievementsString = reader.GetString(ACTIVE_ACHIEVEMENTS_KEY, null);
    }

    /// <summary>
    /// A failure leaves IsInitialized false, so the next awaited sign-in gets here again. The flag
    /// must be set before LoadAchievements, which otherwise stops at AreSocialFeaturesAvailable.
    /// </summary>
    protected virtual void OnInitialAuthentication(bool success)
    {
        if (!success) return;
        IsInitialized = true;
        LoadAchievements();
    }

    /// <summary>
    /// The platform fills the board itself, so the score is read only in the answer. A player
    /// without a score gets true and 0, a failure false and 0.
    /// </summary>
    protected virtual void LoadSocialScores(Action<bool, long> callback, SocialLeaderboard board) =>
        currentPlatform.LoadScores(board, success => callback(success, success ? board.localUserScore?.value ?? 0 : 0));

    private KDRSocialPlatform? AvailablePlatform => AreSocialFeaturesAvailable() ? currentPlatform : null;
}
