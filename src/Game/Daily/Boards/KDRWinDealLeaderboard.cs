namespace Game.Daily;

/// <summary>The players who have won one deal, the best first. A player's aliases are all names under which he may stand
/// here; new entries get the first.</summary>
public sealed partial class KDRWinDealLeaderboard(KDRWinDealLeaderboard.LeaderboardType type)
{
    public const int INVALID_RANK = -1, DefaultSlots = 10;

    public enum LeaderboardType { BestScore, BestMoves, FirstPlay }

    public enum SortedValue { Score, Time, Moves }

    public enum SortedDir { Descending, Ascending }

    public SortedValue sortedValue { get; private set; } = type == LeaderboardType.BestMoves ? SortedValue.Moves : SortedValue.Score;

    public SortedDir sortedDir { get; private set; } = type == LeaderboardType.BestMoves ? SortedDir.Ascending : SortedDir.Descending;

    public LeaderboardType leaderboardType { get; private set; } = type;

    /// <summary>May be longer than the ranked places.</summary>
    public List<KDRWinDealLeaderboardEntry> entries { get; } = [];

    /// <summary>So many places are ranked.</summary>
    public int numSlots { get; set; } = DefaultSlots;

    public KDRWinDealLeaderboardEntry? this[int index] => entries.GetIndexOrDefault(index);

    public void SetSorting(SortedValue value, SortedDir direction) => (sortedValue, sortedDir) = (value, direction);

    /// <summary>Answers the player's new rank, from 1; none when his earlier result was as good.</summary>
    public int UpdateWithResults(KDRGameWonResult? wonResult, IReadOnlyList<string>? playerAliases) =>
        wonResult is null || playerAliases is null or [] or [""]
            ? INVALID_RANK
            : Enter(new(playerAliases[0], wonResult.score, wonResult.time, wonResult.moves), playerAliases);

    /// <summary>A tie goes above other players, but doesn't replace the player's own entry.</summary>
    public int Enter(KDRWinDealLeaderboardEntry result, IReadOnlyList<string> playerAliases)
    {
        int place = entries.FindIndex(entry => playerAliases.Contains(entry.name) ? Compare(result, entry) > 0 : Compare(result, entry) >= 0);
        if (place < 0) place = entries.Count;
        int own = FindReplacedEntry(place, playerAliases);
        if (own >= 0 && own < place) return INVALID_RANK;
        if (own >= 0) entries.RemoveAt(own);
        entries.Insert(place, result);
        return place < numSlots ? place + 1 : INVALID_RANK;
    }

    // several entries may stand under his names: the last one down to the new place is his own
    private int FindReplacedEntry(int place, IReadOnlyList<string> playerAliases)
    {
        int above = entries.FindLastIndex(Math.Min(place, entries.Count - 1), entry => playerAliases.Contains(entry.name));
        return above >= 0 ? above : GetPlayerEntryIndex(playerAliases);
    }

    /// <summary>-1 when he has none.</summary>
    public int GetPlayerEntryIndex(IReadOnlyList<string> playerAliases) => entries.FindIndex(entry => playerAliases.Contains(entry.name));

    public KDRWinDealLeaderboardEntry? GetPlayerEntry(IReadOnlyList<string> playerAliases) => this[GetPlayerEntryIndex(playerAliases)];

    /// <summary>The value that comes last in that direction: descending gives the smallest.</summary>
    public int GetBestValue(SortedValue value, SortedDir direction)
    {
        IEnumerable<int> values = entries.Select(entry => ValueOf(entry, value));
        return direction == SortedDir.Descending ? values.Append(int.MaxValue).Min() : values.Append(int.MinValue).Max();
    }

    /// <summary>The player's place, from 1, if the fastest came first.</summary>
    public int GetTimeRank(IReadOnlyList<string> playerAliases)
    {
        int index = entries.OrderBy(entry => entry.time).ToList().FindIndex(entry => playerAliases.Contains(entry.name));
        return index < 0 ? INVALID_RANK : index + 1;
    }

    public List<string> GetAllUserAliases() => entries.ConvertAll(entry => entry.name);

    public override string ToString() =>
        $"<[Sorted Value]: {sortedValue} | [Sorted Direction]: {sortedDir} | [Num Slots]: {numSlots}>\nEntries:\n"
        + string.Concat(entries.Select(entry => $"{entry}\n"));

    // above 0 when the first is better
    private int Compare(KDRLeaderboardEntry one, KDRLeaderboardEntry other) =>
        ValueOf(one, sortedValue).CompareTo(ValueOf(other, sortedValue)) * (sortedDir == SortedDir.Descending ? 1 : -1);

    private static int ValueOf(KDRLeaderboardEntry entry, SortedValue value) => value switch
    {
        SortedValue.Moves => entry.moves,
        SortedValue.Time => entry.time,
        _ => entry.score,
    };
}
