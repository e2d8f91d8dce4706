using System.Diagnostics;
using Engine.Files;
using Engine.Machine;
using Game.App;
using Game.Foundation;

namespace Benchmarks;

/// <summary>How long the save of a player with five years of history keeps the main thread, and how long it takes until it is on the disk.</summary>
internal static class SaveBenchmark
{
    private const int Years = 5, Rounds = 101;

    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory("save").FullName;
        using (var program = new HeadlessGame(files: new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), folder)))
            Measure(Veteran.Start(program, Years));
        Directory.Delete(folder, recursive: true);
    }

    private static void Measure(SpiderGameManager manager)
    {
        double[] saving = new double[Rounds], writing = new double[Rounds], loading = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            GC.Collect(); // saves are seconds apart in the game: none pays for the garbage of the one before
            long start = Stopwatch.GetTimestamp();
            manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
            saving[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            SaveWriter.Current.Finish();
            writing[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        int keys = 0;
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            var loaded = (KDRPlayerPrefs)KDRStorageManager.instance!.GetAndReloadStorageReader(KDRUtil.GetPersistentDataPath());
            loading[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            keys = loaded.GetDictionary().Count;
        }
        Console.WriteLine($"save with {Years} years of history, {keys} keys: {Middle(saving):0.0} ms on the main thread, on the disk after"
            + $" {Middle(writing):0.0} ms; loaded in {Middle(loading):0.0} ms");
        Limit.Save.Compare(Middle(saving), $"{keys} keys");
    }

    private static double Middle(double[] times) => times.Order().ElementAt(Rounds / 2);
}
