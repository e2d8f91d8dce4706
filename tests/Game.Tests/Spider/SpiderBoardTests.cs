/*
 * SpiderBoard is tested by itself: how it deals, plays and tells positions apart by fingerprint.
 * Boards come from a seeded order or, through SpiderHintSearchTests.Board, from text. Assignment
 * copies a board, so several games can start from one.
 */
namespace Game.Tests.Spider;

public class SpiderBoardTests
{
    [Fact]
    public void The_known_game_is_won()
    {
        SpiderBoard board = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(KnownGame.Seed, 1, isSpiderette: false));
        foreach (SpiderMove move in KnownGame.Moves)
        {
            Assert.True(move.IsDeal || board.CanMove(move), $"{move} is refused");
            board.Play(move);
        }
        Assert.True(board.IsWon);
        // Eight runs of 13 are all 104 cards.
        Assert.Equal(8, board.RunsCompleted);
    }

    /// <summary>
    /// The columns and the stock add up to the cards in play: 54 + 50 = 104 for Spider and 28 + 24
    /// = 52 for Spiderette.
    /// </summary>
    [Theory]
    [InlineData(SpiderRules.SPIDER_LAYOUT_ID, "6 6 6 6 5 5 5 5 5 5", 50)]
    [InlineData(SpiderRules.SPIDERETTE_LAYOUT_ID, "1 2 3 4 5 6 7", 24)]
    public void A_deal_shows_only_the_top_cards(int layoutId, string columns, int stock)
    {
        SpiderRules rules = SpiderRules.ForLayout(layoutId);
        SpiderBoard board = SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(1, 4, layoutId == SpiderRules.SPIDERETTE_LAYOUT_ID));
        Assert.Equal(columns, string.Join(" ", Enumerable.Range(0, rules.Columns).Select(i => board.Column(i).Length)));
        Assert.Equal(stock, board.StockCount);
        for (int column = 0; column < rules.Columns; column++)
        {
            ReadOnlySpan<BoardCard> pile = board.Column(column);
            // In a pile of six, cards 0 to 4 are face down and card 5 is face up.
            for (int i = 0; i < pile.Length; i++) Assert.Equal(i < pile.Length - 1, pile[i].IsFaceDown);
        }
    }

    [Fact]
    public void Only_equal_positions_have_the_same_fingerprint()
    {
        SpiderBoard start = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(KnownGame.Seed, 1, isSpiderette: false));
        SpiderBoard board = start;
        var seen = new HashSet<ulong> { start.Fingerprint };
        foreach (SpiderMove move in KnownGame.Moves)
        {
            board.Play(move);
            // Add returns false for a value it already holds, so this fails as soon as a position
            // shares its fingerprint with an earlier one or the start.
            Assert.True(seen.Add(board.Fingerprint));
        }

        // Moves that share no column can be swapped, so both orders must end in the same position
        // and fingerprint.
        SpiderMove one = KnownGame.Moves[0], other = KnownGame.Moves[2]; // of four different columns
        SpiderBoard first = start, second = start;
        first.Play(one);
        first.Play(other);
        second.Play(other);
        second.Play(one);
        Assert.Equal(first.Fingerprint, second.Fingerprint);
    }

    [Fact]
    public void Tables_with_the_same_cards_in_other_columns_have_different_fingerprints()
    {
        using var game = new HeadlessGame();
        SpiderBoard before = SpiderHintSearchTests.Board("ks qs js ks | | | | | | | | 9s 8s 7s 6s 5s 4s | 3s 2s as"), after = before;
        // The three cards of column 9 join column 8, then the last king of column 0 goes to the
        // empty column 1. No run is completed, so the same cards lie there, only elsewhere.
        after.Play(new(9, 8, 3));
        after.Play(new(0, 1, 1));
        Assert.NotEqual(before.Fingerprint, after.Fingerprint);
    }
}
