/*
 * Tells the leaderboards which names are the player's, and passes the answers of the name dialog
 * on to KDRNicknameConfig, decoded and sanitized, with an empty text in place of null.
 */
using Game.Competition;
using Game.Daily;

namespace Game.App;

// The names under which the player stands on leaderboards.
public abstract partial class KDRGameManagerBase
{
    public KDRNickname nicknameManager { get; } = new(new KDRNicknameAndroid());

    public virtual string GetPlayerAlias() => nicknameManager.nickname;

    /// <summary>
    /// Equals the nickname of a player who has set none, so GetPlayerAliases then returns one
    /// entry, "." and not two.
    /// </summary>
    public virtual string GetAnonymousAlias() => KDRNickname.ANONYMOUS_NICKNAME;

    /// <summary>New entries get the first one.</summary>
    public string[] GetPlayerAliases() => [.. new[] { GetPlayerAlias(), GetAnonymousAlias() }.Distinct()];

    public virtual bool PlayerHasValidAlias() => nicknameManager.HasValidNickname();

    /// <param name="encodedName">In Base64.</param>
    public void OnNicknameDialogConfirmed(string encodedName) =>
        KDRNicknameConfig.AttemptToSetNickname(KDRWinDealLeaderboardEntry.GetSanitizedNicknameString(KDRUtil.DecodeStringFromAndroidJava(encodedName)) ?? "");

    public void OnNicknameDialogCancelled() => KDRNicknameConfig.OnNicknameCancelled();
}
