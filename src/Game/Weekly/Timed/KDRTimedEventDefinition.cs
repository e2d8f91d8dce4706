namespace Game.Weekly;

/// <summary>The calendar only ever moves it forward.</summary>
public enum KDRTimedEventStatus { NotStarted, BeforePlayable, Playable, AfterPlayable, Elapsed }

public interface KDRITimedEventDefinition
{
    /// <summary>Also names the event's keys in the save.</summary>
    string eventId { get; }

    /// <summary>The first day of play.</summary>
    DateTime startDate { get; set; }

    /// <summary>The first day after it.</summary>
    DateTime endDate { get; set; }

    /// <summary>Days for which the event is announced.</summary>
    int eventBeforePlayableDayCount { get; }

    /// <summary>Days for which its results are still shown.</summary>
    int eventAfterPlayableDayCount { get; }
}

/// <summary>An event that runs between two dates.</summary>
public abstract class KDRTimedEventDefinition : KDRITimedEventDefinition
{
    public required string eventId { get; init; }

    public DateTime startDate { get; set; }

    public DateTime endDate { get; set; }

    public int eventBeforePlayableDayCount { get; set; } = 1;

    public int eventAfterPlayableDayCount { get; set; } = 1;
}
