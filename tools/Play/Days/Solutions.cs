/*
 * Gives the moves that lead from the present table to a win. A known solution comes from the
 * travel event's level or from the file of winnable deals, and is replayed from the start of the
 * deal until its board equals the table. If the player has left that path, or nothing is known, a
 * solver searches from the table instead.
 */
using Game.Events;
using Game.Spider;

namespace Play.Days;

/// <summary>Finds a way to win the game on the table: the one that is known for its deal, or else one by a short search.</summary>
public sealed class Solutions
{
    private const int SearchWidth = 12, Haste = 40, MostSuitsSearched = 2;

    /// <summary>
    /// By path of the file, so that each is read only once.
    /// </summary>
    private readonly Dictionary<string, Dictionary<ulong, SpiderWinnableDeal>> books = [];

    /// <summary>Null when none is found.</summary>
    public List<SpiderMove>? Find(SpiderGameLogic logic)
    {
        SpiderDeal deal = logic.currDeal!;
        SpiderBoard table = SpiderBoard.Read(logic.tableaus, logic.stock), start = SpiderBoard.Deal(deal.Rules, deal.cardOrderList);
        List<SpiderMove> known = [.. FindKnown(logic, start) ?? []];
        // The boards are compared before each move. If the table matches after three of 100 known
        // moves, the remaining 97 are returned.
        for (int played = 0; played < known.Count; start.Play(known[played++]))
            if (start.Fingerprint == table.Fingerprint) return known[played..];
        // Deals of three or four suits aren't searched, so they give null here.
        return deal.numSuits > MostSuitsSearched ? null : new Solver(SearchWidth, isRestricted: !deal.isSpiderette, Haste).Solve(table);
    }

    private IReadOnlyList<SpiderMove>? FindKnown(SpiderGameLogic logic, SpiderBoard start) =>
        logic.eventLevel?.currentDealObjective is KDRTravelEventDealObjective journey
            ? TravelSolution.Check(start, TravelSolution.Read(journey.solutionStringValue))
            : BookFor(logic.currDeal!).GetValueOrDefault(start.Fingerprint)?.moves;

    private Dictionary<ulong, SpiderWinnableDeal> BookFor(SpiderDeal deal)
    {
        string file = Path.Combine(AppContext.BaseDirectory, "content", SpiderWinnableDeal.GetFileName(deal.Rules, deal.numSuits));
        if (books.TryGetValue(file, out var book)) return book;
        books[file] = book = [];
        // Deals each seed again to get the fingerprint that Find will look up. Lines that can't be
        // parsed are skipped.
        foreach (SpiderWinnableDeal line in File.ReadLines(file).Select(SpiderWinnableDeal.TryParse).OfType<SpiderWinnableDeal>())
            book[SpiderBoard.Deal(deal.Rules, SpiderDeal.CreateOrder(line.seed, deal.numSuits, deal.isSpiderette)).Fingerprint] = line;
        return book;
    }
}
