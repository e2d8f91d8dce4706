/*
 * Covers how the next deal is chosen, started, replayed and refused. Most tests drive the Logic of
 * a PlayedGame directly, let its time run with Wait, and then read the current deal, the state or
 * the texts on screen. Cache stands in for the stock of winnable deals where a test must control
 * it. The memory test builds its own HeadlessGame because it needs special device facts.
 */
using Game.Screens;
using Game.Tests.Spider;
using Type = Game.CardGame.KDRDealBase.Type;

namespace Game.Tests.CardGame;

public class DealChoiceTests
{
    /// <summary>
    /// With a share of 1 a winnable deal comes if the stock has one, otherwise a random one, and a
    /// refill is asked for in both cases. A share of 0 keeps the type of the last game. 1e-9 is
    /// above 0, so the last type no longer decides and Random is as good as certain.
    /// </summary>
    [Theory]
    [InlineData(Type.Random, 1f, true, Type.Winning, 1)]
    [InlineData(Type.Random, 1f, false, Type.Random, 1)]
    [InlineData(Type.Random, 0f, true, Type.Random, 0)] // who chooses each time gets the kind that he has played
    [InlineData(Type.Winning, 0f, true, Type.Winning, 1)]
    [InlineData(Type.Winning, 1e-9f, true, Type.Random, 0)]
    public void The_next_game_follows_the_last_one_and_the_players_choice(Type last, float share, bool inStock, Type next, int refills)
    {
        using var game = new PlayedGame();
        game.Deal(1).Logic.currDeal!.ChangeDealType(last);
        game.Settings.winningDealsAmount = share;
        var cache = new Cache(inStock);
        // Put in place after the first deal, so that Refills counts just what DealNextGame asks
        // for.
        game.Logic.winningDealCache = cache;
        game.Logic.DealNextGame();
        Assert.Equal((next, refills, KDRGameLogic.State.Dealing), (game.Logic.currDeal!.type, cache.Refills, game.Logic.gameState));
    }

    [Fact]
    public void A_level_is_replayed_as_an_ordinary_game_also_after_a_restart()
    {
        var files = PlayedGame.NewFiles();
        string cards;
        using (var before = new PlayedGame(files))
        {
            // Both games share the same files, and the first is disposed of before the second
            // opens them. The flag set by hand then proves that the level itself came back and was
            // not dealt anew.
            before.Logic.DealGame(SpiderDeal.CreateEventDeal(Type.HolidayEvent, seed: 31, numSuits: 2), isReplay: false);
            before.Logic.currDeal!.isDebugDeal = true;
            cards = before.Wait(3).Cards();
        }
        using var game = new PlayedGame(files);
        Assert.True(game.Logic.currDeal!.isDebugDeal);
        game.Logic.DealReplay();
        Assert.Equal((Type.Random, true, cards), (game.Logic.currDeal!.type, game.Logic.IsCurrGameReplay(), game.Wait(3).Cards()));
    }

    [Theory]
    [InlineData(Type.Winning, 13, 2, true, true)]
    [InlineData(Type.Winning, 3, 4, false, false)]
    [InlineData(Type.Daily, 14, 3, true, false)]
    [InlineData(Type.Winning, 16, 1, true, false)] // as the player has chosen
    public void A_servers_deal_has_the_rules_of_its_index_and_our_suits(Type type, int index, int suits, bool isUnrestricted, bool isSpiderette)
    {
        using var game = new PlayedGame();
        var order = SpiderDeal.CreateOrder(5, suits, isSpiderette);
        // Builds the server's text with three characters a card: the first of its encoded form, a
        // digit for the suit and a 0. The suit's number is the index into the digits, so suit 2
        // becomes 4 and suit 4 becomes 2.
        string deck = string.Concat(order.Take(isSpiderette ? 52 : 104).Select(card => $"{card.ToEncodedString()[0]}{" 1432"[(int)card.suit]}0"));
        SpiderDeal deal = SpiderDeal.CreateServerDeal(type, default, index, deck, gameId: 77, solution: "");
        Assert.Equal((suits, isUnrestricted, isSpiderette), (deal.numSuits, deal.isUnrestricted, deal.isSpiderette));
        Assert.Equal(order, deal.cardOrderList);
        Assert.NoErrors(game.Errors);
    }

