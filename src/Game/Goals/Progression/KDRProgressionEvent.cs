/*
 * Keeps the multiplier of the event days and shows their messages. DoFirstUpdate comes first: it
 * reads the period and the multiplier and then sets the phase from the server's date. The
 * AnnouncedPeriod knows the days, the phase and which messages were shown; EventIsRunning and
 * AttemptToShowEventMessage ask it, and both answer false while progressionEventsEnabled is off.
 * Only the period is saved; the multiplier is 1 until the parameters give another.
 */
using System.Globalization;
using Game.Ads;

namespace Game.Goals;

/// <summary>The phases of an <see cref="AnnouncedPeriod"/>, with their numbers.</summary>
public enum KDRProgressionEventStatus { Upcoming, Active, Ending, Inactive }

/// <summary>Days on which every win pays a multiple of its experience. The parameters describe them; they are read once, at the
/// start, and judged by the server's date.</summary>
public sealed class KDRProgressionEvent : KDRISaveable
{
    private const float LargestMultiplier = 1000;

    private readonly AnnouncedPeriod period = new("PE_", idKey: "CurrentProgressionEventID", messageKeyPrefix: "ShowEventMessage_");

    public bool progressionEventsEnabled { get; set; } = true;

    /// <summary>
    /// A plain cast, so the enum's members must keep the period's numbers.
    /// </summary>
    public KDRProgressionEventStatus currentEventStatus => (KDRProgressionEventStatus)period.CurrentPhase;

    public float currentXPMultiplier { get; private set; } = 1;

    public void DoFirstUpdate()
    {
        if (KDRAdManager.instance is null)
        {
            KDRLogger.LogError("No instance of KDRAdManager. Skipping progression events.");
            return;
        }
        if (!period.ReadParameters()) return;
        string multiplier = KDRAdManager.GetAdParamString("PE_XPMultiplier", "");
        // The decimal sign is a point whatever the device's language, so 1.5 reads the same
        // everywhere. Text that isn't a number, NaN, a negative number or one above 1000 leaves
        // the multiplier at 1.
        if (float.TryParse(multiplier, NumberStyles.Float, CultureInfo.InvariantCulture, out float factor) && factor is >= 0 and <= LargestMultiplier)
            currentXPMultiplier = factor;
        SetCurrentEventStatus(KDRServerTimeManager.Now.Date);
    }

    public void SetCurrentEventStatus(DateTime date) => period.SetDate(date);

    public bool EventIsRunning() => progressionEventsEnabled && period.IsRunning;

    public bool AttemptToShowEventMessage()
    {
        if (!progressionEventsEnabled || !period.IsMessageDue(period.CurrentPhase)) return false;
        // Marked before it is shown, so that a further call in this phase doesn't bring it again.
        period.MarkAnnounced(period.CurrentPhase);
        GoalAnalytics.ExperienceEventShown(currentEventStatus);
        Notice.Create(period.GetTitle(period.CurrentPhase), GetEventMessageMainText(), GetEventMessageImage(), null).SetCancelable(true).Show();
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer) => period.SaveMyData(writer);

    public void LoadMyData(KDRIStorageReader reader) => period.LoadMyData(reader);

    /// <summary>
    /// The sentence with the multiplier comes first, then one for the phase; a phase other than
    /// Upcoming and Active gets the ending text.
    /// </summary>
    private string GetEventMessageMainText() => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE, currentXPMultiplier) + currentEventStatus switch
    {
        KDRProgressionEventStatus.Upcoming => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE_START_SOON, period.FirstDayText),
        KDRProgressionEventStatus.Active => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE_START_NOW),
        _ => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE_ENDING_SOON),
    };

    /// <summary>
    /// A number other than 1 and 2 gets the catch-up picture, so the message has one in any case.
    /// </summary>
    private string GetEventMessageImage() => period.ImageID switch
    {
        1 => MessageBoxPictures.RoyalExperience,
        2 => MessageBoxPictures.Progression,
        _ => MessageBoxPictures.CatchUpExperience,
    };
}
