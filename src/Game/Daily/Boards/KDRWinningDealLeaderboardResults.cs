using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.Daily;

/// <summary>Where a win has put the player on its deal's boards. Ranks count from 1; -1 is none.</summary>
public sealed record KDRWinningDealLeaderboardResults(int bestScoreRank, int bestTimeRank, int bestMovesRank, int firstPlayRank)
{
    public static readonly KDRWinningDealLeaderboardResults Unranked = new(INVALID_RANK, INVALID_RANK, INVALID_RANK, INVALID_RANK);

    /// <summary>Among those on the board of scores.</summary>
    public int bestTimeRank { get; } = bestScoreRank == INVALID_RANK ? INVALID_RANK : bestTimeRank;

    public bool newBestScore => bestScoreRank != INVALID_RANK;

    public bool newBestMoves => bestMovesRank != INVALID_RANK;

    public bool newBestFirstPlay => firstPlayRank != INVALID_RANK;

    public int numRankedLeaderboards => (newBestScore ? 1 : 0) + (newBestMoves ? 1 : 0) + (newBestFirstPlay ? 1 : 0);

    public bool newBestOnLeaderboards => numRankedLeaderboards > 0;
}
