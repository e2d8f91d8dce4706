/*
 * Turns the player's level, experience and titles into text for the event of a won game and for
 * the player data columns.
 */
namespace Game.Goals;

public partial class KDRProgressionManager : IPlayerDataSource
{
    /// <summary>Goes with the event of a won game.</summary>
    public void AddProgressionEventInformation(IDictionary<string, string> parameters)
    {
        uint level = GetPlayerLevel();
        parameters.TryAdd("progression_currentlevel", $"{level}");
        parameters.TryAdd("progression_currentxp", $"{GetExpForCurrentPlayerLevel()}");
        parameters.TryAdd("progression_gamesxp", $"{GetExpEarnedOnGameWon(KDRGameManagerBase.instance?.gameLogicBase.currDealBase)}");
        // Sums tiers, so repeats count. With titles at 1, 5 and 10, level 16 gives 2 + 2 + 1 = 5.
        parameters.TryAdd("progression_titlesunlocked", $"{titles.GetTitlesAvailableForLevel(level).Sum(title => GetTitleLevel(title.titleID))}");
    }

    public void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        // Without a profile the experience getters below would throw.
        if (!IsProgressionEnabled()) return;
        columns["stat_level"] = $"{GetPlayerLevel()}";
        columns["stat_totalxp"] = $"{GetTotalPlayerExp()}";
        columns["stat_xptolevel"] = $"{GetRemainingExpThresholdForNextPlayerLevel()}";
    }
}
