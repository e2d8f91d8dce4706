/*
 * Carries the client's answers to the game: the client calls a Fire method, which wraps the values
 * and raises the matching event. Handlers run one after another on the calling thread, so those
 * that touch the game must move to the main thread themselves, as KDRAdManager does when an advert
 * is dismissed. An exception in a handler skips the rest and reaches the client.
 */
namespace Game.Ads;

// Events come on the client's thread, and may be subscribed to from any.
public sealed partial class Advira : IAdvira2Listener
{
    public event EventHandler? adDismissed, firstInterstitialLoaded, adBannerReady, adParamsReady, adDisplayTimeout;
    public event EventHandler? requestError, requestSuccess, trackingPopupComplete;
    public event EventHandler<AdRewardEventArgs>? adRewarded;
    public event EventHandler<AdCrashDataEventArgs>? adCrashData;
    public event EventHandler<AdDataEventArgs>? logAdData;
    public event EventHandler<EventEventArgs>? logEvent;
    public event EventHandler<AdClickEventArgs>? adClick;
    public event EventHandler<OfferwallCreditsEventArgs>? offerwallCredits;
    public event EventHandler<ZQIDRecievedEventArgs>? onZQIDReceived;

    /// <summary>
    /// Here and below, ?. reads the handlers once, so one that unsubscribes at the same moment
    /// can't make this fail, but may still be called a last time.
    /// </summary>
    public void FireAdDismissed() => adDismissed?.Invoke(this, EventArgs.Empty);
    public void FireAdRewarded(int errCode) => adRewarded?.Invoke(this, new(errCode));
    public void FireFirstInterstitialLoaded() => firstInterstitialLoaded?.Invoke(this, EventArgs.Empty);
    public void FireAdBannerReady() => adBannerReady?.Invoke(this, EventArgs.Empty);
    public void FireAdParamsReady() => adParamsReady?.Invoke(this, EventArgs.Empty);
    public void FireAdDisplayTimeout() => adDisplayTimeout?.Invoke(this, EventArgs.Empty);
    /// <summary>
    /// The value comes before the key. Both are strings, so a swap would compile unnoticed.
    /// </summary>
    public void FireAdCrashData(string? value, string? key) => adCrashData?.Invoke(this, new(value, key));
    public void FireLogAdData(string json) => logAdData?.Invoke(this, new(json));
    public void FireLogEvent(string eventName, string json) => logEvent?.Invoke(this, new(eventName, json));
    public void FireAdClick(string adSource, string adNet, string placement) => adClick?.Invoke(this, new(adSource, adNet, placement));
    public void FireRequestError() => requestError?.Invoke(this, EventArgs.Empty);
    public void FireRequestSuccess() => requestSuccess?.Invoke(this, EventArgs.Empty);
    public void FireOfferwallCredits(int credits, int totalCredits) => offerwallCredits?.Invoke(this, new(credits, totalCredits));
    public void FireOnZQIDReceived(string zqid) => onZQIDReceived?.Invoke(this, new(zqid));
    /// <summary>
    /// The sender is null here, unlike in the other events, so a handler can't get the facade from
    /// it.
    /// </summary>
    public void fireTrackingPopupComplete() => trackingPopupComplete?.Invoke(null, EventArgs.Empty);
}
