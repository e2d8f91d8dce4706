using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Engine.Scene;
using Game.App;

namespace Benchmarks;

/// <summary>The time from the start of the program to its first picture, beside that of an empty window.</summary>
internal static class StartBenchmark
{
    public const string Argument = "first-picture";

    private const int Starts = 5;

    public static void Run() => Console.WriteLine(
        $"first picture after {Measure("game")} ms, at the very first start after {Measure("new game")} ms, in an empty window after {Measure("nothing")} ms");

    /// <summary>Runs in a process of its own.</summary>
    public static int ShowFirstPicture(string kind)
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
            GameScene.Build(stage);
            stage.Root.Add(new QuitAfterFirstPicture());
        });
    }

    /// <summary>The fastest of some starts: the others were disturbed.</summary>
    private static int Measure(string kind) => Enumerable.Range(0, Starts).Min(_ =>
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(typeof(StartBenchmark).Assembly.Location);
        start.ArgumentList.Add(Argument);
        start.ArgumentList.Add(kind);
        using Process process = Process.Start(start)!;
        return int.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    });

    private static void Report()
    {
        using var process = Process.GetCurrentProcess();
        Console.Write((int)(DateTime.Now - process.StartTime).TotalMilliseconds);
    }

    private sealed class QuitAfterFirstPicture : Node
    {
        protected override void Update(float seconds)
        {
            if (Stage.Time.FrameNumber != 2) return;
            Report();
            Stage.Quit();
        }
    }
}
