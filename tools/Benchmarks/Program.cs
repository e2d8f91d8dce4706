/*
 * Runs the benchmarks named as arguments, or all of them if there are none, then prints the limits
 * they have measured.
 */
using Benchmarks;
using Benchmarks.Year;

// These special modes must be recognised before the names are checked, which would reject them.
// Each ends the program with its own exit code.
if (args is [StartBenchmark.Argument, var kind]) return StartBenchmark.Start(kind);
if (args is [ScreensBenchmark.Argument]) return ScreensBenchmark.Tour();
if (args is [CollectionStress.Argument]) return CollectionStress.Run();
if (args is [YearOfPlay.Argument, .. var options]) return YearOfPlay.Run(options);

(string Name, Action Run)[] all =
[
    ("start", StartBenchmark.Run),
    ("screens", ScreensBenchmark.Run),
    ("frame", FrameBenchmark.Run),
    ("tweens", TweenBenchmark.Run),
    ("sound", SoundBenchmark.Run),
    ("widgets", WidgetBenchmark.Run),
    ("save", SaveBenchmark.Run),
    ("rules", SpiderBenchmark.Run),
    ("goals", GoalsBenchmark.Run),
    ("solver", SolverBenchmark.Run),
    ("hints", HintsBenchmark.Run),
    ("table", TableBenchmark.Run),
    ("winning", WinningBenchmark.Run),
    ("map", MapBenchmark.Run),
];
if (args.Except(all.Select(benchmark => benchmark.Name)).Any())
{
    Console.WriteLine($"Measures all, or those that are named: {string.Join(' ', all.Select(benchmark => benchmark.Name))}");
    return 2;
}
// The order is that of the list, not of the arguments, and a name given twice runs once.
foreach ((string name, Action run) in all)
    if (args.Length == 0 || args.Contains(name)) run();
Limit.PrintMeasured();
return 0;
