/*
 * Lets the hint player try each Spiderette deal of the book 200 times, and writes one file for
 * each number of suits, with a share of wins per line in the order of the book.
 */
using System.Globalization;
using Game.Daily;
using Game.Spider;

namespace Content.Deals;

/// <summary>How often <see cref="HintPlayer"/> wins each Spiderette deal of the book.</summary>
internal static class WinRates
{
    private const int Tries = 200;

    public static void Write()
    {
        var player = new HintPlayer(isRestricted: false);
        for (int suits = 1; suits <= 4; suits++)
        {
            // Random numbers start from the deal's own seed, so a rate doesn't depend on the deals
            // before it.
            IEnumerable<double> rates = new WinnableDeals(SpiderRules.Spiderette, suits).Deals.Select(deal => player.ShareOfWins(
                SpiderBoard.Deal(SpiderRules.Spiderette, SpiderDeal.CreateOrder(deal.seed, suits, isSpiderette: true)), Tries, new Random(deal.seed)));
            File.WriteAllText($"content/{DealBook.GetWinRatesFileName(suits)}", string.Concat(rates.Select(rate => rate.ToString(CultureInfo.InvariantCulture) + "\n")));
        }
    }
}
