/*
 * Walks each column once from its first card to its last and turns what it finds into five
 * figures.
 */
using Game.Spider;

namespace Play;

/// <summary>What the objectives of levels count on a table of Spider.</summary>
public readonly record struct TableCount(int Runs, int Revealed, int EmptyColumns, int LongestChain, int OrderedCards)
{
    /// <summary>
    /// Revealed is worked out from the face-down cards that are left: with 40 still hidden it is 44
    /// - 40 = 4.
    /// </summary>
    private const int HiddenAtStart = 44;

    public static TableCount Of(in SpiderBoard board)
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
                // The second card of a chain also brings in the first, so 9, 8, 7 adds 0 + 2 + 1 =
                // 3 and a lone card adds nothing.
                ordered += chain switch { < 2 => 0, 2 => 2, _ => 1 };
            }
        }
        return new(board.RunsCompleted, HiddenAtStart - hidden, empty, longest, ordered);
    }
}
