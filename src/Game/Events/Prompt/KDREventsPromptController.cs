namespace Game.Events;

/// <summary>The one popup through which all events speak. Only its buttons close it.</summary>
public sealed class KDREventsPromptController(KDREventsHubManager hub) : PopupController<KDREventsPromptElements>(() => new())
{
    private KDRIEventInstance? countedDown;
    private Action? viewWasShown;
    private int prevTimeLeftSeconds = -1;

    public void Configure(EventPrompt prompt, Action? onViewWasShown)
    {
        (countedDown, viewWasShown) = (prompt.ShowsTimer ? prompt.Event : null, onViewWasShown);
        ForEachLayout(elements => elements.Show(prompt));
        UpdateTimeLeftLabel();
    }

    public override void DoUpdate(KDRTimeVals timeVals) => UpdateTimeLeftLabel();

    public override void ViewWasShown() => viewWasShown?.Invoke();

    private void UpdateTimeLeftLabel()
    {
        if (countedDown is null) return;
        int seconds = (int)countedDown.GetTimeRemainingInEvent().TotalSeconds;
        if (seconds == prevTimeLeftSeconds) return;
        prevTimeLeftSeconds = seconds;
        ForEachLayout(elements => elements.SetTimeLeftString(hub.GetTimeLeftString(countedDown, addLabel: true, eventButtonTimer: false)));
    }
}
