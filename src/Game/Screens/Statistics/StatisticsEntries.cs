/*
 * Builds the rows of the statistics menu for one of the two games, picked by isSpiderette.
 * GetEntriesForStatisticsMenu joins the sections in display order: one to four suits, then
 * challenges, holidays, journeys and leveling, where a section without its manager comes back
 * empty. Titles, names and collapsed states are read once, while the list is built. The numbers
 * are functions that fetch the record or ask the manager whenever they are called, so an existing
 * list can show new values. Folding a header writes its new state back to the settings.
 */
using Game.Daily;
using Game.Events;
using Game.Goals;
using static Game.CardGame.KDRStatistics;

namespace Game.Screens;

/// <summary>The sections of the statistics: one for each number of suits of one of the two games.</summary>
internal sealed class StatisticsEntries(SpiderStatistics stats, SpiderUserSettings settings, bool isSpiderette)
{
    /// <summary>
    /// Each suit section shows these rows in this order. Id names the list entry, Name is its label
    /// and Record is the name from which Find makes the key of the record. "wins" is also matched
    /// by name in Value, so it can't be renamed here alone.
    /// </summary>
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

    /// <summary>
    /// Each header needs its own setting, once to read the state and once to store it. The two must
    /// name the same property, or a folded section comes back in another section's state.
    /// </summary>
    public List<KDRListViewEntryModelBase> GetEntriesForStatisticsMenu() =>
    [
        .. Section(1, LocKey.Game.ONE_SUIT,
            settings.statistics1SuitHeaderCollapsed, isCollapsed => settings.statistics1SuitHeaderCollapsed = isCollapsed),
        .. Section(2, LocKey.Game.TWO_SUIT,
            settings.statistics2SuitHeaderCollapsed, isCollapsed => settings.statistics2SuitHeaderCollapsed = isCollapsed),
        .. Section(3, LocKey.Game.THREE_SUIT,
            settings.statistics3SuitHeaderCollapsed, isCollapsed => settings.statistics3SuitHeaderCollapsed = isCollapsed),
        .. Section(4, LocKey.Game.FOUR_SUIT,
            settings.statistics4SuitHeaderCollapsed, isCollapsed => settings.statistics4SuitHeaderCollapsed = isCollapsed),
        .. Challenges(),
        .. Holidays(),
        .. Journeys(),
        .. Leveling(),
    ];

    /// <summary>
    /// Empty for Spiderette, or when IfEnabled gives no manager. The manager found here is captured
    /// by the row functions, so they keep asking this one for as long as the list lives.
    /// </summary>
    private KDRListViewEntryModelBase[] Holidays() =>
        isSpiderette || KDRHolidayEventsManager.IfEnabled is not { } holidays ? [] :
    [
        Header("HolidayEvents", KDRLocalization.Get(LocKey.KDR.HOLIDAY_EVENTS_STATS_HEADER),
            settings.statisticsHolidayEventsHeaderCollapsed, isCollapsed => settings.statisticsHolidayEventsHeaderCollapsed = isCollapsed),
        Count("HolidayEventsDealsCompleted", LocKey.KDR.HOLIDAY_EVENTS_DEALS_COMPLETED, () => holidays.GetNumDealsCompleted()),
        Count("HolidayEventsBadgesEarned", LocKey.KDR.HOLIDAY_EVENTS_BADGES_EARNED, () => holidays.GetNumRewardsEarned()),
    ];

    private KDRListViewEntryModelBase[] Journeys() => isSpiderette || KDRTravelEventsManager.IfEnabled is not { } journeys ? [] :
    [
        Header("TravelEvents", KDRLocalization.Get(LocKey.KDR.TRAVEL_EVENTS_STATS_HEADER),
            settings.statisticsTravelEventsHeaderCollapsed, isCollapsed => settings.statisticsTravelEventsHeaderCollapsed = isCollapsed),
        Count("TravelEventsDealsCompleted", LocKey.KDR.TRAVEL_EVENTS_DEALS_COMPLETED, () => journeys.GetNumDealsCompleted()),
        Count("TravelEventsBadgesEarned", LocKey.KDR.TRAVEL_EVENTS_BADGES_EARNED, () => journeys.GetNumRewardsEarned()),
    ];

    /// <summary>
    /// The suit number goes into the header's ID only, as in "Suit_2_Statistics". The row IDs are
    /// the same in all four sections, so a row is told apart by its section and not by its ID
    /// alone.
    /// </summary>
    private IEnumerable<KDRListViewEntryModelBase> Section(int suits, LocKey.Game title, bool isCollapsed, Action<bool> onCollapsed)
    {
        yield return Header($"Suit_{suits}_Statistics", KDRLocalization.Get(title), isCollapsed, onCollapsed);
        foreach ((string id, LocKey.KDR name, string record) in Rows) yield return Row(id, name, () => Value(suits, record));
    }

