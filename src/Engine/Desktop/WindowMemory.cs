using System.Globalization;
using System.Numerics;
using System.Text;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>Lets the window open as the player left it. Pictures that were drawn for its size fit again then.</summary>
internal sealed class WindowMemory(IFiles files, ILog log)
{
    private const string FileName = "window", Maximized = "max", Turned = "turned", FullScreen = "full";

    public WindowPlace Read()
    {
        string[] words = ReadText().Split(' ');
        int turned = Array.IndexOf(words, Turned);
        return new(ReadSize(words, 0))
        {
            IsFullScreen = words.Contains(FullScreen),
            IsMaximized = words.Contains(Maximized),
            BeforeTurn = turned < 0 ? null : ReadSize(words, turned + 1),
        };
    }

    public void Keep(WindowPlace place)
    {
        if (place.Size is not { } size) return;
        string text = Write(size) + (place.IsMaximized ? $" {Maximized}" : "") + (place.BeforeTurn is { } before ? $" {Turned} {Write(before)}" : "")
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

    private static string Write(Vector2 size) => FormattableString.Invariant($"{MathF.Round(size.X)} {MathF.Round(size.Y)}");

    private static Vector2? ReadSize(string[] words, int first)
    {
        return words.Length > first + 1 && IsLength(words[first], out float width) && IsLength(words[first + 1], out float height)
            ? new(width, height)
            : null;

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
