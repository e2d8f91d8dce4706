namespace Game.CardGame;

/// <summary>Owns every card of the table and hands them out when a deal or a saved game is laid.</summary>
public sealed class KDRDeck : Node
{
    private readonly List<KDRCard> myInitializingCardMapping = [];
    private KDRCard.Suit[]? configuredSuits;

    /// <summary>Suit by suit in the order of the suit list, each from Ace to King.</summary>
    public List<KDRCard> myCards { get; } = [];

    /// <summary>Makes the cards anew: thirteen for every entry of the list.</summary>
    public void RebuildDeck(KDRCard.Suit[] suits)
    {
        if (ReferenceEquals(suits, configuredSuits)) return;
        foreach (KDRCard card in myCards) card.Destroy();
        myCards.Clear();
        foreach (KDRCard.Suit suit in suits)
        {
            foreach (KDRCard.Rank rank in KDRCard.allRanks) myCards.Add(CreateCard(rank, suit));
        }
        configuredSuits = suits;
    }

    /// <summary>Gives the same cards the suits of another list of the same length.</summary>
    public void RepurposeCardsInTheDeckToNewSuits(KDRCard.Suit[] suits)
    {
        if (ReferenceEquals(suits, configuredSuits)) return;
        if (myCards.Count == 0)
        {
            KDRLogger.LogError("CRITICAL ERROR - RepurposeCardsInTheDeckToNewSuit called without any cards in the deck.");
            return;
        }
        for (int i = 0; i < myCards.Count; i++)
        {
            KDRCard.Rank rank = KDRCard.allRanks[i % KDRCard.allRanks.Length];
            KDRCard.Suit suit = suits[i / KDRCard.allRanks.Length];
            myCards[i].SetRankAndSuit(rank, suit);
            myCards[i].Name = CardName(rank, suit);
        }
        configuredSuits = suits;
    }

    /// <summary>Puts all cards back into the pool from which a new lay-out takes them.</summary>
    public void ResetInitializingCardMapping()
    {
        myInitializingCardMapping.Clear();
        myInitializingCardMapping.AddRange(myCards);
    }

    /// <summary>Takes a card out of the pool; null when no such card is left.</summary>
    public KDRCard? GetCardFromInitializingCardMapping(KDRCard.Rank rank, KDRCard.Suit suit)
    {
        for (int i = 0; i < myInitializingCardMapping.Count; i++)
        {
            KDRCard card = myInitializingCardMapping[i];
            if (!card.Equals(rank, suit)) continue;
            myInitializingCardMapping.RemoveAt(i);
            return card;
        }
        return null;
    }

    public void SetCardsVisiblity(bool visible)
    {
        foreach (KDRCard card in myCards) card.SetVisibility(visible, alsoSetShadowVisibility: true);
    }

    /// <summary>Restores the order in which cards at the same depth are drawn, after they were away.</summary>
    public void ReorderCardsInHierarchy()
    {
        foreach (KDRCard card in myCards) card.MoveToFront();
    }

    private KDRCard CreateCard(KDRCard.Rank rank, KDRCard.Suit suit)
    {
        KDRCard card = Add(new KDRCard { Name = CardName(rank, suit) });
        card.Init(rank, suit);
        return card;
    }

    private static string CardName(KDRCard.Rank rank, KDRCard.Suit suit) => $"Card_{rank}_Of_{suit}";
}
