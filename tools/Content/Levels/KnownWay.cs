using Game.Spider;

namespace Content.Levels;

/// <summary>What is reached after each move of a deal's known solution.</summary>
internal sealed class KnownWay
{
    private const int HiddenAtStart = 44;

    public KnownWay(SpiderWinnableDeal deal, int suits)
    {
        Deal = deal;
        SpiderBoard board = Start = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(deal.seed, suits, isSpiderette: false));
        foreach (SpiderMove move in deal.moves)
        {
            board.Play(move);
            Steps.Add(Look(board));
        }
    }

    public SpiderWinnableDeal Deal { get; }

    public SpiderBoard Start { get; }

    public List<Step> Steps { get; } = [];

    /// <summary>Null when the solution never gets there.</summary>
    public int? MovesUntil(Predicate<Step> isReached) => Steps.FindIndex(isReached) is >= 0 and var index ? index + 1 : null;

    private static Step Look(in SpiderBoard board)
    {
        int hidden = 0, empty = 0, longest = 0, ordered = 0;
        for (int column = 0; column < board.Columns; column++)
        {
            ReadOnlySpan<BoardCard> pile = board.Column(column);
            if (pile.IsEmpty) empty++;
            for (int i = 0, chain = 0; i < pile.Length; i++)
            {
                if (pile[i].IsFaceDown) hidden++;
                else chain = chain > 0 && pile[i - 1].Rank == pile[i].Rank + 1 ? chain + 1 : 1;
                longest = Math.Max(longest, chain);
                ordered += chain switch { < 2 => 0, 2 => 2, _ => 1 };
            }
        }
        return new(board.RunsCompleted, HiddenAtStart - hidden, empty, longest, ordered, board.StockCount < SpiderRules.Spider.StockCards);
    }

    public readonly record struct Step(int Runs, int Revealed, int EmptyColumns, int LongestChain, int OrderedCards, bool HasUsedStock);
}
