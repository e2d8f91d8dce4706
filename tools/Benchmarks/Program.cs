using Benchmarks;

TweenBenchmark.Run();
SpiderBenchmark.Run();
return 0;
