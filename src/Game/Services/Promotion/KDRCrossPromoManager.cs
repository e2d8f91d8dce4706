namespace Game.Services;

/// <summary>Promotes the makers' other apps as a downloaded configuration says. Without the address of one, nothing is promoted
/// and nothing kept.</summary>
public partial class KDRCrossPromoManager : KDRSingletonManagerBehaviour<KDRCrossPromoManager>
{
    public const string Folder = "xpromo";

    private const string BadgeKey = "LastUsedBadgeID", MD5Key = "ZQCrossPromoConfigMD5", PREFS_SEEN_GETX = "SeenGetXPromos";
    private const string ResultsIdKey = "LastUsedResultsID", ResultIndexKey = "ResultPromoIndex", EndpointKey = "CrossPromoCachedEndpoint";
    private const string TrayKey = "UseCPXTray", AnimatedKey = "UseAnimatedPromos", ImagesPrefix = "CROSS_PROMO_IMAGE_CACHE";

    private readonly KDRWebImageCache crossPromoImageCache = new($"{Folder}/images");
    private bool cachedUseCPXForTray, cachedAnimatedPromosEnabled;
    private bool receivedAdParams, receivedAdvertisingId;

    /// <summary>The results have a tray of promotions in the place of one button.</summary>
    public bool resultsScreenTrayEnabled { get; set; } = true;

    public float resultsScreenTrayMinAspectRatioPhone { get; set; } = 1.75f;

    /// <summary>A phone's results have the tray in a wide window, too.</summary>
    public bool useAlternateResultScreenUIForCrossPromoTray { get; set; } = true;

    /// <summary>Permits orders that change from one opening of a tray to the next.</summary>
    public bool midSessionTrayVariationSupported { get; set; } = true;

    /// <summary>By an app's package id.</summary>
    public Func<string, bool> IsAppInstalled { get; set; } = KDRUtil.ApplicationInstalled;

    public string cachedEndpointUrl { get; private set; } = "";

    /// <summary>The player gets neither the badge on More Games nor the results' single button.</summary>
    public static bool IsMuted => KDRAdManager.GetAdParamBool("PromotionIsMuted");

    public virtual bool ShouldUseZQXTray() => cachedUseCPXForTray;

    /// <summary>A server on this computer needs no network.</summary>
    public bool IsInternetConnected() => KDRNetworkingManager.IsReachable(cachedEndpointUrl);

    public override void DoFirstUpdate()
    {
        LoadLocalCpxConfig(LoadConfigTypes.Burst);
        KDRAdManager.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
        KDRAnalyticsManager.instance?.AddCallbackForAdvertisingIdFetched(HandleAdvertisingIDReady);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(BadgeKey, lastUsedTrayBadgeId);
        writer.SetString(MD5Key, zqCrossPromoConfigMD5);
        writer.SetString(PREFS_SEEN_GETX, GetSeenGetXPromoSerializeString());
        writer.SetString(ResultsIdKey, lastResultsId);
        writer.SetInt(ResultIndexKey, currentResultPromoIndex);
        writer.SetString(EndpointKey, cachedEndpointUrl);
        writer.SetBool(TrayKey, cachedUseCPXForTray);
        writer.SetBool(AnimatedKey, cachedAnimatedPromosEnabled);
        writer.SaveMyDataWithPrefix(crossPromoImageCache, ImagesPrefix);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        lastUsedTrayBadgeId = Text(BadgeKey);
        zqCrossPromoConfigMD5 = Text(MD5Key);
        ParseSeenGetXPromoSerializeString(Text(PREFS_SEEN_GETX));
        lastResultsId = Text(ResultsIdKey);
        currentResultPromoIndex = reader.GetInt(ResultIndexKey, 0);
        cachedEndpointUrl = Text(EndpointKey);
        cachedUseCPXForTray = reader.GetBool(TrayKey, false);
        cachedAnimatedPromosEnabled = reader.GetBool(AnimatedKey, false);
        reader.LoadMyDataWithPrefix(crossPromoImageCache, ImagesPrefix);

        string Text(string key) => reader.GetString(key, "") ?? "";
    }

    protected override void Created()
    {
        base.Created();
        Stage.PausedChanged += OnApplicationPause;
    }

    protected override void Destroying() => Stage.PausedChanged -= OnApplicationPause;

    private void HandleAdParamsReady()
    {
        cachedEndpointUrl = KDRAdManager.GetAdParamString("CpxEndpointUrl");
        cachedUseCPXForTray = KDRAdManager.GetAdParamBool("CpxTrayResults");
        cachedAnimatedPromosEnabled = KDRAdManager.GetAdParamBool("CpxAnimatedPromos");
        receivedAdParams = true;
        DownloadCacheNextCpxConfig();
    }

    private void HandleAdvertisingIDReady()
    {
        receivedAdvertisingId = true;
        DownloadCacheNextCpxConfig();
    }

    private void OnApplicationPause(bool isPaused)
    {
        clickActionLock = false;
        if (!isPaused && IsInternetConnected() && IsDownloadDue()) DownloadCacheNextCpxConfig();
    }
}
