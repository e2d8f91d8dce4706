using System.Diagnostics;
using Engine.Files;
using Engine.Machine;
using Game.Foundation;

namespace Benchmarks;

/// <summary>How long a save of 10,000 keys keeps the main thread, and how long it takes until it is on the disk.</summary>
internal static class SaveBenchmark
{
    private const int Keys = 10_000, Rounds = 101;

    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory("save").FullName;
        using (var game = new HeadlessGame(files: new DiskFiles(folder, folder)))
        {
            var storage = new KDRStorageManager();
            double[] saving = new double[Rounds], writing = new double[Rounds], loading = new double[Rounds];
            for (int i = 0; i < Rounds; i++)
            {
                GC.Collect(); // saves are minutes apart in the game: none pays for the garbage of the one before
                long start = Stopwatch.GetTimestamp();
                Task<bool> written = Save(storage);
                saving[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                written.Wait();
                writing[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            for (int i = 0; i < Rounds; i++)
            {
                long start = Stopwatch.GetTimestamp();
                storage.GetAndReloadStorageReader("");
                loading[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            Console.WriteLine($"save of {Keys} keys: {Middle(saving):0.0} ms on the main thread, on the disk after"
                + $" {Middle(writing):0.0} ms; loaded in {Middle(loading):0.0} ms");
        }
        Directory.Delete(folder, recursive: true);
    }

    private static Task<bool> Save(KDRStorageManager storage)
    {
        KDRIStorageWriter writer = storage.GetAndResetStorageWriter("");
        for (int i = 0; i < Keys; i++)
        {
            if (i % 4 == 0) writer.SetString($"Statistics.{i}", "1: ten moves");
            else writer.SetInt($"Statistics.{i}", i);
        }
        return storage.WriteStorageValues("");
    }

    private static double Middle(double[] times) => times.Order().ElementAt(Rounds / 2);
}
