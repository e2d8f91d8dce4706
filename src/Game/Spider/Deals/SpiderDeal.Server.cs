namespace Game.Spider;

// Deals as a server tells them.
public sealed partial class SpiderDeal
{
    // the rules of a deal as one number: the suits less one, and these
    private const int UnrestrictedBit = 4, SpideretteBit = 8, RuleVariants = 16;

    /// <summary>The share of players who have won it, from 0 to 1; 0 when nobody knows.</summary>
    public float winningPercentage { get; set; }

    /// <summary>A daily challenge is never Spiderette.</summary>
    /// <param name="dealTypeIndex">Names the rules; an unknown number leaves those that the player has chosen.</param>
    /// <param name="deck">An encoded order with the server's numbers for the suits.</param>
    public static SpiderDeal CreateServerDeal(Type type, DateTime date, int dealTypeIndex, string deck, int gameId, string solution)
    {
        (int numSuits, bool isUnrestricted, bool isSpiderette) = dealTypeIndex is >= 0 and < RuleVariants
            ? (dealTypeIndex % UnrestrictedBit + 1, (dealTypeIndex & UnrestrictedBit) != 0, (dealTypeIndex & SpideretteBit) != 0)
            : (Settings.numSuitsOptionDesired, Settings.unrestrictedDealOption, GameLogic.nextDealIsSpiderette);
        int layoutId = SpiderRules.GetLayoutId(isSpiderette && type != Type.Daily);
        var deal = new SpiderDeal(type, date, layoutId, numSuits, isUnrestricted) { gameId = gameId, solution = solution };
        deal.LoadEncodedDealOrderWithoutValidation(deck);
        List<CardRankSuit> order = deal.cardOrderList;
        for (int i = 0; i < order.Count; i++) order[i] = order[i] with { suit = ConvertSuitFromServer((int)order[i].suit) };
        deal.ValidateAndReplaceDealOrder();
        return deal;
    }

    public static KDRCard.Suit ConvertSuitFromServer(int origSuit) => origSuit switch
    {
        2 => KDRCard.Suit.Hearts,
        3 => KDRCard.Suit.Clubs,
        4 => KDRCard.Suit.Diamonds,
        _ => KDRCard.Suit.Spades,
    };
}
