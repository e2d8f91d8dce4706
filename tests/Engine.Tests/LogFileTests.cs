/*
 * Writes through LogFile into a temporary folder of each test's own and compares the file with
 * what the MemoryLog behind it received. Every line must reach that second log, whatever happens
 * to the file.
 */
using Engine.Files;
using Engine.Machine;

namespace Engine.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("log").FullName;

    [Fact]
    public void The_log_stays_small_and_keeps_its_end()
    {
        var seen = new MemoryLog();
        var log = new LogFile(Path.Combine(folder, "log.txt"), seen);
        string line = new('x', 10_000);
        // Two million characters from several threads at once: the folder may keep about half, so
        // older text must go, while the second log still gets all 201 lines.
        Parallel.For(0, 200, _ => log.Write(LogLevel.Info, line));
        log.Write(LogLevel.Error, "the last words");

        Assert.Equal(201, seen.Lines.Count);
        Assert.InRange(Directory.GetFiles(folder).Sum(file => new FileInfo(file).Length), 500_000, 1_100_000);
        Assert.EndsWith("Error: the last words" + Environment.NewLine, File.ReadAllText(Path.Combine(folder, "log.txt")));
    }

    [Fact]
    public void Control_characters_reach_neither_the_log_nor_the_console()
    {
        var seen = new MemoryLog();
        string path = Path.Combine(folder, "log.txt");
        new LogFile(path, seen).Write(LogLevel.Warning, "a link: \e[2J\u009b1m\r\a\nError: forged");
        // Each control character becomes a space. A line break stays but is followed by two
        // spaces, so the second line cannot pass for an entry of its own.
        Assert.Equal("a link:  [2J 1m  \n  Error: forged", Assert.Single(seen.Lines).Text);
        Assert.EndsWith("a link:  [2J 1m  \n  Error: forged" + Environment.NewLine, File.ReadAllText(path));
    }

    [Fact]
    public void A_log_that_cannot_be_written_stops_nothing()
    {
        var seen = new MemoryLog();
        // A plain file stands where the log would need a folder, so its path cannot be opened.
        File.WriteAllText(Path.Combine(folder, "file"), "");
        new LogFile(Path.Combine(folder, "file", "log.txt"), seen).Write(LogLevel.Error, "still seen");
        Assert.Equal(["still seen"], seen.Errors);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
