namespace Game.CardGame;

// Whoever lays cards out takes them from a pool, so that each of two equal cards is used once.
public sealed partial class KDRDeck
{
    public const int NUM_CARDS_IN_STANDARD_DECK = 52;

    private readonly List<KDRCard> myInitializingCardMapping = [];

    /// <summary>From 0 for the ace of spades to 51 for the king of hearts.</summary>
    public static int GetCardIndexForStandardDeck(KDRCard.Rank rank, KDRCard.Suit suit) =>
        (suit - KDRCard.Suit.Spades) * KDRCard.allRanks.Length + (rank - KDRCard.Rank.Ace);

    /// <summary>Puts all cards back into the pool from which a new lay-out takes them.</summary>
    public void ResetInitializingCardMapping()
    {
        myInitializingCardMapping.Clear();
        myInitializingCardMapping.AddRange(myCards);
    }

    /// <summary>Takes a card out of the pool; null when no such card is left.</summary>
    public KDRCard? GetCardFromInitializingCardMapping(KDRCard.Rank rank, KDRCard.Suit suit) => Take(card => card.Equals(rank, suit));

    public KDRCard? GetCardFromInitializingCardMappingByRank(KDRCard.Rank rank) => Take(card => card.rank == rank);

    /// <summary>One card for each place of a standard deck. Where the suit is missing, one of the same colour stands in, then
    /// any. The pool is filled anew before, and holds the other cards afterwards.</summary>
    public List<KDRCard?> GetModelDeck()
    {
        ResetInitializingCardMapping();
        return [.. from suit in KDRCard.allSuits from rank in KDRCard.allRanks select TakeMostSimilar(rank, suit)];
    }

    private KDRCard? TakeMostSimilar(KDRCard.Rank rank, KDRCard.Suit suit)
    {
        KDRCard? found = GetCardFromInitializingCardMapping(rank, suit)
            ?? Take(card => card.rank == rank && card.suitColor == KDRCard.GetStandardColorForSuit(suit))
            ?? GetCardFromInitializingCardMappingByRank(rank);
        if (found is null) KDRLogger.LogErrorFormat("Deck does not contain a card of {0} rank.", rank);
        return found;
    }

    private KDRCard? Take(Predicate<KDRCard> isWanted)
    {
        KDRCard? card = myInitializingCardMapping.Find(isWanted);
        if (card is not null) myInitializingCardMapping.Remove(card);
        return card;
    }
}
