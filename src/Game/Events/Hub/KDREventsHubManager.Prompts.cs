/*
 * Chooses and shows the prompts about events and writes the time that an event has left. At the
 * start AttemptToShowStartupPrompt asks the announcers in turn until one has shown something.
 * ShowEventsPrompt builds the popup itself and adds sound, analytics and closing to the caller's
 * actions. The time is split into days with hours and minutes with seconds, of which the short
 * form keeps just one pair.
 */
namespace Game.Events;

public partial class KDREventsHubManager
{
    private const int Minute = 60, Hour = 3600, Day = 86400;

    /// <summary>
    /// The quiet days hold prompts back only from a player who has never attempted an event.
    /// </summary>
    public bool ShouldSuppressEventPrompts() => IsInQuietDays && !hasEventEverBeenAttempted;

    /// <summary>At most one prompt; true when there is one.</summary>
    public bool AttemptToShowStartupPrompt() => !ShouldSuppressEventPrompts() && AttemptToShowHighestPriorityEventPrompt();

    /// <summary>What is new comes before what ends, and a journey, which is over sooner, before a holiday.</summary>
    public bool AttemptToShowHighestPriorityEventPrompt()
    {
        // The sort is stable: those announced first lead, and the rest keep the order of
        // eventManagers.
        List<IEventAnnouncer> kinds = [.. eventManagers.OfType<IEventAnnouncer>().Where(kind => kind.IsFeatureEnabled()).OrderByDescending(kind => kind.IsAnnouncedFirst)];
        // Exists stops at the first true, which keeps it to one prompt. The ending prompts are
        // tried only when no kind had a new event to show.
        return kinds.Exists(kind => kind.AttemptToShowNewEventPrompt()) || kinds.Exists(kind => kind.AttemptToShowEventEndingSoonPrompt());
    }

    public KDREventsPromptController ShowEventsPrompt(EventPrompt prompt)
    {
        KDREventsPromptController popup = UI.InstantiateMultiLayoutUI(() => new KDREventsPromptController(this));
        // Both answers are wrapped before the popup is shown, so each of them also closes it and
        // is logged under its own option.
        popup.Configure(prompt with { OnPlay = Answer(prompt.OnPlay, prompt.PlayOption), OnClose = Answer(prompt.OnClose, prompt.CloseOption) }, OnShown);
        UI.ShowView(popup);
        return popup;

        void OnShown()
        {
            KDRAnalyticsManager.FirePopupShownEvent(prompt.PopupName);
            UISounds.Play(hooks => hooks.windowInSound);
        }

        // The caller's action runs before the popup is dismissed. With a null action the button
        // just closes it.
        Action Answer(Action? action, string option) => () =>
        {
            action?.Invoke();
            UI.DismissView(popup);
            KDRAnalyticsManager.FirePopupClickedEvent(prompt.PopupName, option);
        };
    }

    /// <param name="eventButtonTimer">Only the two largest units.</param>
    public virtual string GetTimeLeftString(KDRIEventInstance? eventInstance, bool addLabel, bool eventButtonTimer)
    {
        // An expired event gets its text before any time is worked out. The label is added only
        // while the event is in progress; an upcoming one gives the bare time.
        if (eventInstance is null) return "";
        if (eventInstance.IsEventExpired()) return KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_OUT_OF_TIME);

        string time = FormatTime((int)eventInstance.GetTimeRemainingInEvent().TotalSeconds, eventButtonTimer);
        return addLabel && eventInstance.IsEventInProgress() ? $"{KDRLocalization.Get(LocKey.KDR.TIME_LEFT)} {time}" : time;
    }

    /// <summary>
    /// 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds. The long form shows all four, the
    /// short one only days and hours. In the short form 125 gives 2 minutes and 5 seconds, and 45
    /// gives seconds alone.
    /// </summary>
    internal static string FormatTime(int seconds, bool isShort) => !isShort ? $"{DaysAndHours(seconds)} {MinutesAndSeconds(seconds)}" : seconds switch
    {
        < Minute => KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_FORMAT_SECONDS, seconds),
        < Hour => MinutesAndSeconds(seconds),
        _ => RoughTime(seconds),
    };

    /// <summary>Days and hours, or hours and minutes.</summary>
    internal static string RoughTime(int seconds) => seconds >= Day ? DaysAndHours(seconds)
        : KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_FORMAT_HOURS_MINUTES, seconds / Hour, seconds % Hour / Minute);

    private static string DaysAndHours(int seconds) => KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_FORMAT_DAYS_HOURS, seconds / Day, seconds % Day / Hour);

    /// <summary>
    /// Whole hours are dropped here: 7384 gives 3 minutes and 4 seconds. From an hour upwards the
    /// result needs DaysAndHours beside it.
    /// </summary>
    private static string MinutesAndSeconds(int seconds) =>
        KDRLocalization.Get(LocKey.KDR.EVENT_TIMER_FORMAT_MINUTES_SECONDS, seconds % Hour / Minute, seconds % Minute);
}
