using Benchmarks;

if (args is [StartBenchmark.Argument, var kind]) return StartBenchmark.Start(kind);
if (args is [LongPlay.Argument, var deals]) return LongPlay.Run(deals);

StartBenchmark.Run();
FrameBenchmark.Run();
TweenBenchmark.Run();
SoundBenchmark.Run();
WidgetBenchmark.Run();
SaveBenchmark.Run();
SpiderBenchmark.Run();
SolverBenchmark.Run();
TableBenchmark.Run();
WinningBenchmark.Run();
return 0;
