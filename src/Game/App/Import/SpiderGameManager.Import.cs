namespace Game.App;

// The import counts as completed when the game has saved what it loaded from it. Until then the next start imports again.
public partial class SpiderGameManager
{
    private bool hasTriedImport, hasImportFailed;

    public override void DeleteGameData(bool allowSaving)
    {
        // also after a failed import, or the next start would bring that data back
        bool hasOlderData = isMigratedNativeUser || SpiderNativeDataMigrator.GetMigrationStartedCount() > 0;
        base.DeleteGameData(allowSaving);
        if (hasOlderData) SpiderNativeDataMigrator.DeleteMigrationData();
    }

    // a first update that is repeated must not use up the attempts
    protected override bool NeedsDataMigration() => !hasTriedImport && SpiderNativeDataMigrator.IsMigrationNeeded() && !HasLostItsMarks();

    protected override bool MigrateUserData()
    {
        hasTriedImport = true;
        try
        {
            KDRPlayerPrefs imported = SpiderNativeDataMigrator.LoadMigratedData(ReadTutorialDeals().Length);
            SpiderNativeDataMigrator.KeepReplacedSave();
            imported.SavePrefs();
            LoadPreferences(imported);
        }
        catch (Exception error)
        {
            SpiderNativeDataMigrator.OnMigrationError($"There was an error migrating native user data to the new app{error}", null);
            hasImportFailed = true;
        }
        return !hasImportFailed;
    }

    /// <summary>Completes an import before the player has done anything that a second one would take from him.</summary>
    protected override void OnFirstUpdateFinished()
    {
        base.OnFirstUpdateFinished();
        if (hasTriedImport && !hasImportFailed) SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }

    protected override void OnSavePreferencesCompleted()
    {
        base.OnSavePreferencesCompleted();
        if (isMigratedNativeUser && !hasImportFailed) SpiderNativeDataMigrator.SetMigrationCompleted(true);
    }

    /// <summary>The preferences are gone, or the program ended with the first save: a new import would take all that the player has done since.</summary>
    private bool HasLostItsMarks() =>
        GetDefaultStorageReader() is var save && save.GetBool("MigratedNativeUser", false) && save.HasKey("GameLastRanTime"); // no import writes that
}
