/*
 * Tests DiskFiles on the real disk, in a temporary folder that is deleted after each test. A write
 * goes first to a file with .new at the end, which then takes the old one's place, and several
 * tests put something in the way of one of these steps. Hold plays another program that has a file
 * open. Depending on how long that lasts, the call waits and succeeds, or throws.
 */
using Engine.Files;
using Engine.Machine;

namespace Engine.Tests;

public sealed class DiskFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("spider-files").FullName;
    private readonly DiskFiles files;

    public DiskFilesTests() => files = new(Path.Combine(folder, "content"), Path.Combine(folder, "data"));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Files_are_written_moved_and_deleted_with_their_folders()
    {
        Assert.Null(files.Read("a/one"));
        files.Write("a/one", [1]);
        files.Write("a/two", [2]);
        files.Copy("a/one", "b/copy");
        Assert.Throws<IOException>(() => files.Move("a/one", "a/two", overwrite: false));
        files.Move("a/one", "a/two", overwrite: true);
        Assert.Equal([1], files.Read("a/two"));
        Assert.Equal(["a/two", "b/copy"], files.List(""));
        Assert.True(files.Exists("a"));
        files.Delete("a");
        // Deleting what is already gone is no error.
        files.Delete("a");
        Assert.False(files.Exists("a"));
    }

    [Theory]
    [InlineData("data/")]
    [InlineData("data/../data//")]
    public void A_folder_may_end_with_a_slash(string name)
    {
        // Here the data folder lies inside the content folder, so the same file is also reached
        // through ReadContent.
        var named = new DiskFiles(folder + "/", Path.Combine(folder, name));
        named.Write("a/one", [1]);
        Assert.Equal(["a/one"], files.List(""));
        Assert.Equal([1], named.ReadContent("data/a/one"));
        // This path begins with the same letters as the data folder, so comparing the beginnings
        // without a closing slash would let it through.
        Assert.Throws<ArgumentException>(() => named.Read("../data-of-others"));
    }

    [Fact]
    public void A_whole_drive_can_hold_the_files()
    {
        // A root already ends with a separator, so a check that adds another one would find
        // nothing inside it.
        string drive = Path.GetPathRoot(folder)!;
        Assert.True(new DiskFiles(drive, drive).Exists(Path.GetRelativePath(drive, folder)));
    }

    [Fact]
    public void A_write_waits_for_what_is_in_its_way_only_for_a_moment()
    {
        string save = Directory.CreateDirectory(Path.Combine(folder, "data", "save")).FullName; // like a file that another program holds
        var other = new Thread(() =>
        {
            SpinWait.SpinUntil(() => File.Exists(save + ".new"), 5000); // the write has begun
            Thread.Sleep(20);
            Directory.Delete(save);
        });
        other.Start();
        // The folder blocks the last step until the other thread deletes it, so the write has to
        // try again.
        files.Write("save", [1]);
        Assert.Equal([1], files.Read("save"));
        other.Join();
    }

    [Fact]
    public async Task A_program_that_holds_a_file_for_a_moment_is_waited_for()
    {
        Action[] uses =
        [
            () => Assert.Equal([1], files.Read("save.new")), () => files.Copy("save.new", "copy"), () => files.Write("save", [2]),
            () => files.Move("save.new", "moved", overwrite: true), () => files.Delete("save.new"), // these two wait on Windows only
        ];
        foreach (Action use in uses)
        {
            files.Write("save.new", [1]);
            FileStream other = Hold("save.new");
            Task closing = Task.Delay(600).ContinueWith(_ => other.Dispose());
            use();
            // The next round writes the same file, so the handle must be closed first.
            await closing;
        }
    }

    [Fact]
    public void A_file_that_another_program_keeps_counts_as_held_not_as_missing()
    {
        files.Write("save", [1]);
        using FileStream other = Hold("save");
        Assert.Throws<FileInUseException>(() => files.Read("save"));
    }

    [Fact]
    public void What_the_system_refuses_to_look_for_counts_as_missing()
    {
        if (OperatingSystem.IsWindows()) return;
        // A link that leads to itself can't be followed, so looking for anything below it fails.
        File.CreateSymbolicLink(Path.Combine(folder, "data"), "data"); // nor does it look into a folder that isn't the player's
        Assert.False(files.Exists("save"));
        Assert.Null(files.Read("save"));
        Assert.Equal(default, files.LastChangeUtc("save"));
    }

    [Fact]
    public void A_write_that_fails_leaves_the_old_file_whole()
    {
        files.Write("save", [1, 2, 3]);
        Directory.CreateDirectory(Path.Combine(folder, "data", "save.new")); // in the way of the temporary file
        // The folder stays in the way however long the write waits, so it fails before the old
        // file is touched.
        Assert.ThrowsAny<IOException>(() => files.Write("save", [4]));
        Assert.Equal([1, 2, 3], files.Read("save"));
    }

    [Fact]
    public void A_write_that_fails_leaves_no_rest()
    {
        files.Write("save/inside", [1]); // no file can take the folder's place
        Assert.ThrowsAny<IOException>(() => files.Write("save", [4]));
        // The temporary file must be gone too, or it would be listed here as save.new.
        Assert.Equal(["save/inside"], files.List(""));
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("a/../../outside")]
    [InlineData("/etc/passwd")]
    public void Paths_that_lead_outside_are_refused(string path)
    {
        Assert.Throws<ArgumentException>(() => files.Read(path));
        Assert.Throws<ArgumentException>(() => files.ReadContent(path));
        Assert.Throws<ArgumentException>(() => files.Write(path, [1]));
        Assert.Throws<ArgumentException>(() => files.Delete(path));
    }

    /// <summary>
    /// The file must exist already, and FileShare.None keeps others from opening it until the
    /// stream is closed.
    /// </summary>
    private FileStream Hold(string name) => new(Path.Combine(folder, "data", name), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
}
