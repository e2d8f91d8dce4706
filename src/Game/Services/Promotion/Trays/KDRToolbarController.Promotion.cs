/*
 * Owns the toolbar's tray and keeps its sound, its event and the manager in step with each toggle.
 * SetupCrossPromoTray builds the tray once and gives it ForceAllCrossPromoTraysClosed to call for
 * a click beside it. That click is noticed only while DoUpdate is called regularly. Before the
 * setup the queries answer as for a closed tray that is not ready.
 */
using Game.Services;

namespace Game.Screens;

// The tray that More Games opens.
public partial class KDRToolbarController
{
    private const float TrayBufferAboveToolbar = 20;

    private KDRCrossPromoTray? crossPromoTray;

    /// <summary>With whether the tray was open before.</summary>
    public KDREvent<bool> onCrossPromoTrayToggled { get; } = new();

    public void SetupCrossPromoTray(bool scrolling)
    {
        if (crossPromoTray is not null) return;
        currentlyDisplayedElement.Insert(0, crossPromoTray = scrolling ? new KDRCrossPromoTrayScrolling() : new KDRCrossPromoTray());
        crossPromoTray.Init(ForceAllCrossPromoTraysClosed);
        UpdateCrossPromoTrayOpenedPosition();
    }

    public bool IsCrossPromoTrayOpen() => crossPromoTray?.IsTrayOpen() == true;

    /// <summary>
    /// Without a tray the comparison is null against false, so the answer is true and
    /// ForceAllCrossPromoTraysClosed stops early.
    /// </summary>
    public bool IsCrossPromoTrayClosed() => crossPromoTray?.IsTrayClosed() != false;

    public bool IsCrossPromoTrayReady() => crossPromoTray?.IsCrossPromoTrayReady() == true;

    public void UpdateCrossPromoTrayOpenedPosition() => crossPromoTray?.SetTrayOpenPosition(new(0, GetHeight() + TrayBufferAboveToolbar));

    public void ToggleCrossPromoTray()
    {
        // Read before the toggle, since IsTrayOpen is true during a slide in either direction.
        bool wasOpen = IsCrossPromoTrayOpen();
        UISounds.Play(hooks => wasOpen ? hooks.windowOutSound : hooks.windowInSound);
        if (!wasOpen) KDRCrossPromoManager.instance?.OnTrayWillOpen(isResults: false);
        crossPromoTray?.ToggleCrossPromoTray(KDRCrossPromoTray.ToggleSeconds);
        onCrossPromoTrayToggled.Trigger(wasOpen);
    }

    public void ForceAllCrossPromoTraysClosed()
    {
        // Also true while the tray is closing, so repeated calls neither turn it back nor repeat
        // the sound and the event.
        if (IsCrossPromoTrayClosed()) return;
        crossPromoTray?.ForceCrossPromoTrayClosed();
        UISounds.Play(static hooks => hooks.windowOutSound);
        onCrossPromoTrayToggled.Trigger(true);
    }

    public void BadgeMoreGamesButtonIfNeeded()
    {
        if (KDRCrossPromoManager.IsMuted) return;
        if (KDRCrossPromoManager.instance?.ShouldBadgeCrossPromoTray() == true && IsCrossPromoTrayReady()) AttachBadgeToMoreGames();
    }

    public override void DoUpdate(KDRTimeVals timeVals) => crossPromoTray?.DoUpdate();
}
