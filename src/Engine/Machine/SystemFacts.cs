using System.Net.NetworkInformation;
using System.Text.Json;

namespace Engine.Machine;

/// <summary>What the program may know of the computer. What can't be read is "unknown" or 0.</summary>
public sealed record SystemFacts
{
    /// <summary>Files of settings are written by hand: they may have comments, and a comma after the last value.</summary>
    public static JsonDocumentOptions SettingsSyntax => new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public string ProductName { get; init; } = "unknown";
    public string Version { get; init; } = "0";

    /// <summary>Two letters, such as "DE"; comes from the region settings, never from the language.</summary>
    public string Region { get; init; } = "unknown";

    /// <summary>A culture name such as "de" or "zh-Hant".</summary>
    public string Language { get; init; } = "en";

    public string Manufacturer { get; init; } = "unknown";
    public string Model { get; init; } = "unknown";
    public string Processor { get; init; } = "unknown";
    public int MemoryInMegabytes { get; init; }
    public string OperatingSystem { get; init; } = "unknown";

    /// <summary>Kept with the player's data. It is made when it is first asked for, so not before he has consented.</summary>
    public string InstallationId { get => LazyInstallationId.Value; init => LazyInstallationId = new(value); }

    internal Lazy<string> LazyInstallationId { get; init; } = new("unknown");

    /// <summary>Asked anew each time; a test puts its own answer here.</summary>
    public Func<bool> HasNetwork { get; init; } = NetworkInterface.GetIsNetworkAvailable;

    /// <summary>Null lets the window's size in inches decide.</summary>
    public bool? IsTablet { get; init; }

    /// <summary>Values that replace the shipped settings, by name; empty unless a start option named a file.</summary>
    public IReadOnlyDictionary<string, string> Settings { get; init; } = new Dictionary<string, string>();
}
