namespace Game.Events;

/// <summary>One run of an event, of whatever kind, with the player's progress in it.</summary>
public interface KDRIEventInstance
{
    int eventDefinitionId { get; }

    /// <summary>Null when a save names a definition that no longer exists.</summary>
    KDRIEventDefinition? GetDefinition();

    KDRIEventRewardsStatus GetRewardsStatus();

    void SetEventStartTime(DateTime time);
    DateTime GetEventStartTime();
    void SetEventEndTime(DateTime time);
    DateTime GetEventEndTime();
    TimeSpan GetTimeUntilEventStarts();
    TimeSpan GetTimeRemainingInEvent();
    bool IsEventUpcoming();
    bool IsEventInProgress();
    bool IsEventExpired();

    bool IsEventCompleted();
    bool HasEventBeenAttempted();
    void MarkEventAttempted();
    bool HasMadeProgressInEvent();

    /// <summary>Levels won.</summary>
    int GetEventProgress();

    /// <summary>From 0 to 1.</summary>
    float GetEventProgressPercentage();

    int GetNumberOfLevelsInEvent();

    /// <summary>False when the event is completed already.</summary>
    bool IncrementEventProgress();

    void SetEventProgress(int progress);
}
