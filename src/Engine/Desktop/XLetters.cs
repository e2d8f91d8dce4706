using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>X11 hands over what an input method writes in the encoding of the system's locale, and the library ends the program over
/// letters that this lacks: all of Korean, say, where LANG names a locale that isn't installed. What begins while this lives has them all.</summary>
internal sealed partial class XLetters : IDisposable
{
    private const string Locale = "LC_ALL"; // of the environment
    private const int OfLetters = 0; // in C, LC_CTYPE

    private readonly bool lacksSome = OperatingSystem.IsLinux() && ReadSystems()?.Contains("UTF", StringComparison.OrdinalIgnoreCase) != true;
    private readonly string? before = Environment.GetEnvironmentVariable(Locale);

    public XLetters()
    {
        if (lacksSome) SDL_setenv_unsafe(Locale, "C.UTF-8", 1);
    }

    public void Dispose()
    {
        if (!lacksSome) return;
        if (before is null) SDL_unsetenv_unsafe(Locale);
        else SDL_setenv_unsafe(Locale, before, 1);
    }

    /// <summary>Only by taking it can it be read. The program gives it back: with it, X11 would write the window's title in a way that
    /// older desktops and tools can't read.</summary>
    private static string? ReadSystems()
    {
        string? own = Marshal.PtrToStringUTF8(setlocale(OfLetters, null));
        string? systems = Marshal.PtrToStringUTF8(setlocale(OfLetters, ""));
        setlocale(OfLetters, own);
        return systems;
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint setlocale(int category, string? locale);
}
