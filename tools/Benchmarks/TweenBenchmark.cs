using System.Diagnostics;
using System.Numerics;
using Engine.Machine;
using Engine.Scene;
using Game.EngineServices;

namespace Benchmarks;

/// <summary>What 2,000 running tweens cost a frame, in time and in memory.</summary>
internal static class TweenBenchmark
{
    private const int Tweens = 2000, Frames = 2000;

    public static void Run()
    {
        using var game = new HeadlessGame();
        var manager = game.Add(new KDRTweenManager());
        KDRTweenerBase.TweenEasing[] easings = Enum.GetValues<KDRTweenerBase.TweenEasing>();
        for (int i = 0; i < Tweens; i++)
        {
            var node = game.Add(new Node());
            new KDRPositionTweener(Vector3.Zero, new(i, 100, 0), node, false, 0.5f, easing: easings[i % easings.Length],
                style: KDRTweenerBase.PlayStyle.PingPong).Start();
        }
        Measure(manager);
        var (milliseconds, bytes) = Measure(manager);
        Console.WriteLine($"{Tweens} tweens: {milliseconds:0.000} ms and {bytes} bytes a frame");
    }

    private static (double Milliseconds, long Bytes) Measure(KDRTweenManager manager)
    {
        long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Frames; i++) manager.DoUpdate(new(1 / 60f, 1 / 60f));
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (milliseconds / Frames, (GC.GetAllocatedBytesForCurrentThread() - memory) / Frames);
    }
}
