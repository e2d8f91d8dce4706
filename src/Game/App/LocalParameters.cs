using System.Globalization;

namespace Game.App;

/// <summary>What the makers of the game can tune, by name. A start option can give other values than the defaults.</summary>
public static class LocalParameters
{
    public static bool GetBool(string name, bool defaultValue) => bool.TryParse(Find(name), out bool value) ? value : defaultValue;

    public static int GetInt(string name, int defaultValue) =>
        int.TryParse(Find(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public static string GetString(string name, string defaultValue) => Find(name) ?? defaultValue;

    private static string? Find(string name) => Stage.Current.Platform.Facts.Settings.GetValueOrDefault(name);
}
