using Game.Daily;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using Server;

namespace Game.Tests.Daily;

public class WinnableDealTests
{
    /// <summary>
    /// Looked up on each use, because every test starts its own game and a stored manager would
    /// belong to an earlier one.
    /// </summary>
    private static KDRPlayableWinningDealsManager Deals => KDRPlayableWinningDealsManager.instance!;

    /// <summary>
    /// Null runs without a server; true and false choose the form in which the server sends its
    /// Spider deals.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(true)]
    [InlineData(false)]
    public void The_solution_of_a_served_deal_wins_under_all_twelve_rules(bool? asPropertyList)
    {
        using StandInServer? server = asPropertyList is null ? null : new();
        server?.Find<DealsService>().SpiderAsPropertyList = asPropertyList == true;
        using var game = new OnlineGame(server?.Settings, usesDealServer: true);
        game.WaitUntil(KDRDailyChallengesManager.instance!.IsCacheFull);
        game.Manager.KnowTheGame();
        game.Manager.gameSettings.isAudioEnabled = false;
        SpiderGameLogic logic = game.Manager.gameLogic;
        // The twelve type indexes have a gap between 7 and 12. The game number follows the index,
        // so index 12 asks for game 52 and a mixed-up answer shows at once.
        foreach (int index in Enumerable.Range(0, 8).Concat([12, 13, 14, 15]))
        {
            KDRDealBase deal = game.Await<KDRDealBase?>(answer => Deals.GetWinningDealForGameID(40 + index, answer.Invoke, index))!;
            Assert.Equal((index, 40 + index), (Deals.GetDealTypeIndexFromDeal(deal), deal.gameId));
            KDRUIManager.instance!.DismissAllViewsImmediately();
            logic.ReplaySolutionForDeal(deal);
            // The limit of 5000 frames, 1000 seconds of game time, turns a stuck replay into a
            // failed assertion instead of an endless loop.
            for (int frame = 0; frame < 5000 && logic.IsGameBeingReplayed(); frame++) game.Program.RunFrame(0.2f);
            Assert.True(logic.HasGameBeenWon(), $"type {index}");
        }
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_failing_server_is_asked_six_times_and_then_the_player_is_told()
    {
        using var server = new StandInServer { Fault = Fault.Status500 };
        using var game = new OnlineGame(server.Settings, usesDealServer: true, hasNetwork: () => true);
        game.Manager.gameSettings.unrestrictedDealOption = false;
        Deals.FillCache();
        // Only requests with exactly this query are counted, so other traffic to the server cannot
        // disturb the six.
        const string Query = "?g=0&v=0&d=1&r=0&t=1&statRows=100&statTabs=3&signature=b03b1c06cc89173528a16edab338d104";
        game.WaitUntil(() => Asked() == 1);
        game.WaitUntil(() => game.Program.RunFrame(0.001f) is not null && Asked() == 6); // as slowly as real time: on a busy computer a request would time out unsent
        // Two more seconds of game time, with real pauses for the network, give a seventh request
        // the chance to show up.
        for (int frame = 0; frame < 20; frame++, Thread.Sleep(5)) game.Program.RunFrame(0.1f);
        Assert.Equal(6, Asked());
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());

        // Filling the cache failed silently; the message appears only now that the player asks for
        // a deal.
        game.Manager.gameLogic.DealNewWinningGame();
        Assert.NotNull(game.Program.RunFrame().FindShown(KDRLocalization.Get(LocKey.KDR.SERVER_ERROR_MESSAGE))); // and not that he is offline
        Assert.Null(game.Manager.gameLogic.currDeal);

        int Asked() => server.Requests.Count(request => request.Query == Query);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(12)]
    public void A_deck_with_a_wrong_card_is_no_deal(int index)
    {
        using var server = new StandInServer();
        // Swaps a single character, a leading K for Q and anything else for K, so the deck keeps
        // its length and just the card is wrong.
        server.Find<DealsService>().Tamper = deal => deal.deck = (deal.deck[0] == 'K' ? "Q" : "K") + deal.deck[1..];
        using var game = new OnlineGame(server.Settings, usesDealServer: true);
        Assert.Null(game.Await<KDRDealBase?>(answer => Deals.GetWinningDealForGameID(5, answer.Invoke, index)));
        Assert.False(Deals.HasCachedWinningDeals());
    }

    [Fact]
    public void Without_a_network_the_play_menu_deals_winnable_games_of_both_kinds()
    {
        using var game = new PlayedGame();
        game.Settings.winningDealsAmount = 0;
        // Set once, yet both deals in the loop must have two suits.
        game.Manager.SetNumSuitsOption(2, userInitiated: false);
        foreach (string button in new[] { "Spiderette", "Winnable Deal" })
        {
            game.Wait(3);
            KDRUIManager.instance!.ShowPlayMenu();
            game.Wait(1).Click(button);
            Assert.Equal((KDRDealBase.Type.Winning, 2, button == "Spiderette"), (game.Logic.currDeal!.type, game.Logic.currDeal.numSuits, game.Logic.currDeal.isSpiderette));
        }
    }
}
