/*
 * Writes the saved statistics into the player's row under the warehouse's column names. Two tables
 * pair columns with records; AddPlayerStatsToDictionary turns each pair into a record key, and
 * ReadColumn fetches the number. The column name is more than a label: its beginning decides
 * whether an average gives its sum or its mean.
 */
using Game.Daily;

namespace Game.Spider;

// The statistics as the warehouse names them.
public sealed partial class SpiderStatistics
{
    /// <summary>
    /// Several columns may share a record: "besttime" and "shortestwintime" both read bestTime, and
    /// "totalwintime" takes the sum of avgTime.
    /// </summary>
    private static readonly (string Column, string Record)[] WinnableColumns =
    [
        ("besttime", "bestTime"), ("currwinstreak", "currWinStreak"), ("highestscore", "bestScore"), ("highestwinstreak", "bestWinStreak"),
        ("longestwintime", "worstTime"), ("losses", "losses"), ("shortestwintime", "bestTime"), ("totalhints", "averageHints"),
        ("totalscore", "averageScore"), ("totaltime", "totalTime"), ("totalundos", "averageUndos"), ("totalwintime", "avgTime"),
        ("wins", "wins"), ("winsnohints", "winsNoHints"), ("winsnoundos", "winsNoUndo"),
    ];

    /// <summary>
    /// The Spiderette names differ in places, so both are listed. A null there means that
    /// Spiderette has no such column.
    /// </summary>
    private static readonly (string Spider, string? Spiderette, string Record)[] SuitColumns =
    [
        ("averagetime", "avgtime", "avgTime"),
        ("currentwinstreak", "curwinstreak", "currWinStreak"),
        ("fewestwinningmoves", "fewestmoves", "fewestMoves"),
        ("highestwinstreak", "highestwinstreak", "bestWinStreak"),
        ("highscore", "highscore", "bestScore"),
        ("longestwintime", "longestwintime", "worstTime"),
        ("mostwinningmoves", "mostwinningmoves", "mostMoves"),
        ("replaygames", "replaygames", "replays"),
        ("shortestwintime", "shortestwintime", "bestTime"),
        ("totallosses", "totallosses", "losses"),
        ("totalwins", "totalwins", "wins"),
        ("totalwintime", "totalwintime", "avgTime"),
        ("winsnohints", "winsnohints", "winsNoHints"),
        ("winnoundos", null, "winsNoUndo"),
        ("averagewinscore", "avgscore", "averageScore"),
    ];

    /// <summary>
    /// Assigns by index, so a column of the same name from the base class or the daily totals is
    /// overwritten.
    /// </summary>
    public override void AddPlayerStatsToDictionary(Dictionary<string, object?> columns)
    {
        base.AddPlayerStatsToDictionary(columns);
        DailyAnalytics.AddTotalColumns(columns);
        foreach ((string column, string record) in WinnableColumns)
            columns[$"stat_winning_{column}"] = ReadColumn(column, GetStatKeyForDealType(isWinning: true, record));
        foreach ((string spider, _, string record) in SuitColumns) AddForEachSuitCount("stat_", spider, record, ofSpiderette: false);
        foreach ((_, string? spiderette, string record) in SuitColumns)
            if (spiderette is not null) AddForEachSuitCount("stat_se_", spiderette, record, ofSpiderette: true);

        void AddForEachSuitCount(string prefix, string column, string record, bool ofSpiderette)
        {
            // For two suits, avgTime goes to "stat_averagetime_2_suit" for Spider and to
            // "stat_se_avgtime_2_suit" for Spiderette.
            for (int suits = 1; suits <= MostSuits; suits++)
                columns[$"{prefix}{column}_{suits}_suit"] = ReadColumn(column, GetStatKeyForSuitNumAndGameMode(suits, record, ofSpiderette));
        }
    }

    // of an average, a "total" takes the sum
    private object ReadColumn(string column, string key) => records[key] switch
    {
        AverageRecord average when column.StartsWith("total", StringComparison.Ordinal) => average.sum,
        AverageRecord average => average.value,
        var other => (object)((SingleIntRecord)other).value,
    };
}
