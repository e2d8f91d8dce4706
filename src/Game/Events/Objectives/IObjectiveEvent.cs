using Game.Goals;

namespace Game.Events;

/// <summary>What an <see cref="ObjectiveFlow"/> needs of the event whose levels it plays.</summary>
public interface IObjectiveEvent
{
    /// <summary>While it is off, its deals are ordinary games.</summary>
    bool IsFeatureEnabled();

    /// <summary>Of the running event; 0 without one.</summary>
    int LevelsWon { get; }

    int NumberOfLevels { get; }

    /// <summary>A level of the running event has been dealt.</summary>
    bool HasBeenAttempted { get; }

    /// <summary>Null while the player's setting decides.</summary>
    int? FixedNumberOfSuits => null;

    /// <summary>Null, after a line in the log, when there is none.</summary>
    KDRObjectiveHeaderTheme? GetHeaderTheme();

    /// <summary>Before a level is dealt, and again after it was dealt anew.</summary>
    void OnEventGameDealt();

    /// <summary>Counts the level on the table as won.</summary>
    void OnDealComplete();

    /// <summary>What comes in place of the results. False when there is nothing to show.</summary>
    bool ShowLevelWon();
}
