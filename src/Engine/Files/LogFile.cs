using System.Globalization;
using Engine.Machine;

namespace Engine.Files;

/// <summary>Keeps the log in a file, for players who report a fault, and passes every line on. A full file is put aside
/// for a new one, so there are two at most.</summary>
public sealed class LogFile(string path, ILog next) : ILog
{
    private const int LargestSize = 500_000;

    private readonly Lock writing = new();

    /// <summary>The log follows this folder when it drops all writes.</summary>
    public IFiles? Folder { get; init; }

    public void Write(LogLevel level, string text)
    {
        text = Tame(text);
        next.Write(level, text);
        if (Folder is { DropsWrites: true }) return;
        string time = DateTime.UtcNow.ToString("s", CultureInfo.InvariantCulture);
        lock (writing)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                if (new FileInfo(path) is { Exists: true, Length: > LargestSize }) File.Move(path, path + ".old", overwrite: true);
                File.AppendAllText(path, $"{time}Z {level}: {text}{Environment.NewLine}");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // a full disk must not stop the game; the next log has the line
            }
        }
    }

    /// <summary>A link or a reply that is quoted here can neither steer the player's terminal nor pass for an entry of its own.</summary>
    private static string Tame(string text) =>
        new string([.. text.Select(letter => char.IsControl(letter) && letter != '\n' ? ' ' : letter)]).Replace("\n", "\n  ");
}
