namespace Game.EngineServices;

/// <summary>Tweeners, and sounds, that make one animation together: they are started, hurried and cancelled as one.
/// However a sequence ends, its end is reported once.</summary>
public class KDRTweenSequenceController
{
    private readonly record struct KDRTweenSequenceAudioRequest(KDRAudioRequest request, bool isInterruptible);

    private readonly List<KDRTweenerBase> activeTweeners = [];
    private readonly List<KDRTweenSequenceAudioRequest> activeSequenceAudioRequests = [];

    public event Action? onSequenceStarted;

    /// <summary>Both get: was it cancelled, and was that because of an undo.</summary>
    public Action<bool, bool>? onSequenceCleanup, onSequenceCompleted;

    public bool isPlaying { get; private set; }

    public void AddTweener(KDRTweenerBase tweener)
    {
        activeTweeners.Add(tweener);
        tweener.onTweenCompleted += CheckIfAllTweensCompleted;
    }

    public void AddTweeners(IEnumerable<KDRTweenerBase> tweeners)
    {
        foreach (KDRTweenerBase tweener in tweeners) AddTweener(tweener);
    }

    /// <summary>Ties a sound to the sequence, which doesn't play it, but stops it when it ends early. A sound that is
    /// not interruptible is stopped only while it waits for its start.</summary>
    public void AddAudioRequest(KDRAudioRequest request, bool isInterruptible) =>
        activeSequenceAudioRequests.Add(new(request, isInterruptible));

    public void AddAudioRequests(IEnumerable<KDRAudioRequest> requests, bool isInterruptible)
    {
        foreach (KDRAudioRequest request in requests) AddAudioRequest(request, isInterruptible);
    }

    public void StartSequence()
    {
        if (isPlaying) return;
        isPlaying = true;
        onSequenceStarted?.Invoke();
        foreach (KDRTweenerBase tweener in activeTweeners.ToArray()) tweener.Start();
        if (activeTweeners.Count == 0) HandleSequenceCompleted(false, false);
    }

    /// <summary>Stops everything where it is.</summary>
    public void CancelSequence(bool isUndo, bool callOnComplete)
    {
        if (!isPlaying) return;
        StopAllTweeners(tweenValueToEnd: false, callOnComplete);
        HandleSequenceCompleted(isCancelled: true, isUndo);
    }

    /// <summary>Ends everything at once, the last tweener first, also in a sequence that doesn't play.</summary>
    public void EndTweeners(bool tweenValueToEnd, bool callOnComplete, bool isCancelled, bool isUndo)
    {
        activeTweeners.Reverse();
        StopAllTweeners(tweenValueToEnd, callOnComplete);
        HandleSequenceCompleted(isCancelled, isUndo);
    }

    /// <summary>Stops everything without reporting an end.</summary>
    public void ForceCleanupSequence(bool isCancelled, bool isUndo) => HandleCleanupSequence(isCancelled, isUndo);

    public void SetSpeedMultiplier(float timeScale)
    {
        foreach (KDRTweenerBase tweener in activeTweeners) tweener.SetSpeedMultiplier(timeScale);
    }

    /// <summary>Seconds until the last tweener ends; one that repeats for ever counts once.</summary>
    public float CalculateTotalDuration()
    {
        float longest = 0;
        foreach (KDRTweenerBase tweener in activeTweeners)
            longest = Math.Max(longest, tweener.delay + tweener.duration * (tweener.style == PlayStyle.PingPongOnce ? 2 : 1));
        return longest;
    }

    protected virtual void HandleCleanupSequence(bool isCancelled, bool isUndo)
    {
        StopAllTweeners(tweenValueToEnd: false, callOnComplete: false);
        StopAllAudioRequests();
        onSequenceCleanup?.Invoke(isCancelled, isUndo);
    }

    protected virtual void HandleSequenceCompleted(bool isCancelled, bool isUndo)
    {
        HandleCleanupSequence(isCancelled, isUndo);
        isPlaying = false;
        onSequenceCompleted?.Invoke(isCancelled, isUndo);
    }

    private void CheckIfAllTweensCompleted()
    {
        if (activeTweeners.Count == 0) return; // somebody ends the sequence, and reports it
        activeTweeners.RemoveAll(static tweener => !tweener.tweenRunning);
        if (activeTweeners.Count == 0) HandleSequenceCompleted(false, false);
    }

    private void StopAllTweeners(bool tweenValueToEnd, bool callOnComplete)
    {
        KDRTweenerBase[] stopped = [.. activeTweeners];
        activeTweeners.Clear();
        foreach (KDRTweenerBase tweener in stopped) tweener.Remove(tweenValueToEnd, callOnComplete);
    }

    private void StopAllAudioRequests()
    {
        KDRTweenSequenceAudioRequest[] stopped = [.. activeSequenceAudioRequests];
        activeSequenceAudioRequests.Clear();
        foreach (var (request, isInterruptible) in stopped)
            if (isInterruptible || request.remainingDelay > 0) KDRAudioManager.instance?.StopRequest(request);
    }
}
