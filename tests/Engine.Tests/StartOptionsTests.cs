/*
 * Checks what StartOptions.Read makes of a command line: one that uses many options at once, and
 * many short ones that must each end in a FormatException.
 */
using Engine.Desktop;

namespace Engine.Tests;

public class StartOptionsTests
{
    [Fact]
    public void All_options_are_read()
    {
        StartOptions options = StartOptions.Read([
            "--size", "800x600", "--device", "phone", "--insets", "1,2,3,4.5", "--dpi", "120", "--region", "AT", "--no-window",
            "--time", "2026-03-14T12:00", "--data", "a folder", "--settings", "s.json", "--script", "play.txt",
            "spider://launch?a=1", "--reminder", "{}", "--network", "off"]);
        // The address stands without an option's name, and becomes the launch together with the
        // text of the reminder.
        Assert.Equal((new("spider://launch?a=1", "{}"), false), (options.Launch, options.HasNetwork));
        Assert.Equal(new(800, 600), options.Size);
        Assert.False(options.IsTablet);
        Assert.Equal(new(1, 2, 3, 4.5f), options.Insets);
        Assert.Equal(120, options.DotsPerInch);
        Assert.Equal(14, options.Time!.Value.Day);
        Assert.False(options.HasWindow);
        Assert.Equal(("AT", "a folder", "s.json", "play.txt"), (options.Region, options.DataFolder, options.SettingsFile, options.ScriptFile));
    }

    /// <summary>
    /// Some of these are well formed and still refused: the last second of the year 9999, insets of
    /// 5000 on each side, and NaN, which a float can hold. An option without its value, an empty
    /// folder and an option that isn't known fail too.
    /// </summary>
    [Theory]
    [InlineData("--size")]
    [InlineData("--size", "800")]
    [InlineData("--size", "0x600")]
    [InlineData("--device", "watch")]
    [InlineData("--insets", "1,2,3")]
    [InlineData("--time", "noon")]
    [InlineData("--time", "9999-12-31T23:59:59")]
    [InlineData("--data", "")]
    [InlineData("--insets", "5000,5000,5000,5000")]
    [InlineData("--insets", "0,-1,0,0")]
    [InlineData("--dpi", "0")]
    [InlineData("--dpi", "NaN")]
    [InlineData("--sound", "off")]
    public void What_does_not_fit_is_refused(params string[] arguments) =>
        Assert.Throws<FormatException>(() => StartOptions.Read(arguments));
}