    private KDRListViewEntryModelBase[] Challenges() => isSpiderette || KDRDailyChallengesManager.instance?.archives is not { } archives ? [] :
    [
        Header("DailyChallenge", KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE),
            settings.statisticsDailyChallengeHeaderCollapsed, isCollapsed => settings.statisticsDailyChallengeHeaderCollapsed = isCollapsed),
        Count("Crowns", LocKey.KDR.CROWNS, () => archives.totalChallengesCompleted),
        Count("Trophies", LocKey.KDR.TROPHIES, () => archives.GetTotalNumberOfTrophiesEarned()),
    ];

    /// <summary>
    /// Unlike the challenges, holidays and journeys, this doesn't test isSpiderette: the player's
    /// level appears in the statistics of both games.
    /// </summary>
    private KDRListViewEntryModelBase[] Leveling() => KDRProgressionManager.IfEnabled is not { } player ? [] :
    [
        Header("Leveling", KDRLocalization.Get(LocKey.KDR.LEVELING),
            settings.statisticsLevelingHeaderCollapsed, isCollapsed => settings.statisticsLevelingHeaderCollapsed = isCollapsed),
        Count("Level", LocKey.KDR.LEVEL, () => player.GetPlayerLevel()),
        Count("Total_XP", LocKey.KDR.TOTAL_XP, () => player.GetTotalPlayerExp()),
        Count("XP_ToNextLevel", LocKey.KDR.XP_TO_NEXT_LEVEL, () => player.GetRemainingExpThresholdForNextPlayerLevel()),
    ];

    /// <summary>
    /// Wraps the number in a function that formats it at each call, without decimals and with the
    /// group separators of the current culture: 12345 becomes "12,345" in English.
    /// Func&lt;decimal&gt; lets whole numbers of several types be passed, as they convert
    /// implicitly.
    /// </summary>
    private static KDRListViewEntryModelStat Count(string id, LocKey.KDR name, Func<decimal> count) =>
        Row(id, name, () => count().ToString("N0", KDRLocalization.currentCulture));

    private static KDRListViewEntryModelStat Row(string id, LocKey.KDR name, Func<string> value) =>
        new() { ID = id, name = KDRLocalization.Get(name), stat = value };

    /// <summary>
    /// The two handlers run in the order in which they are added: the setting is stored first, then
    /// the header with the same ID in the inactive menu is told of the change.
    /// </summary>
    private static KDRListViewEntryModelHeader Header(string id, string title, bool isCollapsed, Action<bool> store) => new()
    {
        ID = id, header = title, isCollapsed = isCollapsed,
        collapsibleStatusChanged = store + (collapse => SpiderUIManager.gameInstance.UpdateCollapsedHeaderStateForInactiveMenu(id, collapse)),
    };

    /// <summary>
    /// The first arm that fits decides, so "wins" must stand before the general ones. Averages keep
    /// their decimals; all other records format themselves. The cast needs "losses" to be a whole
    /// number record, as "wins" is.
    /// </summary>
    private string Value(int suits, string name) => (name, Find(suits, name)) switch
    {
        ("wins", SingleIntRecord wins) => WithPercentage(wins, losses: ((SingleIntRecord)Find(suits, "losses")).value),
        (_, AverageRecord average) => average.DecimalValueString(),
        var (_, record) => record.ValueString(),
    };

    /// <summary>
    /// The key joins the suit number, the name and the game. Callers use the result without a null
    /// check, so each name in Rows needs a record for all four suit numbers.
    /// </summary>
    private Record Find(int suits, string name) =>
        stats.GetRecord<Record>(SpiderStatistics.GetStatKeyForSuitNumAndGameMode(suits, name, isSpiderette))!;

    private static string WithPercentage(SingleIntRecord wins, int losses)
    {
        int games = wins.value + losses;
        // Without a finished game there is no share, and 0 / 0 as a float would give NaN.
        if (games == 0) return wins.ValueString();
        // 3 wins and 1 loss make 4 games and a share of 0.75, put in brackets after the wins. The
        // cast comes before the division, since whole numbers would give 0. The number of games
        // sets how precise the percentage is.
        return $"{wins.ValueString()} ({KDRLocalization.ToPercent((float)wins.value / games, KDRStatistics.GetWinPercentagePrecisionForGames(games))})";
    }
}
