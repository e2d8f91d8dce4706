/*
 * Starts 2,000 tweens of mixed kinds, each on an image of its own, and then drives their manager
 * directly, without running frames of the game. Measure runs twice and only the second result is
 * printed, so the first pass takes the cost of compiling and of first allocations.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Machine;
using Engine.Widgets;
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
        for (int i = 0; i < Tweens; i++) Tween(i, game.Add(new Image())).Start();
        Measure(manager);
        var (milliseconds, bytes) = Measure(manager);
        Console.WriteLine($"{Tweens} tweens: {milliseconds:0.000} ms and {bytes} bytes a frame");
    }

    private static KDRTweenerBase Tween(int number, Image target)
    {
        // The number picks the easing in turn, wrapping round at the end of the enum.
        var easing = (KDRTweenerBase.TweenEasing)(number % Enum.GetValues<KDRTweenerBase.TweenEasing>().Length);
        const KDRTweenerBase.PlayStyle forEver = KDRTweenerBase.PlayStyle.PingPong;
        // Remainders 0 to 4 give one kind each and 5 to 7 all give a position tween, so of 2,000
        // there are 250 of each other kind and 750 of that.
        return (number % 8) switch
        {
            0 => new KDRScaleTweener(Vector3.One, new(2), target, false, 0.5f, easing: easing, style: forEver),
            1 => new KDRRotationTweener(Vector3.Zero, new(0, 0, 360), target, false, 0.5f, easing: easing, style: forEver),
            2 => new KDRCanvasGroupAlphaTweener(0, 1, target, 0.5f, easing: easing, style: forEver),
            3 => new KDRUIGraphicColorTweener(Color.Black, Color.White, target, 0.5f, easing: easing, style: forEver),
            4 => new KDRBezierCurvePositionTweener(Vector3.Zero, new(0, 100, 0), new(number, 0, 0), target, false, 0.5f, easing: easing, style: forEver),
            _ => new KDRPositionTweener(Vector3.Zero, new(number, 100, 0), target, false, 0.5f, easing: easing, style: forEver),
        };
    }

    private static (double Milliseconds, long Bytes) Measure(KDRTweenManager manager)
    {
        long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        // 2,000 steps of a sixtieth make about 33 seconds, many times a tween's half second, so
        // the tweens must keep playing back and forth to stay in the measurement.
        for (int i = 0; i < Frames; i++) manager.DoUpdate(new(1 / 60f, 1 / 60f));
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (milliseconds / Frames, (GC.GetAllocatedBytesForCurrentThread() - memory) / Frames);
    }
}
