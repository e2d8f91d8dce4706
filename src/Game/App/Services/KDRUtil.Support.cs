using System.Text;

namespace Game.Foundation;

// What support and the makers' pages are told about this installation.
public static partial class KDRUtil
{
    private const string NoDeviceId = "0000-0000-0000-0000";

    /// <summary>The labels are those that the support's tools look for, on every system.</summary>
    public static string GetGeneralCustomerSupportInfo()
    {
        KDRAnalyticsManager? analytics = KDRAnalyticsManager.instance;
        string[] lines =
        [
            $"{Facts.ProductName} Free version {versionFull}",
            $"Android Version={GetDeviceOSVersion()}",
            $"Device Model={GetDeviceModel()}, Brand=unknown, Device={GetCPUArchitecture()}",
            $"Screen Width={KDRScreen.width}, Height={KDRScreen.height}, DPI={GetScreenDPI():N2}, Inches={GetScreenDiagonal():N2}",
            $"Language={Facts.Language}",
            $"TD={analytics?.AreAnalyticsServicesEnabled(AnalyticsServices.TreasureData) == true}",
            $"TD UUID={GetTreasureId()}",
            $"TD Session={analytics?.GetTreasureDataSessionID()}",
        ];
        return string.Concat(lines.Select(line => line + Environment.NewLine));
    }

    public static string GetGeneralCustomerSupportEmailInfo() => "My problem/comment is:\n\n\n\n" + GetGeneralCustomerSupportInfo();

    /// <summary>By which the warehouse knows this installation; empty without one.</summary>
    public static string GetTreasureId() => KDRAnalyticsManager.instance?.GetTreasureDataUUID() ?? "";

    /// <summary>The advertising id, where tracking is allowed.</summary>
    public static string GetDeviceId() =>
        KDRAnalyticsManager.instance is { advertisingTrackingLimited: false } analytics ? analytics.advertisingID : NoDeviceId;

    /// <summary>Fills the tokens of an address, such as "[appVersion]".</summary>
    public static void ReplaceStringBuilderDataParameters(StringBuilder originalString)
    {
        (string Token, string? Value)[] values =
        [
            ("[appVersion]", versionFull),
            ("[appLanguage]", KDRLocalization.currentLoadedLanguage),
            ("[deviceRegion]", GetCountryCode()),
            ("[deviceOsVersion]", GetDeviceOSVersion()),
            ("[treasureDataId]", GetTreasureId()),
            ("[deviceId]", GetDeviceId()),
            ("[deviceModel]", GetDeviceModel()),
        ];
        foreach ((string token, string? value) in values) originalString.Replace(token, KDRNetworkingManager.UrlEncode(value ?? ""));
    }

    /// <summary>Tells a promotion's counter of a click. Nobody waits for the answer.</summary>
    public static void TriggerAttributionLink(string? link)
    {
        if (string.IsNullOrEmpty(link)) return;
        if (KDRAnalyticsManager.instance is { advertisingTrackingLimited: false, advertisingID: { Length: > 0 } id })
            link = link.Replace("device_id=device_id", $"device_id={KDRNetworkingManager.UrlEncode(id)}");
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, link, "", onResponse: null);
    }
}
