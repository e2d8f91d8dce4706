using Benchmarks;

TweenBenchmark.Run();
SaveBenchmark.Run();
SpiderBenchmark.Run();
return 0;
