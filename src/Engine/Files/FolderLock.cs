using System.Diagnostics;

namespace Engine.Files;

/// <summary>Another copy of the program uses the player's folder.</summary>
public sealed class FolderInUseException(string message) : Exception(message);

/// <summary>Keeps a second copy of the program out of the player's folder, where the two would overwrite each other's saves.
/// The system ends the lock with the program, also when that crashes.</summary>
public sealed class FolderLock : IDisposable
{
    private const string FileName = "lock";

    private readonly FileStream? file;

    /// <summary>Waits for a copy that is just ending; throws a <see cref="FolderInUseException"/> when it doesn't.</summary>
    /// <param name="program">Its name, for the message.</param>
    public FolderLock(string folder, string program, double patienceSeconds = 2)
    {
        string path = Path.Combine(folder, FileName);
        long start = Stopwatch.GetTimestamp();
        while (!TryOpen(path, out file))
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds >= patienceSeconds) throw new FolderInUseException($"{program} is already running.");
            Thread.Sleep(50);
        }
    }

    public static bool IsInUse(string folder)
    {
        string path = Path.Combine(folder, FileName);
        try
        {
            if (File.Exists(path)) File.OpenRead(path).Dispose();
            return false;
        }
        catch (IOException error)
        {
            return IsOpenElsewhere(error);
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Dispose() => file?.Dispose();

    /// <summary>False when somebody else has it. A folder that can't be written needs no lock.</summary>
    private static bool TryOpen(string path, out FileStream? file)
    {
        file = null;
        try
        {
            CreateForOwner(Path.GetDirectoryName(path)!);
            file = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
        catch (IOException error)
        {
            return !IsOpenElsewhere(error); // or the disk is full, or can only be read
        }
    }

    /// <summary>A new folder is closed to the computer's other users. On Windows those of a user are, anyway.</summary>
    private static void CreateForOwner(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>In the other copy of the program or, for a moment, in a virus scanner or a backup.</summary>
    internal static bool IsOpenElsewhere(Exception error)
    {
        const int WindowsSharingViolation = 32, WindowsLockViolation = 33, LinuxWouldBlock = 11, MacWouldBlock = 35;
        int code = error.HResult & 0xFFFF;
        return OperatingSystem.IsWindows() ? code is WindowsSharingViolation or WindowsLockViolation
            : code == (OperatingSystem.IsMacOS() ? MacWouldBlock : LinuxWouldBlock);
    }
}
