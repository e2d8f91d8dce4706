using Game.Events;
using static Game.UI.KDRLayout;

namespace Game.Weekly;

// When the event speaks up, and when its button is seen. Each attempt answers whether it has shown its prompt.
public partial class KDRWeeklyEventsManager : IEventButtonRules
{
    private bool shouldShowNewEventPopupForCurrEvent, hasShownEndingSoonPopupForCurrentEvent;
    private DateTime unfinishedEventStartDate;

    protected bool shouldShowEndEventPopupForCurrEvent { get; set; }

    private static bool AreEventsWanted => GameManager.baseSettings.eventsEnabled;

    public bool AttemptToShowStartupPrompt()
    {
        if (ShouldWeeklyEventsBeDelayed() || !shouldShowNewEventPopupForCurrEvent || !AreEventsWanted) return false;
        shouldShowNewEventPopupForCurrEvent = false;
        return UI.ShowWeeklyEventsNewEventPrompt();
    }

    public bool AttemptToShowEndEventPrompt()
    {
        if (!shouldShowEndEventPopupForCurrEvent || !AreEventsWanted) return false;
        shouldShowEndEventPopupForCurrEvent = false;
        return UI.ShowEndEventPopup();
    }

    public bool AttemptToShowWeeklyEventsEndingSoonPopup()
    {
        UpdateApproxSecondsToRefreshTime();
        if (ShouldWeeklyEventsBeDelayed() || hasShownEndingSoonPopupForCurrentEvent || eventCompleted || !AreEventsWanted) return false;
        return hasShownEndingSoonPopupForCurrentEvent =
            approxSecondsToRefreshTime < GetEndingSoonPopupSecondsLeft() && UI.ShowWeeklyEventsEndingSoonPopup();
    }

    public virtual bool ShouldShowPlayfieldButton() =>
        IsFeatureAvailable() && !eventCompleted && AreEventsWanted
        && (UI.IsCrossPromoTrayClosed() || ShouldShowPlayfieldButtonWithCrossPromo(KDRUIManager.currentLayout))
        && GameLogic.currDealBase?.type is not (KDRDealBase.Type.Tutorial or KDRDealBase.Type.Multi)
        && UI.IsHUDSetToShow && GetCurrentOrComingSoonEventDefinition() is not null;

    /// <summary>Whether the player's hand is at the right; the button then keeps out of its way.</summary>
    public virtual bool ShouldShowPlayfieldButtonOnRight(KDRLayout layout, bool isRightHandMode) => isRightHandMode;

    public virtual bool ShouldShowPlayfieldButtonWithCrossPromo(KDRLayout layout) => layout.IsOrientationMatch(LayoutOrientations.Landscape);

    /// <summary>It stands on the toolbar where there is no room beside it.</summary>
    public virtual bool ShouldPlayfieldButtonMatchToolbarHeight(KDRLayout layout) =>
        layout.IsOrientationMatch(LayoutOrientations.Portrait) || !KDREventsPlayfieldButtonElements.FitsBesideToolbar;

    /// <summary>Begins the week anew with other objectives. It is still the same week, so its prompts stay as they are.</summary>
    protected void ReInitializeWeeklyEventObjectivesWithNewData()
    {
        var before = (eventStarted, unfinishedEventStartDate,
            shouldShowNewEventPopupForCurrEvent, shouldShowEndEventPopupForCurrEvent, hasShownEndingSoonPopupForCurrentEvent);
        RefreshEventIfNeeded(forceRefreshEvent: true);
        (eventStarted, unfinishedEventStartDate,
            shouldShowNewEventPopupForCurrEvent, shouldShowEndEventPopupForCurrEvent, hasShownEndingSoonPopupForCurrentEvent) = before;
    }

    private void MakePromptsOfNewWeekDue()
    {
        shouldShowEndEventPopupForCurrEvent = eventStarted && !eventCompleted;
        if (shouldShowEndEventPopupForCurrEvent) unfinishedEventStartDate = currentEventStartDate;
        shouldShowNewEventPopupForCurrEvent = !shouldShowEndEventPopupForCurrEvent;
        hasShownEndingSoonPopupForCurrentEvent = false;
    }
}
