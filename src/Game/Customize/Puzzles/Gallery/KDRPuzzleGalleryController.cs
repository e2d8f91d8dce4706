/*
 * Opens the gallery by filling each layout and takes the marks off the definitions when it is
 * dismissed. Setting a picture from a preview dismisses the gallery too, as Dismiss is handed down
 * as onPreviewSet.
 */
namespace Game.Customize;

/// <summary>The puzzle in progress, the completed ones, and the next one behind its lock.</summary>
public sealed class KDRPuzzleGalleryController() : ScreenController<KDRPuzzleGalleryElements>(() => new())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.LoadContentForType(onPreviewSet: Dismiss));
        // Without a manager or a banner definition, or in a layout without a banner, nothing is
        // shown.
        if (KDRPuzzleManager.instance?.puzzleGalleryBannerAdDefinition is { } house)
            ForEachLayout(elements => elements.bannerAd?.Show(house, OnPuzzleBannerAdPressed));
    }

    public override void ViewWasDismissed()
    {
        ForEachLayout(elements => elements.CleanupResources());
        base.ViewWasDismissed();
    }

    private static void OnPuzzleBannerAdPressed() => CustomizeAnalytics.Puzzles(KDRAnalyticsKeys.PUZZLE_GALLERY_BANNER_CLICK);
}
