/*
 * Holds the boards by type and span, and passes wins, saving and loading on to them. The game
 * registers its types, then loads, and enters a win through UpdateLeaderboardsForGameWonResult,
 * which puts it on the week, month and all-time boards of one type. Places worth telling come back
 * as results and raise hasUnviewedEntries, which is saved too and which MarkAllEntriesAsViewed
 * lowers.
 */
using static Game.Competition.KDRLocalLeaderboard;

namespace Game.Competition;

/// <summary>A won game has taken a place on a full board.</summary>
public sealed record KDRLocalLeaderboardResult(int rank, int leaderboardType, TimeScope timeScope);

/// <summary>The player's own best games: three boards for each type that the game registers before the save is loaded.</summary>
public sealed class KDRLocalLeaderboardsManager : KDRSingletonManagerBehaviour<KDRLocalLeaderboardsManager>
{
    private const string UnviewedKey = "HasUnviewedLocalLeaderboardEntries";

    private readonly Dictionary<(int Type, TimeScope Scope), KDRLocalLeaderboard> leaderboards = [];

    public bool hasUnviewedEntries { get; private set; }

    /// <summary>
    /// The type number and these words are part of the saved keys, so a change to either cuts a
    /// board off from its saved wins. Type 3 gives WeeklyLeaderboard_3_ for the week.
    /// </summary>
    public static string GetSerializationKeyPrefix(int type, TimeScope scope) => scope switch
    {
        TimeScope.Week => $"WeeklyLeaderboard_{type}_",
        TimeScope.Month => $"MonthlyLeaderboard_{type}_",
        _ => $"AllTimeLeaderboard_{type}_",
    };

    public void RegisterLeaderboard(int type)
    {
        foreach (TimeScope scope in Enum.GetValues<TimeScope>()) RegisterLeaderboard(type, scope);
    }

    /// <summary>
    /// A board that is already there is kept with its wins, so a type may be registered twice.
    /// </summary>
    public void RegisterLeaderboard(int type, TimeScope scope) => leaderboards.TryAdd((type, scope), new(scope));

    public KDRLocalLeaderboard? GetLeaderboard(int type, TimeScope scope) => leaderboards.GetValueOrDefault((type, scope));

    /// <summary>Enters the win everywhere. Only a place on a board that was full is news.</summary>
    public List<KDRLocalLeaderboardResult> UpdateLeaderboardsForGameWonResult(int type, KDRGameWonResult? result)
    {
        List<KDRLocalLeaderboardResult> places = [];
        foreach (TimeScope scope in Enum.GetValues<TimeScope>())
        {
            if (GetLeaderboard(type, scope) is not { } board) continue;
            // Asked before the win goes in, as the win itself may fill the board: a tenth entry on
            // a board of nine gets a rank but isn't news.
            bool wasFull = board.IsFull;
            int rank = board.OnGameWon(result);
            if (wasFull && rank != INVALID_RANK) places.Add(new(rank, type, scope));
        }
        hasUnviewedEntries |= places.Count > 0;
        return places;
    }

    public void MarkAllEntriesAsViewed() => hasUnviewedEntries = false;

    public void ClearAllEntries()
    {
        foreach (KDRLocalLeaderboard board in leaderboards.Values) board.ClearAllEntries();
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        foreach (((int type, TimeScope scope), KDRLocalLeaderboard board) in leaderboards) writer.SaveMyDataWithPrefix(board, GetSerializationKeyPrefix(type, scope));
        writer.SetBool(UnviewedKey, hasUnviewedEntries);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // Goes by the registered boards, so saved wins of an unregistered type aren't read.
        foreach (((int type, TimeScope scope), KDRLocalLeaderboard board) in leaderboards) reader.LoadMyDataWithPrefix(board, GetSerializationKeyPrefix(type, scope));
        hasUnviewedEntries = reader.GetBool(UnviewedKey, false);
    }
}
