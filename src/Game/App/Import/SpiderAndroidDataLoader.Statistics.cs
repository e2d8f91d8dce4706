/*
 * Carries the older edition's counters over to this edition's records, one set for each number of
 * suits. LoadStatistics reads every set into memory, then SaveRecords writes them one by one under
 * the prefix of the records. Wins and losses also yield figures that are derived here: games dealt
 * and the two averages.
 */
namespace Game.App;

// The older edition counted for each number of suits; the totals are made when the statistics are loaded.
public sealed partial class SpiderAndroidDataLoader
{
    private const int NUM_SUIT_STATS = 4;

    private static readonly (string Older, string Record)[] Counters =
    [
        ("currStreak", "currWinStreak"), ("fewestWinningMoves", "fewestMoves"), ("highScore", "bestScore"), ("highStreak", "bestWinStreak"),
        ("longestWinTime", "worstTime"), ("losses", "losses"), ("mostWinningMoves", "mostMoves"), ("replayGames", "replays"),
        ("shortestWinTime", "bestTime"), ("totTime", "totalTime"), ("winNoUndos", "winsNoUndo"), ("wins", "wins"),
    ];

    private void LoadStatistics()
    {
        // all are read first: half of them would make wrong totals
        string[] names = [.. Counters.Select(counter => counter.Older), "totWinMoves", "totWinTime"];
        // The older keys end in an index from 0, so wins0 belongs to one suit and wins3 to four. A
        // missing counter reads as 0.
        Dictionary<string, int>[] bySuits =
            [.. Enumerable.Range(0, NUM_SUIT_STATS).Select(index => names.ToDictionary(name => name, name => older.GetInt($"{name}{index}", 0)))];
        data.ExecuteWithPrefix(KDRStatistics.Record.KEY_PREFIX, () =>
        {
            for (int i = 0; i < bySuits.Length; i++) SaveRecords(numSuits: i + 1, bySuits[i]);
            data.SetInt("1Thru4Streak", older.GetInt("grandSlamProgress", 0));
        });
    }

    private void SaveRecords(int numSuits, Dictionary<string, int> counted)
    {
        foreach ((string name, string record) in Counters) data.SetInt(Key(record), counted[name]);
        SaveAverageStatRecord(Key("averageMoves"), counted["totWinMoves"], counted["wins"]);
        SaveAverageStatRecord(Key("avgTime"), counted["totWinTime"], counted["wins"]);
        data.SetInt(Key("gamesDealt"), counted["wins"] + counted["losses"]);

        string Key(string record) => SpiderStatistics.GetStatKeyForSuitNum(numSuits, record);
    }

    /// <summary>
    /// An average is stored as its two parts: 300 moves in 4 wins give Sum 300 and Count 4. Without
    /// a win neither key is written.
    /// </summary>
    private void SaveAverageStatRecord(string key, long sum, int count)
    {
        if (count == 0) return;
        data.SetLong(key + "Sum", sum);
        data.SetInt(key + "Count", count);
    }
}
