/*
 * Makes, reads and checks the order of a deal's cards. CreateOrder derives it from a seed, while
 * LoadEncodedDealOrder reads it from text and then has a faulty Spiderette order replaced by a
 * seeded one. All work in blocks, a block being one suit in every rank, and share cardOrderList.
 * Layout and number of suits must be set before an order is checked, as they decide which cards
 * belong in it.
 */
namespace Game.Spider;

public sealed partial class SpiderDeal
{
    private const int BlocksInSpiderette = 4;

    /// <summary>The cards that a seed gives, always the same. Needs no running game.</summary>
    public static List<CardRankSuit> CreateOrder(int seed, int numSuits, bool isSpiderette)
    {
        KDRCard.Suit[] suits = SpiderRules.GetSuits(numSuits) ?? throw new ArgumentException($"{numSuits} suits");
        // Spiderette plays only the first 52 cards, so only four blocks are shuffled. The others
        // follow after the shuffle; added earlier, they would mix into the cards in play. For
        // Spider nothing is left to add.
        int shuffledBlocks = isSpiderette ? BlocksInSpiderette : suits.Length;
        var order = new List<CardRankSuit>(suits.Length * KDRCard.allRanks.Length);
        AddBlocks(order, suits.AsSpan(0, shuffledBlocks));
        order.Shuffle(seed);
        AddBlocks(order, suits.AsSpan(shuffledBlocks));
        return order;
    }

    /// <summary>All cards of the deck are in the order, once each.</summary>
    public bool HasWholeDeck()
    {
        if (SpiderRules.GetSuits(numSuits) is not { } suits) return false;
        List<CardRankSuit> deck = [];
        AddBlocks(deck, suits);
        // Both sides are sorted, so position doesn't matter but number does: a missing, extra or
        // doubled card makes the result false. CanNewGameBeDealt refuses such a deal.
        return Sorted(deck).SequenceEqual(Sorted(cardOrderList.Select((card, i) => card with { suit = SpiderPlayfield.GetRemappedSuit(this, i) })));

        static IEnumerable<CardRankSuit> Sorted(IEnumerable<CardRankSuit> cards) => cards.OrderBy(card => card.suit).ThenBy(card => card.rank);
    }

    public override void LoadEncodedDealOrder(string encoded)
    {
        LoadEncodedDealOrderWithoutValidation(encoded);
        ValidateAndReplaceDealOrder();
    }

    /// <summary>Accepts 52 or 104 cards, written with two characters each, or with three of which the last means nothing.</summary>
    private void LoadEncodedDealOrderWithoutValidation(string encoded)
    {
        cardOrderList.Clear();
        string cards = encoded.Replace(" ", "");
        // 52 or 104 cards times two or three characters. Any other length leaves the order empty,
        // which HasWholeDeck rejects later.
        if (cards.Length is not (104 or 156 or 208 or 312))
        {
            KDRLogger.LogError("LoadEncodedDealOrder deal string has incorrect number of items: " + encoded);
            return;
        }
        // Only the lengths for three characters divide by 3: 156 / 3 = 52, but 208 leaves 1.
        int charactersPerCard = cards.Length % 3 == 0 ? 3 : 2;
        for (int i = 0; i < cards.Length; i += charactersPerCard) cardOrderList.Add(new(cards[i], cards[i + 1]));
    }

    /// <summary>False when the order had to be replaced.</summary>
    private bool ValidateAndReplaceDealOrder()
    {
        // An empty order counts as valid here, so a text that couldn't be read isn't replaced.
        if (!isSpiderette || cardOrderList.Count == 0) return true;
        KDRCard.Suit[] suits = SpiderRules.GetSuits(numSuits)!;
        // An order of just the 52 cards in play gets the four unplayed blocks, to reach the whole
        // deck.
        if (cardOrderList.Count == BlocksInSpiderette * KDRCard.allRanks.Length)
            AddBlocks(cardOrderList, suits.AsSpan(BlocksInSpiderette));
        if (IsValidSpideretteDeal(cardOrderList, suits)) return true;

        KDRLogger.LogError("LoadEncodedDealOrder deal string has a deal for a non spiderette game despite being set to "
            + "spiderette game mode.\nReturning a random Spiderette deal instead.");
        cardOrderList.Clear();
        cardOrderList.AddRange(CreateOrder(randomSeed, numSuits, isSpiderette: true));
        return false;
    }

    /// <summary>Each rank must come four times among the cards in play, and each suit as often as it should.</summary>
    private static bool IsValidSpideretteDeal(List<CardRankSuit> order, KDRCard.Suit[] suits)
    {
        int cardsInPlay = BlocksInSpiderette * KDRCard.allRanks.Length;
        if (order.Count < cardsInPlay) return false;
        List<CardRankSuit> played = order[..cardsInPlay];
        ReadOnlySpan<KDRCard.Suit> suitsInPlay = suits.AsSpan(0, BlocksInSpiderette);
        foreach (KDRCard.Rank rank in KDRCard.allRanks)
            if (played.Count(card => card.rank == rank) != BlocksInSpiderette) return false;
        // A suit that fills two of the four blocks must come 2 * 13 = 26 times. Pairs of rank and
        // suit aren't compared here; HasWholeDeck does that.
        foreach (KDRCard.Suit suit in suitsInPlay)
            if (played.Count(card => card.suit == suit) != suitsInPlay.Count(suit) * KDRCard.allRanks.Length) return false;
        return true;
    }

    private static void AddBlocks(List<CardRankSuit> order, ReadOnlySpan<KDRCard.Suit> suits)
    {
        foreach (KDRCard.Suit suit in suits)
            foreach (KDRCard.Rank rank in KDRCard.allRanks) order.Add(new(rank, suit));
    }
}
