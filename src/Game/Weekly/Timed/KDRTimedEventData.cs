/*
 * Keeps a player's standing in a timed event: its definition, its status, whether he took part and
 * whether it is active. SetTimedEventStatus derives the status from the calendar through StatusOn,
 * and the countdown chooses its target by that status. The base saves only the two flags, so the
 * status has to be set again after loading.
 */
namespace Game.Weekly;

public interface KDRITimedEventData : KDRISaveable
{
    KDRITimedEventDefinition GetDefinition();

    void HandleAdParamsReady();

    /// <param name="statusOverride">Null takes it from the calendar.</param>
    void SetTimedEventStatus(KDRTimedEventStatus? statusOverride = null);

    /// <summary>To the start of an event that is announced, to the end of one that runs; else nothing.</summary>
    KDRTimeSpan GetCountdownTimeSpan(DateTime currentDateTime);

    void SetIsActive(bool isActive);
}

/// <summary>Where the player stands in one timed event.</summary>
public abstract class KDRTimedEventData<T>(T definition) : KDRITimedEventData where T : KDRITimedEventDefinition
{
    private const string ParticipatedKey = "HasPlayerParticipated", ActiveKey = "IsActive";

    public KDRTimedEventStatus currentEventStatus { get; private set; }

    public T eventDefinition { get; private set; } = definition;

    public bool hasParticipatedInEvent { get; protected set; }

    public bool isActiveEvent { get; private set; }

    public KDRITimedEventDefinition GetDefinition() => eventDefinition;

    public void SetIsActive(bool isActive) => isActiveEvent = isActive;

    /// <summary>
    /// The status is not worked out again here; it stands until SetTimedEventStatus is called.
    /// </summary>
    public virtual void SetTimedEventDefinition(T replacement) => eventDefinition = replacement;

    public abstract void HandleAdParamsReady();

    /// <summary>
    /// The larger value wins, so a clock that is set back changes nothing: Playable (2) stays
    /// although the calendar says BeforePlayable (1). An override is taken as it is and can also
    /// lead back.
    /// </summary>
    public virtual void SetTimedEventStatus(KDRTimedEventStatus? statusOverride = null) =>
        currentEventStatus = statusOverride ?? (KDRTimedEventStatus)Math.Max((int)currentEventStatus, (int)StatusOn(KDRDateTime.Today));

    /// <summary>
    /// In the other statuses both ends are the same moment, which gives a span of zero.
    /// </summary>
    public virtual KDRTimeSpan GetCountdownTimeSpan(DateTime currentDateTime) => new(currentDateTime, currentEventStatus switch
    {
        KDRTimedEventStatus.Playable => eventDefinition.endDate,
        KDRTimedEventStatus.BeforePlayable => eventDefinition.startDate,
        _ => currentDateTime,
    });

    /// <summary>
    /// The keys are the same for each event, so two events need separate places in the save.
    /// </summary>
    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool(ParticipatedKey, hasParticipatedInEvent);
        writer.SetBool(ActiveKey, isActiveEvent);
    }

    public virtual void LoadMyData(KDRIStorageReader reader) =>
        (hasParticipatedInEvent, isActiveEvent) = (reader.GetBool(ParticipatedKey, false), reader.GetBool(ActiveKey, false));

    /// <summary>
    /// With start on the 10th, end on the 13th and one day before and after: the 8th is NotStarted,
    /// the 9th BeforePlayable, the 10th to 12th Playable, the 13th and 14th AfterPlayable, the 15th
    /// Elapsed.
    /// </summary>
    private KDRTimedEventStatus StatusOn(DateTime today)
    {
        (DateTime start, DateTime end) = (eventDefinition.startDate, eventDefinition.endDate);
        // An event that lacks one of its dates counts as not started.
        if (start == default || end == default || (start - today).TotalDays > eventDefinition.eventBeforePlayableDayCount) return KDRTimedEventStatus.NotStarted;
        if (today < start) return KDRTimedEventStatus.BeforePlayable;
        if (today < end) return KDRTimedEventStatus.Playable;
        return (today - end).TotalDays <= eventDefinition.eventAfterPlayableDayCount ? KDRTimedEventStatus.AfterPlayable : KDRTimedEventStatus.Elapsed;
    }
}
