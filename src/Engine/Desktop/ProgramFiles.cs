using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine.Desktop;

/// <summary>A hard disk gives the whole program much sooner than its pieces in the order in which the start needs them.</summary>
internal static partial class ProgramFiles
{
    private const int Piece = 128 * 1024; // Linux may read no more for one call

    /// <summary>Asks the disk for the files of which the start needs most. That takes no time when they are in memory already.</summary>
    public static void ReadAhead()
    {
        if (!OperatingSystem.IsLinux()) return; // Windows does so by itself
        Task.Run(() => // nobody waits for it, so a file that is missing or can't be read does no harm
        {
            foreach (string name in (ReadOnlySpan<string>)[Environment.ProcessPath!, "libSDL3.so", "libHarfBuzzSharp.so"])
            {
                using SafeFileHandle file = File.OpenHandle(Path.Combine(AppContext.BaseDirectory, name));
                long length = RandomAccess.GetLength(file);
                for (long start = 0; start < length; start += Piece) readahead(file, start, Piece);
            }
        });
    }

    [LibraryImport("libc")]
    private static partial nint readahead(SafeFileHandle file, long start, nint length);
}
