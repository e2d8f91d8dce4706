/*
 * Lets the solver work through the same 20 seeds for both sets of rules with one to four suits,
 * and prints its speed and its wins.
 */
using System.Diagnostics;
using Game.Spider;

namespace Benchmarks;

/// <summary>Deals that the solver works through and wins in a minute, on one thread.</summary>
internal static class SolverBenchmark
{
    private const int Deals = 20;

    public static void Run()
    {
        foreach (SpiderRules rules in new[] { SpiderRules.Spider, SpiderRules.Spiderette })
            for (int suits = 1; suits <= 4; suits++) Measure(rules, suits);
    }

    private static void Measure(SpiderRules rules, int suits)
    {
        bool isSpiderette = rules == SpiderRules.Spiderette;
        var solver = new Solver(width: 100, isRestricted: !isSpiderette, haste: 20);
        int won = 0, moves = 0;
        long start = Stopwatch.GetTimestamp();
        for (int seed = 0; seed < Deals; seed++)
        {
            // A deal without a solution still counts in the time and in the deals a minute.
            if (solver.Solve(SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(seed, suits, isSpiderette))) is not { } way) continue;
            won++;
            moves += way.Count;
        }
        double minutes = Stopwatch.GetElapsedTime(start).TotalMinutes;
        // 20 deals in half a minute, 15 of them won, print as 40 and 30. Math.Max avoids a
        // division by zero when none is won.
        Console.WriteLine($"{(isSpiderette ? "Spiderette" : "Spider")}, suits {suits}: {Deals / minutes:0} deals a minute, "
            + $"{won / minutes:0} of them won, in {moves / Math.Max(1, won)} moves");
    }
}
