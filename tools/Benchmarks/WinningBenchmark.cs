using System.Diagnostics;
using Engine.Desktop;
using Engine.Machine;
using Game.App;
using Game.Spider;
using Game.Winning;
using SDL;

namespace Benchmarks;

/// <summary>What a frame costs while a won game is celebrated: the banner, and the three slowest of all animations.</summary>
internal static class WinningBenchmark
{
    public const string Argument = "winning";

    private const int Width = 1280, Height = 800, Listed = 3;
    private const float DealSeconds = 3;

    /// <param name="Bytes">Of the middle frame, when they are sorted by that.</param>
    private sealed record Cost(string Name, double Milliseconds, double Longest, long Bytes)
    {
        public override string ToString() => $"{Name}: {Milliseconds:0.00} ms a frame, the longest {Longest:0.0} ms, {Bytes} bytes";
    }

    public static int Run()
    {
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS"u8, "0"u8, 1); // threads of a software renderer would wait for each other
        PlayAll(new Display()); // the first round is slow: the code is being compiled
        List<Cost> costs = PlayAll(new Display());
        Cost[] slowest = [.. costs.Skip(1).OrderByDescending(cost => cost.Milliseconds).Take(Listed)];
        foreach (Cost cost in slowest.Prepend(costs[0])) Console.WriteLine(cost);
        Console.WriteLine($"longest frame of all, {costs.MaxBy(cost => cost.Longest)}");
        Console.WriteLine($"most memory of all, {costs.MaxBy(cost => cost.Bytes)}");

        using var window = new SdlWindow("", new(Width, Height), visible: false);
        foreach (Cost cost in PlayAll(new GlGraphics(window), window, name => Array.Exists(slowest, cost => cost.Name == name)))
            Console.WriteLine($"drawn, {cost}");
        return 0;
    }

    /// <summary>The banner comes first.</summary>
    private static List<Cost> PlayAll(IGraphics display, IWindow? window = null, Predicate<string>? isWanted = null)
    {
        using var game = new HeadlessGame(Width, Height, display: display);
        SpiderGameLogic logic = GameScene.Build(game.Stage).gameLogic;
        game.RunFrame();
        logic.DealNewRandomGameWithSeed(1);
        game.Play(DealSeconds);
        Game.UI.KDRUIManager.instance!.DismissAllViewsImmediately();
        logic.OnGameWon();
        List<Cost> costs = [Measure("congratulations", seconds: 2.5f, game, window)];
        foreach (KDRWinningAnimationObject chosen in logic.winningAnimations.weightedWinningAnimations.Where(one => isWanted?.Invoke(one.name) ?? true))
        {
            logic.ForceCancelWinningSequences(showPlayMenu: false);
            KDRWinningAnimationBase animation = chosen.GetWinningAnimation();
            animation.Initialize(logic.GetShowTable() with { foundations = [] }); // this game was won without a single run
            logic.winningSequencesQueue.Enqueue(animation);
            logic.winningSequencesQueue.BeginSequences(null);
            costs.Add(Measure(chosen.name, seconds: 5, game, window));
        }
        return costs;
    }

    private static Cost Measure(string name, float seconds, HeadlessGame game, IWindow? window)
    {
        var frames = new (double Milliseconds, long Bytes)[(int)(60 * seconds)];
        for (int i = 0; i < frames.Length; i++)
        {
            (long start, long memory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            game.RunFrame();
            window?.Present();
            frames[i] = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - memory);
        }
        return new(name, frames.Select(frame => frame.Milliseconds).Order().ElementAt(frames.Length / 2), frames.Max(frame => frame.Milliseconds),
            frames.Select(frame => frame.Bytes).Order().ElementAt(frames.Length / 2));
    }
}
