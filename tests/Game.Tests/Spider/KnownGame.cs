/*
 * Holds one complete game as text, which is parsed once into moves that tests play in full or in
 * slices. Seed, text and rules belong together: with another order of cards the moves no longer
 * fit.
 */
namespace Game.Tests.Spider;

/// <summary>A whole won game: one suit, seed 8.</summary>
internal static class KnownGame
{
    public const int Seed = 8;

    /// <summary>
    /// "4&gt;3:1" moves one card from column 4 to column 3, counted from 0, and "D" deals a row.
    /// </summary>
    public const string Text = "4>3:1 4>1:1 2>6:1 2>1:1 8>1:1 8>6:1 8>1:1 0>1:1 D 2>5:2 5>0:3 5>6:1 6>1:2 1>0:8 7>4:1 5>7:1 5>4:1 "
        + "5>1:1 0>5:1 0>4:1 1>0:2 6>9:3 6>8:1 5>4:2 4>8:6 6>4:1 1>6:1 4>5:2 2>4:1 2>1:1 2>1:1 1>2:3 1>5:1 2>5:3 8>5:7 1>3:1 "
        + "7>2:2 0>5:3 D 6>9:1 6>1:2 5>0:1 0>2:2 1>5:3 1>8:1 3>0:1 7>1:2 7>0:1 7>9:1 9>0:3 4>0:1 9>7:4 7>0:2 D 8>0:1 8>0:2 2>9:1 "
        + "8>2:1 8>7:1 6>2:1 8>4:1 7>1:5 3>2:1 3>2:2 3>0:2 3>2:1 3>2:1 6>2:1 3>4:1 9>2:2 9>6:1 3>9:1 9>3:2 9>7:1 9>3:1 4>3:3 "
        + "4>3:2 3>7:9 7>9:10 9>0:11 D 1>5:7 4>7:1 1>3:2 3>6:3 8>5:1 9>6:1 5>1:10 2>3:1 6>5:2 D 4>0:1 1>7:11 4>7:1 6>0:4 5>2:9 "
        + "6>2:1 3>0:1 0>3:7 0>9:1 3>8:8 8>7:9 9>7:2";

    public static readonly SpiderMove[] Moves = [.. Text.Split(' ').Select(Parse)];

    /// <summary>The same deal with its solution.</summary>
    public static SpiderDeal WinnableDeal()
    {
        List<KDRDealBase.CardRankSuit> order = SpiderDeal.CreateOrder(Seed, 1, isSpiderette: false);
        // The solution is written against a board dealt from the same order that is then loaded
        // into the deal, so both describe the same cards.
        var deal = new SpiderDeal(KDRDealBase.Type.Winning, default, SpiderRules.SPIDER_LAYOUT_ID, 1, isUnrestricted: true)
        {
            solution = SpiderSolution.Write(SpiderBoard.Deal(SpiderRules.Spider, order), Moves),
        };
        deal.LoadEncodedDealOrder(string.Concat(order.Select(card => card.ToEncodedString())));
        return deal;
    }

    private static SpiderMove Parse(string move)
    {
        if (move == "D") return SpiderMove.Deal;
        string[] parts = move.Split('>', ':');
        return new(int.Parse(parts[0]), int.Parse(parts[1]), int.Parse(parts[2]));
    }
}
