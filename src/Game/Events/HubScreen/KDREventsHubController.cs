/*
 * Hands the callbacks and lists of events on to the elements of each layout, so that the layouts
 * hold the same cards. While the screen is in the tree, it also has the cards refresh their times
 * and states about once a second. Closing goes through the callback given to
 * SetUpEventsHubButtonCallback, and without one the done button does nothing.
 */
namespace Game.Events;

/// <summary>A card for each running event, and one for the next.</summary>
public sealed class KDREventsHubController() : ScreenController<KDREventsHubElements>(() => new())
{
    private const float UPDATE_INTERVAL = 1;

    private Action? onClose;
    private float secondsSinceRefresh;

    public void SetUpEventsHubButtonCallback(Action? close, Action? rewards, Action<KDRIEventInstance>? select)
    {
        onClose = close;
        ForEachLayout(elements => (elements.GetRewardsButton().Clicked, elements.eventSelected) = (rewards, select));
    }

    public void ConfigureEventInstances(IReadOnlyList<KDRIEventInstance> events) => ForEachLayout(elements => elements.Configure(events));

    public void CleanUpExpiredEvents(IReadOnlyList<KDRIEventInstance> events) => ForEachLayout(elements => elements.CleanUpExpiredEvents(events));

    public override void OnDoneButtonPressed() => onClose?.Invoke();

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        secondsSinceRefresh += timeVals.deltaRealTime;
        // Time is added before this check, so it also counts while the screen is hidden, and the
        // first update after its return can refresh at once.
        if (!ActiveInTree || secondsSinceRefresh <= UPDATE_INTERVAL) return;
        secondsSinceRefresh = 0;
        ForEachLayout(static elements => elements.UpdateEventCardsTimeState());
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        currentlyDisplayedElement.scrollRect.Offset = default;
    }

    /// <summary>It is kept for the next time.</summary>
    public override void ViewWasDismissed() { }
}
