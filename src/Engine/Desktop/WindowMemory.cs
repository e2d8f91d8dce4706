/*
 * Stores the window's place as one line of words in a small file and reads it back. The plain size
 * comes first, then optional marks, two of which are followed by a size of their own. Keep and
 * Read share these words, so a change to one needs the same change in the other. An IOException on
 * either path only costs a warning in the log.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>Lets the window open as the player left it. Pictures that were drawn for its size fit again then.</summary>
internal sealed class WindowMemory(IFiles files, ILog log)
{
    private const string FileName = "window", Maximized = "max", Filling = "fills", Turned = "turned", FullScreen = "full";

    public WindowPlace Read()
    {
        // An empty text splits into one empty word, which is too few for a size, so Size becomes
        // null.
        string[] words = ReadText().Split(' ');
        return new(ReadSize(words, 0))
        {
            IsFullScreen = words.Contains(FullScreen),
            IsMaximized = words.Contains(Maximized),
            Filling = ReadSizeAfter(Filling),
            BeforeTurn = ReadSizeAfter(Turned),
        };

        // In "1280 720 max fills 1920 1080" the word "fills" has index 3, so its size is read from
        // index 4.
        Vector2? ReadSizeAfter(string word) => Array.IndexOf(words, word) is >= 0 and var place ? ReadSize(words, place + 1) : null;
    }

    public void Keep(WindowPlace place)
    {
        // Without a plain size nothing is written, and what the file held before stays.
        if (place.Size is not { } size) return;
        string text = Write(size) + (place.IsMaximized ? $" {Maximized}" : "") + WriteAfter(Filling, place.Filling) + WriteAfter(Turned, place.BeforeTurn)
            + (place.IsFullScreen ? $" {FullScreen}" : "");
        try
        {
            files.Write(FileName, Encoding.ASCII.GetBytes(text));
        }
        catch (IOException error)
        {
            log.Write(LogLevel.Warning, $"The window's size can't be kept: {error.Message}");
        }
    }

    private static string WriteAfter(string word, Vector2? size) => size is { } known ? $" {word} {Write(known)}" : "";

    private static string Write(Vector2 size) => FormattableString.Invariant($"{MathF.Round(size.X)} {MathF.Round(size.Y)}");

    private static Vector2? ReadSize(string[] words, int first)
    {
        return words.Length > first + 1 && IsLength(words[first], out float width) && IsLength(words[first + 1], out float height)
            ? new(width, height)
            : null;

        // Only digits pass, without sign, point or space, which is why Write rounds. One bad side
        // makes the whole size null.
        static bool IsLength(string text, out float length) =>
            float.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out length) && length is >= 1 and <= 16384;
    }

    private string ReadText()
    {
        try
        {
            return Encoding.ASCII.GetString(files.Read(FileName) ?? []);
        }
        catch (IOException error)
        {
            log.Write(LogLevel.Warning, $"The window's size can't be read: {error.Message}");
            return "";
        }
    }
}
