namespace Game.Ads;

// An advert that covers the window, from the request to its end. How often one comes is the mediator's decision.
public partial class KDRAdManager
{
    private static readonly string[] HouseNetworks = ["Internal", INTERNAL_RV_TIER, "Internal Demo"];

    private Action? onAdFinishedDisplaying;
    private KDRTimerBase? hideLoadingScreenTimer;
    private AdLoadingScreen? adLoadingScreen;

    /// <summary>As far as the game knows: one was promised, and hasn't ended.</summary>
    public bool isShowingAd { get; private set; }

    public bool isInternalAdShowing { get; private set; }

    public AdType currentDisplayAdType { get; private set; }

    public DateTime lastTimeAdShown { get; private set; }

    public int loadingScreenMaxDurationSeconds { get; private set; } = 7;

    private double SecondsSinceAdShown => (KDRDateTime.UtcNow - lastTimeAdShown).TotalSeconds;

    /// <summary>Asks for an interstitial. Either it starts and finishes, or there is none.</summary>
    public bool DisplayAd(Action? onStart = null, Action? onFinish = null, Action? onNoAd = null, Func<int>? timeBetweenAds = null)
    {
        currentDisplayAdType = AdType.Interstitial;
        isRewardProcessing = false;
        if (timeBetweenAds is not null && AreAdsEnabled())
            KDRLogger.LogError("In order to override the time between ads, USE_Advira2_DISPLAY_AD_TIME must be defined for this project in build settings.");
        return DisplayAd(facade => facade.displayAd(), onStart, onFinish, onNoAd);
    }

    /// <summary>An advert shares the window with the table, so it counts for as long as it is really there.</summary>
    public bool ShouldIgnoreInputBelowAd() => isShowingAd && (SecondsSinceAdShown < loadingScreenMaxDurationSeconds || adFacade?.isAdDisplaying() == true);

    /// <summary>False when no advert covers the window: then nothing is put off.</summary>
    public bool PutOffUntilAdEnds(Action action)
    {
        if (!ShouldIgnoreInputBelowAd()) return false;
        onAdFinishedDisplaying += action;
        return true;
    }

    /// <summary>Who can touch the table sees no advert, whatever the mediator has failed to tell.</summary>
    public void OnTouchCheckCancelAdShowing()
    {
        if (!ShouldIgnoreInputBelowAd()) OnAdNoLongerShowing();
    }

    public bool ShouldShowInterstitial() => AreAdsEnabled() && SecondsSinceLastReward() >= minAdTimeAfterRV;

    protected virtual bool DisplayAd(Func<Advira, bool> display, Action? onStart, Action? onFinish, Action? onNoAd)
    {
        bool isBusy = isShowingAd && SecondsSinceAdShown <= loadingScreenMaxDurationSeconds;
        if (isBusy || !TryToShow(display))
        {
            onNoAd?.Invoke();
            return false;
        }
        lastTimeAdShown = KDRDateTime.UtcNow;
        CountAd();
        onAdFinishedDisplaying = onFinish;
        onStart?.Invoke();
        if (currentDisplayAdType == AdType.Interstitial) CountInterstitial();
        if (IsPaidAd()) CountPaidAd();
        return true;
    }

    /// <summary>A video ends only with its result.</summary>
    protected virtual void OnAdNoLongerShowing()
    {
        if (!isShowingAd || isRewardProcessing) return;
        isShowingAd = isInternalAdShowing = false;
        ReturnToTheGame();
        Action? onFinish = onAdFinishedDisplaying;
        onAdFinishedDisplaying = null;
        onFinish?.Invoke();
        if (adRewardEventArgs is null) LogAdAfterGameStart();
    }

    protected virtual void OnAdDismissed(object? sender, EventArgs data) => KDRThreadManager.ExecuteOnMainThread(OnAdNoLongerShowing);

    protected virtual void OnAdAwarded(object? sender, AdRewardEventArgs result) { }

    private bool IsPaidAd() =>
        currentDisplayAdType == AdType.Interstitial ? !HouseNetworks.Contains(adFacade?.getLastDisplayAdNetworkName()) : !isInternalAdShowing;

    private bool TryToShow(Func<Advira, bool> display)
    {
        if (!AreAdsEnabled() || adFacade is null) return false;
        KDRGameManagerBase.instance?.RememberRestoreOrientation();
        KDRGameManagerBase.instance?.LockScreenOrientation(KDRScreenOrientation.Auto);
        ShowLoadingScreen();
        isShowingAd = display(adFacade);
        if (!isShowingAd) ReturnToTheGame();
        return isShowingAd;
    }

    private void ShowLoadingScreen()
    {
        adLoadingScreen ??= KDRUIManager.instance?.overlayCanvas.Add(new AdLoadingScreen());
        if (adLoadingScreen is null) KDRLogger.LogException(new InvalidOperationException("SHOULD NEVER OCCUR: AD LOADING SCREEN IS MISSING!"));
        adLoadingScreen?.Active = true;
        hideLoadingScreenTimer?.Stop();
        hideLoadingScreenTimer = KDRTimerManager.instance!.StartCountdownTimer(loadingScreenMaxDurationSeconds, _ =>
        {
            adLoadingScreen?.Active = false;
            if (adFacade?.isAdDisplaying() != true && !isInternalAdShowing) OnAdNoLongerShowing();
        });
    }

    private void ReturnToTheGame()
    {
        hideLoadingScreenTimer?.Stop();
        adLoadingScreen?.Active = false;
        KDRGameManagerBase.instance?.RestoreScreenToSupportedOrientation(useRestoreOrientation: true);
    }
}
