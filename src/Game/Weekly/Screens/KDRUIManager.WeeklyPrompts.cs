/*
 * Builds the popups of the weekly event and leads from them to its map or straight to a level. The
 * prompts about a week look up its definition, have AboutWeek turn it into an EventPrompt and
 * adjust that before ShowWeeklyPrompt creates the controller, wires both buttons and reports to
 * analytics. The prompt at a blocker is put together by itself but takes the same last step. What
 * the Play buttons do is decided at the click, from the state that the events manager then has.
 */
using Game.Events;
using Game.Weekly;
using static Game.EngineServices.LocKey.KDR;
using static Game.Online.KDRAnalyticsKeys;

namespace Game.UI;

// What the weekly event has to say. A week without a definition says nothing, which is answered with false.
public abstract partial class KDRUIManager
{
    // only a game that has the event comes here
    private static KDRWeeklyEventsManager WeeklyEvent => KDRWeeklyEventsManager.instance!;

    public virtual bool ShowWeeklyEventsNewEventPrompt()
    {
        // Without a current definition nothing is shown, and the delayed start is left as it was.
        if (WeeklyEvent.GetCurrentEventDefinition() is not { } week) return false;
        ShowWeeklyPrompt(AboutWeek(week, SPECIAL_EVENTS_POP_UP_ACTIVE_EVENT_TITLE, WEEKLY_EVENTS_BEGIN_POPUP_BODY, WEEKLY_EVENT_FIRST_PROMPT) with
        {
            CloseText = KDRLocalization.Get(TRY_LATER),
            CloseOption = WEEKLY_EVENT_POPUP_OPTION_TRY_LATER,
            ShowsTimer = true,
            OnPlay = () =>
            {
                // Asked at the click, since a level may have begun while the prompt stood open.
                // The click then only closes the popup, which Answer has done before it calls
                // this.
                if (WeeklyEvent.IsLevelInProgress) return;
                DismissPlayMenu();
                // If the event has been completed by now, the play menu still goes, but no level
                // or map follows.
                if (!WeeklyEvent.eventCompleted) OnWeeklyEventsNewEventPromptTryNowPressed();
            },
        }, reportsPlayFirst: true);
        // Comes after AboutWeek has put the start date into the texts, so the date is read before
        // this call can change it.
        WeeklyEvent.ForceDelayedStartHasPassed();
        return true;
    }

    public bool ShowEndEventPopup()
    {
        // The week named is the unfinished one, while Play keeps the action from AboutWeek and so
        // leads into the event as it stands now.
        if (WeeklyEvent.GetUnfinishedEventDefinition() is not { } week) return false;
        ShowWeeklyPrompt(AboutWeek(week, WEEKLY_EVENTS_ENDED_POPUP_HEADER, WEEKLY_EVENTS_ENDED_POPUP_BODY, WEEKLY_EVENT_ENDED_PROMPT) with
        {
            OnClose = () => SetHUDButtonInteraction(true),
        }, reportsPlayFirst: true);
        return true;
    }

    public bool ShowWeeklyEventsEndingSoonPopup()
    {
        if (WeeklyEvent.GetCurrentEventDefinition() is not { } week) return false;
        // whoever has one of its badges is told as in a holiday that there are more
        LocKey.KDR text = WeeklyEvent.GetCurrentBadgeStatus() == KDRWeeklyEventBadgeStatus.NONE
            ? WEEKLY_EVENTS_ENDING_SOON_POPUP_BODY : HOLIDAY_EVENTS_ENDING_SOON_PROMPT_BODY;
        // Reported right after ShowView, whereas the prompts for a new and an ended event wait for
        // ViewWasShown.
        ShowWeeklyPrompt(AboutWeek(week, WEEKLY_EVENTS_ENDING_SOON_POPUP_HEADER, text, WEEKLY_EVENT_ENDING_SOON_PROMPT) with
        {
            ShowsTimer = true,
        }, reportsAtOnce: true);
        return true;
    }

    public void ShowWeeklyEventsComingSoonPopup()
    {
        // The week is looked up for the day on which the delay ends, not for today.
        if (WeeklyEvent.GetEventDefinitionByDate(WeeklyEvent.delayedStartDate) is not { } week) return;
        ShowWeeklyPrompt(AboutWeek(week, WEEKLY_EVENTS_COMING_SOON_TITLE, WEEKLY_EVENTS_COMING_SOON_BODY, WEEKLY_EVENT_COMING_SOON_PROMPT) with
        {
            PlayText = "",
            CloseText = KDRLocalization.Get(WEEKLY_EVENTS_COMING_SOON_BUTTON),
            CloseOption = WEEKLY_EVENT_POPUP_OPTION_AWESOME,
        });
    }

