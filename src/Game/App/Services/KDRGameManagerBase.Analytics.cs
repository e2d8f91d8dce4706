/*
 * Connects the game manager with analytics and crash reports. It fills the install columns, works
 * out the time spans for the daily events, and ties the sending of expensive events to the frame
 * rate limiter. The protected virtual methods are the places where a game can change or extend
 * this.
 */
namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>The columns that every row of the warehouse has from the game manager.</summary>
    public void PopulateInstallData(Dictionary<string, object?> columns)
    {
        columns[KDRAnalyticsKeys.GAME_OVER_PROMPT_ENABLED_PARAM_KEY] = baseSettings.outOfMovesDetectionEnabled;
        columns["migrated_user"] = isMigratedNativeUser;
        // Other players' rows don't get the two columns below at all, rather than getting them
        // empty.
        if (!isMigratedNativeUser) return;
        columns["migrated_version"] = migratedVersion;
        columns["migrated_date"] = migratedDate.SecondsSinceEpoch();
    }

    protected virtual void OnAllAnalyticsInitialized()
    {
        // Before the manager is initialized this does nothing, so the key then has to be set by
        // another call.
        if (isInitialized) UpdateCrashReporterKeyValues();
    }

    /// <summary>By this key a crash is found again in the warehouse.</summary>
    protected virtual void UpdateCrashReporterKeyValues()
    {
        // The pattern fails for a missing manager, a null id and an empty id alike, so the key is
        // set only to a real text.
        if (KDRAnalyticsManager.instance?.GetTreasureDataUUID() is { Length: > 0 } id) KDRFirebaseCrashlyticsHandler.SetCustomKey("TD_UUID", id);
    }

    /// <summary>Once in each run.</summary>
    protected virtual void DoDailyEvents(KDRTimeSpan sinceInstall, KDRTimeSpan sinceLastRun, KDRTimeSpan installToLastRun) =>
        KDRAnalyticsManager.instance?.FireDailyAnalyticsEvents(sinceInstall);

    protected virtual void HandleFrameRateLimiterStarted() => KDRAnalyticsManager.instance?.StartSendingExpensiveEvents();

    protected virtual void HandleFrameRateLimiterStopped() => KDRAnalyticsManager.instance?.StopSendingExpensiveEvents();

    /// <summary>
    /// Must run before the time of the last run is moved to now, or the second span would be zero.
    /// Installed on day 0, last run on day 3 and now day 5 give spans of 5, 2 and 3 days.
    /// </summary>
    private void CheckForDailyEvents() => DoDailyEvents(
        new(freshInstallDateTime, KDRDateTime.Now), new(gameLastRanDateTime, KDRDateTime.Now), new(freshInstallDateTime, gameLastRanDateTime));

    /// <summary>
    /// A running limiter is taken as the sign that the game is idle. Expensive events start with it
    /// and stop when it stops.
    /// </summary>
    private void UploadOnlyWhileIdle()
    {
        KDRFrameRateLimiter.OnFrameRateLimiterStarted.Subscribe(HandleFrameRateLimiterStarted);
        KDRFrameRateLimiter.OnFrameRateLimiterStopped.Subscribe(HandleFrameRateLimiterStopped);
    }
}
