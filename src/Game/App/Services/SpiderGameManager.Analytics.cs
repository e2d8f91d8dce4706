/*
 * Adds Spider's settings to a row of the warehouse and then lets the game logic add its own
 * columns. It also counts the games played and sets the crash reporter's key when analytics are
 * ready.
 */
using static Game.Spider.SpiderAnalytics;

namespace Game.App;

public partial class SpiderGameManager
{
    /// <summary>
    /// Builds the column's name from the shared pattern, so that all settings are named alike.
    /// </summary>
    public static string SettingKey(string name) => string.Format(KDRAnalyticsManager.TREASURE_DATA_SETTING_COLUMN, name);

    /// <summary>Spider's own columns for a row of the warehouse; what the row has already stays.</summary>
    public void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        bool isTablet = KDRUIManager.currentLayout.device == KDRLayout.LayoutDevices.Tablet;
        columns.TryAdd(SettingKey("swipeToToggleToolbar"), OnOff(gameSettings.swipeToToggleToolbar));
        columns.TryAdd(SettingKey("emphasizedAutoHint"), OnOff(gameSettings.emphasizedHints));
        columns.TryAdd(SettingKey("cardhighlighting"), OnOff(gameSettings.cardHighlightingEnabled));
        columns.TryAdd(SettingKey("winningdealspercentage"), gameSettings.winningDealsAmount);
        columns.TryAdd(SettingKey("parameter_game_mode"), gameSettings.selectedGameModeIsSpiderette ? "Spiderette" : "Spider");
        // The tablet is checked first, so a tablet reports "Tablet" even with two rows enabled.
        // Only other devices tell "2_rows" from "1_row".
        columns.TryAdd(SettingKey("layout"), isTablet ? "Tablet" : gameSettings.doubleTableauRowEnabled ? "2_rows" : "1_row");
        columns.TryAdd(SettingKey("dark_mode"), OnOff(gameSettings.isDarkModeEnabled));
        gameLogic.PopulatePlayerData(columns);
    }

    /// <summary>
    /// Adds up finished games, so one still on the table isn't in the sum until it is recorded as
    /// won or lost.
    /// </summary>
    public int GetTotalNumberGamesPlayed() => gameLogic.statisticsBase.numGamesEverWon + gameLogic.statisticsBase.numGamesEverLost;

    /// <summary>
    /// Replaces the base method with its check of isInitialized, so here the key is updated without
    /// waiting for the manager.
    /// </summary>
    protected override void OnAllAnalyticsInitialized() => UpdateCrashReporterKeyValues();
}
