/*
 * Solver and Shortener are tested by playing their moves again. AssertWins checks each move
 * against the rules and wants a won board at the end. A SpiderBoard is copied by assignment, so
 * moves can be tried on a copy while the deal stays as it was.
 */
using Content.Deals;

namespace Game.Tests.Spider;

public class SolverTests
{
    [Theory]
    [InlineData(SpiderRules.SPIDER_LAYOUT_ID, 1)]
    [InlineData(SpiderRules.SPIDER_LAYOUT_ID, 2)]
    [InlineData(SpiderRules.SPIDERETTE_LAYOUT_ID, 1)]
    public void Easy_deals_are_solved_and_shortened_by_the_rules(int layoutId, int suits)
    {
        SpiderRules rules = SpiderRules.ForLayout(layoutId);
        // Only Spider is played with restricted deals here, so the opposite also serves as
        // isSpiderette in the next line.
        bool isRestricted = rules == SpiderRules.Spider;
        SpiderBoard deal = SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(KnownGame.Seed, suits, !isRestricted));
        List<SpiderMove> way = new Solver(width: 50, isRestricted, haste: 20).Solve(deal)!;
        // Shorten gets a copy, so way can still be played and counted below.
        List<SpiderMove> shorter = new Shortener(deal, isRestricted).Shorten([.. way]);
        AssertWins(deal, way, isRestricted);
        AssertWins(deal, shorter, isRestricted);
        Assert.True(shorter.Count <= way.Count);
    }

    [Fact]
    public void Moves_that_lead_nowhere_are_taken_out()
    {
        SpiderBoard deal = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(KnownGame.Seed, 1, isSpiderette: false));
        var longer = new List<SpiderMove>();
        SpiderBoard board = deal;
        foreach (SpiderMove move in KnownGame.Moves)
        {
            // Before each known move, every single card that can go to another column and return
            // does so. A move that completes a run is left out, because its cards leave and can't
            // be moved back.
            foreach (SpiderMove there in OneCardMoves())
            {
                SpiderBoard after = board;
                if (!board.CanMove(there)) continue;
                after.Play(there);
                var back = new SpiderMove(there.To, there.From, there.Cards);
                if (after.RunsCompleted == board.RunsCompleted && after.CanMove(back)) longer.AddRange([there, back]);
            }
            longer.Add(move);
            board.Play(move);
        }
        // More than ten useless pairs must have been added, or there would be little to shorten.
        Assert.True(longer.Count > KnownGame.Moves.Length + 20);

        List<SpiderMove> shorter = new Shortener(deal, isRestricted: false).Shorten(longer);
        Assert.True(shorter.Count <= KnownGame.Moves.Length);
        AssertWins(deal, shorter, isRestricted: false);
    }

    private static IEnumerable<SpiderMove> OneCardMoves() =>
        from column in Enumerable.Range(0, 10)
        from other in Enumerable.Range(0, 10)
        where column != other
        select new SpiderMove(column, other, 1);

    private static void AssertWins(SpiderBoard board, List<SpiderMove> moves, bool isRestricted)
    {
        foreach (SpiderMove move in moves)
        {
            // CanMove is asked only about moves between columns. A deal is refused under the
            // restricted rules while a column is empty.
            Assert.True(move.IsDeal ? !isRestricted || !board.HasEmptyColumn() : board.CanMove(move), $"{move}");
            board.Play(move);
        }
        Assert.True(board.IsWon);
    }
}
