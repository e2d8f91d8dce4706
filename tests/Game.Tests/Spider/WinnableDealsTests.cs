/*
 * Checks the books of winnable deals, which are text files with one deal and its solution on each
 * line. ReadBook fetches the lines for a layout and a number of suits, and
 * SpiderWinnableDeal.TryParse turns them into a seed and moves. Every line is played on a bare
 * SpiderBoard; the last line of each book is also played and replayed in the real game. A third
 * test covers the text form itself.
 */
namespace Game.Tests.Spider;

public class WinnableDealsTests
{
    /// <summary>
    /// Two layouts with one to four suits each make eight cases, and each needs its own book.
    /// </summary>
    public static IEnumerable<object[]> Kinds =>
        from layoutId in new[] { SpiderRules.SPIDER_LAYOUT_ID, SpiderRules.SPIDERETTE_LAYOUT_ID }
        from suits in Enumerable.Range(1, 4)
        select new object[] { layoutId, suits };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_deal_of_the_book_is_won_under_every_dealing_rule(int layoutId, int suits)
    {
        SpiderRules rules = SpiderRules.ForLayout(layoutId);
        bool isSpiderette = rules == SpiderRules.Spiderette;
        var seeds = new HashSet<int>();
        foreach (string line in ReadBook(rules, suits))
        {
            SpiderWinnableDeal deal = SpiderWinnableDeal.TryParse(line)!;
            // Add answers false for a seed that is already in the set, so a deal listed twice
            // fails here.
            Assert.True(seeds.Add(deal.seed), $"{deal.seed} comes twice");
            SpiderBoard board = SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(deal.seed, suits, isSpiderette));
            foreach (SpiderMove move in deal.moves)
            {
                // The check comes before the move is played. Outside Spiderette a row may be dealt
                // only while no column is empty, so the solution holds under the strict rule and
                // thereby under the free one too.
                Assert.True(move.IsDeal ? isSpiderette || !board.HasEmptyColumn() : board.CanMove(move), $"{deal.seed}: {move}");
                board.Play(move);
            }
            Assert.True(board.IsWon, $"{deal.seed} is not won");
        }
        // An empty book would pass the loop without a single check.
        Assert.NotEmpty(seeds);
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void The_real_game_plays_and_shows_the_way_to_win(int layoutId, int suits)
    {
        SpiderRules rules = SpiderRules.ForLayout(layoutId);
        SpiderWinnableDeal entry = SpiderWinnableDeal.TryParse(ReadBook(rules, suits)[^1])!;
        using var game = new PlayedGame();
        // The strict dealing rule is set both in the settings and in the deal, so
        // CanPerformMiniDeal below has to agree with the book.
        game.Settings.unrestrictedDealOption = false;
        game.Logic.DealGame(entry.CreateDeal(KDRDealBase.Type.Winning, default, rules, suits, isUnrestricted: false), isReplay: false);
        game.Wait(3);
        foreach (SpiderMove move in entry.moves)
        {
            Assert.True(!move.IsDeal || game.Logic.CanPerformMiniDeal());
            game.Play(move);
        }
        Assert.NotNull(game.Logic.gameWonResult);

        game.Logic.ReplaySolutionForDeal(game.Logic.currDeal);
        // The limit of 2000 steps of 0.1 seconds, 200 seconds of play, makes a replay that hangs
        // fail at the next check instead of running on forever.
        for (int i = 0; i < 2000 && game.Logic.IsGameBeingReplayed(); i++) game.Wait(0.1f);
        Assert.True(game.Logic.HasGameBeenWon());
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_line_holds_a_deal_or_nothing()
    {
        string line = new SpiderWinnableDeal(KnownGame.Seed, KnownGame.Moves).ToString();
        Assert.StartsWith("8 431411261211811861811011M252", line);
        Assert.Equal(KnownGame.Moves, SpiderWinnableDeal.TryParse(line)!.moves);
        // TryParse answers null instead of throwing: for nothing, a first part alone, a letter in
        // the first part, moves cut short, and moves with a wrong character or digit.
        Assert.All(["", "8", "x 431", "8 43", "8 4x1", "8 430"], text => Assert.Null(SpiderWinnableDeal.TryParse(text)));
    }

    private static string[] ReadBook(SpiderRules rules, int suits) =>
        File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "content", SpiderWinnableDeal.GetFileName(rules, suits)));
}
