/*
 * Checks that a running SecondStart is found even where the data folder can't be made:
 * LockOrHandOver returns null while it listens, and a lock once it is disposed.
 */
using Engine.Desktop;
using Engine.Files;
using Engine.Machine;

namespace Engine.Tests;

public class SecondStartTests
{
    [Fact]
    public void Where_no_lock_holds_a_second_start_still_finds_the_running_copy()
    {
        string folder = Path.Combine(typeof(SecondStartTests).Assembly.Location, "data"); // below a file none can be made
        using (new SecondStart(folder, _ => true, new MemoryLog()))
            Assert.True(SpinWait.SpinUntil(() => IsTaken(folder), TimeSpan.FromSeconds(10))); // it may not listen yet
        Assert.False(IsTaken(folder));
    }

    private static bool IsTaken(string folder)
    {
        using FolderLock? alone = DesktopHost.LockOrHandOver(folder, "Spider", new());
        // A lock obtained here is released on return, so asking repeatedly doesn't take the folder
        // itself.
        return alone is null;
    }
}
