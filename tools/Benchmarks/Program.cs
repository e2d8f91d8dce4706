using Benchmarks;

TweenBenchmark.Run();
SoundBenchmark.Run();
SaveBenchmark.Run();
SpiderBenchmark.Run();
return 0;
