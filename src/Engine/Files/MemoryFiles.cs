/*
 * Keeps two stores: files that were written, each with its time of change, and content that was
 * added, backed by the wrapped source. Copy and Move go through Write, so its switches apply to
 * them and the target gets a new time. A folder exists only as the part of a name before a slash,
 * and names compare by exact case.
 */
using System.Collections.Concurrent;
using Engine.Machine;

namespace Engine.Files;

/// <summary>The player's files in memory, for tests. Shipped content is what was added, then the real folder's.</summary>
public sealed class MemoryFiles(IFiles? content = null) : IFiles
{
    private readonly ConcurrentDictionary<string, (byte[] Bytes, DateTime Changed)> files = [];
    private readonly Dictionary<string, byte[]> added = [];

    /// <summary>Makes every write fail, as a full disk does.</summary>
    public bool Full { get; set; }

    /// <summary>The next one has a later time.</summary>
    public DateTime LastChange { get; set; }

    /// <summary>Deleting these fails, as when another program holds them.</summary>
    public HashSet<string> Undeletable { get; } = [];

    public bool DropsWrites { get; set; }

    public void AddContent(string path, byte[] bytes) => added[path] = bytes;

    public byte[]? ReadContent(string path) => added.GetValueOrDefault(path) ?? content?.ReadContent(path);

    public bool HasContent(string path) => added.ContainsKey(path) || (content?.HasContent(path) ?? false);

    /// <summary>
    /// Union drops a name that both sources hold, and the ordinal sort does not vary with the
    /// culture.
    /// </summary>
    public IReadOnlyList<string> ListContent(string folder) =>
        [.. Below(folder, added.Keys).Union(content?.ListContent(folder) ?? []).Order(StringComparer.Ordinal)];

    /// <summary>
    /// Hands out a copy, so a caller that changes the array leaves the stored file alone.
    /// </summary>
    public byte[]? Read(string path) => files.TryGetValue(path, out var file) ? [.. file.Bytes] : null;

    public bool Exists(string path) => files.Keys.Any(name => name == path || name.StartsWith(path + "/", StringComparison.Ordinal));

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        if (DropsWrites) return;
        if (Full) throw new IOException("No space left");
        DateTime now = DateTime.UtcNow;
        // Two writes within one clock reading get times one tick apart, so comparing times still
        // reveals the second.
        LastChange = now > LastChange ? now : LastChange.AddTicks(1); // each change has a time of its own
        files[path] = (bytes.ToArray(), LastChange);
    }

    public void Copy(string from, string to) => Write(to, Read(from) ?? throw new FileNotFoundException(from));

    public void Move(string from, string to, bool overwrite)
    {
        if (!overwrite && files.ContainsKey(to)) throw new IOException($"'{to}' exists");
        Copy(from, to);
        files.TryRemove(from, out _);
    }

    public void Delete(string path)
    {
        if (Undeletable.Contains(path)) throw new IOException($"'{path}' is in use");
        // List has already copied the names, so removing them does not disturb the loop; an empty
        // path clears all files.
        foreach (string name in List(path)) files.TryRemove(name, out _);
        files.TryRemove(path, out _);
    }

    public DateTime LastChangeUtc(string path) => files.TryGetValue(path, out var file) ? file.Changed : default;

    public IReadOnlyList<string> List(string folder) => [.. Below(folder, files.Keys).Order(StringComparer.Ordinal)];

    /// <summary>
    /// The slash keeps "save" from matching "saves/a", while "save/x/y" counts at any depth.
    /// </summary>
    private static IEnumerable<string> Below(string folder, IEnumerable<string> names) =>
        names.Where(name => folder.Length == 0 || name.StartsWith(folder + "/", StringComparison.Ordinal));
}
