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

    public override void SaveMyData(KDRIStorageWriter argWriter)
    {
        argWriter.SetString(BadgeKey, lastUsedTrayBadgeId);
        argWriter.SetString(MD5Key, zqCrossPromoConfigMD5);
        argWriter.SetString(PREFS_SEEN_GETX, GetSeenGetXPromoSerializeString());
        argWriter.SetString(ResultsIdKey, lastResultsId);
        argWriter.SetInt(ResultIndexKey, currentResultPromoIndex);
        argWriter.SetString(EndpointKey, cachedEndpointUrl);
        argWriter.SetBool(TrayKey, cachedUseCPXForTray);
        argWriter.SetBool(AnimatedKey, cachedAnimatedPromosEnabled);
        argWriter.SaveMyDataWithPrefix(crossPromoImageCache, ImagesPrefix);
    }

    public override void LoadMyData(KDRIStorageReader argReader)
    {
        lastUsedTrayBadgeId = Text(BadgeKey);
        zqCrossPromoConfigMD5 = Text(MD5Key);
        ParseSeenGetXPromoSerializeString(Text(PREFS_SEEN_GETX));
        lastResultsId = Text(ResultsIdKey);
        currentResultPromoIndex = argReader.GetInt(ResultIndexKey, 0);
        cachedEndpointUrl = Text(EndpointKey);
        cachedUseCPXForTray = argReader.GetBool(TrayKey, false);
        cachedAnimatedPromosEnabled = argReader.GetBool(AnimatedKey, false);
        argReader.LoadMyDataWithPrefix(crossPromoImageCache, ImagesPrefix);

        string Text(string key) => argReader.GetString(key, "") ?? "";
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
