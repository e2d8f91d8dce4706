/*
 * Turns a seed into the text of a one-suit card order, and such a text into an unrestricted deal
 * of type Multi. Both methods use one suit, and must go on agreeing on it, because the games pass
 * the result of OrderOf to Create.
 */
using Game.CardGame;
using Game.Spider;

namespace Play;

public static class EncodedDeal
{
    /// <summary>One-suit Spider against others.</summary>
    public static SpiderDeal Create(string order)
    {
        var deal = new SpiderDeal(KDRDealBase.Type.Multi, default, SpiderRules.SPIDER_LAYOUT_ID, numSuits: 1, isUnrestricted: true);
        deal.LoadEncodedDealOrder(order);
        return deal;
    }

    public static string OrderOf(int seed) => string.Concat(SpiderDeal.CreateOrder(seed, numSuits: 1, isSpiderette: false).Select(card => card.ToEncodedString()));
}
