/*
 * Ties the results screen to the shared tray and to its own single promotion button.
 * PreparePromotion attaches the tray if it is ready, reserves room below the layouts, and adds the
 * button if its promotion is ready. ShowTray then places the tray and shows or hides it to suit
 * the window, and a change of size repeats the room and, on a visible screen, the showing. The
 * tray belongs to KDRUIManager and may be null, so it is looked up on each use.
 */
using Game.Services;

namespace Game.Screens;

// The results promote other apps in a tray below them, or with one button on them.
public partial class KDRResultsController
{
    private const float GAME_RESULTS_TRAY_SMALL_PHONE_CUTOFF = 1.75f;

    private KDRCrossPromoButton? crossPromoButton;

    private static KDRCrossPromoResultScreenTray? Tray => KDRUIManager.instance!.resultsScreenCrossPromoTray;

    /// <summary>Whether the window has room for the tray.</summary>
    public static bool CurrentLayoutSupportsCrossPromoTray() =>
        KDRUIManager.instance!.isTablet
        || KDRUtil.GetScreenAspectRatio() >= GAME_RESULTS_TRAY_SMALL_PHONE_CUTOFF
        && (KDRUIManager.isPortrait || KDRCrossPromoManager.instance is { useAlternateResultScreenUIForCrossPromoTray: true });

    public void SetTrayOpenAnimTypeSelector(ResultsTrayOpenAnimTypeSelector selector) => Tray?.SetTrayOpenAnimTypeSelector(selector);

    public void SetCrossPromoTrayAutoScrolling(bool scrolls) => Tray?.SetAutoScrolling(scrolls);

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        MakeRoomForTray();
        if (ActiveInTree) ShowTray();
    }

    private void PreparePromotion()
    {
        // Attached before room is made, because MakeRoomForTray passes over a tray that is not
        // attached.
        if (Tray?.IsResultScreenTrayReady() == true) Tray.AttachCrossPromoTray();
        MakeRoomForTray();
        if (KDRCrossPromoManager.IsMuted || KDRCrossPromoManager.instance?.IsCrossPromoAdReady(KDRCrossPromoManager.SingleResultTag) != true) return;
        crossPromoButton = new(KDRCrossPromoManager.SingleResultTag);
        currentlyDisplayedElement.AttachCustomContent(
            KDRResultsElements.ModularContentSection.Bottom, KDRResultsElements.ModularContentPlacement.After, crossPromoButton);
        crossPromoButton.Init();
    }

    private void CountPromotionAsSeen()
    {
        if (crossPromoButton is null) return;
        crossPromoButton.ImpressionAction();
        KDRAnalyticsManager.LogEvent(AnalyticsServices.Flurry, KDRAnalyticsKeys.CONGRATS_CROSSPROMOTION_SHOWN);
    }

    /// <summary>Only now, so that a click has led to the app that was seen.</summary>
    private void MoveOnToNextPromotion()
    {
        if (crossPromoButton is not null) KDRCrossPromoManager.instance?.ReloadCrossPromoAd(crossPromoButton.crossPromoTag);
    }

    private void MakeRoomForTray()
    {
        if (Tray is { trayIsAttached: true } tray)
            ForEachLayout(layout => layout.RoomBelow = CurrentLayoutSupportsCrossPromoTray() ? tray.GetResultsTrayHeight(includeOffset: true) : 0);
    }

    private static void ShowTray()
    {
        // Position first: the tray opens without a slide and lands at once on the place set here,
        // which also fits its width to the toolbar.
        Tray?.UpdateTrayOpenedPosition(aboveToolbar: false);
        Tray?.UpdateCrossPromoTrayVisibility(CurrentLayoutSupportsCrossPromoTray());
    }
}
