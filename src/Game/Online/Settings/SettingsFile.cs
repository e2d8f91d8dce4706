using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Online;

/// <summary>What the makers tune: the shipped file, with the file of the start option laid over it. Features read it through
/// the ad parameters, the remote configuration and <see cref="KDRPlatformStrings"/>.</summary>
public sealed partial class SettingsFile
{
    private const string ShippedFile = "settings.json", RemoteGroup = "remote";
    private const int LongestDuration = 100_000;

    private static readonly string[] Groups = ["parameters", RemoteGroup, "services"];

    // how the names end of what lets the game ask or inform a server by itself
    private static readonly string[] ServiceEndings = ["BaseUrl", "EndpointUrl", "Key"];

    private readonly Dictionary<string, string> values = []; // lists and objects as their JSON text
    private readonly HashSet<string> remoteNames = [];
    private readonly HashSet<string> reportedNames = [];

    /// <summary>Made by the running game; see <see cref="Current"/>.</summary>
    public SettingsFile()
    {
        Platform platform = Stage.Current.Platform;
        if (platform.Files.ReadContent(ShippedFile) is { } file) Read(System.Text.Encoding.UTF8.GetString(file), group: null);
        foreach ((string name, string value) in platform.Facts.Settings) Take(name, value, group: null);
    }

    public static SettingsFile Current => Stage.Current.Shared<SettingsFile>();

    /// <summary>Those that stand in the group "remote". Unlike the others they are saved, and shown to the support.</summary>
    public IEnumerable<string> RemoteNames => remoteNames.Where(values.ContainsKey);

    /// <summary>It can't be promised that nothing leaves the computer. A page that opens with a click, an address for letters and
    /// a secret that checks links are no services.</summary>
    public bool HasServices => values.Any(setting => setting.Value.Length > 0 && ServiceEndings.Any(setting.Key.EndsWith));

    public bool IsAdvertisingEnabled => GetBool("AdvertisingEnabled");

    /// <summary>Of others, or of the makers' own games.</summary>
    public bool HasAdvertising => IsAdvertisingEnabled || GetString("CpxEndpointUrl").Length > 0;

    public string? Find(string name) => values.GetValueOrDefault(name);

    public string GetString(string name, string defaultValue = "") => Find(name) ?? defaultValue;

    public bool GetBool(string name, bool defaultValue = false) => Get(name, defaultValue, "true or false");

    public int GetInt(string name, int defaultValue = 0) => Get(name, defaultValue, "a whole number");

    public double GetDouble(string name, double defaultValue = 0) => Get(name, defaultValue, "a number");

    /// <summary>Null when the value is absent, or isn't such a list. Each kind of list is named at <see cref="ListsJson"/>.</summary>
    public T[]? GetList<T>(string name)
    {
        if (Find(name) is not { Length: > 0 } text) return null;
        try
        {
            var form = (JsonTypeInfo<T[]>)ListsJson.Default.Options.GetTypeInfo(typeof(T[]));
            return JsonSerializer.Deserialize(text, form)?.Where(item => item is not null).ToArray();
        }
        catch (JsonException)
        {
            ReportWrongKind(name, "a list of the documented form");
            return null;
        }
    }

    /// <summary>For a number of days or hours that is added to a date, which a larger one would throw out of the calendar.</summary>
    public int CheckDuration(string name, int value, int defaultValue)
    {
        if (value is >= -LongestDuration and <= LongestDuration) return value;
        ReportWrongKind(name, $"a number up to {LongestDuration}");
        return defaultValue;
    }

    /// <summary>Once for each name, and without the value, which may be a secret.</summary>
    public void ReportWrongKind(string name, string expected)
    {
        if (reportedNames.Add(name)) KDRLogger.LogError($"The setting \"{name}\" must be {expected}; its default is used");
    }

    private T Get<T>(string name, T defaultValue, string kind) where T : IParsable<T>
    {
        if (Find(name) is not { } text) return defaultValue;
        if (T.TryParse(text, CultureInfo.InvariantCulture, out T? value)) return value;
        ReportWrongKind(name, kind);
        return defaultValue;
    }

    private void Read(string json, string? group)
    {
        try
        {
            using var file = JsonDocument.Parse(json, SystemFacts.SettingsSyntax);
            foreach (JsonProperty entry in file.RootElement.EnumerateObject())
                Take(entry.Name, entry.Value.ValueKind == JsonValueKind.Null ? null : entry.Value.ToString(), group);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            KDRLogger.LogError($"The settings in \"{group ?? ShippedFile}\" can't be read: {error.Message}");
        }
    }

    private void Take(string name, string? value, string? group)
    {
        if (group is null && value is not null && Groups.Contains(name))
        {
            Read(value, group: name);
            return;
        }
        if (group == RemoteGroup) remoteNames.Add(name);
        if (value is null) values.Remove(name);
        else values[name] = value;
    }

    [JsonSourceGenerationOptions(AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true, UseStringEnumConverter = true)]
    [JsonSerializable(typeof(string[]))]
    [JsonSerializable(typeof(KDREnvironmentStrings[]))]
    [JsonSerializable(typeof(KDRPlatformSchemeString[]))]
    [JsonSerializable(typeof(KDRABTestConfigAsset[]))]
    private sealed partial class ListsJson : JsonSerializerContext;
}
