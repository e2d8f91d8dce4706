using System.Diagnostics;
using Engine.Files;
using Engine.Machine;
using Game.Foundation;

namespace Benchmarks;

/// <summary>How long a save of 10,000 keys keeps the main thread.</summary>
internal static class SaveBenchmark
{
    private const int Keys = 10_000, Rounds = 101;

    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory("save").FullName;
        using (var game = new HeadlessGame(files: new DiskFiles(folder, folder)))
        {
            var storage = new KDRStorageManager();
            string[] keys = [.. Enumerable.Range(0, Keys).Select(i => $"Statistics.{i}")];
            double collecting = Measure(() => { }, () => Fill(storage, keys));
            double writing = Measure(() => Fill(storage, keys), () => storage.WriteStorageValues(""));
            double loading = Measure(() => { }, () => storage.GetAndReloadStorageReader(""));
            Console.WriteLine($"{Keys} keys: {collecting:0.0} ms to collect, {writing:0.0} ms to save, {loading:0.0} ms to load");
        }
        Directory.Delete(folder, recursive: true);
    }

    private static void Fill(KDRStorageManager storage, string[] keys)
    {
        KDRIStorageWriter writer = storage.GetAndResetStorageWriter("");
        for (int i = 0; i < keys.Length; i++)
        {
            if (i % 4 == 0) writer.SetString(keys[i], "1: ten moves");
            else writer.SetInt(keys[i], i);
        }
    }

    /// <summary>The middle of all times, in milliseconds.</summary>
    private static double Measure(Action prepare, Action measured)
    {
        var times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            prepare();
            long start = Stopwatch.GetTimestamp();
            measured();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Order().ElementAt(Rounds / 2);
    }
}
