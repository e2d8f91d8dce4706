using System.Globalization;
using System.Numerics;
using System.Text;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>Lets the window open as the player left it. Pictures that were drawn for its size fit again then.</summary>
internal sealed class WindowMemory(IFiles files, ILog log)
{
    private const string FileName = "window", FullScreen = "full";

    /// <summary>In pixels; the one before a full screen. Null at the first start.</summary>
    public Vector2? Size { get; private set; }

    public bool WasFullScreen { get; private set; }

    public static WindowMemory Read(IFiles files, ILog log)
    {
        var memory = new WindowMemory(files, log);
        string[] words = memory.ReadText().Split(' ');
        if (words.Length < 2 || !IsLength(words[0], out float width) || !IsLength(words[1], out float height)) return memory;
        memory.Size = new(width, height);
        memory.WasFullScreen = words[^1] == FullScreen;
        return memory;

        static bool IsLength(string text, out float length) =>
            float.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out length) && length is >= 1 and <= 16384;
    }

    public void Keep(IWindow window)
    {
        if (!window.FullScreen) Size = window.Size;
        if (Size is not { } size) return;
        string text = FormattableString.Invariant($"{size.X} {size.Y}{(window.FullScreen ? $" {FullScreen}" : "")}");
        try
        {
            files.Write(FileName, Encoding.ASCII.GetBytes(text));
        }
        catch (IOException error)
        {
            log.Write(LogLevel.Warning, $"The window's size can't be kept: {error.Message}");
        }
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
