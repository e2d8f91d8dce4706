using Benchmarks;

TweenBenchmark.Run();
return 0;
