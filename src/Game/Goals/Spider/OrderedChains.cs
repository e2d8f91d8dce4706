/*
 * Measures chains in the columns, counting only links the player made himself when the deal had a
 * head start. The flags of HeadStart are numbered column after column, so this walk must keep the
 * same order.
 */
namespace Game.Goals;

/// <summary>Face-up cards that lie on each other in falling ranks, whatever their suits.</summary>
/// <param name="Cards">In all chains of two or more.</param>
internal readonly record struct OrderedChains(int Longest, int Cards)
{
    public static OrderedChains Of(SpiderGameLogic game)
    {
        Span<bool> isPlaced = stackalloc bool[SpiderRules.MaxCards];
        if (game.HasHeadStart) HeadStart.MarkPlacedCards(game, isPlaced);
        else isPlaced.Fill(true);

        int longest = 0, cards = 0, number = 0;
        foreach (SpiderTableauCardStack column in game.tableaus)
        {
            int length = 0;
            KDRCard.Rank below = KDRCard.Rank.None;
            foreach (KDRCard card in column.cards)
            {
                // The counter stands first in the condition so that it advances for face-down
                // cards too.
                bool continues = isPlaced[number++] && card.rank + 1 == below;
                if (card.sideShown == KDRCard.Side.Back) continue;
                length = continues ? length + 1 : 1;
                below = card.rank;
                longest = Math.Max(longest, length);
                // The second card brings in the first: 9, 8, 7 adds 0, 2 and 1, together 3.
                if (length >= 2) cards += length == 2 ? 2 : 1;
            }
        }
        return new(longest, cards);
    }
}
