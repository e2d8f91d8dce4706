/*
 * Picks one text out of a setting that may differ by store edition and environment.
 * KDRPlatformSchemeStrings reads the setting anew at each call and, for a list, asks the entries
 * in order through IsMatch.
 */
using static Game.Online.KDRPlatformSchemeString;

namespace Game.Online;

/// <summary>A key or a name of an outside service: one text, or a list with one for each store edition and environment.</summary>
public sealed class KDRPlatformSchemeStrings(string settingName)
{
    /// <summary>For this edition, in production; empty when nothing is configured.</summary>
    public string value => GetValue(PlatformTypeiOS.Free, PlatformTypeAndroid.Google, EnvironmentType.Prod) ?? "";

    public bool IsSet => value.Length > 0;

    /// <summary>The first entry that fits, or else the last one.</summary>
    public string? GetValue(PlatformTypeiOS iOSType, PlatformTypeAndroid androidType, EnvironmentType environment)
    {
        // A text that doesn't start with a bracket is returned whatever the arguments are. An
        // empty or unreadable list gives null, which the value property turns into an empty text.
        string text = SettingsFile.Current.GetString(settingName);
        if (!text.StartsWith('[')) return text;
        KDRPlatformSchemeString[] entries = SettingsFile.Current.GetList<KDRPlatformSchemeString>(settingName) ?? [];
        return (entries.FirstOrDefault(entry => entry.IsMatch(iOSType, androidType, environment)) ?? entries.LastOrDefault())?.value;
    }
}

public sealed record KDRPlatformSchemeString
{
    /// <summary>
    /// Has all bits from 0 to 30 set, so an entry that leaves a field out fits every type of it.
    /// </summary>
    private const int EveryType = int.MaxValue;

    [Flags]
    public enum PlatformTypeiOS { Free = 1, Paid = 2 }

    [Flags]
    public enum PlatformTypeAndroid { Google = 1, Amazon = 2 }

    [Flags]
    public enum EnvironmentType { Local = 1, Dev = 2, Test = 4, Stage = 8, Prod = 16 }

    public string value { get; set; } = "";
    public PlatformTypeiOS platformTypeiOS { get; set; } = (PlatformTypeiOS)EveryType;
    public PlatformTypeAndroid platformTypeAndroid { get; set; } = (PlatformTypeAndroid)EveryType;
    public EnvironmentType environmentType { get; set; } = (EnvironmentType)EveryType;

    public bool IsMatch(PlatformTypeiOS iOSType, PlatformTypeAndroid androidType, EnvironmentType environment) =>
        IsMatch(KDRUtil.GetCompiledPlatform(), iOSType, androidType, environment);

    /// <summary>
    /// The entry's flags must contain the one asked for: Dev and Test make 6, which lacks Prod, 16.
    /// The edition of the other store is ignored, and on further platforms the environment alone
    /// decides.
    /// </summary>
    public bool IsMatch(StorePlatform platform, PlatformTypeiOS iOSType, PlatformTypeAndroid androidType, EnvironmentType environment) =>
        environmentType.HasFlag(environment) && platform switch
        {
            StorePlatform.Android => platformTypeAndroid.HasFlag(androidType),
            StorePlatform.iOS => platformTypeiOS.HasFlag(iOSType),
            _ => true,
        };
}
