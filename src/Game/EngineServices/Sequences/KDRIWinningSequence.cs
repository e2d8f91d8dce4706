namespace Game.EngineServices;

/// <summary>One step of a queue that plays its steps one after another.</summary>
public interface KDRIWinningSequence : KDRIUpdatable
{
    /// <summary>May be cut short while it plays.</summary>
    bool canBeSkipped { get; }

    /// <summary>Is dropped without being played when a step before it is skipped.</summary>
    bool canBeAutoSkipped { get; }

    /// <param name="onComplete">Is called once, when the step has finished.</param>
    void StartSequence(Action? onComplete);

    /// <summary>Ends a step that plays; its completion is called only when asked for.</summary>
    void CancelSequence(bool performCallback, bool immediate);

    /// <summary>Drops a step that hasn't started.</summary>
    void SkipSequence();

    /// <summary>The expected length in seconds; the largest float for a step that waits for the player.</summary>
    float GetDuration();
}
