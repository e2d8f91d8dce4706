/*
 * Checks on a real directory who gets a FolderLock, how long a second taker waits and what happens
 * when the folder can't be made. xUnit creates the class anew for each test, so each has its own
 * temporary folder, which Dispose deletes.
 */
using Engine.Files;

namespace Engine.Tests;

public sealed class FolderLockTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("spider-lock").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_one_program_at_a_time_gets_the_folder()
    {
        using (new FolderLock(folder, "Spider"))
        {
            var refused = Assert.Throws<FolderInUseException>(() => new FolderLock(folder, "Spider", patienceSeconds: 0));
            Assert.Equal("Spider is already running.", refused.Message);
        }
        // With no patience at all, this passes only if leaving the block has released the folder.
        new FolderLock(folder, "Spider", patienceSeconds: 0).Dispose();
    }

    [Fact]
    public void A_new_folder_is_closed_to_other_users()
    {
        if (OperatingSystem.IsWindows()) return;
        string data = Path.Combine(folder, "data");
        new FolderLock(data, "Spider").Dispose();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(data));
    }

    [Fact]
    public async Task A_lock_that_another_program_reads_for_a_moment_is_waited_for()
    {
        // Leaves the file "lock" behind for the reader to open.
        new FolderLock(folder, "Spider").Dispose();
        FileStream reader = File.OpenRead(Path.Combine(folder, "lock"));
        // The reader lets go after 200 ms, within the default patience.
        Task closing = Task.Delay(200).ContinueWith(_ => reader.Dispose());
        using (new FolderLock(folder, "Spider"))
            Assert.Throws<FolderInUseException>(() => new FolderLock(folder, "Spider", patienceSeconds: 0));
        // The file must be closed before Dispose deletes the folder.
        await closing;
    }

    [Fact]
    public void A_folder_that_cannot_be_made_stops_nobody()
    {
        string file = Path.Combine(folder, "file");
        // A file can't have a directory below it, so creating "data" fails, and the constructor
        // must still return.
        File.WriteAllText(file, "");
        new FolderLock(Path.Combine(file, "data"), "Spider", patienceSeconds: 0).Dispose();
    }
}
