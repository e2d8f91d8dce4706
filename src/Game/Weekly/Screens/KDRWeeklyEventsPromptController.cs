/*
 * Drives an open weekly prompt: it fills the layouts, keeps the time left up to date and rewrites
 * the texts when the week changes. Configure stores the prompt that the later updates read, and
 * until then they do nothing. The manager's refresh event is heard from ViewWillBeShown to
 * ViewWillBeDismissed, so a dismissed popup is not rewritten.
 */
using Game.Events;

namespace Game.Weekly;

public sealed class KDRWeeklyEventsPromptElements : KDREventsPromptElements;

/// <summary>Every prompt of the weekly event. One that is open when the week turns over tells of the new week. Only its buttons close
/// it, and Escape, which is the declining one.</summary>
public sealed class KDRWeeklyEventsPromptController(KDRWeeklyEventsManager manager) : PopupController<KDRWeeklyEventsPromptElements>(() => new())
{
    private EventPrompt? prompt;
    private Action? viewWasShown;
    /// <summary>
    /// Starts below zero, so the first reading from 0 up counts as a change.
    /// </summary>
    private int prevTimeLeftSeconds = -1;

    public override bool backKeyDismissesView => true;

    /// <summary>
    /// Runs the handler of the closing button, so this way out dismisses and reports just as that
    /// button does.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.closeButton.Clicked?.Invoke();

    public void Configure(EventPrompt shown, Action? onViewWasShown)
    {
        (prompt, viewWasShown) = (shown, onViewWasShown);
        ForEachLayout(elements =>
        {
            elements.Show(shown);
            elements.SetYear(shown.ShowsYear ? manager.currentEventStartDate.Year : null);
        });
        UpdateTimeLeftLabel();
    }

    public override void DoUpdate(KDRTimeVals timeVals) => UpdateTimeLeftLabel();

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        manager.OnEventRefreshed += UpdateWeeklyEventPromptInfo;
    }

    public override void ViewWasShown() => viewWasShown?.Invoke();

    public override void ViewWillBeDismissed() => manager.OnEventRefreshed -= UpdateWeeklyEventPromptInfo;

    private void UpdateWeeklyEventPromptInfo()
    {
        if (prompt is null || manager.GetCurrentEventDefinition() is not { } week) return;
        // Whatever the prompt said before, it now announces the new week, while its actions,
        // closing text and timer setting stay. Configure only stores viewWasShown again without
        // calling it, so nothing is reported twice.
        Configure(prompt with
        {
            Title = KDRLocalization.Get(LocKey.KDR.SPECIAL_EVENTS_POP_UP_ACTIVE_EVENT_TITLE, week.GetEventLocationName()),
            Text = KDRLocalization.Get(LocKey.KDR.WEEKLY_EVENTS_BEGIN_POPUP_BODY, week.GetEventLocationName()),
            Picture = week.assets.eventPromptIcon,
            ShowsYear = true,
            PlayText = prompt.HasPlayButtonDecoration ? KDRLocalization.Get(LocKey.KDR.PLAY_NOW) : prompt.PlayText,
            HasPlayButtonDecoration = false, // the new week's first level is open
        }, viewWasShown);
    }

    private void UpdateTimeLeftLabel()
    {
        int seconds = (int)manager.approxSecondsToRefreshTime;
        // Compares whole seconds: 61.9 and 61.2 are both 61, and the label is left alone.
        if (prompt is not { ShowsTimer: true } || seconds == prevTimeLeftSeconds) return;
        prevTimeLeftSeconds = seconds;
        currentlyDisplayedElement.SetTimeLeftString(manager.GetTimeLeftString(addLabel: true, eventButtonTimer: false));
    }
}
