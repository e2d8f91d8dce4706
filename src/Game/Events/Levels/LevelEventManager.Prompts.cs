/*
 * Shows the prompts about the state of an event, at most once for each event and kind. Each
 * attempt checks its own conditions and then calls AttemptToShow, which builds a common prompt and
 * lets the caller adjust it. The result goes into the event's hasSeen flag, so a prompt that could
 * not be shown may be tried again later. Their play buttons lead through PlayFrom, with the
 * prompt's name in the entry point.
 */
using static Game.Online.KDRAnalyticsKeys;

namespace Game.Events;

// An event has begun, ends soon, has ended. Each attempt answers whether it has shown its prompt.
public abstract partial class LevelEventManager<TManager, TInstance, TDefinition, TArchive>
{
    public int endingSoonPopupHoursLeft { get; init; } = 24;

    /// <summary>
    /// The second is not tried when the first has shown, so two prompts do not cover each other.
    /// </summary>
    public bool AttemptToShowStartupPrompt() => AttemptToShowNewEventPrompt() || AttemptToShowEventEndingSoonPrompt();

    public bool AttemptToShowNewEventPrompt()
    {
        // A player who has already begun the event needs no invitation.
        if (activeEvent is not { hasSeenEventStartedPopup: false } running || running.HasEventBeenAttempted()) return false;
        if (!running.IsEventInProgress()) return false; // the clock was set back to before its start: there is nothing to play yet
        // The flag takes the result: without a hub or a definition it stays false, and the next
        // attempt tries again.
        return running.hasSeenEventStartedPopup = AttemptToShow(running, EVENTS_FIRST_PROMPT_SUFFIX, Words.BeginHeader, Words.BeginBody,
            prompt => prompt with { CloseText = KDRLocalization.Get(LocKey.KDR.TRY_LATER), CloseOption = EVENTS_PROMPT_OPTION_TRY_LATER });
    }

    public bool AttemptToShowEventEndingSoonPrompt()
    {
        if (activeEvent is not { hasSeenEventEndingSoonPopup: false } running) return false;
        // The cast drops the minutes. With a limit of 24, 24 h 30 min counts as 24 and is too
        // early, while 23 h 59 min counts as 23 and shows the prompt.
        return running.hasSeenEventEndingSoonPopup = (int)running.GetTimeRemainingInEvent().TotalHours < GetEndingSoonPopupHoursLeft()
            && AttemptToShow(running, EVENTS_ENDING_SOON_PROMPT_SUFFIX, Words.EndingSoonHeader, Words.EndingSoonBody, prompt => prompt);
    }

    public bool AttemptToShowEventExpiredPrompt()
    {
        // The end of an event that was not attempted is passed over.
        if (expiredEvent is not { hasSeenEventEndedPopup: false } ended || !ended.HasEventBeenAttempted()) return false;
        return ended.hasSeenEventEndedPopup = AttemptToShow(ended, EVENTS_EVENT_HAS_ENDED_PROMPT_SUFFIX, Words.EndedHeader, Words.EndedBody,
            prompt => prompt with
            {
                PlayText = KDRLocalization.Get(Words.EndedPlay),
                ShowsTimer = false,
                OnPlay = () => PlayFromEndedPrompt(prompt.PopupName),
            });
    }

    public virtual int GetEndingSoonPopupHoursLeft() => endingSoonPopupHoursLeft;

    /// <summary>Where the next event follows at once, its first level.</summary>
    protected virtual void PlayFromEndedPrompt(string popupName) => PlayFromPrompt(popupName);

    private void PlayFromPrompt(string popupName) => PlayFrom($"{DealEntryPoint.TryNow}_{popupName}");

    /// <summary>
    /// The adjust function gets the finished prompt, so a caller states just what differs from the
    /// common form.
    /// </summary>
    private bool AttemptToShow(TInstance about, string suffix, LocKey.KDR title, LocKey.KDR text, Func<EventPrompt, EventPrompt> adjust)
    {
        // A completed event is refused here for all three kinds, as there is nothing left to play
        // in it.
        if (about.IsEventCompleted() || about.GetDefinition() is not { } definition || Hub is not { } hub) return false;
        string name = definition.GetEventName().Get(), popupName = levels.PopupPrefix + suffix;
        hub.ShowEventsPrompt(adjust(new(KDRLocalization.Get(title, name), KDRLocalization.Get(text, name), KDRLocalization.Get(LocKey.KDR.PLAY_NOW),
            KDRLocalization.Get(Words.NotNow), definition.assets.eventPromptIcon, about, popupName, EVENTS_PROMPT_OPTION_PLAY_NOW, EVENTS_PROMPT_OPTION_NOT_NOW)
        {
            ShowsTimer = true, ShowsYear = true, OnPlay = () => PlayFromPrompt(popupName),
            OnClose = () =>
            {
                // With no game under the prompt, closing it would leave an empty table.
                if (!GameLogic.IsGameInProgress()) UI.ShowPlayMenu();
            },
        }));
        return true;
    }
}
