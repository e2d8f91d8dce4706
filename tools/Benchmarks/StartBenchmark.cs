using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Engine.Scene;
using Game.App;
using Game.Services;

namespace Benchmarks;

/// <summary>The times from the start of the program to its first picture and to a table that takes input, beside that of an
/// empty window.</summary>
internal static class StartBenchmark
{
    public const string Argument = "start";

    private const int Starts = 5;

    public static void Run()
    {
        int[] first = Measure("new game"), next = Measure("game"), nothing = Measure("nothing");
        Console.WriteLine($"first picture after {next[0]} ms, the table takes input after {next[1]} ms, at the very first start after"
            + $" {first[1]} ms; an empty window is there after {nothing[0]} ms");
    }

    /// <summary>Runs in a process of its own.</summary>
    public static int Start(string kind)
    {
        if (kind == "nothing")
        {
            using var window = new SdlWindow("", new(1280, 800), visible: false);
            window.Present();
            Report();
            return 0;
        }
        string data = Path.Combine(Path.GetTempPath(), "spider-benchmark");
        if (kind == "new game" && Directory.Exists(data)) Directory.Delete(data, recursive: true); // its cards have to be drawn
        return DesktopHost.Run("", ["--no-window", "--data", data], stage =>
        {
            stage.Root.Add(new Watch());
            KDRUserDataRightsFlags.SettleDesignation();
            if (!KDRUserDataRightsFlags.HasUserConsented()) KDRUserDataRightsFlags.UserConsentApproved();
            GameScene.Start(stage);
        });
    }

    /// <summary>The fastest of some starts: the others were disturbed.</summary>
    private static int[] Measure(string kind)
    {
        int[][] times = [.. Enumerable.Range(0, Starts).Select(_ => MeasureOnce(kind))];
        return [.. times[0].Select((_, i) => times.Min(start => start[i]))];
    }

    private static int[] MeasureOnce(string kind)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        start.ArgumentList.Add(Argument);
        start.ArgumentList.Add(kind);
        using Process process = Process.Start(start)!;
        string[] reported = process.StandardOutput.ReadToEnd().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return [.. reported.Select(time => int.Parse(time, CultureInfo.InvariantCulture))];
    }

    private static void Report()
    {
        using var process = Process.GetCurrentProcess();
        Console.Write($"{(int)(DateTime.Now - process.StartTime).TotalMilliseconds} ");
    }

    private sealed class Watch : Node
    {
        protected override void Started() => Stage.Post(Report); // when the first frame is on the screen

        protected override void Update(float seconds)
        {
            if (KDRGameManagerBase.instance is not { isInitialized: true }) return;
            Report();
            Stage.Quit();
        }
    }
}
