using System.Diagnostics;
using Engine.Desktop;
using Engine.Machine;
using Game.App;
using Game.Spider;
using Game.UI;
using Game.Winning;
using SDL;

namespace Benchmarks;

/// <summary>What a frame costs while a won game is celebrated: the banner, and the three slowest of all animations.</summary>
internal static class WinningBenchmark
{
    private const int Width = 1280, Height = 800, Listed = 3;
    private const float DealSeconds = 3, ComparedFrom = 3;

    /// <param name="Bytes">Of the middle frame, when they are sorted by that.</param>
    /// <param name="AllocatingFrames">Those that begin something, such as a flight or a beat, are not steady; but they should be few.</param>
    private sealed record Cost(string Name, double Milliseconds, double Longest, long Bytes, int AllocatingFrames, int Frames, long AllBytes)
    {
        public override string ToString() => $"{Name}: {Milliseconds:0.00} ms a frame, the longest {Longest:0.0} ms, {Bytes} bytes;"
            + $" {AllocatingFrames} of {Frames} frames allocate, {AllBytes / 1024.0:0.#} KB in all";
    }

    public static void Run()
    {
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS"u8, "0"u8, 1); // threads of a software renderer would wait for each other
        PlayAll(); // the first round is slow: the code is being compiled
        List<Cost> costs = PlayAll();
        Cost[] slowest = [.. costs.Skip(1).OrderByDescending(cost => cost.Milliseconds).Take(Listed)];
        foreach (Cost cost in slowest.Prepend(costs[0])) Console.WriteLine(cost);
        Console.WriteLine($"longest frame of all, {costs.MaxBy(cost => cost.Longest)}");
        Console.WriteLine($"most memory of all, {costs.MaxBy(cost => cost.AllBytes)}");
        foreach (Cost cost in costs)
        {
            Limit.SteadyMemory.Compare(cost.Bytes, cost.Name);
            Limit.LongestFrame.Compare(cost.Longest, cost.Name);
        }

        using var window = new SdlWindow("", new(Width, Height), visible: false);
        foreach (Cost cost in slowest) CompareWithBareLoop(cost.Name, window);
    }

    /// <summary>The banner comes first.</summary>
    private static List<Cost> PlayAll()
    {
        using var game = new HeadlessGame(Width, Height, display: new Display());
        SpiderGameLogic logic = Win(game);
        List<Cost> costs = [Measure("congratulations", seconds: 2.5f, () => game.RunFrame())];
        foreach (KDRWinningAnimationObject chosen in logic.winningAnimations.weightedWinningAnimations)
        {
            Begin(chosen.name, logic);
            costs.Add(Measure(chosen.name, seconds: 5, () => game.RunFrame()));
        }
        return costs;
    }

    /// <summary>The bare loop draws the frame in the middle of the engine's second.</summary>
    private static void CompareWithBareLoop(string name, IWindow window)
    {
        var display = new Display();
        Cost bare;
        using (var undrawn = new HeadlessGame(Width, Height, display: display))
        {
            Begin(name, Win(undrawn));
            undrawn.Play(ComparedFrom + 0.5f);
            var loop = new BareLoop(display.Last!);
            bare = Measure(name, seconds: 1, () => FrameBenchmark.Show(loop.Draw, window));
        }
        using var game = new HeadlessGame(Width, Height, display: new GlGraphics(window));
        Begin(name, Win(game));
        game.Play(ComparedFrom);
        window.Present(); // the device catches up
        Action frame = () => game.RunFrame();
        Cost drawn = Measure(name, seconds: 1, () => FrameBenchmark.Show(frame, window));
        Console.WriteLine($"drawn, {drawn}; {drawn.Milliseconds / bare.Milliseconds:0.00} times a bare loop");
        Limit.SteadyDrawing.Compare(drawn.Milliseconds / bare.Milliseconds, name);
    }

    private static SpiderGameLogic Win(HeadlessGame game)
    {
        SpiderGameLogic logic = GameScene.Build(game.Stage).gameLogic;
        game.RunFrame();
        logic.DealNewRandomGameWithSeed(1);
        game.Play(DealSeconds);
        KDRUIManager.instance!.DismissAllViewsImmediately();
        logic.OnGameWon();
        return logic;
    }

    private static void Begin(string name, SpiderGameLogic logic)
    {
        logic.ForceCancelWinningSequences(showPlayMenu: false);
        KDRWinningAnimationBase animation = logic.winningAnimations.weightedWinningAnimations.Single(one => one.name == name).GetWinningAnimation();
        animation.Initialize(logic.GetShowTable() with { foundations = [] }); // this game was won without a single run
        logic.winningSequencesQueue.Enqueue(animation);
        logic.winningSequencesQueue.BeginSequences(null);
    }

    private static Cost Measure(string name, float seconds, Action runFrame)
    {
        var frames = new (double Milliseconds, long Bytes)[(int)(60 * seconds)];
        for (int i = 0; i < frames.Length; i++)
        {
            (long start, long memory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            runFrame();
            frames[i] = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - memory);
        }
        return new(name, frames.Select(frame => frame.Milliseconds).Order().ElementAt(frames.Length / 2), frames.Max(frame => frame.Milliseconds),
            frames.Select(frame => frame.Bytes).Order().ElementAt(frames.Length / 2),
            frames.Count(frame => frame.Bytes > 0), frames.Length, frames.Sum(frame => frame.Bytes));
    }
}
