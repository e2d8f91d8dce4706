using static Game.Screens.KDRHeaderFTUEOverlayElements;

namespace Game.Screens;

public sealed partial class SpiderUIManager
{
    public KDRHeaderFTUEOverlayController ShowHeaderFTUELeaderboardOverlayView(Action? onDismiss) =>
        ShowHeaderFTUEOverlayView(OverlayType.Leaderboard, KDRLocalization.Get(LocKey.KDR.UI_FTUE_OVERLAY_LEADERBOARD), onDismiss);

    public KDRHeaderFTUEOverlayController ShowHeaderFTUECalendarOverlayView(Action? onDismiss) =>
        ShowHeaderFTUEOverlayView(OverlayType.Calendar, KDRLocalization.Get(LocKey.KDR.UI_FTUE_OVERLAY_CALENDAR), onDismiss);

    private KDRHeaderFTUEOverlayController ShowHeaderFTUEOverlayView(OverlayType type, string text, Action? onDismiss)
    {
        KDRHeaderFTUEOverlayController overlay = InstantiateMultiLayoutUI(() => new KDRHeaderFTUEOverlayController { onDismiss = onDismiss });
        overlay.EnableSpecificOverlay(type);
        overlay.SetText(text);
        ShowView(overlay);
        return overlay;
    }
}
