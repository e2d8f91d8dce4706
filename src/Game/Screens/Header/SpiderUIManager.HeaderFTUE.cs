/*
 * Shows the overlay that explains a header button, for the leaderboard or the calendar. Both
 * public methods differ only in type and text, and the overlay is set up completely before it is
 * shown.
 */
using static Game.Screens.KDRHeaderFTUEOverlayElements;

namespace Game.Screens;

public partial class SpiderUIManager
{
    public KDRHeaderFTUEOverlayController ShowHeaderFTUELeaderboardOverlayView(Action? onDismiss) =>
        ShowHeaderFTUEOverlayView(OverlayType.Leaderboard, LocKey.KDR.UI_FTUE_OVERLAY_LEADERBOARD, onDismiss);

    public KDRHeaderFTUEOverlayController ShowHeaderFTUECalendarOverlayView(Action? onDismiss) =>
        ShowHeaderFTUEOverlayView(OverlayType.Calendar, LocKey.KDR.UI_FTUE_OVERLAY_CALENDAR, onDismiss);

    private KDRHeaderFTUEOverlayController ShowHeaderFTUEOverlayView(OverlayType type, LocKey.KDR text, Action? onDismiss)
    {
        var overlay = InstantiateMultiLayoutUI(() => new KDRHeaderFTUEOverlayController());
        // The overlay is dismissed first, then the caller's action runs; a null action adds
        // nothing.
        overlay.SetDismissCallback(overlay.Dismiss + onDismiss);
        overlay.EnableSpecificOverlay(type);
        overlay.SetText(KDRLocalization.Get(text));
        ShowView(overlay);
        return overlay;
    }
}
