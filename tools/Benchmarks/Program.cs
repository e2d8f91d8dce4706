using Benchmarks;

if (args is [StartBenchmark.Argument, var kind]) return StartBenchmark.Start(kind);
if (args is [LongPlay.Argument, var deals]) return LongPlay.Run(deals);
if (args is [SaveBenchmark.Argument]) return SaveBenchmark.Run();
if (args is [MapBenchmark.Argument]) return MapBenchmark.Run();
if (args is [GoalsBenchmark.Argument]) return GoalsBenchmark.Run();
if (args is [WinningBenchmark.Argument]) return WinningBenchmark.Run();

StartBenchmark.Run();
FrameBenchmark.Run();
TweenBenchmark.Run();
SoundBenchmark.Run();
WidgetBenchmark.Run();
SaveBenchmark.Run();
SpiderBenchmark.Run();
GoalsBenchmark.Run();
SolverBenchmark.Run();
TableBenchmark.Run();
WinningBenchmark.Run();
MapBenchmark.Run();
return 0;
