/*
 * Keeps wins sorted from best to worst, with InsertNewEntry as the one way in, for new wins and
 * loaded ones alike. Insertion drops nothing: ClearExtraEntries does that, and SaveMyData calls it
 * before it writes, so the list can grow between saves.
 */
namespace Game.Competition;

/// <summary>The player's best wins of one span of time. It holds more than it shows: they move up when better ones grow too old.</summary>
public sealed class KDRLocalLeaderboard(KDRLocalLeaderboard.TimeScope timeScope) : KDRISaveable
{
    public const int NUM_LEADERBOARD_RANKS = 10, INVALID_RANK = -1;

    private const string CountKey = "NumEntries";

    private readonly List<KDRLocalLeaderboardEntry> ranked = [];

    public enum TimeScope { Week, Month, AllTime }

    public TimeScope timeScope { get; } = timeScope;

    /// <summary>The best first.</summary>
    public IReadOnlyList<KDRLocalLeaderboardEntry> entries => ranked;

    public IEnumerable<KDRLocalLeaderboardEntry> shownEntries => ranked.Take(NUM_LEADERBOARD_RANKS);

    public bool IsFull => ranked.Count >= NUM_LEADERBOARD_RANKS;

    public KDRLocalLeaderboardEntry? this[int index] => ranked.ElementAtOrDefault(index);

    public static int GetMaxDaysForTimeScope(TimeScope scope) => scope switch { TimeScope.Week => 7, TimeScope.Month => 30, _ => int.MaxValue };

    /// <summary>Answers the rank, from 1.</summary>
    public int OnGameWon(KDRGameWonResult? result)
    {
        if (result is null) return INVALID_RANK;
        int index = InsertNewEntry(new(KDRDateTime.Now, result.score, result.time, result.moves));
        // Index 9 is rank 10; index 10 is past the shown places and gives INVALID_RANK, though the
        // entry stays in the list.
        return index < NUM_LEADERBOARD_RANKS ? index + 1 : INVALID_RANK;
    }

    public int InsertNewEntry(KDRLocalLeaderboardEntry entry)
    {
        // BinarySearch needs the list sorted by this same order. For a missing entry it answers
        // the complement of the place to insert at: with scores 900 and 700, an 800 gives ~1, so
        // index 1.
        int found = ranked.BinarySearch(entry, KDRLocalLeaderboardEntry.BoardOrder);
        int index = found < 0 ? ~found : found;
        ranked.Insert(index, entry);
        return index;
    }

    /// <summary>Drops what is too old, and what can never be shown again.</summary>
    public void ClearExtraEntries()
    {
        // Wins of all time don't age, so an eleventh can't move up.
        if (timeScope == TimeScope.AllTime)
        {
            if (IsFull) ranked.RemoveRange(NUM_LEADERBOARD_RANKS, ranked.Count - NUM_LEADERBOARD_RANKS);
            return;
        }
        DateTime now = KDRDateTime.Now;
        ranked.RemoveAll(entry => (now - entry.date).TotalDays >= GetMaxDaysForTimeScope(timeScope));
        if (!IsFull) return;
        // A lower win that is older than the shown ones expires before them. If the oldest shown
        // is 4 days old, a lower one of 5 days goes and one of 2 days stays.
        DateTime oldestShown = shownEntries.Min(entry => entry.date);
        ranked.RemoveAll(entry => entry.date < oldestShown);
    }

    public void ClearAllEntries() => ranked.Clear();

    public void SaveMyData(KDRIStorageWriter writer)
    {
        ClearExtraEntries();
        writer.SetInt(CountKey, ranked.Count);
        for (int i = 0; i < ranked.Count; i++) writer.SaveMyDataWithPrefix(ranked[i], $"{i}.");
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        int count = reader.GetLength(CountKey, index => $"{index}.Score");
        for (int i = 0; i < count; i++)
        {
            var entry = new KDRLocalLeaderboardEntry();
            reader.LoadMyDataWithPrefix(entry, $"{i}.");
            // Loading adds to what is there; a win with the same date and score is skipped, so
            // loading twice doesn't double it.
            if (!ranked.Contains(entry)) InsertNewEntry(entry);
        }
    }

    public override string ToString() => $"<[Time Scope]: {timeScope}>\nEntries:\n{string.Concat(ranked.Select(entry => $"{entry}\n"))}";
}
