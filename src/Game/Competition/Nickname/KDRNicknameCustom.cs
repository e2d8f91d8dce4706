/*
 * Holds the player's name and id in memory, and reads and writes them with the save. A new name
 * goes to the server through AttemptNicknameUpdate and changes nothing here; SetUpdatedNickname
 * stores it after the confirmation. LoadMyData has to run before the first request, as the id sent
 * along is settled there.
 */
namespace Game.Competition;

/// <summary>Where a platform keeps the player's name.</summary>
public interface KDRINickname
{
    KDRINicknameServer nicknameServer { get; }

    /// <summary>Never empty: see <see cref="KDRNickname.ANONYMOUS_NICKNAME"/>.</summary>
    string nickname { get; }

    void AttemptNicknameUpdate(string? name, KDRPlatformStrings? baseURL, KDRPlatformStrings? command);

    void SetUpdatedNickname(string name);
}

/// <summary>Keeps the name in the save, with the id by which the server knows its owner.</summary>
public class KDRNicknameCustom(KDRINicknameServer server) : KDRINickname, KDRISaveable
{
    private const string NICKNAME_KEY = "Nickname", NICKNAME_UUID_KEY = "Nickname_UUID";

    private string? storedName;

    public KDRNicknameCustom() : this(new KDRNicknameCustomServer()) { }

    public virtual KDRINicknameServer nicknameServer => server;

    public virtual string nickname => string.IsNullOrEmpty(storedName) ? KDRNickname.ANONYMOUS_NICKNAME : storedName;

    public string? uuid { get; private set; }

    public virtual void AttemptNicknameUpdate(string? name, KDRPlatformStrings? baseURL, KDRPlatformStrings? command)
    {
        // KDRNickname turns an empty name into the anonymous one, which isn't valid, so no request
        // goes out for it.
        if (KDRNickname.HasValidNickname(name)) nicknameServer.UpdateCreateNickname(name, uuid, baseURL, command);
    }

    public virtual void SetUpdatedNickname(string name)
    {
        storedName = name;
        // Saves at once, without the usual minimum time between saves.
        KDRGameManagerBase.instance?.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(NICKNAME_KEY, storedName);
        writer.SetString(NICKNAME_UUID_KEY, uuid);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        storedName = reader.GetString(NICKNAME_KEY, null);
        uuid = reader.GetString(NICKNAME_UUID_KEY, null);
        // DetermineNicknameUUID reads the field, so the stored value must be in it first. A save
        // without an id gets a new one, which lasts once SaveMyData has written it.
        uuid = DetermineNicknameUUID();
    }

    public virtual void Dispose() => storedName = null;

    protected virtual string DetermineNicknameUUID() => string.IsNullOrEmpty(uuid) ? Guid.NewGuid().ToString() : uuid;
}

/// <summary>For platforms that have no name of their own for the player.</summary>
public sealed class KDRNicknameAndroid : KDRNicknameCustom;
