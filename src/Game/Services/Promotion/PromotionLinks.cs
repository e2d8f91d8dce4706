using System.Text;

namespace Game.Services;

/// <summary>Follows the addresses of a promotion. They come from outside, so only web addresses count.</summary>
public static class PromotionLinks
{
    public static bool IsWebAddress(string address) => Read(address) is not null;

    public static bool Open(string address) => IsWebAddress(address) && Stage.Current.Platform.Window.OpenAddress(address);

    public static void PingAttribution(string address)
    {
        if (IsWebAddress(address)) KDRUtil.TriggerAttributionLink(address);
    }

    /// <summary>Tells a counter, whose answer nobody waits for. Only the makers' own hosts get the application's token.</summary>
    public static void Track(string address)
    {
        if (Read(address) is not { } target) return;
        if (OwnHosts().Any(own => Read(own) is { } host && IsSameHost(host, target)))
            KDRNetworkingManager.ExecuteAsyncQuorvaneRESTRequest(KDRRESTMethod.GET, address, "", onResponse: null);
        else KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, address, "", onResponse: null);
    }

    /// <summary>For a counter's address that the game itself has, with tokens in it.</summary>
    public static void TryPopulateAndSendHardcodedZQXLink(string template)
    {
        if (!KDRNetworkingManager.IsReachable(template)) return;
        var address = new StringBuilder(template);
        if (KDRAdManager.instance is { } ads) Fill("[ZQID]", ads.GetZQXID());
        Fill("[appLanguage]", KDRLocalization.currentLoadedLanguage);
        Fill("[deviceOsVersion]", KDRUtil.GetDeviceOSVersion());
        Fill("[GAID]", KDRUtil.GetDeviceId());
        Track(address.ToString());

        void Fill(string token, string? value) => address.Replace(token, KDRNetworkingManager.UrlEncode(value));
    }

    private static string[] OwnHosts() => [KDRCrossPromoManager.instance?.cachedEndpointUrl ?? "", .. SettingsFile.Current.GetList<string>("PromotionHosts") ?? []];

    private static bool IsSameHost(Uri one, Uri other) => (one.Scheme, one.IdnHost, one.Port) == (other.Scheme, other.IdnHost, other.Port);

    private static Uri? Read(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Scheme is "http" or "https" ? uri : null;
}
