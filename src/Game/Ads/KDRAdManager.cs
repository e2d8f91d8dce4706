using Game.Services;

namespace Game.Ads;

/// <summary>The one entry to advertising, and to the parameters that arrive by way of it.</summary>
public partial class KDRAdManager : KDRSingletonManagerBehaviour<KDRAdManager>
{
    public enum AdType { Interstitial, Rewarded, Banner, Native }

    private const float POLL_INTERNET_DURATION = 2;
    private const string ADPARAM_KEY_LOADING_SCREEN_MAX_DURATION = "AdLoadingScreen_MaxDuration";

    private readonly KDRPlatformSchemeStrings adParamsName = new("AdParamsName");
    private KDRIntervalTimer? internetCheckIntervalTimer;
    private bool initializedWithoutInternet;

    /// <summary>Null while advertising is switched off.</summary>
    public Advira? adFacade { get; private set; }

    /// <summary>Of the running game; null while it shows no adverts.</summary>
    public static KDRAdManager? IfEnabled => instance is { } manager && manager.AreAdsEnabled() ? manager : null;

    public virtual bool AreAdsEnabled(bool requireFacade = true) => !requireFacade || adFacade is not null;

    public override void DoFirstUpdate() => RegisterOnAdParamsReadyCB(HandleAdParamsReady);

    /// <param name="loadAds">Off fetches the parameters alone.</param>
    /// <param name="forceNewParams">Starts anew, also when it has been started.</param>
    public void InitializeAds(bool loadAds, bool forceNewParams = false)
    {
        if (adParamsProvider is not null && !forceNewParams) return;
        UseAdParamsProvider(loadAds ? new KDRAdvira2AdParams(StartMediation()) : new KDRAndroidAdParamsLite());
        SetCCPAOptOutStatus(AnalyticsPlayer.Current.HasOptedOutOfDataSale());
    }

    protected override void Created()
    {
        base.Created();
        AnalyticsPlayer.Current.WhenCrossAppIdIsKnown = WhenZQXIDIsKnown;
        Stage.FocusChanged += OnApplicationFocus;
    }

    protected override void Destroying() => Stage.FocusChanged -= OnApplicationFocus;

    private void HandleAdParamsReady() =>
        loadingScreenMaxDurationSeconds = GetAdParamInt(ADPARAM_KEY_LOADING_SCREEN_MAX_DURATION, loadingScreenMaxDurationSeconds);

    private Advira StartMediation()
    {
        DismissBannerAd();
        pendingNoInternetRewardedTiers.AddRange(activatedRewardedTiers); // a new mediator knows none of them
        activatedRewardedTiers.Clear();
        string name = adParamsName.IsSet ? adParamsName.value : Stage.Platform.Facts.ProductName;
        adFacade = new(new(name, AdviraPlatforms.Android, hasConsent: true, isUnderGDPR: KDRUserDataRightsFlags.IsGDPR));
        adFacade.adDismissed += OnAdDismissed;
        adFacade.adRewarded += OnAdAwarded;
        adFacade.logAdData += OnLogAdData;
        adFacade.adCrashData += OnCrashData;
        adFacade.logEvent += OnLogEvent;
        adFacade.adClick += OnAdClick;
        adFacade.adBannerReady += OnAdBannerReady;
        adFacade.trackingPopupComplete += OnTrackingPopupComplete;
        EnableDemographicAds(demoAdsEnabled);
        SetAdAudioEnabled(KDRGameManagerBase.instance?.baseSettings.isAudioEnabled ?? true);
        initializedWithoutInternet = !KDRUtil.IsInternetAvailable();
        return adFacade;
    }

    // from the first time that the player comes back to the window, the network is watched for
    private void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus && !CatchUpWithTheNetwork())
            internetCheckIntervalTimer ??= KDRTimerManager.instance!.StartIntervalTimer(POLL_INTERNET_DURATION, _ => CatchUpWithTheNetwork());
    }

    /// <summary>False while something still waits for it.</summary>
    private bool CatchUpWithTheNetwork()
    {
        if (!initializedWithoutInternet && pendingNoInternetRewardedTiers.Count == 0) return true;
        if (!KDRUtil.IsInternetAvailable()) return false;
        internetCheckIntervalTimer?.Stop();
        internetCheckIntervalTimer = null;
        if (initializedWithoutInternet) InitializeAds(loadAds: true, forceNewParams: true);
        RegisterOnAdParamsReadyCB(ActivatePendingRewardedTiers);
        return true;
    }
}
