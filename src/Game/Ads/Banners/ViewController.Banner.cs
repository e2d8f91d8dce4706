/*
 * Answers the banner questions from the layout on display, but shows and hides the slot in all
 * layouts, so that a change of layout finds it ready.
 */
using Game.Ads;

namespace Game.UI;

// What a screen needs to be a KDRIBannerAdDisplayer.
public abstract partial class ViewController<T>
{
    public virtual bool ShouldShowBannerAd() => currentlyDisplayedElement.areBannerAdsSupported;

    public KDRAdManager.BannerAdPosition GetBannerAdPosition() => currentlyDisplayedElement.bannerAdPosition;

    public void ShowBannerAd(KDRInternalBannerAdDefinition? definition) => ForEachLayout(layout =>
    {
        // Layouts without support are passed over here, whereas HideBannerAd clears any slot there
        // is.
        if (layout.areBannerAdsSupported) layout.bannerAd?.Show(definition);
    });

    public void HideBannerAd() => ForEachLayout(layout => layout.bannerAd?.Hide());

    public void ToggleBannerAdGameObject(bool active) => ForEachLayout(layout => layout.bannerAd?.Active = active);
}
