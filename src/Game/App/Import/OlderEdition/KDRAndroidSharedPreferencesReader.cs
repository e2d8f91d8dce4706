using System.Globalization;
using System.Xml.Linq;

namespace Game.App;

/// <summary>One preference file of the older edition; an absent file is empty. A file that can't be read throws, and so does a value
/// of another type than the one asked for.</summary>
public sealed class KDRAndroidSharedPreferencesReader(string sharedPrefsName)
{
    private Dictionary<string, XElement> Entries => field ??= KDRUtil.GetAndroidSharedPreferences(sharedPrefsName);

    public bool Contains(string key) => Entries.ContainsKey(key);

    public bool GetBool(string key, bool defaultValue) => Get(key, "boolean", defaultValue);

    public float GetFloat(string key, float defaultValue) => Get(key, "float", defaultValue);

    public int GetInt(string key, int defaultValue) => Get(key, "int", defaultValue);

    public long GetLong(string key, long defaultValue) => Get(key, "long", defaultValue);

    public string? GetString(string key, string? defaultValue) => Find(key, "string")?.Value ?? defaultValue;

    /// <summary>For what the player has typed.</summary>
    public string? GetStringSanitized(string key, string? defaultValue) =>
        GetString(key, null) is { } text ? string.Concat(text.Where(letter => !char.IsControl(letter))) : defaultValue;

    private T Get<T>(string key, string type, T defaultValue) where T : IParsable<T> =>
        Find(key, type) is { } entry ? T.Parse(entry.Attribute("value")?.Value ?? "", CultureInfo.InvariantCulture) : defaultValue;

    private XElement? Find(string key, string type)
    {
        if (!Entries.TryGetValue(key, out XElement? entry)) return null;
        return entry.Name == type ? entry : throw new InvalidCastException($"\"{key}\" is no {type} but {entry.Name}");
    }
}
