using Benchmarks;

TweenBenchmark.Run();
SaveBenchmark.Run();
return 0;