    /// <summary>
    /// The share is told in percent with at most one decimal: 0.4567 gives 45.67 and so 45.7, while
    /// 0.5 gives 50 without a decimal.
    /// </summary>
    [Theory]
    [InlineData(0.4567f, 45.7f, "Won in 45.7% of tries")]
    [InlineData(0.5f, 50, "Won in 50% of tries")]
    public void A_known_share_of_winners_is_told_when_the_cards_lie(float share, float percentage, string toast)
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        deal.winningPercentage = share;
        game.Logic.DealGame(deal, isReplay: false);
        while (game.Logic.gameState == KDRGameLogic.State.Dealing) game.Wait(0.1f);
        Assert.True(game.Wait(0.6f).IsShown(toast));
        Assert.Equal(percentage, game.Logic.lastKnownWinPercentage);
        // -1 stands for a deal whose share is not known; a value left from the deal before would
        // be wrong here.
        Assert.Equal(-1, game.Deal(1).Logic.lastKnownWinPercentage);
    }

    [Fact]
    public void The_lesson_about_the_leaderboard_holds_the_cards_back_once()
    {
        using var game = new PlayedGame();
        // Raised once and not touched again by the test. The random deal ignores it, the first
        // winnable deal waits even after 10 seconds, and the second one is dealt within 3.
        game.Logic.shouldShowFTUELeaderboardOverlay = true;
        Assert.Equal(KDRGameLogic.State.Normal, game.Deal(1).Logic.gameState);
        game.Logic.DealGame(KnownGame.WinnableDeal(), isReplay: false);
        Assert.Equal(KDRGameLogic.State.Dealing, game.Wait(10).Logic.gameState);

        SpiderUIManager.gameInstance.DismissAllViewsImmediately();
        Assert.Equal(KDRGameLogic.State.Normal, game.Wait(4).Logic.gameState);
        game.Logic.DealGame(KnownGame.WinnableDeal(), isReplay: false);
        Assert.Equal(KDRGameLogic.State.Normal, game.Wait(3).Logic.gameState);
    }

    [Fact]
    public void A_changed_dealing_rule_takes_the_solution_away_until_another_deal()
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        game.Logic.DealGame(deal, isReplay: false);
        // The flag belongs to the deal in play. Replaying that deal keeps the solution locked, and
        // any other deal releases it, even one with equal cards. Every check looks at the first
        // deal object.
        game.Logic.unrestrictedDealWasChangedThisDeal = true;
        game.Logic.DealReplay();
        Assert.False(deal.CanViewShowMeHowToWin());
        game.Logic.DealGame(KnownGame.WinnableDeal(), isReplay: true); // the same cards, fetched anew for the present rule
        Assert.True(deal.CanViewShowMeHowToWin());
        game.Logic.unrestrictedDealWasChangedThisDeal = true;
        game.Deal(1);
        Assert.True(deal.CanViewShowMeHowToWin());
        // Set while deal 1 is in play, so it must not cling to the known deal that follows.
        game.Logic.unrestrictedDealWasChangedThisDeal = true;
        game.Logic.DealGame(deal, isReplay: true); // tried on another day
        Assert.True(deal.CanViewShowMeHowToWin());
    }

    [Fact]
    public void A_solution_whose_deal_is_refused_leaves_the_game_in_play_alone()
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        // One card short, the deal is refused; the player's game must keep its three moves.
        deal.cardOrderList.RemoveAt(0);
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..3]).Logic.ReplaySolutionForDeal(deal);
        Assert.Equal((false, true, 3), (game.Logic.IsGameBeingReplayed(), game.Logic.IsGameInProgress(), game.Logic.logicState.movesMade));
    }

    [Fact]
    public void A_solution_that_deals_more_rows_than_there_are_ends_as_a_failure()
    {
        using var game = new PlayedGame();
        SpiderDeal deal = KnownGame.WinnableDeal();
        // Seventy equal steps cannot all be carried out, so the replay has to stop by itself and
        // show the error.
        deal.solution = string.Concat(Enumerable.Repeat("M01", 70));
        game.Logic.ReplaySolutionForDeal(deal);
        Assert.False(game.Wait(30).Logic.IsGameBeingReplayed());
        Assert.True(game.IsShown(KDRLocalization.Get(LocKey.KDR.SMHTW_SOLUTION_ERROR_TITLE)));
    }

    /// <summary>
    /// Five suits are impossible and end as one. The setting stays at 1 even when three are dealt.
    /// </summary>
    [Theory]
    [InlineData("3Suits", 3)]
    [InlineData("5Suits", 1)]
    public void A_wish_for_some_suits_is_dealt_without_changing_the_players_choice(string wish, int suits)
    {
        using var game = new PlayedGame();
        game.Logic.DealGameForDealDescriptions([new(Type.Random, wish)]);
        Assert.Equal((suits, 1), (game.Logic.currDeal!.numSuits, game.Settings.numSuitsOptionDesired));
    }

    [Fact]
    public void Spiderette_follows_Spiderette_also_without_a_winnable_deal_in_stock()
    {
        using var game = new PlayedGame();
        game.Deal(1, isSpiderette: true).Logic.winningDealCache = new Cache(inStock: false);
        // The setting now says the opposite, so the seven tableaus can only follow from the game
        // in play.
        game.Settings.selectedGameModeIsSpiderette = false;
        game.Logic.DealNextGame();
        Assert.Equal((Type.Random, 7, KDRGameLogic.State.Dealing), (game.Logic.currDeal!.type, game.Logic.tableaus.Length, game.Logic.gameState));
    }

    /// <summary>
    /// The threshold is in gigabytes and the limit itself is enough: 1.5 * 1024 = 1536 passes, 1535
    /// does not. A text that is no number, such as "much", does not switch the check off.
    /// </summary>
    [Theory]
    [InlineData(4096, "", true)]
    [InlineData(4095, "much", false)]
    [InlineData(1536, "1.5", true)]
    [InlineData(1535, "1.5", false)]
    public void The_makers_say_how_much_memory_is_enough(int megabytes, string threshold, bool isEnough)
    {
        using var program = new HeadlessGame(files: PlayedGame.NewFiles(),
            facts: new() { MemoryInMegabytes = megabytes, Settings = new Dictionary<string, string> { ["LowMemoryFeatureThreshold"] = threshold } });
        GameScene.Build(program.Stage);
        program.RunFrame();
        Assert.Equal(isEnough, KDRGameLogic.DoesDeviceMeetMemoryFeatureThreshold());
    }

    /// <summary>
    /// A stock that never runs down or fills up: inStock fixes its answers, and a refill is merely
    /// counted.
    /// </summary>
    private sealed class Cache(bool inStock) : IWinningDealCache
    {
        public int Refills { get; private set; }

        public bool HasCachedWinningDeals() => inStock;

        public KDRDealBase? DequeueWinningDeal() => inStock ? KnownGame.WinnableDeal() : null;

        public void FillCache() => Refills++;
    }
}
