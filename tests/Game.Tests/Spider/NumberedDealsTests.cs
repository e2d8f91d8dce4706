/*
 * Checks that numbered deals and tutorial deals are read from files under "deals/" and lead to the
 * right cards. Each test writes its files first and then creates a PlayedGame on them. xUnit
 * creates a new instance for each test, so the files are shared by the games of one test but not
 * between tests.
 */
using Engine.Files;

namespace Game.Tests.Spider;

public sealed class NumberedDealsTests
{
    private readonly MemoryFiles files = PlayedGame.NewFiles();

    [Fact]
    public void A_number_always_gives_the_same_cards()
    {
        // After the id come two seeds for each number of suits, first for unrestricted and then
        // for restricted dealing. Number 7 thus gives 11 for one suit unrestricted and 42 for four
        // suits restricted. The row of 8 has an unreadable seed, which leaves 7 as the only number
        // to draw.
        Write("easy.csv", "id,1u,1r,2u,2r,3u,3r,4u,4r\r\n7,11,12,21,22,31,32,41,42\r\nno deal\r\n8,1,2,x,4,5,6,7,8\r\n");
        Write("normal.csv", "id,1u,1r,2u,2r,3u,3r,4u,4r\n9,11,12,21,22,31,32,41,42\n"); // without carriage returns: only a header
        // Number 7 is here too, but the easy file prevails: its seed is 11 and not 1. The last row
        // counts without a line end.
        Write("hard.csv", "id\r\n7,1,1,1,1,1,1,1,1\r\n5,51,52,53,54,55,56,57,58");
        using var game = new PlayedGame(files);
        SpiderNumberedDealsManager deals = SpiderNumberedDealsManager.instance!;

        Assert.Equal(11, deals.GetSeedForGameId(7, 1, unrestrictedDeal: true));
        Assert.Equal(42, deals.GetSeedForGameId(7, 4, unrestrictedDeal: false));
        Assert.Equal(7, deals.GetRandomGameId(SpiderNumberedDealsManager.DealDifficulty.Easy));
        Assert.Equal(-1, deals.GetRandomGameId(SpiderNumberedDealsManager.DealDifficulty.Normal));
        Assert.Equal(-1, deals.GetRandomGameId((SpiderNumberedDealsManager.DealDifficulty)3));
        Assert.Equal(2, game.Errors.Count(text => text.Contains("bad configuration")));

        // Three suits with unrestricted dealing pick 55 from the row of 5. The deal is a Spider
        // one although Spiderette is selected, and the player's choice survives it.
        game.Settings.numSuitsOptionDesired = 3;
        game.Settings.selectedGameModeIsSpiderette = true;
        game.Logic.DealGameForDealDescription(new(KDRDealBase.Type.Numbered, "5"));
        Assert.Equal(SpiderDeal.CreateOrder(55, 3, isSpiderette: false), game.Logic.currDeal!.cardOrderList);
        Assert.Equal((5, 55), (game.Logic.currDeal.gameId, game.Logic.currDeal.randomSeed));
        Assert.True(game.Settings.selectedGameModeIsSpiderette);
    }

    [Fact]
    public void New_players_get_the_tutorial_deals_first_once_each()
    {
        // Writes each card as rank and suit, both counted from 1: rank 10 with suit 1 becomes
        // "TS".
        string order = string.Join(" ", SpiderDeal.CreateOrder(3, 2, isSpiderette: false)
            .Select(card => $"{"A23456789TJQK"[(int)card.rank - 1]}{"SDCH"[(int)card.suit - 1]}"));
        // Two lines make two tutorial deals. The first comes at launch, the second with the next
        // game, with its own two suits even though Spiderette is selected.
        Write("tutorial.txt", order + "\n" + order + "\n");
        using (var game = new PlayedGame(files))
        {
            Assert.True(game.Logic.IsTutorialDeal());
            Assert.Equal("Launch", game.Logic.currDeal!.dealEntryPoint);
            Assert.Equal(SpiderDeal.CreateOrder(3, 2, isSpiderette: false), game.Logic.currDeal.cardOrderList);
            game.Settings.selectedGameModeIsSpiderette = true;
            game.Settings.winningDealsAmount = 0;
            game.Logic.DealNextGame();
            Assert.True(game.Logic.IsTutorialDeal());
            Assert.Equal((2, false), (game.Logic.currDeal.numSuits, game.Logic.currDeal.isSpiderette));
        }
        // The first game is disposed before this one opens the same files. A tutorial deal is
        // still on the table, but after it none is left, and with no winning deals wanted a random
        // one follows.
        using var next = new PlayedGame(files);
        Assert.True(next.Logic.IsTutorialDeal());
        next.Settings.winningDealsAmount = 0;
        next.Logic.DealNextGame();
        Assert.Equal(KDRDealBase.Type.Random, next.Logic.currDeal!.type);
    }

    private void Write(string name, string text) => files.AddContent("deals/" + name, System.Text.Encoding.UTF8.GetBytes(text));
}
