using System.Diagnostics.CodeAnalysis;

namespace Game.Competition;

/// <summary>The player's public name on the leaderboards.</summary>
public sealed class KDRNickname(KDRNicknameCustom platformNickname) : KDRISaveable, IDisposable
{
    /// <summary>Stands for "no name".</summary>
    public const string ANONYMOUS_NICKNAME = ".";

    public KDRINicknameServer nicknameServer => platformNickname.nicknameServer;

    public string nickname => platformNickname.nickname;

    /// <summary>Stays the same when the name changes. Null until the save is loaded.</summary>
    public string? nicknameUuid => platformNickname.uuid;

    public static bool HasValidNickname([NotNullWhen(true)] string? name) => !string.IsNullOrEmpty(name) && name != ANONYMOUS_NICKNAME;

    public bool HasValidNickname() => HasValidNickname(nickname);

    /// <summary>Asks the server for the name. Whoever hears its confirmation calls <see cref="SetUpdatedNickname"/>.</summary>
    public void AttemptNicknameUpdate(string? name, KDRPlatformStrings? baseURL, KDRPlatformStrings? command) =>
        platformNickname.AttemptNicknameUpdate(string.IsNullOrEmpty(name) ? ANONYMOUS_NICKNAME : name, baseURL, command);

    public void SetUpdatedNickname(string name)
    {
        KDRGameManagerBase.instance?.gameLogicBase.currDealBase?.RenamePlayer(nickname, name);
        platformNickname.SetUpdatedNickname(name);
    }

    public void SaveMyData(KDRIStorageWriter writer) => platformNickname.SaveMyData(writer);

    public void LoadMyData(KDRIStorageReader reader) => platformNickname.LoadMyData(reader);

    public void Dispose() => platformNickname.Dispose();
}
