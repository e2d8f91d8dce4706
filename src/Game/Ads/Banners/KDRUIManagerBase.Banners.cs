/*
 * Matches the banner to the view on top. A view that implements KDRIBannerAdDisplayer and wants a
 * banner gets it at its own position, with room made for it; for others the banner is dismissed.
 */
using Game.Ads;

namespace Game.UI;

// The banner over a screen: the topmost one decides.
public abstract partial class KDRUIManagerBase<T>
{
    public bool ShouldBannerAdBeShowing() => GetTopmostUI() is KDRIBannerAdDisplayer view && view.ShouldShowBannerAd();

    protected virtual bool DoesGameSupportBannerAdsForDevicePlatform() => true;

    protected virtual void CheckIfNeedToShowBannerAd(KDRIPresentableUIView? view)
    {
        if (KDRAdManager.instance is not { } ads || !DoesGameSupportBannerAdsForDevicePlatform()) return;
        if (ads.AreAdsEnabled() && view is KDRIBannerAdDisplayer displayer && displayer.ShouldShowBannerAd())
        {
            ads.ShowBannerAd(displayer.GetBannerAdPosition());
            displayer.ShowBannerAd(null);
            return;
        }
        // Reached also by a displayer that doesn't want the banner now, which therefore gives its
        // room back.
        ads.DismissBannerAd();
        (view as KDRIBannerAdDisplayer)?.HideBannerAd();
    }

    protected void CheckIfNeedToShowBannerAd()
    {
        if (IsViewDisplayed()) CheckIfNeedToShowBannerAd(GetTopDisplayedView());
    }
}
