namespace Game.Foundation;

/// <summary>The small files that hold the player's progress. What this run has neither read nor written is never written over: another
/// program may have kept a file for itself; a drive that comes late, an old folder that is copied here or a cloud drive may have put others in
/// their place. Then nothing more is saved, and the next start loads them. Callable from any thread of the game.</summary>
public sealed class ProgressFiles
{
    private readonly IFiles files = Stage.Current.Platform.Files;
    private readonly Lock access = new();
    private readonly Dictionary<string, DateTime> known = []; // the last change of each when this run saw, read or wrote it
    private readonly HashSet<int> own = []; // hashes of all that it has read or written: a drive that was pulled out comes back with an earlier save

    /// <summary>The save and the preferences, which belong together.</summary>
    public static ProgressFiles Current => Stage.Current.Shared<ProgressFiles>();

    /// <summary>The player's progress lies on the disk, but isn't that of this run.</summary>
    public bool WaitForNextStart { get; set; }

    /// <summary>Enough for the older save: it needn't be read, and may be written over while it stays as it is.</summary>
    public DateTime LastChangeUtc(string path)
    {
        lock (access)
        {
            DateTime changed = files.LastChangeUtc(path);
            known.TryAdd(path, changed);
            return changed;
        }
    }

    /// <summary>Like <see cref="IFiles.Read"/>.</summary>
    public byte[]? Read(string path)
    {
        lock (access)
        {
            try
            {
                DateTime changed = files.LastChangeUtc(path);
                byte[]? content = files.Read(path);
                known[path] = changed;
                if (content is not null) own.Add(Hash(content));
                return content;
            }
            catch (FileInUseException)
            {
                WaitForNextStart = true;
                throw;
            }
        }
    }

    /// <summary>It can be read only now: a disk or network had failed for a moment, and the next start loads it.</summary>
    public bool IsLate(string path)
    {
        lock (access)
        {
            try
            {
                return WaitForNextStart |= IsReplaced(path, default);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    /// <summary>Throws an <see cref="IOException"/> when it can't, or mustn't.</summary>
    public void Write(string path, byte[] content)
    {
        if (files.DropsWrites) return;
        lock (access)
        {
            WaitForNextStart |= known.Any(file => IsReplaced(file.Key, file.Value));
            if (WaitForNextStart) throw new IOException("The files on the disk aren't those of this run, and are left as they are");
            own.Add(Hash(content)); // also when a network breaks off just after the file is in place
            files.Write(path, content);
            known[path] = files.LastChangeUtc(path);
        }
    }

    private bool IsReplaced(string path, DateTime changed) =>
        files.LastChangeUtc(path) != changed && files.Read(path) is { Length: > 0 } found && !own.Contains(Hash(found));

    private static int Hash(byte[] content)
    {
        HashCode hash = new();
        hash.AddBytes(content);
        return hash.ToHashCode();
    }
}
