/*
 * Tracks the installation through the save: its dates, the versions that ran and the days played.
 * LoadInstallData picks one of three paths: a fresh install when the save has no install time, a
 * new version when the saved version differs from the running one, or else at most a step of the
 * day counter. SaveInstallData writes the state back, with this run's start and version in the
 * place of the last run's. The properties keep the loaded values, so during a run the game can
 * still ask when and in which version it ran before.
 */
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

    /// <summary>
    /// Set at a fresh install and then carried from save to save; a new version doesn't change it.
    /// </summary>
    public string oldestAppVersionRan { get; private set; } = "";

    /// <summary>The version that wrote the save; null without one.</summary>
    public string? lastAppVersionRan { get; private set; }

    /// <summary>Days on which this version was started.</summary>
    public int realDaysPlayedSinceLastUpdate { get; private set; }

    /// <summary>Has played an older version.</summary>
    public bool isExistingUser { get; private set; }

    /// <summary>The save was made from the older edition's data.</summary>
    public bool isMigratedNativeUser { get; set; }

    /// <summary>
    /// Like migratedVersion, saved and loaded only while isMigratedNativeUser is set.
    /// </summary>
    public DateTime migratedDate { get; set; }

    public string migratedVersion { get; set; } = "";

    /// <summary>
    /// The last day that was added to realDaysPlayedSinceLastUpdate. It keeps a second start on the
    /// same day from counting again.
    /// </summary>
    private DateTime lastRealDayPlayed;
    private int numberTimesUserAuthenticationFailedAtLaunch;

    private static string AppVersion => KDRUtil.versionFull;

    public virtual string GetAppTitle() => "!!APP TITLE NOT SET!!";

    public static string GetVersionDescriptionLabel() =>
        ENV == KDREnvType.Prod ? $"Version {AppVersion}" : $"Version {AppVersion} {ENV}{(DEBUG ? " Debug" : "")} Google";

    protected virtual void OnFreshInstall()
    {
        isFreshInstall = true;
        // One reading of the clock serves all three, so they are exactly equal. There was no run
        // before, so this one stands in for it.
        freshInstallDateTime = currVersionInstallDateTime = gameLastRanDateTime = KDRDateTime.Now;
        oldestAppVersionRan = AppVersion;
        ShellAnalytics.NewUserInstall();
    }

    /// <summary>This version starts for the first time, over the save of another one.</summary>
    protected virtual void OnNewVersion()
    {
        // Replaces values that LoadInstallData has just read, so it must be called after them. The
        // day count restarts at 1 because today is already a day with this version.
        isExistingUser = true;
        currVersionInstallDateTime = KDRDateTime.Now;
        (realDaysPlayedSinceLastUpdate, lastRealDayPlayed) = (1, KDRDateTime.Today);
    }

    private void SaveInstallData(KDRIStorageWriter writer)
    {
        writer.SetDateTime(FRESH_INSTALL_TIME_KEY, freshInstallDateTime);
        writer.SetDateTime("CurrVersionInstallTime", currVersionInstallDateTime);
        // Holds the start of this run, not gameLastRanDateTime: the next start reads it as the run
        // before. SpiderGameManager also takes this key as the sign that an imported save has
        // since been saved by the game.
        writer.SetDateTime("GameLastRanTime", gameBootDateTime);
        // The running version is written, while lastAppVersionRan keeps the one that was loaded.
        // That way the next start sees no new version unless the program has changed.
        writer.SetString("LastAppVersionRan", AppVersion);
        writer.SetString("OldestAppVersionRan", oldestAppVersionRan);
        writer.SetInt("RealDaysPlayedSinceLastUpdate", realDaysPlayedSinceLastUpdate);
        writer.SetDateTime("LastRealDayPlayed", lastRealDayPlayed);
        writer.SetBool("IsExistingUser", isExistingUser);
        writer.SetBool("MigratedNativeUser", isMigratedNativeUser);
        writer.SetInt("NumberTimesUserAuthenticationFailedAtLaunch", numberTimesUserAuthenticationFailedAtLaunch);
        if (!isMigratedNativeUser) return;
        writer.SetDateTime("MigratedDate", migratedDate);
        writer.SetString("MigratedVersion", migratedVersion);
    }

    private void LoadInstallData(KDRIStorageReader reader)
    {
        // The install time alone decides whether this is a fresh install. Without it no other key
        // is read and the fields keep their initial values, apart from those that OnFreshInstall
        // sets.
        if (!reader.HasKey(FRESH_INSTALL_TIME_KEY))
        {
            OnFreshInstall();
            return;
        }
        freshInstallDateTime = reader.GetDateTime(FRESH_INSTALL_TIME_KEY, default);
        currVersionInstallDateTime = reader.GetDateTime("CurrVersionInstallTime", default);
        // Falls back to the start of this run, so gameBootDateTime must be set before loading.
        gameLastRanDateTime = reader.GetDateTime("GameLastRanTime", gameBootDateTime);
        lastAppVersionRan = reader.GetString("LastAppVersionRan", null);
        // A save without the oldest version uses the last one that ran, and if that is missing
        // too, the running one.
        oldestAppVersionRan = reader.GetString("OldestAppVersionRan", lastAppVersionRan) ?? AppVersion;
        realDaysPlayedSinceLastUpdate = reader.GetInt("RealDaysPlayedSinceLastUpdate", 0);
        lastRealDayPlayed = reader.GetDateTime("LastRealDayPlayed", default);
        isExistingUser = reader.GetBool("IsExistingUser", false);
        isMigratedNativeUser = reader.GetBool("MigratedNativeUser", false);
        numberTimesUserAuthenticationFailedAtLaunch = reader.GetInt("NumberTimesUserAuthenticationFailedAtLaunch", 0);
        if (isMigratedNativeUser)
        {
            migratedDate = reader.GetDateTime("MigratedDate", default);
            migratedVersion = reader.GetString("MigratedVersion", null) ?? "";
        }

        // Any difference counts as a new version, also a save that names none. With the same
        // version, a count of 3 from yesterday becomes 4 at today's first start and stays 4 at the
        // next. A clock that was set back changes nothing.
        if (lastAppVersionRan != AppVersion) OnNewVersion();
        else if (KDRDateTime.Today > lastRealDayPlayed)
            (realDaysPlayedSinceLastUpdate, lastRealDayPlayed) = (realDaysPlayedSinceLastUpdate + 1, KDRDateTime.Today);
    }
}
