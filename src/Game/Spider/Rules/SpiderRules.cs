namespace Game.Spider;

/// <summary>What differs between Spider and Spiderette, and how each deals its cards. Knows no running game.</summary>
public sealed class SpiderRules
{
    public const int SPIDER_LAYOUT_ID = 1;
    public const int SPIDERETTE_LAYOUT_ID = 2;
    public const int NUM_CARDS_IN_RUN = 13;

    /// <summary>On the table, with those that Spiderette leaves aside.</summary>
    public const int MaxCards = 8 * NUM_CARDS_IN_RUN;

    public static readonly SpiderRules Spider = new()
    {
        LayoutId = SPIDER_LAYOUT_ID, Columns = 10, Foundations = 8, StockCards = 50, CardsInColumns = 54,
    };

    public static readonly SpiderRules Spiderette = new()
    {
        LayoutId = SPIDERETTE_LAYOUT_ID, Columns = 7, Foundations = 4, StockCards = 24, CardsInColumns = 28,
    };

    // one entry for each block of thirteen cards; Spiderette plays with the first four blocks
    private static readonly KDRCard.Suit[][] SuitSets =
    [
        Repeat(KDRCard.Suit.Spades),
        Repeat(KDRCard.Suit.Spades, KDRCard.Suit.Hearts),
        Repeat(KDRCard.Suit.Hearts, KDRCard.Suit.Clubs, KDRCard.Suit.Spades),
        Repeat(KDRCard.Suit.Hearts, KDRCard.Suit.Clubs, KDRCard.Suit.Diamonds, KDRCard.Suit.Spades),
    ];

    public required int LayoutId { get; init; }
    public required int Columns { get; init; }
    public required int Foundations { get; init; }
    public required int StockCards { get; init; }

    /// <summary>How many cards a deal lays into the columns.</summary>
    public required int CardsInColumns { get; init; }

    // the table's stacks: first the columns, then the foundations, the stock, and last the cards that are not played with
    public int FirstFoundationIndex => Columns;
    public int StockIndex => Columns + Foundations;

    /// <summary>Rows that a full stock gives; Spiderette's last one has only three cards.</summary>
    public int totalNumMiniDeals => RowsIn(StockCards);

    public static int GetLayoutId(bool isSpiderette) => isSpiderette ? SPIDERETTE_LAYOUT_ID : SPIDER_LAYOUT_ID;

    public static SpiderRules ForLayout(int layoutId) => layoutId == SPIDERETTE_LAYOUT_ID ? Spiderette : Spider;

    /// <summary>Always the same array for the same number of suits; null for numbers outside 1 to 4.</summary>
    public static KDRCard.Suit[]? GetSuits(int numberOfSuits) => SuitSets.GetIndexOrDefault(numberOfSuits - 1);

    public int RowsIn(int stockCards) => (stockCards + Columns - 1) / Columns;

    /// <summary>Where the card at this place of the deal's order goes, and whether it shows its face.</summary>
    public (int Column, bool IsFaceUp) PlaceOf(int cardIndex)
    {
        if (LayoutId == SPIDER_LAYOUT_ID) return (cardIndex % Columns, cardIndex >= CardsInColumns - Columns);

        // stairs: each row begins one column further right, and its first card is the top of that column
        int row = 0;
        while (cardIndex >= Columns - row)
        {
            cardIndex -= Columns - row;
            row++;
        }
        return (row + cardIndex, cardIndex == 0);
    }

    private static KDRCard.Suit[] Repeat(params ReadOnlySpan<KDRCard.Suit> suits)
    {
        var set = new KDRCard.Suit[8];
        for (int i = 0; i < set.Length; i++) set[i] = suits[i % suits.Length];
        return set;
    }
}
