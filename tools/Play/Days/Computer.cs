using Engine.Machine;

namespace Play.Days;

/// <summary>What lasts from one run of the program to the next.</summary>
public sealed class Computer(string folder, DateTime firstDay, string region)
{
    public string Folder => folder;

    public SystemFacts Facts { get; } = new() { Region = region, HasNetwork = () => false };

    public (int Width, int Height) Window { get; set; } = (1280, 800);

    public DateTimeOffset Now { get; set; } = new(firstDay);

    /// <summary>For the whole process; null is the system's own. Without effect on Windows.</summary>
    public static void SetTimeZone(string? name)
    {
        Environment.SetEnvironmentVariable("TZ", name);
        TimeZoneInfo.ClearCachedData();
    }
}
