namespace Game.Winning;

/// <summary>The cards that stand for the 52 of a standard deck, by the names that figures give them.</summary>
internal sealed class ModelDeck(KDRCard[] cards)
{
    private const string SuitLetters = "sdch";

    /// <summary>Null when the deck lacks a rank.</summary>
    public static ModelDeck? Of(KDRDeck deck) =>
        deck.GetModelDeck().OfType<KDRCard>().ToArray() is { Length: KDRDeck.NUM_CARDS_IN_STANDARD_DECK } cards ? new(cards) : null;

    /// <summary>Figures are lenient with their numbers.</summary>
    public static float NumberOrZero(string? text) => float.TryParse(text, out float number) && float.IsFinite(number) ? number : 0;

    /// <param name="name">Begins with a rank from 1 to 13 and the letter of a suit.</param>
    /// <exception cref="FormatException">It doesn't.</exception>
    public KDRCard Find(string name, int rankLength)
    {
        int suit = name.Length > rankLength ? SuitLetters.IndexOf(name[rankLength]) : -1;
        if (suit < 0 || !int.TryParse(name.AsSpan(0, rankLength), out int rank) || rank < 1 || rank > KDRCard.allRanks.Length)
            throw new FormatException($"'{name}' names no card");
        return cards[KDRDeck.GetCardIndexForStandardDeck((KDRCard.Rank)rank, KDRCard.allSuits[suit])];
    }
}
