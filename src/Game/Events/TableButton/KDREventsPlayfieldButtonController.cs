/*
 * Keeps the hub's button on the playfield in step with one event. SetEvent remembers the event and
 * shows its icon; Init calls it with the hub's choice, and the countdown members read what it
 * remembered.
 */
namespace Game.Events;

/// <summary>The button that leads to the hub.</summary>
public sealed class KDREventsPlayfieldButtonController : EventButtonController, IDayChangedHandler
{
    private readonly KDREventsHubManager hub;
    private KDRIEventInstance? eventToShow;

    public KDREventsPlayfieldButtonController(KDREventsHubManager hub) : base(hub, () => new(hub)) => this.hub = hub;

    /// <summary>
    /// Null until SetEvent has run. Rounded down, so 59.9 seconds left give 59.
    /// </summary>
    protected override int? SecondsLeft => eventToShow is null ? null : (int)Math.Floor(eventToShow.GetTimeRemainingInEvent().TotalSeconds);

    protected override string TimeLeftText => hub.GetTimeLeftString(eventToShow, addLabel: false, eventButtonTimer: true);

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        // When the hub has nothing to show, the event and icon stay as they were.
        if (hub.GetEventToShowOnPlayfieldButton() is { } shown) SetEvent(shown);
    }

    /// <summary>A clock that is set back can put an event before its start again.</summary>
    public void HandleDayChanged() => hub.UpdatePlayfieldButton();

    public void SetEvent(KDRIEventInstance eventInstance)
    {
        eventToShow = eventInstance;
        ShowIcon(eventInstance.GetDefinition()?.assets.playfieldButtonIcon);
    }
}
