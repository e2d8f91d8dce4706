/*
 * Pins down what a won game scores and that undoing stops at zero.
 */
namespace Game.Tests.Spider;

public class SpiderScoreTests
{
    /// <summary>
    /// Time gives 1,000,000 divided by the whole seconds, of which at least 30 count. From 64 moves
    /// on, a bonus of 15000 (85000 with four suits) shrinks by (moves - 64) * moves, down to zero.
    /// </summary>
    [Theory]
    [InlineData(1, 12, 63, 33333)] // too few moves for their bonus, and no more for less than half a minute
    [InlineData(1, 30.9f, 64, 33333 + 15000)]
    [InlineData(1, 31, 158, 32258 + 15000 - 94 * 158)]
    [InlineData(1, 1000, 159, 1000)]
    [InlineData(4, 1000, 64, 1000 + 85000)]
    [InlineData(4, 1000, 325, 1000 + 175)]
    [InlineData(4, 1000, 1_000_000, 1000)]
    public void A_win_is_worth_time_and_moves(int suits, float seconds, int moves, int expected)
    {
        var score = new SpiderScore(suits);
        score.AdjustScoreForGameWon(moves, seconds);
        Assert.Equal(expected, score.value);
    }

    [Fact]
    public void Undoing_never_leads_below_nothing()
    {
        var score = new SpiderScore(1);
        score.AdjustScoreForUndo();
        // A debt left by the undo would make this less than 10.
        score.AdjustScoreForFlippedTableauCard(isUndo: false);
        Assert.Equal(10, score.value);
        score.AdjustScoreForMiniDealUndo();
        Assert.Equal(0, score.value);
    }
}
