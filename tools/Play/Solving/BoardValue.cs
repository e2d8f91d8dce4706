using Game.Spider;

namespace Play;

/// <summary>How near a position is to being won. Higher is better. The weights are those, of many tried, with which the
/// solver won most deals of four suits.</summary>
public static class BoardValue
{
    private const int CompletedRun = 580;
    private const int EmptyColumn = 20;
    private const int HiddenCard = -34;
    private const int SameSuit = 30; // a card on its neighbour
    private const int LongerRun = 2; // more for each such card further up in a run
    private const int OtherSuit = 5;
    private const int Break = -10; // a card on one that doesn't take it
    private const int CoveringCard = -2; // each card above a break, and above hidden cards

    public static int Of(in SpiderBoard board)
    {
        int value = board.RunsCompleted * CompletedRun;
        for (int column = 0; column < board.Columns; column++) value += Of(board.Column(column));
        return value;
    }

    /// <summary>What a move between columns adds: quicker than to look at the whole board again.</summary>
    public static int Change(in SpiderBoard before, in SpiderBoard after, SpiderMove move) =>
        (after.RunsCompleted - before.RunsCompleted) * CompletedRun
        + Of(after.Column(move.From)) + Of(after.Column(move.To)) - Of(before.Column(move.From)) - Of(before.Column(move.To));

    private static int Of(ReadOnlySpan<BoardCard> pile)
    {
        if (pile.IsEmpty) return EmptyColumn;
        int hidden = 0;
        while (pile[hidden].IsFaceDown) hidden++;
        int value = hidden * HiddenCard + (hidden > 0 ? CoveringCard * (pile.Length - hidden) : 0), inRun = 0;
        for (int i = hidden + 1; i < pile.Length; i++)
        {
            if (pile[i].Continues(pile[i - 1]))
            {
                value += SameSuit + LongerRun * ++inRun;
                continue;
            }
            inRun = 0;
            value += pile[i - 1].Rank == pile[i].Rank + 1 ? OtherSuit : Break + CoveringCard * (pile.Length - i);
        }
        return value;
    }
}
