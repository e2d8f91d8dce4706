namespace Game.Foundation;

// The game was made for phones. What it asks the phone is answered here for the computer it runs on.
public static partial class KDRUtil
{
    private const string EU_COUNTRIES =
        "AT,BE,BG,HR,CY,CZ,DK,EE,FI,FR,DE,GR,HU,IE,IT,LV,LT,LU,MT,NL,PL,PT,RO,SK,SI,ES,SE,GB,IC,GF,PF,GP,MF,MQ,RE,YT,NC,WF,"
        + "PM,BL,FO,GL,AX,BQ,AW,SX,CW,IM,JE,GG,AI,BM,IO,VG,KY,FK,GI,MS,PN,SH,GS,TC,IS,LI,NO,AC,TA,SJ,BV";

    private static SystemFacts Facts => Stage.Current.Platform.Facts;

    /// <summary>"0.0.0" when the program doesn't know its own.</summary>
    public static string versionFull => Facts.Version is "" or "0" ? "0.0.0" : Facts.Version;

    public static string GetDeviceModel() => Facts.Model;

    public static string GetDeviceOSVersion() => Facts.OperatingSystem;

    public static string GetCPUArchitecture() => Facts.Processor;

    public static string GetGraphicsDeviceType() => Stage.Current.Platform.Graphics.Name;

    /// <summary>In megabytes.</summary>
    public static int GetDeviceRAMSize() => Facts.MemoryInMegabytes;

    public static bool IsInternetAvailable() => Facts.HasNetwork();

    /// <summary>The folder of the player's data. All files of the game are named relative to it, so it is "".</summary>
    public static string GetPersistentDataPath() => "";

    /// <summary>Two letters; null when the system doesn't tell.</summary>
    public static string? GetCountryCode() => Facts.Region is "" or "unknown" ? null : Facts.Region;

    /// <summary>Whether European privacy rules hold; the default answers for an unknown country.</summary>
    public static bool IsCountryInEU(bool defaultReturn) =>
        GetCountryCode() is { } code ? EU_COUNTRIES.Contains(code.Split('-')[0].ToUpperInvariant()) : defaultReturn;
}
