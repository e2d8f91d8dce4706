using static Game.CardGame.KDRStatistics;

namespace Game.Screens;

/// <summary>The sections of the statistics: one for each number of suits of the game that they show now.</summary>
internal sealed class StatisticsEntries(SpiderStatistics stats, SpiderUserSettings settings)
{
    private const int ManyGames = 5000;

    private static readonly (string Id, LocKey.KDR Name, string Record)[] Rows =
    [
        ("WonGames", LocKey.KDR.GAMES_WON, "wins"),
        ("LostGames", LocKey.KDR.GAMES_LOST, "losses"),
        ("AvgScore", LocKey.KDR.AVERAGE_SCORE, "averageScore"),
        ("ShortestWinningTime", LocKey.KDR.SHORTEST_WINNING_TIME, "bestTime"),
        ("LongestWinningTime", LocKey.KDR.LONGEST_WINNING_TIME, "worstTime"),
        ("AverageWinningTime", LocKey.KDR.AVERAGE_WINNING_TIME, "avgTime"),
        ("FewestWinningMoves", LocKey.KDR.FEWEST_WINNING_MOVES, "fewestMoves"),
        ("MostWinningMoves", LocKey.KDR.MOST_WINNING_MOVES, "mostMoves"),
        ("AverageWinningMoves", LocKey.KDR.AVERAGE_WINNING_MOVES, "averageMoves"),
        ("StatWinsNoUndo", LocKey.KDR.STAT_WINS_NO_UNDO, "winsNoUndo"),
        ("HighScore", LocKey.KDR.HIGH_SCORE, "bestScore"),
        ("CurrentWinningStreak", LocKey.KDR.CURRENT_WINNING_STREAK, "currWinStreak"),
        ("LongestWinningStreak", LocKey.KDR.LONGEST_WINNING_STREAK, "bestWinStreak"),
    ];

    public List<KDRListViewEntryModelBase> GetEntriesForStatisticsMenu() =>
    [
        Header(1, LocKey.Game.ONE_SUIT, settings.statistics1SuitHeaderCollapsed, folded => settings.statistics1SuitHeaderCollapsed = folded),
        .. Values(suits: 1),
        Header(2, LocKey.Game.TWO_SUIT, settings.statistics2SuitHeaderCollapsed, folded => settings.statistics2SuitHeaderCollapsed = folded),
        .. Values(suits: 2),
        Header(3, LocKey.Game.THREE_SUIT, settings.statistics3SuitHeaderCollapsed, folded => settings.statistics3SuitHeaderCollapsed = folded),
        .. Values(suits: 3),
        Header(4, LocKey.Game.FOUR_SUIT, settings.statistics4SuitHeaderCollapsed, folded => settings.statistics4SuitHeaderCollapsed = folded),
        .. Values(suits: 4),
    ];

    /// <summary>More exact when there are many games.</summary>
    public static string WinPercentage(int wins, int losses) => KDRLocalization.ToPercent((float)wins / (wins + losses), wins + losses < ManyGames ? 2 : 4);

    private static KDRListViewEntryModelHeader Header(int suits, LocKey.Game title, bool isFolded, Action<bool> onFolded) => new()
    {
        ID = $"Suit_{suits}_Statistics", header = KDRLocalization.Get(title), isCollapsed = isFolded, collapsibleStatusChanged = onFolded,
    };

    private IEnumerable<KDRListViewEntryModelStat> Values(int suits)
    {
        foreach ((string id, LocKey.KDR name, string record) in Rows)
            yield return new() { ID = id, name = KDRLocalization.Get(name), stat = () => record == "wins" ? Wins(suits) : Value(Find(suits, record)) };
    }

    private string Wins(int suits)
    {
        var wins = (IntRecord)Find(suits, "wins");
        int losses = ((IntRecord)Find(suits, "losses")).value;
        return wins.value + losses == 0 ? wins.ValueString() : $"{wins.ValueString()} ({WinPercentage(wins.value, losses)})";
    }

    private static string Value(Record record) => record is AverageRecord average ? average.DecimalValueString() : record.ValueString();

    private Record Find(int suits, string name) => stats.GetRecord<Record>(SpiderStatistics.GetStatKeyForSuitNumAndGameMode(suits, name, stats.isSpiderette))!;
}
