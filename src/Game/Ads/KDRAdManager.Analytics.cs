/*
 * Turns what the mediator reports, and what the manager knows, into analytics events and player
 * columns. The handlers for impressions, ad data and crash data first move to the main thread,
 * while a click is logged on the thread that raised it. Parameters are built in layers: the
 * networks of the current or last advert, then display type and connection, and for the warehouse
 * also the list of last networks.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Ads;

// What the mediator reports becomes the game's own events.
public partial class KDRAdManager : IPlayerDataSource
{
    private const string AD_DATA_EVENT_NAME = "AdData";

    public void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        // Written even while the id is still "", and asking for it may start the fetch. Gender,
        // age range and networks below are left out when empty, so a missing column means "not
        // known".
        columns[KDRAnalyticsManager.TREASURE_DATA_ZQX_ID_COLUMN] = GetZQXID();
        if (GetDemographicGender() is { Length: > 0 } gender) columns["demo_gender_2"] = gender;
        if (GetDemographicAgeRange() is { Length: > 0 } age) columns["demo_age_range_2"] = age;
        if (KDRAnalyticsManager.instance is { advertisingID.Length: > 0 }) columns["ad_user_tracking_status"] = GetTrackingAuthorizationStatus();
        columns["ads_shown_today"] = (long)adsShownToday;
        columns["ads_shown_this_session"] = (long)adsShownInSession;
        columns[SpiderGameManager.SettingKey("adversion")] = GetAdviraVersion();
        if (GetLastAdNets() is { Length: > 0 } networks) columns[SpiderGameManager.SettingKey("adnet")] = networks;
    }

    /// <summary>
    /// Goes by the kind of advert last asked for, whether or not it is still on screen. Kinds other
    /// than rewarded and interstitial name no network, but still get their type and the connection.
    /// </summary>
    public Dictionary<string, string> GetCurrentAdAnalyticsParams() => WithDisplayType(currentDisplayAdType switch
    {
        AdType.Rewarded => new() { [AD_NETWORK] = currentRewardedAdNetwork, [AD_SOURCE] = currentRewardedAdSource },
        AdType.Interstitial => new() { [AD_NETWORK] = adFacade?.getLastDisplayAdNetworkName() ?? "" },
        _ => [],
    });

    public Dictionary<string, string> GetCurrentAdWarehouseParams() => WithLastNetworks(GetCurrentAdAnalyticsParams());

    public Dictionary<string, string> GetLastAdAnalyticsParams() => WithDisplayType(new()
    {
        [LAST_INTERSTITIAL_AD_NETWORK] = adFacade?.getLastDisplayAdNetworkName() ?? "",
        [LAST_REWARDED_AD_NETWORK] = lastRewardedAdNetwork,
        [LAST_REWARDED_AD_SOURCE] = lastRewardedAdSource,
    });

    public Dictionary<string, string> GetLastAdWarehouseParams() => WithLastNetworks(GetLastAdAnalyticsParams());

    /// <summary>A game may add to the event of an impression.</summary>
    protected virtual Dictionary<string, string> AddInterstitialParams(Dictionary<string, string> parameters) => parameters;

    protected virtual void LogAdData(string eventName, Dictionary<string, string> parameters)
    {
        // Has to come first: it adds to the same dictionary that both reports below read. An empty
        // event name is logged as "AdData", yet the revenue report gets it still empty.
        TryAddBannerParameters(eventName, parameters);
        KDRAnalyticsManager.LogEvent(TreasureData, eventName.Length > 0 ? eventName : AD_DATA_EVENT_NAME, parameters);
        AdRevenue.LogAttributionRevenueData(eventName, parameters);
    }

    protected virtual void TryAddBannerParameters(string eventName, Dictionary<string, string> parameters)
    {
        if (eventName != "Banner") return;
        // When the topmost view shows no banners, or there is no UI manager, the banner is put
        // down to the playfield.
        parameters["parameter_banner_placement"] =
            (KDRUIManager.instance?.GetTopmostUI() as KDRIBannerAdDisplayer)?.GetBannerTrackingName() ?? KDRBannerAdTrackingNames.PLAYFIELD;
    }

    private static void LogMilestone(KDRConversionEventType type, int count) => KDRAnalyticsManager.instance?.conversionAnalytics.LogEvent(type, count);

    private static void OnAdClick(object? sender, AdClickEventArgs click) =>
        KDRAnalyticsManager.LogEvent(Flurry, AD_CLICK, (AD_SOURCE, click.adSource), (AD_NETWORK, click.adNet), ("Placement", click.placement));

    private static void OnCrashData(object? sender, AdCrashDataEventArgs data) => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        // Both parts must be there: a null or empty key, or a null value, drops the report without
        // a word. An empty value is let through.
        if (data is { key: { Length: > 0 } key, value: { } value }) KDRFirebaseCrashlyticsHandler.SetCustomKey(key, value);
    });

    private void OnLogEvent(object? sender, EventEventArgs data) => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        // Of the mediator's events only "AdImp" goes further. The parameters are gathered when the
        // main thread gets to this, so they describe the manager at that moment and not when the
        // event was raised.
        if (data.eventName != "AdImp") return;
        KDRAnalyticsManager.LogEvent(Flurry, AD_SHOWN, AddInterstitialParams(GetCurrentAdAnalyticsParams()));
        KDRAnalyticsManager.LogEvent(TreasureData, AD_SHOWN, AddInterstitialParams(GetCurrentAdWarehouseParams()));
    });

    private void OnLogAdData(object? sender, AdDataEventArgs data) => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        if (AdDataEvent.Parse(data.json) is { } report) LogAdData(report.Name, report.Parameters);
        else KDRLogger.LogError("Failed to log Ad Data!");
    });

    private void LogAdAfterGameStart()
    {
        // OnAdNoLongerShowing calls this when there was no reward result. At least one move is
        // needed, so an advert before an untouched deal (0 moves) isn't logged, and one that ends
        // in the middle of a game is.
        if (KDRGameManagerBase.instance?.gameLogicBase is { totalMovesMade: > 0 } game && game.IsGameInProgress())
            KDRAnalyticsManager.LogEvent(TreasureData, "AdAfterGameStart", GetCurrentAdWarehouseParams());
    }

    /// <summary>
    /// Works on a copy, so the caller's dictionary stays as it was; a key that is already there is
    /// overwritten, not refused.
    /// </summary>
    private Dictionary<string, string> WithDisplayType(Dictionary<string, string> parameters) =>
        new(parameters) { [AD_TYPE] = currentDisplayAdType.ToString(), [CONNECTION_TYPE] = KDRAnalyticsManager.GetConnectionType() };

    private Dictionary<string, string> WithLastNetworks(Dictionary<string, string> parameters) => new(parameters) { [LAST_AD_NETWORKS] = GetLastAdNets() ?? "" };
}
