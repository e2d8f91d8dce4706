/*
 * Remembers the last selected tab for deal boards and local boards separately, and stores both as
 * integers. All users share the instance that Current takes from the stage.
 */
namespace Game.Competition;

/// <summary>Each kind of leaderboard opens on the tab that the player saw last, also after a restart.</summary>
public sealed class LeaderboardTabMemory : KDRISaveable
{
    /// <summary>
    /// Stands for no tab chosen yet. It is the starting value and also what loading gives when a
    /// key is missing, so check for it before using a remembered value as an index.
    /// </summary>
    public const int INVALID_LEADERBOARD_INDEX = -1;

    /// <summary>
    /// These strings are the storage keys; renaming one forgets the tab that players have saved
    /// under it.
    /// </summary>
    private const string LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN = "LastWinningDealLeaderboardTabShown";
    private const string LAST_LOCAL_LEADERBOARD_TAB_SHOWN = "LastLocalLeaderboardTabShown";

    public static LeaderboardTabMemory Current => Stage.Current.Shared<LeaderboardTabMemory>();

    public int lastSelectedWinningDealLeaderboardIndex { get; set; } = INVALID_LEADERBOARD_INDEX;

    public int lastSelectedLocalLeaderboardIndex { get; set; } = INVALID_LEADERBOARD_INDEX;

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN, lastSelectedWinningDealLeaderboardIndex);
        writer.SetInt(LAST_LOCAL_LEADERBOARD_TAB_SHOWN, lastSelectedLocalLeaderboardIndex);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        lastSelectedWinningDealLeaderboardIndex = reader.GetInt(LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN, INVALID_LEADERBOARD_INDEX);
        lastSelectedLocalLeaderboardIndex = reader.GetInt(LAST_LOCAL_LEADERBOARD_TAB_SHOWN, INVALID_LEADERBOARD_INDEX);
    }
}
