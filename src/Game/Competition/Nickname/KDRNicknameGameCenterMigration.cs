/*
 * Keeps a name from the games service and a flag beside the data of the base class, and makes that
 * name the nickname on the first load that finds the flag down. Loading raises the flag, and the
 * next save records it.
 */
namespace Game.Competition;

/// <summary>Adopts, once and without asking the server, the name that the player had on a platform's games service.</summary>
public sealed class KDRNicknameGameCenterMigration : KDRNicknameCustom
{
    private const string LAST_KNOWN_NICKNAME_KEY = "lastKnownGameCenterNickname", HAS_MIGRATED_NICKNAME = "hasMigratedGameCenterNickname";

    private string lastKnownGameCenterNickname = "";
    private bool hasMigratedNickname;

    public void MigrateGameCenterNickname() => SetUpdatedNickname(lastKnownGameCenterNickname);

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString(LAST_KNOWN_NICKNAME_KEY, lastKnownGameCenterNickname);
        writer.SetBool(HAS_MIGRATED_NICKNAME, hasMigratedNickname);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        lastKnownGameCenterNickname = reader.GetString(LAST_KNOWN_NICKNAME_KEY, "") ?? "";
        // Without a saved flag the current one counts, so a second load in the same session
        // doesn't migrate again.
        bool wasMigrated = reader.GetBool(HAS_MIGRATED_NICKNAME, hasMigratedNickname);
        hasMigratedNickname = true;
        if (!wasMigrated && lastKnownGameCenterNickname.Length > 0) MigrateGameCenterNickname();
    }
}
