/*
 * Checks that a window's place survives a restart and that unreadable data counts as no place at
 * all. Both tests go through files in memory, which outlive the single WindowMemory.
 */
using System.Text;
using Engine.Desktop;
using Engine.Files;
using Engine.Machine;

namespace Engine.Tests;

public class WindowMemoryTests
{
    private readonly MemoryFiles files = new();

    /// <summary>
    /// Makes a new object at each use, so Read can't lean on a field that Keep has set in the same
    /// object.
    /// </summary>
    private WindowMemory Memory => new(files, new MemoryLog());

    [Fact]
    public void The_next_start_knows_how_the_window_was_left()
    {
        Assert.Equal(new(null), Memory.Read());
        WindowPlace[] places =
        [
            new(new(900, 700)), new(new(900, 700)) { IsFullScreen = true }, new(new(900, 700)) { IsMaximized = true, IsFullScreen = true, Filling = new(1920, 1080) },
            new(new(600, 1000)) { BeforeTurn = new(1280, 800) },
        ];
        Assert.All(places, place =>
        {
            Memory.Keep(place);
            Assert.Equal(place, Memory.Read());
        });
    }

    [Theory]
    [InlineData("")]
    [InlineData("900")]
    [InlineData("0 700")]
    [InlineData("-900 70000 turned 5")]
    public void A_damaged_file_is_a_first_start(string text)
    {
        files.Write("window", Encoding.ASCII.GetBytes(text));
        Assert.Equal(new(null), Memory.Read());
    }
}
