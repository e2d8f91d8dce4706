/*
 * Holds one switch for each pairing of phone or tablet with portrait or landscape, and looks up
 * the one that fits a given layout.
 */
using static Game.UI.KDRLayout;

namespace Game.Ads;

/// <summary>In which windows a strip beside the table holds a banner.</summary>
public sealed record PlayfieldBannerAdsLayoutConfig(
    bool showBannerForPhonePortrait = false, bool showBannerForPhoneLandscape = false,
    bool showBannerForTabletPortrait = false, bool showBannerForTabletLandscape = false)
{
    public static readonly PlayfieldBannerAdsLayoutConfig Never = new(), Always = new(true, true, true, true);

    /// <summary>
    /// Records compare by value, so a separate instance with all four switches off also counts as
    /// Never.
    /// </summary>
    public bool BannerAdEnabledForAnyLayout() => this != Never;

    public bool BannerAdEnabledForLayout(KDRLayout layout)
    {
        bool isPortrait = layout.IsOrientationMatch(LayoutOrientations.Portrait);
        if (layout.IsDeviceMatch(LayoutDevices.Phone)) return isPortrait ? showBannerForPhonePortrait : showBannerForPhoneLandscape;
        // A layout that matches neither phone nor tablet gets no banner.
        return layout.IsDeviceMatch(LayoutDevices.Tablet) && (isPortrait ? showBannerForTabletPortrait : showBannerForTabletLandscape);
    }
}