    /// <summary>
    /// Works without a current definition: the picture is then asked for with a null theme, and the
    /// popup still opens.
    /// </summary>
    public void ShowWeeklyEventSagaMapBlockerPopup(int unlockedLevel) => ShowWeeklyPrompt(new EventPrompt(
        KDRLocalization.Get(GENERAL_LEVEL_X, unlockedLevel), KDRLocalization.Get(WEEKLY_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV),
        KDRLocalization.Get(WEEKLY_EVENTS_POPUP_BLOCKER_WATCH_RV_BUTTON), KDRLocalization.Get(CLOSE),
        EventPrompt.PictureAtBlocker(WeeklyEvent.GetBlockerMessageBoxImagePath(), WeeklyEvent.GetCurrentEventDefinition()?.theme),
        Event: null, "NoAvailableObjectiveLevel", EVENTS_PROMPT_OPTION_UNLOCK_LEVELS, EVENTS_PROMPT_OPTION_CLOSE)
    {
        OnPlay = OnWeeklyEventSagaMapBlockerPopupPlayButtonPressed,
    }.AtBlocker(WeeklyEvent.sagaMapWorldSpaceController.blockerUnblockTime), reportsAtOnce: true);

    /// <summary>The way into the event: its map, or a word on when it begins for a new player.</summary>
    public virtual void ShowWeeklyEventsPopup()
    {
        // During the delay the popup takes the place of the map, and the sound is not played
        // either.
        if (WeeklyEvent.ShouldWeeklyEventsBeDelayed())
        {
            ShowWeeklyEventsComingSoonPopup();
            return;
        }
        WeeklyEvent.ForceDelayedStartHasPassed();
        UISounds.Play(hooks => hooks.sagaMapPlayfieldButton);
        ShowWeeklyEventSagaMap(unlockNextLevel: false);
    }

    /// <summary>
    /// The remote setting chooses between starting the next level and opening the map. During a
    /// delay it has no say: ShowWeeklyEventsPopup then tells when the event begins.
    /// </summary>
    protected virtual void OnWeeklyEventsNewEventPromptTryNowPressed()
    {
        bool playsAtOnce = KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueBool("weekly_events_play_from_popup", false);
        if (playsAtOnce && !WeeklyEvent.ShouldWeeklyEventsBeDelayed()) WeeklyEvent.PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
        else ShowWeeklyEventsPopup();
    }

    protected virtual void OnWeeklyEventSagaMapBlockerPopupPlayButtonPressed()
    {
        // Set before the level is started, because a deal begun within the next call would
        // otherwise still carry the former entry point.
        KDRGameManagerBase.instance!.gameLogicBase.SetLastKnownEntryPoint(DealEntryPoint.BlockerPromptUnlockLevelsButton);
        WeeklyEvent.PlayNextLevelOnSagaMap(playFromBlockerPrompt: true);
    }

    /// <summary>The texts may name the week, and the day on which a new player's event begins.</summary>
    private EventPrompt AboutWeek(KDRWeeklyEventDefinition week, LocKey.KDR title, LocKey.KDR text, string popupName)
    {
        // The date comes from the manager and not from the week passed in, so for an ended week it
        // is still that of the current or coming one.
        string name = week.GetEventLocationName(), start = KDRUtil.GetCultureAppropriateDateTimeString(WeeklyEvent.GetCurrentOrComingSoonStartDate());
        return new(KDRLocalization.Get(title, name), KDRLocalization.Get(text, name, start),
            KDRLocalization.Get(PLAY_NOW), KDRLocalization.Get(WEEKLY_EVENTS_NOT_NOW_BUTTON), week.assets.eventPromptIcon,
            Event: null, popupName, WEEKLY_EVENT_POPUP_OPTION_PLAY_NOW, WEEKLY_EVENT_POPUP_OPTION_NOT_NOW)
        {
            ShowsYear = true, OnPlay = OnWeeklyEventsNewEventPromptTryNowPressed,
        };
    }

    /// <param name="reportsAtOnce">Otherwise analytics hear of it when it stands in its place.</param>
    /// <param name="reportsPlayFirst">Analytics hear of the click before they hear of the deal that it starts.</param>
    private void ShowWeeklyPrompt(EventPrompt prompt, bool reportsAtOnce = false, bool reportsPlayFirst = false)
    {
        KDRWeeklyEventsPromptController popup = InstantiateMultiLayoutUI(() => new KDRWeeklyEventsPromptController(WeeklyEvent));
        Action play = Answer(prompt.OnPlay, prompt.PlayOption, reportsPlayFirst), close = Answer(prompt.OnClose, prompt.CloseOption, false);
        // The prompt from the caller stays as it is, and the copy gets the wrapped actions. They
        // survive when the controller rewrites the texts for a new week, so its buttons go on
        // dismissing and reporting.
        popup.Configure(prompt with { OnPlay = play, OnClose = close }, onViewWasShown: reportsAtOnce ? null : Report);
        ShowView(popup);
        // The callback above is null in this case, so the popup is reported by one way or the
        // other, not by both.
        if (reportsAtOnce) Report();

        void Report() => KDRAnalyticsManager.FirePopupShownEvent(prompt.PopupName);

        // Makes what a button runs: with reportsFirst the order is report, dismiss, act; otherwise
        // dismiss, act, report. A null action still dismisses and reports.
        Action Answer(Action? action, string option, bool reportsFirst) => () =>
        {
            if (reportsFirst) KDRAnalyticsManager.FirePopupClickedEvent(prompt.PopupName, option);
            popup.Dismiss(); // first: the action may begin the week anew, which would change its texts
            action?.Invoke();
            if (!reportsFirst) KDRAnalyticsManager.FirePopupClickedEvent(prompt.PopupName, option);
        };
    }
}
