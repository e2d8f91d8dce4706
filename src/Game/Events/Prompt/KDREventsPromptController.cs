/*
 * Shows an EventPrompt in the popup's layouts and keeps its countdown running. Configure takes the
 * event, the timer flag and the callback from the prompt, then fills the layouts; after that
 * DoUpdate touches only the time label, and the buttons run the actions that the prompt brought.
 */
namespace Game.Events;

/// <summary>The one popup through which all events speak. Only its buttons close it, and Escape, which is the declining one.</summary>
public sealed class KDREventsPromptController(KDREventsHubManager hub) : PopupController<KDREventsPromptElements>(() => new())
{
    private bool showTimer;
    private Action? viewWasShown;
    private int prevTimeLeftSeconds = -1;

    public KDRIEventInstance? eventInstance { get; private set; }

    public override bool backKeyDismissesView => currentlyDisplayedElement.closeButton.Active;

    /// <summary>
    /// A click beside the panel counts as the close button, and does nothing if that has no action.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.closeButton.Clicked?.Invoke();

    public void Configure(EventPrompt prompt, Action? onViewWasShown)
    {
        (eventInstance, showTimer, viewWasShown) = (prompt.Event, prompt.ShowsTimer, onViewWasShown);
        ForEachLayout(elements => elements.Show(prompt));
        UpdateTimeLeftLabel();
    }

    public override void DoUpdate(KDRTimeVals timeVals) => UpdateTimeLeftLabel();

    public override void ViewWasShown() => viewWasShown?.Invoke();

    private void UpdateTimeLeftLabel()
    {
        if (!showTimer || eventInstance is null) return;
        int seconds = (int)eventInstance.GetTimeRemainingInEvent().TotalSeconds;
        // The cast drops fractions, so the text is built once a second and not in each frame.
        if (seconds == prevTimeLeftSeconds) return;
        prevTimeLeftSeconds = seconds;
        ForEachLayout(elements => elements.SetTimeLeftString(hub.GetTimeLeftString(eventInstance, addLabel: true, eventButtonTimer: false)));
    }
}
