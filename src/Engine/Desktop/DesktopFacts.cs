using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using Engine.Machine;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Asks the system what it is. Nothing here may stop the start.</summary>
internal static class DesktopFacts
{
    private const string IdFile = "installation-id";

    public static string Version => Program?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "0";

    private static Assembly? Program => Assembly.GetEntryAssembly();

    /// <param name="own">The player's culture, before the program took the invariant one.</param>
    public static SystemFacts Read(StartOptions options, CultureInfo own, IFiles files, ILog log) => new()
    {
        ProductName = Program?.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "unknown",
        Version = Version,
        Region = options.Region ?? ReadRegion(own),
        Language = LanguageOf(own),
        Manufacturer = ReadLine("/sys/devices/virtual/dmi/id/sys_vendor") ?? "unknown",
        Model = ReadLine("/sys/devices/virtual/dmi/id/product_name") ?? "unknown",
        Processor = Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
            ?? ReadLine("/proc/cpuinfo", "model name")?.Split(':', 2)[^1].Trim() ?? "unknown",
        MemoryInMegabytes = SDL_GetSystemRAM(),
        OperatingSystem = RuntimeInformation.OSDescription,
        LazyInstallationId = new(() => ReadId(files, log)),
        HasNetwork = () => options.HasNetwork ?? NetworkInterface.GetIsNetworkAvailable(),
        IsTablet = options.IsTablet,
        Settings = ReadSettings(options.SettingsFile, log),
    };

    /// <summary>The player's own, to be read before the program takes the invariant one. A variable such as LANG=en_US:en names none, and on
    /// Linux .NET ends the program when it looks up the words for that in the language it is just finding out.</summary>
    public static CultureInfo ReadCulture()
    {
        if (!OperatingSystem.IsLinux()) return CultureInfo.CurrentUICulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        return CultureInfo.CurrentCulture; // the same there
    }

    /// <summary>The language alone, apart from Chinese, whose scripts differ.</summary>
    public static string LanguageOf(CultureInfo culture)
    {
        while (!culture.IsNeutralCulture && culture.Parent.Name.Length > 0) culture = culture.Parent;
        return culture.Name.Length == 0 ? "en" : culture.Name;
    }

    private static string ReadRegion(CultureInfo own)
    {
        try
        {
            if (OperatingSystem.IsWindows()) return RegionInfo.CurrentRegion.TwoLetterISORegionName; // chosen apart from the language
            // on Linux the formats (money, paper, addresses) have a region of their own
            foreach (string name in (string[])["LC_ALL", "LC_ADDRESS", "LC_MONETARY", "LANG"])
                if (Environment.GetEnvironmentVariable(name) is [_, _, '_', var first, var second, ..]) return $"{first}{second}";
            return own.IsNeutralCulture || own.Name.Length == 0 ? "unknown" : new RegionInfo(own.Name).TwoLetterISORegionName;
        }
        catch (ArgumentException)
        {
            return "unknown";
        }
    }

    /// <summary>Null where there is no such file or line, or where the system keeps the file to itself.</summary>
    internal static string? ReadLine(string path, string start = "")
    {
        try
        {
            return File.ReadLines(path).FirstOrDefault(line => line.StartsWith(start, StringComparison.Ordinal))?.Trim();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static string ReadId(IFiles files, ILog log)
    {
        try
        {
            if (Guid.TryParseExact(Encoding.ASCII.GetString(files.Read(IdFile) ?? []), "N", out Guid known)) return known.ToString("N");
            string made = Guid.NewGuid().ToString("N");
            files.Write(IdFile, Encoding.ASCII.GetBytes(made));
            return made;
        }
        catch (IOException error)
        {
            log.Write(LogLevel.Warning, $"The player's folder can't be used: {error.Message}");
            return "unknown";
        }
    }

    private static Dictionary<string, string> ReadSettings(string? path, ILog log)
    {
        var settings = new Dictionary<string, string>();
        if (path is null) return settings;
        try
        {
            using JsonDocument file = JsonDocument.Parse(File.ReadAllText(path), SystemFacts.SettingsSyntax);
            foreach (JsonProperty entry in file.RootElement.EnumerateObject())
                if (entry.Value.ValueKind != JsonValueKind.Null) settings[entry.Name] = entry.Value.ToString();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            log.Write(LogLevel.Error, $"The settings file can't be read: {error.Message}");
        }
        return settings;
    }
}
