using Game.CardGame;
using Game.Spider;

namespace Content.Deals;

/// <summary>The book of deals that can be won, each with a way to do it: one file for each game and number of suits. Seeds
/// are tried one after the other, and a file goes on where it ends.</summary>
internal sealed class WinnableDeals
{
    private const int Threads = 2;
    private const int SeedsAtOnce = 50;
    private const int SearchWidth = 50; // finds most ways to win in a given time, if not one for each deal

    private static readonly int[] Haste = [40, 40, 25, 15]; // more suits need more patience

    private readonly SpiderRules rules;
    private readonly int suits;
    private readonly string path;
    private readonly List<SpiderWinnableDeal> deals;

    public WinnableDeals(SpiderRules rules, int suits)
    {
        this.rules = rules;
        this.suits = suits;
        path = $"content/{SpiderWinnableDeal.GetFileName(rules, suits)}";
        deals = File.Exists(path) ? [.. File.ReadLines(path).Select(SpiderWinnableDeal.TryParse).OfType<SpiderWinnableDeal>()] : [];
    }

    public IReadOnlyList<SpiderWinnableDeal> Deals => deals;

    /// <summary>Goes on until there are this many for each number of suits. It can be stopped at any time.</summary>
    public static void Fill(SpiderRules rules, int count)
    {
        WinnableDeals[] books = [.. Enumerable.Range(1, 4).Select(suits => new WinnableDeals(rules, suits))];
        while (books.MinBy(book => book.deals.Count) is { } shortest && shortest.deals.Count < count)
        {
            shortest.TryNextSeeds();
            Console.WriteLine(string.Join("  ", books.Select(book => $"{book.path}: {book.deals.Count}")));
        }
    }

    private void TryNextSeeds()
    {
        int seed = deals.Count == 0 ? 0 : deals[^1].seed + 1;
        SpiderWinnableDeal[] found;
        do
        {
            found = [.. ParallelEnumerable.Range(seed, SeedsAtOnce).AsOrdered().WithDegreeOfParallelism(Threads)
                .Select(Solve).OfType<SpiderWinnableDeal>()];
            seed += SeedsAtOnce;
        }
        while (found.Length == 0);
        deals.AddRange(found);
        File.AppendAllText(path, string.Concat(found.Select(deal => deal + "\n")));
    }

    private SpiderWinnableDeal? Solve(int seed)
    {
        SpiderBoard start = SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(seed, suits, rules == SpiderRules.Spiderette));
        bool isRestricted = rules == SpiderRules.Spider;
        if (new Solver(SearchWidth, isRestricted, Haste[suits - 1]).Solve(start) is not { } moves) return null;
        var deal = new SpiderWinnableDeal(seed, new Shortener(start, isRestricted).Shorten(moves));
        return RealGame.Wins(deal.CreateDeal(KDRDealBase.Type.Winning, default, rules, suits, isUnrestricted: false), deal.moves)
            ? deal : throw new InvalidOperationException($"The game refuses this solution with {suits} suits: {deal}");
    }
}
