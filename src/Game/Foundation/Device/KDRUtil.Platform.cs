namespace Game.Foundation;

/// <summary>By the numbers that settings use.</summary>
public enum StorePlatform { iOS = 8, Android = 11 }

// What the phone's system would be asked, answered for a computer.
public static partial class KDRUtil
{
    /// <summary>The oldest level with everything that a desktop has: channels for reminders, and a system that can forbid them.</summary>
    private const int DesktopSdkLevel = 33;

    /// <summary>The servers and the settings know this edition as the one for Android.</summary>
    public static StorePlatform GetCompiledPlatform() => StorePlatform.Android;

    public static string GetUserAgentString() =>
        $"{Facts.ProductName}/{versionFull} ({Environment.OSVersion.Platform}; {System.Runtime.InteropServices.RuntimeInformation.OSArchitecture})";

    /// <summary>Made by chance at the first start; it tells nothing about the computer. Empty when it can't be kept.</summary>
    public static string GetAndroidID() => Facts.InstallationId == "unknown" ? "" : Facts.InstallationId;

    public static string GetAndroidDeviceModel() => GetDeviceModel();

    public static string GetAndroidDeviceType() => $"{Environment.OSVersion.Platform} {GetDeviceModel()}";

    public static string GetAndroidOSVersionString() => GetDeviceOSVersion();

    public static string GetAndroidSDKVersion() => $"{DesktopSdkLevel}";

    public static int GetAndroidSDKVersionInt() => DesktopSdkLevel;

    /// <summary>Grows with the version: 1.2.3 is 10203.</summary>
    public static int AndroidGetVersionCode() =>
        Version.TryParse(versionFull, out Version? version) ? version.Major * 10_000 + version.Minor * 100 + Math.Max(0, version.Build) : 0;

    /// <summary>Good for telling whether they have changed.</summary>
    public static string GetAndroidWindowInsets() => Stage.Current.Platform.Window.SafeInsets.ToString();

    /// <summary>A desktop has bars of its own that a full screen hides.</summary>
    public static bool IsAndroidSoftNavigationBar() => true;

    public static bool IsDontKeepActivitiesEnabled() => false;

    public static bool IsAndroidGoDevice() => false;

    public static bool IsRunningOnChromeOS() => false;

    /// <summary>A desktop program may use whatever its user may.</summary>
    public static bool HasAndroidPermission(string permission) => true;

    public static bool ShouldAskForAndroidPermission(string permission) => !HasAndroidPermission(permission);

    /// <summary>The makers' other games are apps for phones, so none of them is on this computer.</summary>
    public static bool ApplicationInstalled(string gameIdentifier) => false;

    /// <summary>UTF-8 in Base64, as dialogs and the older edition hand texts over.</summary>
    public static string EncodeStringForAndroidJava(string text) => Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Null for a text that isn't Base64.</summary>
    public static string? DecodeStringFromAndroidJava(string text)
    {
        try
        {
            return System.Text.Encoding.UTF8.GetString(Convert.FromBase64String(text));
        }
        catch (FormatException error)
        {
            KDRLogger.LogError($"Exception while attempting to decode string: {text}\n{error.Message}");
            return null;
        }
    }
}
