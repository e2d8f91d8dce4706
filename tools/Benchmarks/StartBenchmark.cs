using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Engine.Files;
using Engine.Machine;
using Engine.Scene;
using Game.App;
using Game.Services;

namespace Benchmarks;

/// <summary>The times from the start of the program to its first picture and to a table that takes input, beside that of an
/// empty window. Each start is a process of its own.</summary>
internal static class StartBenchmark
{
    public const string Argument = "--start";

    public static readonly DateTimeOffset Today = new(2026, 5, 13, 15, 0, 0, TimeSpan.Zero);

    private const int Starts = 9;

    private static readonly string Data = Path.Combine(Path.GetTempPath(), "spider-benchmark");

    public static void Run()
    {
        int[] first = Measure("new game"), nothing = Measure("nothing");
        StartProcess("history");
        int[] next = Measure("game");
        Console.WriteLine($"first picture after {next[0]} ms, the table takes input after {next[1]} ms, at the very first start after"
            + $" {first[1]} ms; an empty window is there after {nothing[0]} ms");
        Limit.Start.Compare((double)next[1] / nothing[0], $"{next[1]} against {nothing[0]} ms");
    }

    /// <summary>Made by another process, so that this one has done nothing yet.</summary>
    public static IFiles VeteransFiles()
    {
        StartProcess("history");
        return OpenFiles();
    }

    public static int Start(string kind)
    {
        if (kind is "new game" or "history" && Directory.Exists(Data)) Directory.Delete(Data, recursive: true); // the cards have to be drawn
        return kind switch { "nothing" => OpenEmptyWindow(), "history" => SaveAYear(), _ => StartGame() };
    }

    private static DiskFiles OpenFiles() => new(Path.Combine(AppContext.BaseDirectory, "content"), Data);

    private static int OpenEmptyWindow()
    {
        using var window = new SdlWindow("", new(1280, 800), visible: false);
        window.Present();
        Report();
        return 0;
    }

    private static int SaveAYear()
    {
        using var game = new HeadlessGame(files: OpenFiles());
        game.Clock.Now = Today;
        Veteran.Start(game, years: 1);
        return 0;
    }

    private static int StartGame() => DesktopHost.Run("", ["--no-window", "--data", Data, "--time", $"{Today:O}"], stage =>
    {
        stage.Root.Add(new Watch());
        KDRUserDataRightsFlags.SettleDesignation();
        if (!KDRUserDataRightsFlags.HasUserConsented()) KDRUserDataRightsFlags.UserConsentApproved();
        GameScene.Start(stage);
    });

    /// <summary>The fastest of some starts: the others were disturbed.</summary>
    private static int[] Measure(string kind)
    {
        int[][] times = [.. Enumerable.Range(0, Starts).Select(_ => StartProcess(kind))];
        return [.. times[0].Select((_, i) => times.Min(start => start[i]))];
    }

    /// <summary>The milliseconds until each of its reports.</summary>
    private static int[] StartProcess(string kind)
    {
        long began = Stopwatch.GetTimestamp();
        string[] reported = FreshProcess.Run(Argument, kind);
        return [.. reported.Select(time => (int)Stopwatch.GetElapsedTime(began, long.Parse(time, CultureInfo.InvariantCulture)).TotalMilliseconds)];
    }

    private static void Report() => Console.WriteLine(Stopwatch.GetTimestamp()); // all processes share this clock

    private sealed class Watch : Node
    {
        protected override void Started() => Stage.Post(Report); // when the first frame is on the screen

        protected override void Update(float seconds)
        {
            if (KDRGameManagerBase.instance is not { isInitialized: true, dismissLoadingScreen: true }) return;
            Report();
            Stage.Quit();
        }
    }
}
