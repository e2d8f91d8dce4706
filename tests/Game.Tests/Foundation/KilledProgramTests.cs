using System.Diagnostics;
using Engine.Files;

namespace Game.Tests.Foundation;

public sealed class KilledProgramTests : IDisposable
{
    private const int Kills = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("save").FullName;

    [Fact]
    public void A_program_that_is_killed_while_it_saves_loses_nothing()
    {
        var random = new Random();
        for (int i = 0; i < Kills; i++)
        {
            int reported = SaveUntilKilled(random.Next(1, 60));

            using var game = new HeadlessGame(files: new DiskFiles(folder, folder));
            KDRIStorageReader reader = new KDRStorageManager().GetAndReloadStorageReader("");
            int loaded = reader.GetInt("0", 0);
            Assert.InRange(loaded, reported, reported + 1);
            Assert.Equal(loaded, reader.GetInt("299", 0));
            Assert.Empty(game.Log.Errors);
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
        program.Kill();
        while (program.StandardOutput.ReadLine() is { } line) last = line;
        program.WaitForExit();
        return int.Parse(last!);
    }
}
