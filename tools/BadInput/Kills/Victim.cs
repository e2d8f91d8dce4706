using Engine.Files;

namespace BadInput;

/// <summary>The whole game on a real folder, playing and winning as fast as it can until it is killed. It tells of each save before
/// and after it is written; any other line is a fault.</summary>
internal static class Victim
{
    public const string Command = "victim", Writing = "writing ", Written = "written";

    public static int Play(string folder, int seed)
    {
        Task.Run(() =>
        {
            Console.In.ReadToEnd(); // ends with the killer
            Environment.Exit(1);
        });
        foreach (string fault in Round.Of(Command, seed, round => Play(round, folder)).Play().Faults) Console.WriteLine(fault);
        return 1;
    }

    private static void Play(Round round, string folder)
    {
        using var alone = new FolderLock(folder, "Spider");
        using var computer = new Computer(round, Edition.Spider) { Files = new TellingFiles(folder) };
        using var player = new Player(computer);
        while (round.Faults.Count == 0)
        {
            player.GetBackToTable();
            player.Deal(Player.Manager.gameLogic.DealNextGame, isOffered: !Player.Manager.gameLogic.IsGameInProgress());
            player.Move(round.Random.Next(8));
            player.Win();
        }
    }

    private sealed class TellingFiles(string folder) : WatchedFiles(new DiskFiles(Computer.ContentFolder, folder), Console.WriteLine)
    {
        public override void Write(string path, ReadOnlySpan<byte> bytes)
        {
            bool isSave = KDRFileSaveLoad.FileNames.Contains(path);
            if (isSave) Console.WriteLine(Writing + SaveMark.Of(SaveValues.Read(bytes.ToArray())));
            base.Write(path, bytes);
            if (isSave) Console.WriteLine(Written);
        }
    }
}
