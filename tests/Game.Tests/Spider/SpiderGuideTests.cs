/*
 * SpiderGuide.FindUsefulMoves is tested here: it chooses hints from the board, the latest moves
 * and whether the stock can be dealt. Tables are written as text, with columns parted by bars, the
 * top card last and x for a card that lies face down. Moves read from>to:cards. Besides single
 * tables, whole deals are played by the first hint to see that no position returns.
 */
using static Game.Tests.Spider.SpiderHintSearchTests;

namespace Game.Tests.Spider;

public class SpiderGuideTests
{
    /// <summary>
    /// The first three rows belong together. The 6d and 5h differ in suit, so only the 5h can move;
    /// with no deal possible it goes to the empty column 2. In the third row it lies there, and the
    /// hint is to put the 6d on the 7s, which opens the face-down card.
    /// </summary>
    [Theory]
    [InlineData("x 6d 5h | 7s | ", "", true, "", "the stock is the way on")]
    [InlineData("x 6d 5h | 7s | ", "", false, "0>2:1", "without it, a move that only opens another one counts")]
    [InlineData("x 6d | 7s | 5h", "0>2:1", false, "0>1:1", "and the one that it has opened goes before the way back")]
    [InlineData("6d | 8s | 5h", "0>2:1", true, "", "a card that was moved to fill a column stays there")]
    [InlineData("6d | 8s | 5h", "", true, "2>0:1", "but one that lay there goes to its place")]
    [InlineData("x 4s | kh 9s | 8s", "1>2:1", true, "", "any card may fill a column, and stays there, too")]
    [InlineData("9s | 7h | 8s | 9h", "0>2:1", true, "1>2:1", "who puts a card aside isn't told to take it away again")]
    [InlineData("x 9h | kh 6s | 5s | 2d", "1>3:1", true, "2>1:1", "but what joins more cards than before is shown, though it empties a column")]
    [InlineData("kh 9s | 9h 8s", "0>1:1", true, "1>0:1", "and a run that was taken apart is joined again")]
    [InlineData("x 6d | kh 9s | 8s | ", "1>2:1", true, "0>3:1", "another empty column still turns a card before the next row")]
    public void A_hint_leads_to_something_new(string columns, string played, bool canDeal, string expected, string because)
    {
        using var game = new HeadlessGame();
        SpiderBoard board = Board(columns);
        // Characters 0, 2 and 4 of a text such as 0>2:1 are its numbers, so each may have only one
        // digit.
        SpiderMove[] latest = played.Length == 0 ? [] : [new(played[0] - '0', played[2] - '0', played[4] - '0')];
        Span<SpiderMove> moves = stackalloc SpiderMove[SpiderHintSearch.MostMoves];
        int count = SpiderGuide.FindUsefulMoves(in board, latest, canDeal, moves);
        // The whole list is compared in its order, so an empty text means that no hint may be
        // given.
        Assert.True(expected == string.Join(" ", moves[..count].ToArray()), because);
    }

    [Fact]
    public void There_are_hints_after_a_run_was_broken_up_before_it_left()
    {
        using var game = new HeadlessGame();
        SpiderBoard board = Board("ks | kh qs js ts 9s 8s 7s 6s 5s 4s 3s 2s as | x 6d | 7d");
        // The first of these moves took the twelve cards from queen to ace off the king of spades
        // and put them on the king of hearts. Taking them back would complete the run, so there
        // must be a hint although it reverses a recent move.
        SpiderMove[] latest = [new(0, 1, 12), new(2, 0, 8)];
        Assert.NotEqual(0, SpiderGuide.FindUsefulMoves(in board, latest, canDeal: true, stackalloc SpiderMove[SpiderHintSearch.MostMoves]));
    }

    /// <summary>
    /// Spiderette appears only with unrestricted deals.
    /// </summary>
    [Theory]
    [InlineData(false, 1, true, false)]
    [InlineData(false, 2, false, false)]
    [InlineData(false, 4, true, false)]
    [InlineData(true, 1, false, false)]
    [InlineData(true, 4, false, false)]
    [InlineData(false, 1, false, true)]
    [InlineData(false, 2, true, true)]
    [InlineData(true, 2, false, true)]
    [InlineData(true, 4, false, true)]
    public void Who_follows_the_first_hint_never_has_the_same_table_twice(bool isSpiderette, int suits, bool isRestricted, bool takesAnyCard)
    {
        SpiderRules rules = isSpiderette ? SpiderRules.Spiderette : SpiderRules.Spider;
        for (int seed = 0; seed < 30; seed++)
        {
            // The follower's random choices use the seed of the deal, so the seed in the message
            // is enough to repeat a failure.
            var follower = new HintFollower(isRestricted, new Random(seed), takesAnyCard);
            follower.Play(SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(seed, suits, isSpiderette)));
            Assert.False(follower.HasComeBack, $"seed {seed}");
        }
    }
}
