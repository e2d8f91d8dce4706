using System.Diagnostics;
using Engine.Files;

namespace BadInput;

/// <summary>Starts a <see cref="Victim"/> again and again on one folder and kills it. After each kill the game is started on a copy of the
/// folder: it must have the last save that was written, the one before it, or the one that was just being written.</summary>
public sealed class Killer(int seed)
{
    private const int MostSavesOfLife = 6;

    private readonly Random random = new(seed);
    private List<string> saves = []; // their marks, the oldest first
    private string? halfWritten;
    private int kills, duringWrite, withEarlierSave, wins;

    public List<string> Faults { get; } = [];

    public string Summary => $"{kills} kills, {duringWrite} of them while a save file was written; {withEarlierSave} came back with the last save but one; "
        + $"{wins} games won, {Faults.Count} faults";

    public void Run(int times)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("spider-kills");
        try
        {
            for (; kills < times && Faults.Count == 0; kills++)
            {
                Kill(folder.FullName);
                Faults.AddRange(Round.Of("return", kills, round => Check(round, folder.FullName)).Play().Faults.Select(fault => $"After kill {kills}: {fault}"));
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Most kills aim at the milliseconds after a save has begun, the others come at any time from the start on.</summary>
    private void Kill(string folder)
    {
        string dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        using Process victim = Process.Start(new ProcessStartInfo(dotnet, [typeof(Victim).Assembly.Location, Victim.Command, folder, $"{random.Next()}"])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;
        int savesToBegin = saves.Count > 0 && random.OneIn(5) ? 0 : random.Next(2, MostSavesOfLife);
        double milliseconds = random.NextDouble() * (savesToBegin == 0 ? 1500 : random.OneIn(3) ? 100 : 4);
        while (savesToBegin > 0 && victim.StandardOutput.ReadLine() is { } line)
            if (Hear(line)) savesToBegin--;
        for (var waited = Stopwatch.StartNew(); waited.Elapsed.TotalMilliseconds < milliseconds;) Thread.Sleep(milliseconds > 4 ? 1 : 0);

        if (victim.HasExited) Faults.Add($"The game has ended by itself, with the code {victim.ExitCode}");
        victim.Kill();
        while (victim.StandardOutput.ReadLine() is { } line) Hear(line);
        victim.WaitForExit();
    }

    /// <summary>True when a save begins.</summary>
    private bool Hear(string line)
    {
        if (line.StartsWith(Victim.Writing)) halfWritten = line[Victim.Writing.Length..];
        else if (line != Victim.Written) Faults.Add(line);
        else
        {
            saves.Add(halfWritten!);
            halfWritten = null;
        }
        return halfWritten is not null;
    }

    private void Check(Round round, string folder)
    {
        var disk = new DiskFiles(Computer.ContentFolder, folder);
        using var computer = new Computer(round, Edition.Spider);
        foreach (string name in disk.List("").OrderBy(disk.LastChangeUtc)) computer.Files.Write(name, disk.Read(name));

        var state = new KDRDictionaryStorage();
        using var player = new Player(computer, onLoaded: () => Player.Manager.SaveMyData(state));
        string mark = SaveMark.Of(state);
        string? loaded = saves.TakeLast(2).Reverse().Append(halfWritten).FirstOrDefault(save => save is not null && SaveMark.Fits(mark, save));
        if (loaded is null) round.Fail($"It comes back with\n{mark}\nbut the last saves were\n{string.Join('\n', saves.TakeLast(2))}");
        if (KDRFileSaveLoad.SetAsideNames.Any(computer.Files.Exists)) round.Fail("A save file is damaged");

        if (halfWritten is not null) duringWrite++;
        if (loaded != saves[^1] && loaded != halfWritten) withEarlierSave++;
        (saves, halfWritten, wins) = ([loaded ?? mark], null, Progress.Now.Wins);
    }
}
