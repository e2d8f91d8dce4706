/*
 * Checks how finished games change the statistics, how these survive saving and loading, and which
 * personal leaderboard a game belongs to. Most tests build a deal, let Game make the state of a
 * finished game for it, pass both to SpiderStatistics and then read single records by key. The
 * keys are put together from a name and optional parts for layout, kind of deal and number of
 * suits. The leaderboard test at the end needs a running game instead, because the index depends
 * on its settings and its current deal.
 */
using Game.Competition;

namespace Game.Tests.Spider;

public class SpiderStatisticsTests
{
    [Fact]
    public void A_game_counts_for_its_kind_suits_and_mode()
    {
        using var program = new HeadlessGame();
        program.Add(new KDRTimerManager());
        var stats = new SpiderStatistics();
        var deal = new SpiderDeal(KDRDealBase.Type.Daily, default, SpiderRules.SPIDERETTE_LAYOUT_ID, 4, isUnrestricted: true);

        KDRGameWonResult first = stats.UpdateGameWonStatistics(deal, Game(deal, seconds: 100.9f, moves: 80, undos: 1), score: 500);
        Assert.Equal((true, true, true), (first.newBestScore, first.newBestTime, first.newBestMoves));
        // Only the moves are better this time. The 100.9 seconds of the first game were kept as
        // 100, so another 100 is no new best time.
        KDRGameWonResult second = stats.UpdateGameWonStatistics(deal, Game(deal, seconds: 100, moves: 79, undos: 0), score: 400);
        Assert.Equal((false, false, true), (second.newBestScore, second.newBestTime, second.newBestMoves));

        foreach (string key in new[] { "wins", "wins_deal_winning", "wins_4_suit", "wins_spiderette", "wins_spiderette_4_suit" })
            Assert.Equal(2, stats.GetRecord<KDRStatistics.CumulativeRecord>(key)!.value);
        // These records exist, but a game of another kind, layout or number of suits must leave
        // them without data.
        foreach (string key in new[] { "wins_deal_random", "wins_3_suit", "wins_spider", "wins_spider_4_suit" })
            Assert.False(stats.GetRecord<KDRStatistics.CumulativeRecord>(key)!.hasValidData);
        Assert.Equal((500, 100, 79), (stats.GetBestScore(deal), stats.GetBestTime(deal), stats.GetBestMoves(deal)));
        // One undo in two games makes 0.5, and only the second game was won without any.
        Assert.Equal(0.5f, stats.GetRecord<KDRStatistics.AverageRecord>("averageUndos")!.value);
        Assert.Equal(1, stats.GetRecord<KDRStatistics.CumulativeRecord>("winsNoUndo")!.value);

        stats.UpdateGameLostStatistics(deal, Game(deal, seconds: 10, moves: 5, undos: 0));
        // A loss ends the current streak but leaves the best one at the two wins before it.
        Assert.Equal(0, stats.GetRecord<KDRStatistics.IntRecord>("currWinStreak_4_suit")!.value);
        Assert.Equal(2, stats.GetRecord<KDRStatistics.MaximumRecord>("bestWinStreak")!.value);
        // The lost game's time counts too: 100 + 100 + 10.
        Assert.Equal(210, stats.GetRecord<KDRStatistics.CumulativeRecord>("totalTime")!.value);
    }

