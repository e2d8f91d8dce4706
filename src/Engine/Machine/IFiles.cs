namespace Engine.Machine;

/// <summary>Another program, such as a backup, has kept a file for itself longer than anybody should wait: it is whole, and can be read later.</summary>
public sealed class FileInUseException(string message, Exception? cause = null) : IOException(message, cause);

/// <summary>Files below two folders: the content shipped with the program (read only) and the player's data.
/// Paths are relative, with forward slashes; one that leads outside its folder is refused with an exception.</summary>
public interface IFiles
{
    /// <summary>Whatever is written or copied from now on is silently dropped: the player has had his data deleted.</summary>
    bool DropsWrites { get; set; }

    /// <summary>Where the data lies, for a library that opens its files itself; null when it is on no disk.</summary>
    string? DataFolder => null;

    /// <summary>The shipped file, or null when there is none.</summary>
    byte[]? ReadContent(string path);

    bool HasContent(string path);

    /// <summary>Paths of all shipped files below a folder, sorted.</summary>
    IReadOnlyList<string> ListContent(string folder);

    /// <summary>Null when there is no such file. Throws an <see cref="IOException"/> for one that can't or may not be read, also
    /// a <see cref="FileInUseException"/>.</summary>
    byte[]? Read(string path);

    bool Exists(string path);

    /// <summary>Writes under a temporary name, flushes to the disk and renames: the old file stays whole when this
    /// fails. Throws an <see cref="IOException"/> then.</summary>
    void Write(string path, ReadOnlySpan<byte> bytes);

    /// <summary>Adds to the end of a file, which is made if need be. Nothing waits for the disk.</summary>
    void Append(string path, ReadOnlySpan<byte> bytes) => Write(path, [.. Read(path) ?? [], .. bytes]);

    void Copy(string from, string to);

    void Move(string from, string to, bool overwrite);

    /// <summary>Deletes a file or a folder with everything in it; nothing happens when it is absent.</summary>
    void Delete(string path);

    /// <summary>The same long ago for a file that is absent, or in a folder that may not be searched.</summary>
    DateTime LastChangeUtc(string path);

    IReadOnlyList<string> List(string folder);
}
