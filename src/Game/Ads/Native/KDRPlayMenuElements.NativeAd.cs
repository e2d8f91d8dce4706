/*
 * Swaps the play menu's title bar for a native ad and back. ShowNativeAdIfDue puts the title back
 * unless an ad is due, fits and is ready; HandleDismissingNativeAds does so after a click.
 */
using Game.Ads;

namespace Game.Screens;

// A native ad takes the title's place.
public sealed partial class KDRPlayMenuElements
{
    private const float RoomyAspectRatio = 1.586f;
    private const int ManyButtons = 5;

    private KDRNativeAdsDisplay? nativeAdsObject;

    private Node TitleBar => headerLabel.Parent!;

    public bool CanFitNativeAd() =>
        KDRUIManager.instance!.isTablet || KDRUtil.GetScreenAspectRatio() > RoomyAspectRatio || GetNumButtonsVisible() < ManyButtons;

    public void ShowNativeAdIfDue()
    {
        // DisplayNativeAd comes last because it retrieves an ad and may log an impression.
        if (!KDRNativeAdsDisplay.shouldDisplay || !CanFitNativeAd() || !DisplayNativeAd()) HideNativeAd();
    }

    /// <summary>One that was clicked has done its work.</summary>
    public void HandleDismissingNativeAds()
    {
        if (!KDRNativeAdsDisplay.nativeAdWasClicked) return;
        KDRNativeAdsDisplay.DismissNativeAd();
        HideNativeAd();
    }

    private bool DisplayNativeAd()
    {
        // Inserted at the title bar's own index, so the ad appears in the same place.
        if (nativeAdsObject is null) TitleBar.Parent!.Insert(TitleBar.SiblingIndex, nativeAdsObject = new());
        nativeAdsObject.Display();
        TitleBar.Active = !KDRNativeAdsDisplay.displaying;
        return KDRNativeAdsDisplay.displaying;
    }

    private void HideNativeAd()
    {
        nativeAdsObject?.Hide();
        TitleBar.Active = true;
    }
}
