using Game.Spider;

namespace Benchmarks;

/// <summary>Where somebody gets who always follows the first hint. It must never be a table that he had before; and when he is
/// told that no useful moves are left, that should be true.</summary>
internal static class HintsBenchmark
{
    private const int Deals = 1500; // of each kind, every second one with restricted dealing
    private const int MostMovesTried = 300_000; // in the search for a way on
    private const int SearchWidth = 100;

    public static void Run()
    {
        foreach (int suits in (int[])[1, 2, 4])
        {
            Measure(SpiderRules.Spider, suits);
            Measure(SpiderRules.Spiderette, suits);
        }
    }

    private static void Measure(SpiderRules rules, int suits)
    {
        bool isSpiderette = rules == SpiderRules.Spiderette;
        int circles = 0, told = 0, tooEarly = 0, winnable = 0;
        for (int seed = 0; seed < Deals; seed++)
        {
            bool isRestricted = !isSpiderette && seed % 2 == 1;
            var follower = new HintFollower(isRestricted, new Random(seed));
            SpiderBoard end = follower.Play(SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(seed, suits, isSpiderette)));
            if (follower.HasComeBack) circles++;
            if (follower.HasComeBack || end.IsWon) continue;
            told++;
            if (!SpiderLookAhead.TryFindWay(in end, earlier: [], MostMovesTried, out _)) continue;
            tooEarly++;
            if (new Solver(SearchWidth, isRestricted, haste: 0).Solve(end) is not null) winnable++;
        }
        Console.WriteLine($"{(isSpiderette ? "Spiderette" : "Spider")}, suits {suits}: of {Deals} games {circles} came back to an earlier table; "
            + $"of {told} without useful moves, {tooEarly} could still turn a card or complete a run, and {winnable} be won");
    }
}
