/*
 * Wraps another file store and reports paths that point outside their folder. Each method that
 * takes a path sends it through Watch and then hands the call on, so a report stops nothing unless
 * the callback throws.
 */
namespace BadInput;

/// <summary>Tells of each path that leads out of its folder, whether or not the files below would refuse it.</summary>
internal class WatchedFiles(IFiles files, Action<string> onEscape) : IFiles
{
    public bool DropsWrites { get => files.DropsWrites; set => files.DropsWrites = value; }

    public byte[]? ReadContent(string path) => files.ReadContent(Watch(path));

    public bool HasContent(string path) => files.HasContent(Watch(path));

    public IReadOnlyList<string> ListContent(string folder) => files.ListContent(Watch(folder));

    public byte[]? Read(string path) => files.Read(Watch(path));

    public bool Exists(string path) => files.Exists(Watch(path));

    /// <summary>
    /// Virtual, so that a derived class can step in when something is written.
    /// </summary>
    public virtual void Write(string path, ReadOnlySpan<byte> bytes) => files.Write(Watch(path), bytes);

    public void Append(string path, ReadOnlySpan<byte> bytes) => files.Append(Watch(path), bytes);

    /// <summary>
    /// Both ends are watched, so one call can report twice.
    /// </summary>
    public void Copy(string from, string to) => files.Copy(Watch(from), Watch(to));

    public void Move(string from, string to, bool overwrite) => files.Move(Watch(from), Watch(to), overwrite);

    public void Delete(string path) => files.Delete(Watch(path));

    public DateTime LastChangeUtc(string path) => files.LastChangeUtc(Watch(path));

    public IReadOnlyList<string> List(string folder) => files.List(Watch(folder));

    private string Watch(string path)
    {
        // Whole segments are compared: "a/../b" is reported, though it stays inside, while "a..b"
        // is not. Both kinds of slash separate, whatever the system.
        if (Path.IsPathRooted(path) || path.AsSpan().ContainsAny(':', '\0') || path.Split('/', '\\').Contains("..")) onEscape($"'{path}' leads out of its folder");
        return path;
    }
}
