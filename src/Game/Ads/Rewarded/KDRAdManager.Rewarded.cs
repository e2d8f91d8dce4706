/*
 * Shows a rewarded video and follows it to its result. DisplayRewardedVideo checks the request,
 * then tries the activated tiers in order and the internal video last. Once one starts,
 * OnRVAdStart listens to the facade's events, and results and clicks are moved to the main thread.
 * There OnRVAdRewarded calls the caller back, informs the event handler and clears the state of
 * the video.
 */
namespace Game.Ads;

// A video that the player chooses to watch for a reward.
public partial class KDRAdManager
{
    public const string INTERNAL_RV_TIER = "InternalVideo";
    public const int AD_REWARDED_CODE = 0, AD_SKIPPED_CODE = 1;

    private const double SecondsBetweenRequests = 1;

    private KDRIRewardedAdEventHandler rewardedAdEventHandler = new KDRRewardedAdEventHandler();
    private AdRewardEventArgs? adRewardEventArgs;
    private Action? stopListeningToVideo;
    private DateTime lastTimeRVRequested;

    /// <summary>
    /// Travels with its video through the closures, so a result calls the callbacks of the request
    /// that it belongs to.
    /// </summary>
    private sealed record VideoRequest(Action? OnStart, Action? OnRewarded, Action? OnSkipped, KDRIAdEventParams? Parameters);

    /// <summary>A video has started, and its result is still to come.</summary>
    public bool isRewardProcessing { get; private set; }

    public DateTime lastTimeRVRewarded { get; private set; }

    /// <summary>
    /// The name noted when a video with parameters started; until one is noted, the facade is
    /// asked.
    /// </summary>
    public string lastRewardedAdNetwork { get => field.Length > 0 ? field : adFacade?.getLastRewardedAdNetworkName() ?? ""; private set; } = "";

    public string lastRewardedAdSource { get => field.Length > 0 ? field : adFacade?.getLastRewardedAdSourceName() ?? ""; private set; } = "";

    public string currentRewardedAdNetwork => isInternalAdShowing ? INTERNAL_RV_TIER : adFacade?.getLastRewardedAdNetworkName() ?? "";

    public string currentRewardedAdSource => isInternalAdShowing ? INTERNAL_RV_TIER : adFacade?.getLastRewardedAdSourceName() ?? "";

    public static bool ShouldRewardUser(AdRewardEventArgs? result) => result?.errCode == AD_REWARDED_CODE;

    /// <summary>
    /// Before the first reward the time is the default date, so the result is a huge number and not
    /// zero.
    /// </summary>
    public double SecondsSinceLastReward() => Math.Round((KDRDateTime.UtcNow - lastTimeRVRewarded).TotalSeconds);

    public void SetAdEventHandler(KDRIRewardedAdEventHandler handler) => rewardedAdEventHandler = handler;

    public bool IsIncentivizedAdAvailable() => AreAdsEnabled() && adFacade?.isRewardedAdAvailable() == true;

    public bool DisplayedIncentivizedAd(Action? onStart, Action? onFinish, Action? onNoAd) =>
        DisplayAd(facade => facade.displayRewardedAd(), onStart, onFinish, onNoAd);

    /// <summary>True when a video shows. Without a callback for a skipped or a missing one, the player gets a message. Nothing is
    /// called back while advertising is off, or for a second request within a second.</summary>
    public bool DisplayRewardedVideo(
        Action? onStart = null, Action? onRewarded = null, Action? onSkipped = null, Action? onNoAd = null, KDRIAdEventParams? parameters = null)
    {
        // A refused request doesn't move lastTimeRVRequested. Of requests at 0, 0.6 and 1.1
        // seconds the second is refused and the third goes through.
        if (!MayRequestVideo()) return false;
        lastTimeRVRequested = KDRDateTime.UtcNow;
        isRewardProcessing = isInternalAdShowing = false;
        // Reports the names of the video before this one, so it must run before OnRVAdStart
        // overwrites them.
        rewardedAdEventHandler.SetLastRewardedNetworkInfo(lastRewardedAdNetwork, lastRewardedAdSource, GetLastAdNets());
        if (KDRUtil.IsDontKeepActivitiesEnabled())
        {
            KDRUIManager.instance!.ShowDisableDontKeepActivitiesPrompt(onNoAd);
            return false;
        }
        currentDisplayAdType = AdType.Rewarded;
        rewardedAdEventHandler.OnAdRequested(parameters);
        var request = new VideoRequest(onStart, onRewarded, onSkipped, parameters);
        // Exists stops at the first tier that displays, so the order of the list is the order of
        // preference. The internal video is tried only when all of them fail.
        isRewardProcessing = activatedRewardedTiers.Exists(tier => DisplayTier(tier, request)) || DisplayTier(INTERNAL_RV_TIER, request);
        if (isRewardProcessing) return true;
        TryShowAdNotAvailableMessage(onNoAd);
        rewardedAdEventHandler.OnAdFailed($"Tiers: {string.Join(", ", activatedRewardedTiers)} failed.", parameters);
        return false;
    }

