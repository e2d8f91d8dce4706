using Game.Ads;

namespace Game.Screens;

// The strip above the header. It only keeps room: no house banner is shown there.
public partial class KDRHeaderController : KDRIBannerAdDisplayer
{
    public virtual bool ShouldShowBannerAd() =>
        KDRUIManager.instance!.HeaderPlayfieldBannerAdEnabled()
        && currentlyDisplayedElement.configuration == KDRHeaderElements.Configuration.TopBar;

    public virtual KDRAdManager.BannerAdPosition GetBannerAdPosition() => KDRAdManager.BannerAdPosition.TopCenter;

    public virtual void ShowBannerAd(KDRInternalBannerAdDefinition? definition) { }

    public virtual void HideBannerAd() { }

    public virtual string GetBannerTrackingName() => "";
}
