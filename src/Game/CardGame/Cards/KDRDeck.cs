namespace Game.CardGame;

/// <summary>Owns every card of the table and hands them out when a deal or a saved game is laid.</summary>
public sealed partial class KDRDeck : Node
{
    private KDRCard.Suit[]? configuredSuits;

    /// <summary>Suit by suit in the order of the suit list, each in the order of the rank list.</summary>
    public List<KDRCard> myCards { get; } = [];

    /// <summary>Makes the cards anew: one of each rank for every entry of the suit list.</summary>
    /// <param name="ranks">Null stands for Ace to King.</param>
    public void RebuildDeck(KDRCard.Suit[] suits, KDRCard.Rank[]? ranks = null)
    {
        if (ReferenceEquals(suits, configuredSuits)) return;
        foreach (KDRCard card in myCards) card.Destroy();
        myCards.Clear();
        foreach (KDRCard.Suit suit in suits)
        {
            foreach (KDRCard.Rank rank in ranks ?? KDRCard.allRanks) myCards.Add(CreateCard(rank, suit));
        }
        configuredSuits = suits;
    }

    /// <summary>Gives the same cards the suits of another list of the same length.</summary>
    public void RepurposeCardsInTheDeckToNewSuits(KDRCard.Suit[] suits, KDRCard.Rank[]? ranks = null)
    {
        if (ReferenceEquals(suits, configuredSuits)) return;
        if (myCards.Count == 0)
        {
            KDRLogger.LogError("CRITICAL ERROR - RepurposeCardsInTheDeckToNewSuit called without any cards in the deck.");
            return;
        }
        ranks ??= KDRCard.allRanks;
        for (int i = 0; i < myCards.Count; i++)
        {
            (KDRCard.Rank rank, KDRCard.Suit suit) = (ranks[i % ranks.Length], suits[i / ranks.Length]);
            myCards[i].SetRankAndSuit(rank, suit);
            myCards[i].Name = CardName(rank, suit);
        }
        configuredSuits = suits;
    }

    /// <summary>The first one of its kind; null when the deck has none.</summary>
    public KDRCard? GetCard(KDRCard.Rank rank, KDRCard.Suit suit) => myCards.Find(card => card.Equals(rank, suit));

    /// <summary>Equal cards change places in the list, so that those of one pile stand together where those of one run do.</summary>
    public void GatherPiles(IEnumerable<KDRCardStack> piles)
    {
        var equalCards = piles.SelectMany(pile => pile.cards).Union(myCards)
            .GroupBy(card => (card.rank, card.suit)).ToDictionary(group => group.Key, group => new Queue<KDRCard>(group));
        for (int i = 0; i < myCards.Count; i++) myCards[i] = equalCards[(myCards[i].rank, myCards[i].suit)].Dequeue();
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        foreach (KDRCard card in myCards) card.DoUpdate(timeVals);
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
