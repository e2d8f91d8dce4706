using System.Runtime.InteropServices;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>Writes one line for each warning and error to the console. What is only good to know stands in the log file.</summary>
public sealed partial class ConsoleLog : ILog
{
    private int errors;

    public int Errors => errors;

    /// <summary>On Windows a program with a window of its own has no console. From now on it writes to the one that it was started from.</summary>
    public static void UseParents()
    {
        const int Parent = -1;
        if (OperatingSystem.IsWindows()) AttachConsole(Parent);
    }

    public void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Interlocked.Increment(ref errors);
        if (level == LogLevel.Info) return;
        try
        {
            Console.Error.WriteLine($"{level}: {text}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // the terminal was closed, or the disk under the desktop's log is full
        }
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
