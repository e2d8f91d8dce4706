namespace Game.Online;

/// <summary>An address, a path or a key from the settings: one text, or a list with one for each platform.</summary>
public sealed class KDRPlatformStrings(string settingName)
{
    /// <summary>Stands in the place of the setting, for a service inside the program.</summary>
    public string? FixedValue { get; init; }

    /// <summary>Empty when nothing is configured.</summary>
    public string platformValue
    {
        get
        {
            string text = FixedValue ?? SettingsFile.Current.GetString(settingName);
            if (!text.StartsWith('[')) return text;
            KDREnvironmentStrings[] values = SettingsFile.Current.GetList<KDREnvironmentStrings>(settingName) ?? [];
            KDREnvironmentStrings? own = values.FirstOrDefault(entry => entry.platform == KDRUtil.GetCompiledPlatform());
            return (own ?? values.LastOrDefault())?.productionValue ?? "";
        }
    }

    public bool IsSet => platformValue.Length > 0;
}

public sealed record KDREnvironmentStrings(StorePlatform platform = StorePlatform.Android, string productionValue = "");
