/*
 * Shows and hides the banner slot below the toolbar in each of its layouts. ShowBannerAd fills the
 * slots and subscribes HideBannerAd to the banner's arrival, so that the filling removes itself,
 * and HideBannerAd ends that subscription again.
 */
using Game.Ads;

namespace Game.Screens;

// The strip below the toolbar.
public partial class KDRToolbarController : KDRIBannerAdDisplayer
{
    public virtual bool ShouldShowBannerAd() => KDRUIManager.instance!.ToolbarPlayfieldBannerAdEnabled();

    public virtual KDRAdManager.BannerAdPosition GetBannerAdPosition() => KDRAdManager.BannerAdPosition.BottomCenter;

    /// <summary>What it shows gives way to the advertisement as soon as that has come.</summary>
    public virtual void ShowBannerAd(KDRInternalBannerAdDefinition? definition)
    {
        // Clears the earlier showing and its subscription first, so that repeated calls don't pile
        // up subscriptions, and a strip that is no longer wanted ends up hidden.
        HideBannerAd();
        if (!ShouldShowBannerAd()) return;
        KDRAdManager.instance?.onBannerAdReady.Subscribe(HideBannerAd);
        ForEachLayout(elements =>
        {
            elements.bannerSlot.Active = true;
            elements.bannerSlot.Show(definition);
        });
    }

    public virtual void HideBannerAd()
    {
        KDRAdManager.instance?.onBannerAdReady.Unsubscribe(HideBannerAd);
        ForEachLayout(elements =>
        {
            elements.bannerSlot.Hide();
            elements.bannerSlot.Active = false;
        });
    }

    public virtual string GetBannerTrackingName() => "";
}
