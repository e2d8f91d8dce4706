/*
 * Builds the events button on the table, picks its event and decides whether and where it is seen.
 * UpdatePlayfieldButton runs after a deal and whenever the list of events changes, and hands the
 * chosen event to the button. The button gets this manager as its IEventButtonRules, through which
 * it can ask for visibility and place. A press opens the hub.
 */
using Game.Winning;
using static Game.UI.KDRLayout;

namespace Game.Events;

// Whether the button on the table is seen, where, and with which event.
public partial class KDREventsHubManager : IEventButtonRules
{
    /// <summary>
    /// Width divided by height, for phones in landscape. At 1200 by 1000 the ratio is 1.2 and the
    /// button takes the toolbar's height; at 1600 by 1000 it is 1.6 and FitsBesideToolbar decides.
    /// Tablets skip this test.
    /// </summary>
    private const float PLAYFIELD_BUTTON_LANDSCAPE_TOOLBAR_OVERLAP_RATIO = 1.3f;

    public KDREventsPlayfieldButtonController? eventsPlayfieldButton { get; private set; }

    public virtual void UpdatePlayfieldButton()
    {
        // The events are compared by a pair in which false sorts before true, so a running event
        // that ends on Friday wins over an upcoming one that ends on Thursday. With no events at
        // all MinBy gives null.
        if (GetEventToShowOnPlayfieldButton() is { } shown) eventsPlayfieldButton?.SetEvent(shown);
        else eventsPlayfieldButton?.SetButtonVisible(true);
    }

    /// <summary>The one that is being played, else of those that have begun the one that ends first.</summary>
    public virtual KDRIEventInstance? GetEventToShowOnPlayfieldButton() =>
        eventManagers.Where(manager => manager.IsPlayingEventDeal()).Select(manager => manager.GetEventForCurrentDeal()).FirstOrDefault(played => played is not null)
        ?? GetActiveEvents().MinBy(running => (running.IsEventUpcoming(), running.GetEventEndTime()));

    /// <summary>
    /// All conditions must hold. A missing deal passes the check of its type, so an empty table
    /// doesn't hide the button. While the cross promotion tray is open, the layout decides. The
    /// last line asks for at least one event that has begun and isn't completed; upcoming ones
    /// don't count.
    /// </summary>
    public virtual bool ShouldShowPlayfieldButton() =>
        !IsInQuietDays
        && IsFeatureAvailable() && GameManager.baseSettings.eventsEnabled
        && !eventManagers.Exists(static manager => manager.ShouldHidePlayfieldButton())
        && GameLogic.currDealBase?.type is not (KDRDealBase.Type.Tutorial or KDRDealBase.Type.Multi)
        && !GameLogic.IsGameBeingReplayed()
        && (UI.IsCrossPromoTrayClosed() || ShouldShowPlayfieldButtonWithCrossPromo(KDRUIManager.currentLayout))
        && !GameLogic.IsDoingWinningSequence() && !UI.IsShowingUI<KDRAnimationCollectionMenuController>()
        && GetActiveEvents().Exists(static running => !running.IsEventCompleted() && !running.IsEventUpcoming());

    /// <summary>
    /// A press while cards are being touched is ignored, so the hub doesn't open in the middle of a
    /// move.
    /// </summary>
    public virtual void HandlePlayfieldButtonPressed()
    {
        if (KDRTouchInputManager.instance?.IsTouchingCardGroup() == true) return;
        Log(KDRAnalyticsKeys.EVENTS_PLAYFIELD_BUTTON_CLICK);
        ShowEventsHub(showInstantly: false);
    }

    /// <summary>Whether the player's hand is at the right; the button then keeps out of its way.</summary>
    public virtual bool ShouldShowPlayfieldButtonOnRight(KDRLayout layout, bool isRightHandMode) => isRightHandMode;

    public virtual bool ShouldShowPlayfieldButtonWithCrossPromo(KDRLayout layout) => layout.IsOrientationMatch(LayoutOrientations.Landscape);

    /// <summary>It stands on the toolbar where there is no room beside it.</summary>
    public virtual bool ShouldPlayfieldButtonMatchToolbarHeight(KDRLayout layout) =>
        layout.IsOrientationMatch(LayoutOrientations.Portrait)
        || !UI.isTablet && (float)KDRScreen.width / KDRScreen.height < PLAYFIELD_BUTTON_LANDSCAPE_TOOLBAR_OVERLAP_RATIO
        || !KDREventsPlayfieldButtonElements.FitsBesideToolbar;

    /// <summary>
    /// Does nothing once the button exists, so it can be called again without making a second
    /// button or callback.
    /// </summary>
    private void CreateEventsPlayfieldButton()
    {
        if (!IsFeatureAvailable() || eventsPlayfieldButton is not null) return;
        eventsPlayfieldButton = UI.InstantiateMultiLayoutUI(() => new KDREventsPlayfieldButtonController(this), UI.UIBackgroundCanvas);
        eventsPlayfieldButton.SetEventButtonPressedCallback(HandlePlayfieldButtonPressed);
    }

    /// <summary>
    /// Replays come here too; the event is still set, and ShouldShowPlayfieldButton is what rejects
    /// them.
    /// </summary>
    private void OnGameDealt(KDRDealBase deal, bool isReplay) => UpdatePlayfieldButton();
}
