/*
 * Reads shipped content from one folder and reads and writes the player's data in another. Paths
 * given by callers go through Below, which resolves them and refuses those outside the root. Write
 * fills a temporary file and then puts it in the target's place, so a failed attempt leaves the
 * old file whole. Patiently repeats work that fails because a file is in use. DropsWrites is
 * shared between threads; the lock orders its change against the last step of Write.
 */
using Engine.Machine;

namespace Engine.Files;

/// <summary>Files on the disk below two folders.</summary>
public sealed class DiskFiles(string contentFolder, string dataFolder) : IFiles
{
    /// <summary>
    /// At most 19 pauses of 50 ms, so just under a second of waiting before the twentieth failure
    /// reaches the caller.
    /// </summary>
    private const int Attempts = 20, MillisecondsBetween = 50;

    private readonly string content = FullPath(contentFolder);
    private readonly string data = FullPath(dataFolder);
    private readonly Lock finishing = new(); // a write that another thread has begun ends before the switch, or not at all

    public bool DropsWrites
    {
        get;
        set
        {
            lock (finishing) field = value;
        }
    }

    public string DataFolder => data;

    public byte[]? ReadContent(string path) => ReadOrNull(Below(content, path));

    public bool HasContent(string path) => File.Exists(Below(content, path));

    public IReadOnlyList<string> ListContent(string folder) => ListBelow(content, folder);

    public byte[]? Read(string path) => ReadOrNull(Below(data, path));

    public bool Exists(string path) => File.Exists(Below(data, path)) || Directory.Exists(Below(data, path));

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        // Only saves needless work; the check that counts is made under the lock in Finish.
        if (DropsWrites) return;
        // In the same folder as the target, so that the final move is a rename and not a copy
        // between disks.
        string target = Below(data, path), temporary = target + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            // The stream has to be closed before Finish, or Windows would refuse to move the file.
            using (FileStream stream = Patiently(() => new FileStream(temporary, FileMode.Create, FileAccess.Write)))
            {
                stream.Write(bytes);
                // The bytes must be on the disk before the rename, or a power cut could leave the
                // target's name on an incomplete file.
                stream.Flush(flushToDisk: true);
            }
            Patiently(() => Finish(temporary, target), afterAnyError: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Callers get an IOException for denied access too, so they need to catch only one
            // type.
            RemoveRest(temporary);
            throw new IOException(error.Message, error); // it names the file
        }
    }

    public void Append(string path, ReadOnlySpan<byte> bytes)
    {
        if (DropsWrites) return;
        string target = Below(data, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.AppendAllBytes(target, bytes);
    }

    public void Copy(string from, string to)
    {
        if (DropsWrites) return;
        string target = Below(data, to);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        Patiently(() => File.Copy(Below(data, from), target, overwrite: true));
    }

    public void Move(string from, string to, bool overwrite)
    {
        string target = Below(data, to);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        // Replacing a file is retried after any refusal. Without overwrite, an existing target is
        // an error that waiting can't cure, so it is reported at once. Folders never replace
        // anything: overwrite has no effect on them.
        if (Directory.Exists(Below(data, from))) Patiently(() => Directory.Move(Below(data, from), target));
        else Patiently(() => File.Move(Below(data, from), target, overwrite), afterAnyError: overwrite);
    }

    public void Delete(string path)
    {
        string target = Below(data, path);
        if (File.Exists(target)) Patiently(() => File.Delete(target));
        else if (Directory.Exists(target)) Patiently(() => Directory.Delete(target, recursive: true));
    }

    /// <summary>
    /// The default date, in year 1, stands for a missing file and also for a folder.
    /// </summary>
    public DateTime LastChangeUtc(string path) => new FileInfo(Below(data, path)) is { Exists: true } file ? file.LastWriteTimeUtc : default;

    public IReadOnlyList<string> List(string folder) => ListBelow(data, folder);

    private void Finish(string temporary, string target)
    {
        lock (finishing)
        {
            if (DropsWrites) RemoveRest(temporary);
            else File.Move(temporary, target, overwrite: true);
        }
    }

    /// <summary>On a full disk half a file would take the room that the next attempt needs.</summary>
    private static void RemoveRest(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // what can't be deleted couldn't be written either
        }
    }

    private static byte[]? ReadOrNull(string path)
    {
        try
        {
            // Null means that there is no file; an empty one gives an empty array.
            return File.Exists(path) ? Patiently(() => File.ReadAllBytes(path)) : null;
        }
        catch (IOException error) when (FolderLock.IsOpenElsewhere(error))
        {
            throw new FileInUseException(error.Message, error);
        }
        catch (UnauthorizedAccessException error)
        {
            throw new IOException(error.Message, error);
        }
    }

    /// <summary>Waits while a virus scanner or a backup has the file for itself.</summary>
    /// <param name="afterAnyError">Windows tells in several ways that it can't replace such a file.</param>
    private static T Patiently<T>(Func<T> work, bool afterAnyError = false)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                // The filter below lets the last attempt's error through untouched, as it does
                // errors that waiting won't help.
                return work();
            }
            catch (Exception error) when (attempt < Attempts
                && (FolderLock.IsOpenElsewhere(error) || afterAnyError && error is IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(MillisecondsBetween);
            }
        }
    }

    private static void Patiently(Action work, bool afterAnyError = false) => Patiently(
        () =>
        {
            work();
            return true;
        }, afterAnyError);

    private static string[] ListBelow(string root, string folder)
    {
        string start = Below(root, folder);
        if (!Directory.Exists(start)) return [];
        string[] found = Directory.GetFiles(start, "*", SearchOption.AllDirectories);
        // Relative to the root and not to the listed folder, so a result can be passed back to the
        // reading methods: 'a.png' in 'ui' becomes 'ui/a.png'.
        for (int i = 0; i < found.Length; i++) found[i] = Path.GetRelativePath(root, found[i]).Replace('\\', '/');
        // Ordinal order is the same whatever the computer's language.
        Array.Sort(found, StringComparer.Ordinal);
        return found;
    }

    /// <summary>Without a separator at its end, unless it is a whole drive.</summary>
    private static string FullPath(string folder) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));

    private static string Below(string root, string path)
    {
        // Combine drops the root when the path is absolute, and '..' is resolved only by FullPath,
        // so the check must come after both. The separator matters: below '/game/data', the path
        // '../data2/x' becomes '/game/data2/x', which begins with the root's name but not with
        // '/game/data/'.
        string full = FullPath(Path.Combine(root, path)), start = Path.EndsInDirectorySeparator(root) ? root : root + Path.DirectorySeparatorChar;
        if (full != root && !full.StartsWith(start, StringComparison.Ordinal))
            throw new ArgumentException($"'{path}' leads out of its folder");
        return full;
    }
}
