/*
 * Damages the small files that are read before a game exists, and carries what is read from them
 * over to the computer that the game then starts on. Play writes the window's size and the
 * installation's id, ReadFacts runs the desktop's own reading of the settings and the id, and
 * WindowMemory reads the size. The id must come out well-formed whatever was in its file, and the
 * sample's progress must survive the starts that follow.
 */
using System.Globalization;
using System.Numerics;
using Engine.Desktop;

namespace BadInput;

/// <summary>What the desktop reads before there is a game: the window's size, the installation's id, and the file of --settings.</summary>
internal static class StartFiles
{
    private static readonly Vector2 SmallestWindow = new(320, 320);

    public static void Play(Round round)
    {
        Random random = round.Random;
        Sample sample = Sample.For(round);
        using Computer computer = sample.Install(round);
        computer.Files.Write("window", Damage("1280 800 full"));
        computer.Files.Write("installation-id", Damage("0123456789abcdef0123456789abcdef"));
        // This comes after the id's file is written, because reading the facts also reads the id,
        // and before Connect, whose settings must win over the damaged ones.
        ReadFacts(computer, Damage(Computer.Resource("tuned.json"), oftenItsSyntax: true));
        // Each side is raised on its own, so 100 by 5000 becomes 320 by 5000. If no size can be
        // read, the computer keeps the one it had.
        if (new WindowMemory(computer.Files, new MemoryLog()).Read().Size is { } size) computer.WindowSize = Vector2.Max(size, SmallestWindow);
        if (random.OneIn(3)) computer.Connect();
        round.Count("the files are written");

        // it is sent to servers
        if (computer.InstallationId.Length != 32 || !computer.InstallationId.All(char.IsAsciiHexDigit)) round.Fail("The installation has a damaged id");
        computer.Try(sample.Progress, errands: 3);

        byte[] Damage(string text, bool oftenItsSyntax = false)
        {
            // MutateFile mostly leaves the JSON well-formed, so half of the settings files get
            // plain byte damage instead, to try the parser as well.
            byte[] file = Encoding.UTF8.GetBytes(text), damaged = oftenItsSyntax && random.OneIn(2) ? random.MutateBytes(file) : random.MutateFile(file);
            round.Note(Mutations.Difference(file, damaged));
            return damaged;
        }
    }

    private static void ReadFacts(Computer computer, byte[] settings)
    {
        // The settings file is given as a path on the real disk, while the other files are the
        // computer's own in memory.
        string file = Path.GetTempFileName();
        try
        {
            File.WriteAllBytes(file, settings);
            SystemFacts facts = DesktopFacts.Read(new() { SettingsFile = file }, CultureInfo.InvariantCulture, computer.Files, new MemoryLog());
            computer.InstallationId = facts.InstallationId;
            // The settings are laid over those that the computer has, so a name missing from the
            // damaged file keeps its value.
            foreach ((string name, string value) in facts.Settings) computer.Settings[name] = value;
        }
        finally
        {
            // The file goes even when the reading throws, which is a result that a round may well
            // have.
            File.Delete(file);
        }
    }
}
