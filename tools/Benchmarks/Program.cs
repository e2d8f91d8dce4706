using Benchmarks;

if (args is [StartBenchmark.Argument, var kind]) return StartBenchmark.ShowFirstPicture(kind);

StartBenchmark.Run();
FrameBenchmark.Run();
TweenBenchmark.Run();
SoundBenchmark.Run();
WidgetBenchmark.Run();
SaveBenchmark.Run();
SpiderBenchmark.Run();
return 0;
