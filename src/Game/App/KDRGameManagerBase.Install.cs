namespace Game.App;

// When the game came onto this computer, and which versions of it have run here.
public abstract partial class KDRGameManagerBase
{
    private const string FRESH_INSTALL_TIME_KEY = "FreshInstallTime";

    /// <summary>Nothing had been saved before this start.</summary>
    public bool isFreshInstall { get; private set; }

    public DateTime freshInstallDateTime { get; private set; }

    public DateTime currVersionInstallDateTime { get; private set; }

    /// <summary>The start of this run.</summary>
    public DateTime gameBootDateTime { get; private set; }

    /// <summary>The start of the run before.</summary>
    public DateTime gameLastRanDateTime { get; private set; }

    public string oldestAppVersionRan { get; private set; } = "";

    /// <summary>Days on which this version was started.</summary>
    public int realDaysPlayedSinceLastUpdate { get; private set; }

    /// <summary>Has played an older version.</summary>
    public bool isExistingUser { get; private set; }

    private DateTime lastRealDayPlayed;

    private static string AppVersion => KDRUtil.versionFull;

    public static string GetAppTitle() => KDRLocalization.Get(LocKey.Game.APPTITLE);

    public static string GetVersionDescriptionLabel() => $"Version {AppVersion}";

    private void SaveInstallData(KDRIStorageWriter writer)
    {
        writer.SetDateTime(FRESH_INSTALL_TIME_KEY, freshInstallDateTime);
        writer.SetDateTime("CurrVersionInstallTime", currVersionInstallDateTime);
        writer.SetDateTime("GameLastRanTime", gameBootDateTime);
        writer.SetString("LastAppVersionRan", AppVersion);
        writer.SetString("OldestAppVersionRan", oldestAppVersionRan);
        writer.SetInt("RealDaysPlayedSinceLastUpdate", realDaysPlayedSinceLastUpdate);
        writer.SetDateTime("LastRealDayPlayed", lastRealDayPlayed);
        writer.SetBool("IsExistingUser", isExistingUser);
    }

    private void LoadInstallData(KDRIStorageReader reader)
    {
        isFreshInstall = !reader.HasKey(FRESH_INSTALL_TIME_KEY);
        if (isFreshInstall)
        {
            freshInstallDateTime = currVersionInstallDateTime = gameLastRanDateTime = KDRDateTime.Now;
            oldestAppVersionRan = AppVersion;
            return;
        }
        string lastVersion = reader.GetString("LastAppVersionRan", "") ?? "";
        freshInstallDateTime = reader.GetDateTime(FRESH_INSTALL_TIME_KEY, default);
        currVersionInstallDateTime = reader.GetDateTime("CurrVersionInstallTime", default);
        gameLastRanDateTime = reader.GetDateTime("GameLastRanTime", gameBootDateTime);
        oldestAppVersionRan = reader.GetString("OldestAppVersionRan", lastVersion) ?? "";
        realDaysPlayedSinceLastUpdate = reader.GetInt("RealDaysPlayedSinceLastUpdate", 0);
        lastRealDayPlayed = reader.GetDateTime("LastRealDayPlayed", default);
        isExistingUser = reader.GetBool("IsExistingUser", false);
        if (lastVersion != AppVersion)
        {
            isExistingUser = true;
            currVersionInstallDateTime = KDRDateTime.Now;
            realDaysPlayedSinceLastUpdate = 0;
            lastRealDayPlayed = default;
        }
        if (KDRDateTime.Today <= lastRealDayPlayed) return;
        realDaysPlayedSinceLastUpdate++;
        lastRealDayPlayed = KDRDateTime.Today;
    }
}
