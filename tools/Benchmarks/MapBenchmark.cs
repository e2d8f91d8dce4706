/*
 * Measures the level map of each event kind in two passes. A first game without a display times
 * configuring, opening, scrolling and steady motion, and leaves its last picture behind as a
 * BareLoop. A second game then draws the same moving map into a hidden window, and its time is
 * divided by that of the bare loop in the same window. In both, Configure comes before Open, and
 * Open before the steps.
 */
using System.Diagnostics;
using Engine.Desktop;
using Engine.Machine;
using Game.App;
using Game.EventArt;
using Game.LevelMap;
using Game.UI;
using SDL;

namespace Benchmarks;

/// <summary>What it costs to open a level map and to scroll it, without and with the graphics device.</summary>
internal sealed class MapBenchmark : IDisposable
{
    private const int Width = 1280, Height = 800, DrawnFrames = 60;
    private const float FrameSeconds = 1 / 60f;

    private readonly HeadlessGame game;
    private readonly KDREventsHubSagaMapWorldSpaceController map;
    private readonly EventTheme theme;
    private int frames;

    private MapBenchmark(EventKind kind, IGraphics? display = null)
    {
        game = new(Width, Height, display: display);
        GameScene.Build(game.Stage);
        game.Play(3);
        // Closes whatever the start of the game has put on the screen, so that the map is measured
        // without it.
        KDRUIManager.instance!.DismissAllViewsImmediately();
        theme = EventThemes.Get(kind, 12);
        // Configure makes the same choice by IsTravel; background and configuration have to be of
        // the same kind.
        map = game.Add(new KDREventsHubSagaMapWorldSpaceController(
            theme.IsTravel ? new KDRTravelEventsSagaMapBackground() : new KDRHolidayEventsSagaMapBackground()));
    }

    public static void Run()
    {
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS"u8, "0"u8, 1); // threads of a software renderer would wait for each other
        foreach (EventKind kind in Enum.GetValues<EventKind>())
        {
            using var window = new SdlWindow("", new(Width, Height), visible: false);
            BareLoop bareLoop;
            // This game is disposed before anything is drawn; only the picture for the bare loop
            // outlives it.
            using (var alone = new MapBenchmark(kind)) bareLoop = alone.MeasureWithoutDrawing();
            double bare = FrameBenchmark.Measure(() => FrameBenchmark.Show(bareLoop.Draw, window), DrawnFrames).Milliseconds;

            using var drawn = new MapBenchmark(kind, new GlGraphics(window));
            drawn.Configure();
            drawn.Open();
            // Converted to a delegate once, since doing it inside the lambda would allocate a new
            // one in each frame.
            Action step = drawn.RockAndStep;
            double whole = FrameBenchmark.Measure(() => FrameBenchmark.Show(step, window), DrawnFrames).Milliseconds;
            Console.WriteLine($"  drawn: {whole:0.00} ms a frame, {whole / bare:0.00} times a bare loop ({bareLoop.Quads} quads in {bareLoop.Calls} draw calls)");
            // With 4 ms for the bare loop and 6 ms for the map the ratio is 1.5, which just holds.
            Limit.SteadyDrawing.Compare(whole / bare, $"{kind} map");
        }
    }

    public void Dispose() => game.Dispose();

    private BareLoop MeasureWithoutDrawing()
    {
        Console.WriteLine($"{theme.Kind} map: configured in {Time(Configure):0.0} ms");
        foreach (string time in (string[])["first", "second"])
        {
            // Closes the screen of the previous round, so that the second opening is a real one
            // too.
            KDRUIManager.instance!.DismissAllViewsImmediately();
            // Time(Open) is evaluated first and includes the first step; the 30 steps after it
            // catch work that arrives later. The larger of the two is printed.
            Console.WriteLine($"  opened for the {time} time: the longest frame {Math.Max(Time(Open), Longest(Step, 30)):0.0} ms");
        }
        game.Move(100, 400);
        // Each of the 300 timed rounds updates the map and then turns the wheel.
        Console.WriteLine($"  scrolled from end to end: the longest frame {Longest(() => game.Wheel(0.2f), 300, Update):0.0} ms");

        // The scrolling has moved the map away, so it returns to the displayed level before the
        // steady frames are measured.
        map.SetSagaMapToLevel(map.currentDisplayedLevel);
        (double milliseconds, double bytes) = FrameBenchmark.Measure(RockAndStep);
        Console.WriteLine($"  a steady frame in motion: {milliseconds:0.000} ms, {bytes:0.##} bytes");
        Limit.SteadyMemory.Compare(bytes, $"{theme.Kind} map");
        return new(game.Graphics.Shown!);
    }

    private void Configure() => map.Configure(theme.IsTravel
            ? new KDRTravelEventsSagaMapConfigData(map, new KDRTravelEventsSagaMapDefinitions(), new(theme), new(), 30, [10, 20, 30])
            : new KDRHolidayEventsSagaMapConfigData(map, new(), new(theme), new(), 50, [3, 13, 25, 40, 50], [5, 17, 27, 38, 47]),
        displayedLevel: 6, onNodeClicked: null, onNodeBlocked: null);

    /// <summary>With the frame in which it happens.</summary>
    private void Open()
    {
        KDREventsHubSagaMapScreenController screen = KDRUIManager.instance!.InstantiateMultiLayoutUI(() => new KDREventsHubSagaMapScreenController());
        screen.Configure(map, theme.Name.Get(), new(new KDREventMapTheme(theme)));
        screen.UpdatePlayButtonText("Play", isLevelBlocked: false);
        KDRUIManager.instance.ShowView(screen);
        Step();
    }

    /// <summary>Up and down by a little, so that everything moves and no new level comes into view.</summary>
    private void RockAndStep()
    {
        map.scroller!.OnPointerDown(new(100, 400));
        // Each call presses at 400 and drags to 404 or 396 in turn. The counter lives in the
        // instance, so the turns also alternate across separate measurements.
        map.scroller.OnDrag(new(100, frames++ % 2 == 0 ? 404 : 396));
        Step();
    }

    private void Step()
    {
        // The map is advanced by hand with a fixed sixtieth of a second, however long the frame
        // really takes, and before the frame that shows it.
        Update();
        game.RunFrame();
    }

    private void Update() => map.DoUpdate(new(FrameSeconds, FrameSeconds));

    private static double Longest(Action frame, int count, Action? before = null) => Enumerable.Range(0, count).Max(_ =>
    {
        Thread.Sleep(4); // other threads deliver their pictures meanwhile
        // The two delegates are joined and run in this order, both within the measured time.
        // Without a first one, the sum is just the frame.
        return Time(before + frame);
    });

    private static double Time(Action? work)
    {
        long start = Stopwatch.GetTimestamp();
        work?.Invoke();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
