/*
 * Collects the player's settings in two forms: as columns for the warehouse and as three snapshots
 * for Flurry events. PopulatePlayerData drives it: UpdateSettingsParameters reads the settings
 * afresh and, when a day has passed, sends the snapshots; then the columns are copied into the
 * row. The dictionaries are filled in place and keep their last values, which are used again when
 * a fresh reading is not possible. The time of the last sending is saved with the game.
 */
using Game.Daily;

namespace Game.Spider;

/// <summary>Adds the player's settings to every row of the warehouse, and tells the event analytics of them once a day.</summary>
public class SpiderAnalytics : KDRAnalyticsManager
{
    public const float SecondsToFirstSnapshot = 10;

    private const string LastSentKey = "FlurrySettingsLastDateSent";

    private static readonly string[] SnapshotEvents = [KDRAnalyticsKeys.USER_SETTINGS_1, KDRAnalyticsKeys.USER_SETTINGS_2, KDRAnalyticsKeys.USER_SETTINGS_3];

    private readonly Dictionary<string, string>[] snapshots = [[], [], []]; // an event takes no more than ten values
    private readonly Dictionary<string, string> settingsTD = [];

    /// <summary>
    /// Null when there is no manager or it is of another class.
    /// </summary>
    public static SpiderAnalytics? gameInstance => instance as SpiderAnalytics;

    public DateTime lastTimeSettingsSent { get; private set; }

    protected override string EMHIEventsDefaultAdParamsValue => "11111";

    public static string OnOff(bool isOn) => isOn ? "On" : "Off";

    /// <summary>
    /// Off the main thread, or before the game is initialized, nothing is read and the earlier
    /// values stay.
    /// </summary>
    public void UpdateSettingsParameters()
    {
        if (!Stage.OnMainThread || SpiderGameManager.AsGM is not { isInitialized: true } game) return;
        ReadSettings(game);
        // More than a full day must have passed: exactly 24 hours still waits, and so does a clock
        // set back behind the last sending. The settings have been read by then, so the columns
        // are fresh even when no event goes out.
        if ((KDRDateTime.UtcNow - lastTimeSettingsSent).TotalDays <= 1 || Stage.Time.RealSeconds < SecondsToFirstSnapshot) return;
        for (int i = 0; i < snapshots.Length; i++) LogEvent(AnalyticsServices.Flurry, SnapshotEvents[i], snapshots[i]);
        lastTimeSettingsSent = KDRDateTime.UtcNow;
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetDateTime(LastSentKey, lastTimeSettingsSent);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // A save without this date counts as sent just now, so the first snapshots after loading
        // it come a day later.
        lastTimeSettingsSent = reader.GetDateTime(LastSentKey, KDRDateTime.UtcNow);
    }

    protected override KDRConversionValueAnalytics CreateConversionAnalytics() => new SpiderConversionValueAnalytics();

    /// <summary>
    /// The order decides who wins: the settings overwrite columns of the same name from the base
    /// class, and the game manager adds its own last.
    /// </summary>
    protected override void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        base.PopulatePlayerData(columns);
        columns["migration_attempts"] = SpiderNativeDataMigrator.GetMigrationStartedCount();
        if (KDRGameManagerBase.instance is { } manager) columns["setting_seasonalprompt"] = OnOff(manager.seasonalPromptNotificationsEnabled);
        UpdateSettingsParameters();
        // Copies what was last read, which is nothing if no reading has succeeded yet.
        foreach ((string column, string value) in settingsTD) columns[column] = value;
        SpiderGameManager.AsGM?.PopulatePlayerData(columns);
    }

    private void ReadSettings(SpiderGameManager game)
    {
        (SpiderUserSettings settings, SpiderGameLogic logic) = (game.gameSettings, game.gameLogic);
        // The suits of the deal on the table count, as the option may have changed since it was
        // dealt. In holiday and travel events, or with no deal, the player's option is reported
        // instead.
        int suits = logic.currDeal is { type: not (KDRDealBase.Type.HolidayEvent or KDRDealBase.Type.TravelEvent) } deal
            ? deal.numSuits
            : settings.numSuitsOptionDesired;

        SetSettingsParameter(1, "orientation", $"{settings.supportedOrientation}");
        SetSettingsParameter(1, "sounds", game.GetSoundOptionName());
        SetSettingsParameter(1, "animAndSounds", settings.isReducedAnimationsEnabled ? "Fewer" : "Many");
        SetSettingsParameter(1, "congratsScreen", OnOff(settings.showResultsScreen));
        SetSettingsParameter(1, "tapToMove", $"{settings.tapToMoveOption}");
        SetSettingsParameter(1, "suitsNum", $"{suits}", column: "numberOfSuits");
        SetSettingsParameter(1, "unresDeal", OnOff(settings.unrestrictedDealOption), column: "unrestrictedDeal");
        SetSettingsParameter(1, "unresUndo", OnOff(settings.unrestrictedUndoOption), column: "unrestrictedUndo");
        SetSettingsParameter(1, "autoHints", OnOff(settings.isAutoHintsEnabled));
        SetSettingsParameter(2, "rightHanded", OnOff(game.IsRightHandMode()));
        // The tenth value of the first snapshot, which is full with it; a further setting belongs
        // in the second or third.
        SetSettingsParameter(1, "showTimeMoves", OnOff(settings.showTimeMovesText));
        SetSettingsParameter(2, "notifications", OnOff(KDRDailyChallengesManager.instance?.notificationsEnabled == true), column: "dailyNotifications");
        SetSettingsParameter(2, "backgroundIndex", logic.currentBackground.name);
        SetSettingsParameter(2, "cardBackIndex", logic.currentCardBack.name);
        SetSettingsParameter(2, "cardFaceIndex", logic.currentCardFace.name);
        SetSettingsParameter(2, "nicknameCreated", game.PlayerHasValidAlias() ? "Yes" : "No");
        SetSettingsParameter(2, "dontKeepActivities", OnOff(KDRUtil.IsDontKeepActivitiesEnabled()));
        SetSettingsParameter(2, "fullscreen", OnOff(settings.androidFullscreenSetting));
        // These two are written straight to the third snapshot, so they reach the event but not
        // the warehouse columns.
        snapshots[2]["highlightMovable"] = OnOff(settings.cardHighlightingEnabled);
        // A tablet is reported as such whatever the row setting says.
        snapshots[2]["settingLayout"] = KDRUIManager.instance!.isTablet ? "tablet" : settings.doubleTableauRowEnabled ? "2 row" : "1 row";
    }

    /// <summary>
    /// Snapshots are numbered from 1 here and from 0 in the array. One value goes to both places,
    /// under a second name where given: "suitsNum" in the event is "numberOfSuits" in the column,
    /// after SettingKey has formed the full name.
    /// </summary>
    private void SetSettingsParameter(int snapshot, string key, string value, string? column = null) =>
        settingsTD[SpiderGameManager.SettingKey(column ?? key)] = snapshots[snapshot - 1][key] = value;
}

public sealed class SpiderConversionValueAnalytics : KDRConversionValueAnalytics
{
    public SpiderConversionValueAnalytics() => AddValuesToEvent(KDRConversionEventType.InterstitialImpression, [24, 29, 34, 38, 43, 47]);
}