    private bool MayRequestVideo()
    {
        if (adParamsProvider is null) KDRLogger.LogError("KDRAdManager.DisplayRewardedVideo: InitializeAds() must be called first.");
        else if (!AreAdsEnabled(requireFacade: false)) KDRLogger.LogError("A rewarded video was asked for, but advertising is switched off");
        else
        {
            // Comes before the check of the interval, so even a request that is too early gets the
            // tiers activated.
            if (activatedRewardedTiers.Count == 0) ActivatePendingRewardedTiers();
            if (activatedRewardedTiers.Count == 0) ActivateRewardedAds();
            // A negative span means that the clock was set back. Without that case, requests would
            // be refused until the clock had caught up.
            return (KDRDateTime.UtcNow - lastTimeRVRequested).TotalSeconds is < 0 or >= SecondsBetweenRequests;
        }
        return false;
    }

    /// <summary>
    /// onNoAd is null because one failing tier isn't the end; DisplayRewardedVideo reports the
    /// failure after the last.
    /// </summary>
    private bool DisplayTier(string tier, VideoRequest request) => DisplayAd(
        facade => tier == INTERNAL_RV_TIER ? facade.displayInternalRewardedAd() : facade.displayRewardedAdWithTierName(tier),
        onStart: () => OnRVAdStart(tier, request), onFinish: () => rewardedAdEventHandler.OnAdCompleted(request.Parameters), onNoAd: null);

    private void OnRVAdStart(string tier, VideoRequest request)
    {
        isInternalAdShowing = tier == INTERNAL_RV_TIER; // before the counters ask
        request.OnStart?.Invoke();
        if (request.Parameters is { } parameters)
        {
            (lastRewardedAdNetwork, lastRewardedAdSource) = (currentRewardedAdNetwork, currentRewardedAdSource);
            parameters.Add(KDRAnalyticsKeys.AD_SOURCE, lastRewardedAdSource);
            parameters.Add("rv_event_tier", tier);
        }
        rewardedAdEventHandler.OnAdStarted(request.Parameters);
        if (adFacade is not null) ListenToVideo(adFacade, request);
    }

    private void ListenToVideo(Advira facade, VideoRequest request)
    {
        stopListeningToVideo?.Invoke(); // a video whose result never came must not get this one's
        stopListeningToVideo = Stop;
        facade.adRewarded += OnResult;
        facade.adClick += OnClick;

        // May run twice for a video, after its result and when the next one starts. Removing a
        // handler that is already gone does nothing.
        void Stop()
        {
            facade.adRewarded -= OnResult;
            facade.adClick -= OnClick;
        }

        void OnResult(object? sender, AdRewardEventArgs result)
        {
            // Unsubscribes before the work is queued for the main thread, so a later result can't
            // reward the same request again.
            Stop();
            KDRThreadManager.ExecuteOnMainThread(() => OnRVAdRewarded(result, request));
        }

        void OnClick(object? sender, AdClickEventArgs click) => KDRThreadManager.ExecuteOnMainThread(() => OnRVAdClicked(click, request.Parameters));
    }

    private void OnRVAdRewarded(AdRewardEventArgs result, VideoRequest request)
    {
        adRewardEventArgs = result;
        // Only code 0 rewards. Failures go the same way as a skipped video, so 1 and 2 both end in
        // OnSkipped or the message.
        if (ShouldRewardUser(result))
        {
            // Set before the callback, so SecondsSinceLastReward already counts from this reward
            // there.
            lastTimeRVRewarded = KDRDateTime.UtcNow;
            request.OnRewarded?.Invoke();
            rewardedAdEventHandler.OnAdRewarded(request.Parameters);
        }
        else
        {
            if (request.OnSkipped is null) ShowNoSkippingAdMessage();
            else request.OnSkipped();
            rewardedAdEventHandler.OnAdSkipped(request.Parameters);
        }
        // Cleared after the callbacks, which therefore still see the video as being processed.
        isRewardProcessing = false;
        OnAdNoLongerShowing();
        adRewardEventArgs = null;
    }

    private void OnRVAdClicked(AdClickEventArgs click, KDRIAdEventParams? parameters)
    {
        // Without parameters there is nothing to fill in, but the handler still hears of the
        // click.
        parameters?.Add(KDRAnalyticsKeys.AD_SOURCE, click.adSource);
        parameters?.Add(KDRAnalyticsKeys.AD_NETWORK, click.adNet);
        parameters?.Add("Placement", click.placement);
        rewardedAdEventHandler.OnAdClicked(parameters);
    }
}
