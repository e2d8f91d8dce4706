/*
 * Passes requests for a banner on to the ad facade and remembers whether one has arrived.
 * ShowBannerAd asks for it, OnAdBannerReady notes the arrival and triggers onBannerAdReady, and
 * DismissBannerAd clears both banner and flag.
 */
namespace Game.Ads;

// The mediator draws a banner over the game; screens only leave room for it.
public partial class KDRAdManager
{
    public enum BannerAdPosition { TopLeft, TopCenter, TopRight, Centered, BottomLeft, BottomCenter, BottomRight }

    /// <summary>In 160ths of an inch.</summary>
    public const int BANNER_AD_HEIGHT_PHONE = 50, BANNER_AD_HEIGHT_TABLET = 90;

    public KDREvent onBannerAdReady { get; } = new();

    public bool hasReceivedBannerAd { get; private set; }

    public static int GetBannerAdHeight() => KDRUIManager.instance!.isTablet ? BANNER_AD_HEIGHT_TABLET : BANNER_AD_HEIGHT_PHONE;

    public void ShowBannerAd(BannerAdPosition position)
    {
        // The cast goes by number, so both enums must keep their places in the same order.
        if (AreAdsEnabled() && KDRUtil.IsInternetAvailable()) adFacade?.showBanner((ZQBannerAdPosition)position);
    }

    public void DismissBannerAd()
    {
        hasReceivedBannerAd = false;
        adFacade?.clearBanner();
    }

    private void OnAdBannerReady(object? sender, EventArgs data)
    {
        hasReceivedBannerAd = true;
        // The flag is set at once on the calling thread; subscribers hear of it through the main
        // thread's queue, as they touch the screen.
        KDRThreadManager.ExecuteOnMainThread(onBannerAdReady.Trigger);
    }
}