    [Fact]
    public void A_win_adds_to_five_of_all_records_of_wins()
    {
        using var program = new HeadlessGame();
        program.Add(new KDRTimerManager());
        var stats = new SpiderStatistics();
        Assert.Equal(342, stats.records.Count);

        var deal = new SpiderDeal(KDRDealBase.Type.Random, default, SpiderRules.SPIDER_LAYOUT_ID, 2, isUnrestricted: true);
        stats.UpdateGameWonStatistics(deal, Game(deal, seconds: 100, moves: 80, undos: 1), score: 500);
        // One win is booked in total, by suits, by kind of deal, by layout, and by layout together
        // with suits. Comparing the full list also catches a win that is booked in a record where
        // it does not belong.
        Assert.Equal(
            ["wins", "wins_2_suit", "wins_deal_random", "wins_spider", "wins_spider_2_suit"],
            stats.records.Values.OfType<KDRStatistics.CumulativeRecord>()
                .Where(record => record.key.Split('_')[0] == "wins" && record is { hasValidData: true, value: 1 })
                .Select(record => record.key).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void An_events_level_counts_only_as_a_win()
    {
        using var program = new HeadlessGame();
        program.Add(new KDRTimerManager());
        var stats = new SpiderStatistics();
        var level = new SpiderDeal(KDRDealBase.Type.WeeklyEvent, default, SpiderRules.SPIDER_LAYOUT_ID, 2, isUnrestricted: true);
        stats.UpdateGameLostStatistics(level, Game(level, 10, 5, 0));
        Assert.False(stats.UpdateGameWonStatistics(level, Game(level, 10, 5, 0), 1).newPersonalBest);
        // The loss leaves no trace in these counters, and the win raises only the overall number:
        // it sets no personal best and stays out of the "wins" record.
        Assert.Equal((1, 0), (stats.numGamesEverWon, stats.numGamesEverLost));
        Assert.False(stats.GetRecord<KDRStatistics.CumulativeRecord>("wins")!.hasValidData);
    }

    [Fact]
    public void Everything_is_the_same_after_a_restart()
    {
        using var program = new HeadlessGame();
        program.Add(new KDRTimerManager());
        var deal = new SpiderDeal(KDRDealBase.Type.Random, default, SpiderRules.SPIDER_LAYOUT_ID, 1, isUnrestricted: true);
        SpiderStatistics stats = new(), loaded = new();
        stats.UpdateGameStartedStatistics(deal, isReplay: true);
        stats.UpdateGameWonStatistics(deal, Game(deal, 70, 90, 3), 4321);
        var store = new KDRDictionaryStorage();
        stats.SaveMyData(store);
        for (int i = 0; i < 2; i++) loaded.LoadMyData(store); // a second load changes nothing

        Assert.Equal((1, 1, 1L), (loaded.numGamesEverStarted, loaded.numGamesEverWon, loaded.numGamesReplayed));
        Assert.Equal(4321, loaded.GetBestScore(deal));
        Assert.Equal(3, loaded.GetRecord<KDRStatistics.AverageRecord>("averageUndos_1_suit")!.value);
        // A record without data has to come back without data. A best time loaded as zero could
        // never be beaten.
        Assert.False(loaded.GetRecord<KDRStatistics.MinimumRecord>("bestTime_2_suit")!.hasValidData);
        loaded.ResetAllRecords();
        // A reset clears the records but not the count of games ever started.
        Assert.Equal((1, 0), (loaded.numGamesEverStarted, loaded.GetBestScore(deal)));
    }

    private static KDRGameLogicState Game(KDRDealBase deal, float seconds, int moves, int undos)
    {
        var game = new KDRGameLogicState();
        // The deal is prepared first, so that the values set below are the ones the statistics
        // read.
        game.PrepareForNewDeal(deal, isReplay: false);
        game.movesMade = moves;
        game.undosUsed = undos;
        game.gameplayTimer.SetTime(seconds);
        return game;
    }

    [Theory]
    [InlineData(2, false, 6)]
    [InlineData(4, true, 4)]
    public void Each_number_of_suits_has_a_personal_board_for_each_dealing_rule(int suits, bool isUnrestricted, int board)
    {
        using var game = new PlayedGame();
        (game.Settings.numSuitsOptionDesired, game.Settings.unrestrictedDealOption) = (suits, isUnrestricted);
        // Nothing has been dealt by this test yet, so the desired options decide.
        Assert.Equal(board, game.Logic.GetPersonalLeaderboardIndex());

        SpiderDeal deal = game.Deal(1, suits).Logic.currDeal!;
        game.Settings.numSuitsOptionDesired = 1;
        // Now the current deal decides: the option was just changed to one suit, yet the index
        // stays. Without any result the best score is 0.
        Assert.Equal((board, 0), (game.Logic.GetPersonalLeaderboardIndex(), SpiderGameLogic.GetPersonalLeaderboardBestScoreForDeal(deal)));
        // The highest score is neither the first nor the last, so keeping either of those would
        // fail.
        foreach (int score in (int[])[700, 900, 800])
            KDRLocalLeaderboardsManager.instance!.UpdateLeaderboardsForGameWonResult(board, new(false, score, 60, 100, 0, 0, false, false, false));
        Assert.Equal(900, SpiderGameLogic.GetPersonalLeaderboardBestScoreForDeal(deal));
    }
}
