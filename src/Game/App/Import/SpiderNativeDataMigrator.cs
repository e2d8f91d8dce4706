using Game.Daily;
using Game.Services;

namespace Game.App;

/// <summary>Makes a save of the older edition's data, once, with three attempts at most. That data is only read.</summary>
public static partial class SpiderNativeDataMigrator
{
    public const int MAX_NUM_MIGRATION_ATTEMPTS = 3;

    /// <summary>Keeps the saves and photos that an import has taken the place of.</summary>
    public const string ReplacedSavesFolder = "before-import";

    private const string CompletedKey = "MigrationCompleted", StartedCountKey = "MigrationStartedCount";

    private static IFiles Files => Stage.Current.Platform.Files;

    public static bool IsMigrationNeeded() => !IsMigrationCompleted() && GetMigrationStartedCount() < MAX_NUM_MIGRATION_ATTEMPTS && HasNativeData();

    public static bool IsMigrationCompleted() => EnginePreferences.Current.GetInt(CompletedKey) == 1;

    public static int GetMigrationStartedCount() => EnginePreferences.Current.GetInt(StartedCountKey);

    public static bool HasNativeData()
    {
        try
        {
            return SpiderAndroidDataLoader.HasGameData();
        }
        catch (Exception error) when (error is IOException or System.Xml.XmlException)
        {
            return true; // something is there: the import will report what is wrong with it
        }
    }

    /// <param name="numTutorialDeals">An imported player gets none of them.</param>
    public static KDRPlayerPrefs LoadMigratedData(int numTutorialDeals)
    {
        IncrementMigrationStartedCount();
        KDRPlayerPrefs data = new SpiderAndroidDataLoader().LoadAllData();
        KDRDailyChallengesManager.instance?.RefreshNotifications();
        ProcessCustomBackgroundsAndCardBacks(data);
        data.SetInt("NextTutorialDealIndex", numTutorialDeals);
        if (data.GetBool("GameInProgress", false)) return data;
        data.DeleteKey("MovesMade");
        data.DeleteKey("GameplayTimer");
        return data;
    }

    /// <summary>On the disk at once: an import that ends the program counts, too.</summary>
    public static void IncrementMigrationStartedCount()
    {
        const string LimitReached = "ReachedMigrationAttemptLimit";
        int count = GetMigrationStartedCount() + 1;
        EnginePreferences.Current.SetInt(StartedCountKey, count);
        EnginePreferences.Current.FlushOrWarn();
        if (count != MAX_NUM_MIGRATION_ATTEMPTS) return;
        KDRLogger.LogException(LimitReached, $"Data migration has been attempted {count} times.", "");
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, LimitReached);
    }

    public static void SetMigrationCompleted(bool isCompleted)
    {
        if (isCompleted == IsMigrationCompleted()) return;
        EnginePreferences.Current.SetInt(CompletedKey, isCompleted ? 1 : 0);
        EnginePreferences.Current.FlushOrWarn();
    }

    /// <summary>The player may have played this edition before the older data came, or between two attempts.</summary>
    public static void KeepReplacedSave() => KeepReplaced([.. KDRFileSaveLoad.FileNames]);

    public static void OnMigrationError(string text, Exception? error) => KDRPlayerPrefs.LogFailure("NativeMigrationError", text, error);

    public static void DeleteMigrationData()
    {
        SpiderAndroidDataLoader.DeleteNativeData();
        PersonalFiles.Delete(OlderLandscape, OlderPortrait, OlderBackground, OlderCardBack);
    }

    private static void KeepReplaced(params string[] files)
    {
        foreach (string file in files.Where(Files.Exists)) Files.Copy(file, $"{ReplacedSavesFolder}/{GetMigrationStartedCount()}/{file}");
    }
}
