namespace Game.Winning;

/// <summary>Piles for cards to spring from, where those of the table won't do. Each has its bottom card first.</summary>
internal static class SuitPiles
{
    public const float CARD_Z_OFFSET = 0.01f;

    /// <summary>One of each suit, with the king on top: in a column at the right, or in a row at the top of an upright window.</summary>
    public static KDRCard[][] Lay(ShowTable table)
    {
        KDRCard[][] piles = [.. table.deck.GetModelDeck().OfType<KDRCard>().Chunk(KDRCard.allRanks.Length)];
        (Rect window, float w, float h) = (table.screenRect, table.cardRect.Width, table.cardRect.Height);
        for (int i = 0; i < piles.Length; i++)
        {
            Vector2 place = window.Height < window.Width
                ? new(window.Right - 1.5f * w, (i - 1) * h) : new(window.Centre.X + (i - 1) * w, table.playfieldRect.Top - h);
            foreach (KDRCard card in piles[i]) card.LocalPosition = new(place, -CARD_Z_OFFSET * (int)card.rank);
        }
        return piles;
    }

    /// <summary>The top card of each pile, then the next one of each, and so on.</summary>
    public static IEnumerable<KDRCard> FromTheTop(KDRCard[][] piles) =>
        piles.SelectMany(pile => pile.Index()).OrderByDescending(card => card.Index).Select(card => card.Item);
}
