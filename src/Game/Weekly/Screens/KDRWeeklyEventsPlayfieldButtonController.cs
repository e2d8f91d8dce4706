/*
 * Puts the week's icon and the time left on a button at the table and leads from there to the
 * weekly event, with the manager supplying the values and telling when the week has changed.
 */
using Game.Events;

namespace Game.Weekly;

public sealed class KDRWeeklyEventsPlayfieldButtonElements(IEventButtonRules rules) : KDREventsPlayfieldButtonElements(rules);

/// <summary>The button on the table that leads to the week's map.</summary>
public class KDRWeeklyEventsPlayfieldButtonController : EventButtonController
{
    private readonly KDRWeeklyEventsManager manager;

    public KDRWeeklyEventsPlayfieldButtonController(KDRWeeklyEventsManager manager)
        : base(manager, () => new KDRWeeklyEventsPlayfieldButtonElements(manager)) => this.manager = manager;

    /// <summary>
    /// The cast drops the fraction: 59.9 seconds count as 59.
    /// </summary>
    protected override int? SecondsLeft => (int)manager.approxSecondsToRefreshTime;

    protected override string TimeLeftText => manager.GetTimeLeftString(addLabel: false, eventButtonTimer: true);

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetEventButtonPressedCallback(OnEventButtonPressed);
        UpdateEventBadge();
        manager.OnEventRefreshed += UpdateEventBadge;
    }

    /// <summary>
    /// With neither a current nor a coming week, ShowIcon gets null.
    /// </summary>
    public void UpdateEventBadge() => ShowIcon(manager.GetCurrentOrComingSoonEventDefinition()?.assets.playfieldButtonIcon);

    protected virtual void OnEventButtonPressed()
    {
        // A press while cards are being touched is dropped before analytics hear of it. Without an
        // input manager the press counts.
        if (KDRTouchInputManager.instance?.IsTouchingCardGroup() == true) return;
        WeeklyAnalytics.TableButtonClicked();
        UI.ShowWeeklyEventsPopup();
    }
}
