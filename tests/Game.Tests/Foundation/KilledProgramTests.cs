/*
 * Starts a separate program that keeps saving, kills it after a random number of reported saves
 * and loads what is left in this process. The rounds share one temporary folder, so a later one
 * starts on the files that a killed program left behind. Dispose deletes the folder.
 */
using System.Diagnostics;
using Engine.Files;
using Xunit.Abstractions;

namespace Game.Tests.Foundation;

public sealed class KilledProgramTests(ITestOutputHelper output) : IDisposable
{
    private const int Kills = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("save").FullName;

    [Fact]
    public void A_program_that_is_killed_while_it_saves_loses_nothing()
    {
        if (!int.TryParse(Environment.GetEnvironmentVariable("SPIDER_KILL_SEED"), out int seed)) seed = Random.Shared.Next();
        output.WriteLine($"SPIDER_KILL_SEED={seed} kills it after the same saves again");
        var random = new Random(seed);
        for (int i = 0; i < Kills; i++)
        {
            int reported = SaveUntilKilled(random.Next(1, 60));

            using var game = new HeadlessGame(files: new DiskFiles(folder, folder));
            KDRIStorageReader reader = new KDRStorageManager().GetAndReloadStorageReader("");
            int loaded = reader.GetInt("0", 0);
            // The kill may fall between a finished save and its report, so one save more than
            // reported is allowed, but none fewer.
            Assert.InRange(loaded, reported, reported + 1);
            // The two keys must come from the same save; different numbers would mean a mixture of
            // two.
            Assert.Equal(loaded, reader.GetInt("299", 0));
            Assert.NoErrors(game.Log.Errors);
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The number of the last save that the program reported.</summary>
    private int SaveUntilKilled(int saves)
    {
        string dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        var start = new ProcessStartInfo(dotnet, [Path.Combine(AppContext.BaseDirectory, "SaveLoop.dll"), folder])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        };
        using Process program = Process.Start(start)!;
        string? last = "";
        for (int i = 0; i < saves && last is not null; i++) last = program.StandardOutput.ReadLine();
        // Lines written before the kill may still wait in the pipe, so it is read to its end for
        // the last report.
        program.Kill();
        while (program.StandardOutput.ReadLine() is { } line) last = line;
        program.WaitForExit();
        return int.Parse(last!);
    }
}
