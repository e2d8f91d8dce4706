namespace Game.Winning;

/// <summary>Piles for cards to spring from, where those of the table won't do. Each has its bottom card first.</summary>
internal static class SuitPiles
{
    public const float CARD_Z_OFFSET = 0.01f;

    /// <summary>One of each suit, with the king on top.</summary>
    public static KDRCard[][] Of(KDRDeck deck) => [.. deck.GetModelDeck().OfType<KDRCard>().Chunk(KDRCard.allRanks.Length)];

    /// <summary>In a column at the right, or in a row at the top of an upright window.</summary>
    public static void Lay(KDRCard[][] piles, ShowTable table)
    {
        (Rect room, float w, float h) = (table.playfieldRect, table.cardRect.Width, table.cardRect.Height);
        for (int i = 0; i < piles.Length; i++)
        {
            float fromMiddle = i - (piles.Length - 1) / 2f;
            Vector2 place = room.Height < room.Width
                ? new(room.Right - w, room.Centre.Y + fromMiddle * h) : new(room.Centre.X + fromMiddle * w, room.Top - h);
            foreach (KDRCard card in piles[i]) card.LocalPosition = new(place, -CARD_Z_OFFSET * (int)card.rank);
        }
    }

    /// <summary>The top card of each pile, then the next one of each, and so on.</summary>
    public static IEnumerable<KDRCard> FromTheTop(KDRCard[][] piles) =>
        piles.SelectMany(pile => pile.Index()).OrderByDescending(card => card.Index).Select(card => card.Item);
}
