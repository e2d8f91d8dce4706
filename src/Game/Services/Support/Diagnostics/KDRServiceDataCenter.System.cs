/*
 * Adds the rows about the screen, the system, the device and a migration from the native edition.
 * PopulateServiceData calls these methods while the table is built, and the functions they pass
 * are run at each reading, so a resized window or a changed orientation shows in the next message.
 */
using System.Runtime.InteropServices;
using static Game.Services.DeliveryLocation;

namespace Game.Services;

// The rows about the computer.
public abstract partial class KDRServiceDataCenter
{
    /// <summary>
    /// A screen of 320 dots per inch has the density 2.00.
    /// </summary>
    private const float DotsPerInchAtDensityOne = 160;

    protected virtual void PopulateMigrationInformation()
    {
        Add("Is Migrated Native User", () => Manager.isMigratedNativeUser);
        // A player who was not migrated keeps these rows, with N/A, so the set of titles stays the
        // same.
        Add("Migration Version", () => Manager.isMigratedNativeUser ? Manager.migratedVersion : KDRServiceData.Unknown);
        Add("Migration Date", () => Manager.isMigratedNativeUser ? $"{Manager.migratedDate:G}" : KDRServiceData.Unknown);
    }

    private void PopulateHardwareData()
    {
        Add("Device Orientation", () => KDRUIManager.currentLayout.orientation);
        Add("Screen Resolution", () => $"{KDRScreen.width} x {KDRScreen.height}");
        Add("Screen DPI", () => $"{KDRUtil.GetScreenDPI():N2}");
        Add("Density", () => $"{KDRUtil.GetScreenDPI() / DotsPerInchAtDensityOne:N2}");
        Add("Screen Size (inches)", () => $"{KDRUtil.GetScreenDiagonal():N2}");
    }

    private void PopulateOsInformation()
    {
        Add("Country Code", KDRUtil.GetCountryCode);
        Add("Brand", () => RuntimeInformation.RuntimeIdentifier);
        Add("System Time", () => $"{Stage.Current.Platform.Clock.Now.LocalDateTime:G}");
        Add("Manufacturer", () => Facts.Manufacturer);
        Add("CPU Architecture", KDRUtil.GetCPUArchitecture);
        // A missing analytics manager and a missing advertising ID give the same text.
        Add("IDFA", () => KDRAnalyticsManager.instance is { HasAdvertisingID: true } analytics ? analytics.advertisingID : "No IDFA");
        Add("Android Version", KDRUtil.GetDeviceOSVersion, Email);
        Add("Android SDK", KDRUtil.GetAndroidSDKVersion);
        Add("Device Model", KDRUtil.GetDeviceModel, Email);
        Add("Device", KDRUtil.GetGraphicsDeviceType);
    }

    private void PopulateAndroidOnlyInformation()
    {
        Add("Don't Keep Activities", () => OnOff(KDRUtil.IsDontKeepActivitiesEnabled()));
        // The method is bound to the Manager of this moment, whereas the lambdas look Manager up
        // at each reading.
        Add("Fullscreen", Manager.GetAndroidFullscreenSettingAnalyticDescription);
    }
}
