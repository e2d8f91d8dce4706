using Game.Ads;

namespace Game.UI;

/// <summary>What is on a screen: a subclass builds it in its constructor. It fills the screen that shows it.</summary>
public abstract class KDRMultiLayoutElementBase : Element, KDRIMultiLayoutElementFull
{
    protected KDRMultiLayoutElementBase() => Anchor = Anchor.Fill;

    /// <summary>The layouts that this set serves; all of them unless told otherwise.</summary>
    public KDRLayout layoutType { get; init; } = new();

    /// <summary>What the show and dismiss animations move; null moves the whole screen.</summary>
    public Element? presentationTarget { get; set; }

    /// <summary>Null shows and dismisses the screen at once.</summary>
    public KDRPresentationParams? presentationParams { get; set; }

    /// <summary>The set hides everything behind it: what lies below needs no drawing.</summary>
    public bool isCovering { get; set; }

    /// <summary>Keeps the screen inside the safe area.</summary>
    public bool constrainToSafeArea { get; set; }

    /// <summary>The room for a banner; null for a set that leaves none.</summary>
    public KDRBannerAd? bannerAd { get; protected init; }

    public KDRAdManager.BannerAdPosition bannerAdPosition { get; init; } = KDRAdManager.BannerAdPosition.TopCenter;

    public virtual bool areBannerAdsSupported => bannerAd is not null;

    public Element? GetPresentationTarget() => presentationTarget;

    public KDRPresentationParams? GetPresentationParams() => presentationParams;
}
