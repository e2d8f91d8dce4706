/*
 * Tests what DesktopFacts reads from the system: the region and language, and a line of a file
 * that can't be opened.
 */
using System.Globalization;
using Engine.Desktop;
using Engine.Files;
using Engine.Machine;

namespace Engine.Tests;

public class DesktopFactsTests
{
    [Fact]
    public void The_country_does_not_follow_the_language()
    {
        if (!OperatingSystem.IsLinux()) return; // others have it among their settings, where no test should write
        (string Name, string? Value)[] wanted = [("LC_ALL", null), ("LC_ADDRESS", null), ("LC_MONETARY", "de_DE.UTF-8"), ("LANG", "en_US.UTF-8")];
        (string Name, string? Value)[] before = [.. wanted.Select(one => (one.Name, Environment.GetEnvironmentVariable(one.Name)))];
        // LC_ALL and LC_ADDRESS are cleared, so that no setting of the machine decides in place of
        // LC_MONETARY. That one names Germany, while LANG and the culture are for the United
        // States.
        foreach ((string name, string? value) in wanted) Environment.SetEnvironmentVariable(name, value);
        try
        {
            SystemFacts facts = DesktopFacts.Read(new(), new CultureInfo("en-US"), new MemoryFiles(), new MemoryLog());
            Assert.Equal(("DE", "en"), (facts.Region, facts.Language));
        }
        finally
        {
            // The variables belong to the whole process; null removes one that wasn't set before.
            foreach ((string name, string? value) in before) Environment.SetEnvironmentVariable(name, value);
        }
    }

    [Fact]
    public void A_file_that_is_closed_to_the_player_stops_no_start() =>
        Assert.Null(DesktopFacts.ReadLine(Path.GetTempPath())); // a folder is refused in the same way, also to root
}
