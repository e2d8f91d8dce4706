using System.Diagnostics;
using Engine.Desktop;
using Engine.Machine;
using Game.App;
using Game.Spider;
using SDL;

namespace Benchmarks;

/// <summary>What a frame costs while a won game is celebrated.</summary>
internal static class WinningBenchmark
{
    private const int Width = 1280, Height = 800;
    private const float DealSeconds = 3, FrameSeconds = 1 / 60f;

    // seconds after the win
    private static readonly (string Name, float From, float To)[] Parts =
        [("congratulations", 0.3f, 2.5f), ("dance of the cards", 4, 10)];

    public static void Run()
    {
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS"u8, "0"u8, 1); // threads of a software renderer would wait for each other
        using var window = new SdlWindow("", new(Width, Height), visible: false);
        var display = new Display();
        for (int round = 0; round < 2; round++) // the first one is slow: the code is being compiled
        {
            bool isMeasured = round == 1;
            using (var game = new HeadlessGame(Width, Height, display: display))
                Play(game, isMeasured ? name => $"{name}: {display.Quads} quads in {display.Calls} draw calls," : null);
            using (var game = new HeadlessGame(Width, Height, display: new GlGraphics(window)))
                Play(game, isMeasured ? name => $"{name}, drawn:" : null, window);
        }
    }

    private static void Play(HeadlessGame game, Func<string, string>? describe, IWindow? window = null)
    {
        SpiderGameLogic logic = GameScene.Build(game.Stage).gameLogic;
        game.RunFrame();
        logic.DealNewRandomGameWithSeed(1);
        game.Play(DealSeconds);
        logic.OnGameWon();
        float passed = 0;
        foreach ((string name, float from, float to) in Parts)
        {
            for (; passed < from; passed += FrameSeconds) game.RunFrame();
            TimeSpan start = ProcessorTime;
            long memory = GC.GetAllocatedBytesForCurrentThread();
            int frames = 0;
            for (; passed < to; passed += FrameSeconds, frames++)
            {
                game.RunFrame();
                window?.Present();
            }
            double milliseconds = (ProcessorTime - start).TotalMilliseconds / frames;
            long bytes = (GC.GetAllocatedBytesForCurrentThread() - memory) / frames;
            if (describe is not null) Console.WriteLine($"{describe(name)} {milliseconds:0.00} ms a frame, {bytes} bytes");
        }
    }

    private static TimeSpan ProcessorTime
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            return process.TotalProcessorTime;
        }
    }
}
