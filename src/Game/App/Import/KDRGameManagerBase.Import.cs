namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public virtual void SetOnNativeMigrationFlags(KDRIStorageWriter storage)
    {
        storage.SetBool("IsExistingUser", true);
        storage.SetBool("MigratedNativeUser", true);
        storage.SetDateTime("MigratedDate", KDRDateTime.Now);
        storage.SetString("MigratedVersion", AppVersion);
    }

    protected virtual bool NeedsDataMigration() => false;

    /// <summary>Whether a save that was just read must give way to a new import.</summary>
    protected virtual bool NeedsDataRemigration(KDRIStorageReader reader) => false;

    /// <summary>Imports, saves and loads; false when that has failed.</summary>
    protected virtual bool MigrateUserData() => false;

    protected virtual void OnRemigrationComplete() { }

    private bool AttemptToImport()
    {
        bool isRepeated = !NeedsDataMigration();
        if (isRepeated && !NeedsDataRemigration(GetDefaultStorageReader()) || !MigrateUserData()) return false;
        baseSettings.LoadSupportedOrientation();
        if (isRepeated) OnRemigrationComplete();
        return true;
    }
}
