namespace Game.EngineServices;

/// <summary>Moves all running tweeners, in the order in which they were started. Its working set changes only at the
/// beginning of an update, so tweeners may be started and removed from inside any callback.</summary>
public sealed class KDRTweenManager : KDRSingletonManagerBehaviour<KDRTweenManager>
{
    private readonly OrderedSet<KDRTweenerBase> managedTweeners = new();
    private readonly OrderedSet<KDRTweenerBase> tweenersToAdd = new();
    private readonly OrderedSet<KDRTweenerBase> tweenersToRemove = new();
    private readonly List<KDRTweenerBase> droppedTweeners = [];
    private bool blockFrameRateTweenerActive;

    /// <summary>Whether a running tweener needs the full frame rate.</summary>
    public bool AreBlockFrameRateTweenersActive() => blockFrameRateTweenerActive;

    /// <summary>Without a delay the target shows the start value at once.</summary>
    public void StartTween(KDRTweenerBase? tweener)
    {
        if (tweener is null)
        {
            KDRLogger.LogError("Attempting to add a null tweener");
            return;
        }
        if (!tweenersToAdd.Add(tweener) || tweener.delay > 0) return;
        blockFrameRateTweenerActive |= tweener.blockFrameRateLimiter;
        tweener.SampleTween(tweener.tweenFactor, isFinished: false);
    }

    public void RemoveTweener(KDRTweenerBase? tweener, bool tweenValueToEnd, bool callOnComplete)
    {
        if (tweener is null)
        {
            KDRLogger.LogError("Attempting to remove a null tweener");
            return;
        }
        if (tweener.tweenCompleted && tweenersToRemove.Contains(tweener)) return;
        tweener.EndTween(tweenValueToEnd, callOnComplete);
        if (managedTweeners.Contains(tweener)) tweenersToRemove.Add(tweener);
        tweenersToAdd.Remove(tweener);
    }

    /// <summary>Sends a tweener back to its start, also one that has just ended.</summary>
    public void ResetTweener(KDRTweenerBase? tweener)
    {
        if (tweener is null)
        {
            KDRLogger.LogError("Attempting to reset a null tweener");
            return;
        }
        tweenersToRemove.Remove(tweener);
        tweener.Reset();
    }

    public bool IsTweenerWaitingToStart(KDRTweenerBase? tweener)
    {
        // within an update, one that was just taken up waits until its turn has come
        if (tweener is not null) return tweenersToAdd.Contains(tweener) || tweener is { tweenStarted: false, tweenCompleted: false } && managedTweeners.Contains(tweener);
        KDRLogger.LogError("Attempting to check if a null tweener has started");
        return false;
    }

    /// <summary>The tweeners that move, turn or size this node, those that wait for their start last.</summary>
    public List<KDRTweenerBase> GetTweenersForTarget(Node target) => GetTweenersForTarget<Node>(target);

    public bool HasTweenersForTarget(Node target) => HasTweenersForTarget<Node>(target);

    public void RemoveTweenersForTarget(Node target, bool tweenValueToEnd, bool callOnComplete) =>
        RemoveTweenersForTarget<Node>(target, tweenValueToEnd, callOnComplete);

    /// <typeparam name="T">What the tweeners take the object for: an element is faded, a graphic is coloured.</typeparam>
    public List<KDRTweenerBase> GetTweenersForTarget<T>(object target) =>
        [.. managedTweeners.Concat(tweenersToAdd).Where(tweener => IsTweenerForTarget<T>(tweener, target))];

    public bool HasTweenersForTarget<T>(object target)
    {
        foreach (KDRTweenerBase tweener in managedTweeners)
            if (IsTweenerForTarget<T>(tweener, target)) return true;
        foreach (KDRTweenerBase tweener in tweenersToAdd)
            if (IsTweenerForTarget<T>(tweener, target)) return true;
        return false;
    }

    public void RemoveTweenersForTarget<T>(object target, bool tweenValueToEnd, bool callOnComplete)
    {
        if (!HasTweenersForTarget<T>(target)) return;
        foreach (KDRTweenerBase tweener in GetTweenersForTarget<T>(target)) RemoveTweener(tweener, tweenValueToEnd, callOnComplete);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        ChangeManagedTweeners();
        blockFrameRateTweenerActive = false;
        foreach (KDRTweenerBase tweener in managedTweeners)
        {
            Guard(tweener, static (running, timeVals) => running.DoUpdate(timeVals), timeVals);
            blockFrameRateTweenerActive |= tweener.blockFrameRateLimiter;
            if (tweener.tweenCompleted) tweenersToRemove.Add(tweener);
        }
    }

    private void ChangeManagedTweeners()
    {
        foreach (KDRTweenerBase tweener in tweenersToAdd) managedTweeners.Add(tweener);
        tweenersToAdd.Clear();

        foreach (KDRTweenerBase tweener in tweenersToRemove)
        {
            if (!tweener.tweenCompleted) continue; // it was reset since it ended
            managedTweeners.Remove(tweener);
            droppedTweeners.Add(tweener);
        }
        tweenersToRemove.Clear();
        foreach (KDRTweenerBase tweener in droppedTweeners)
            Guard(tweener, static (dropped, _) => dropped.TweenRemovedFromManager(), default);
        droppedTweeners.Clear();
    }

    private static void Guard(KDRTweenerBase tweener, Action<KDRTweenerBase, KDRTimeVals> step, KDRTimeVals timeVals)
    {
        try
        {
            step(tweener, timeVals);
        }
        catch (Exception error)
        {
            KDRLogger.LogErrorFormat("Exception during tween's DoUpdate function: {0}", error);
        }
    }

    private static bool IsTweenerForTarget<T>(KDRTweenerBase tweener, object target) =>
        tweener is KDRITargetTweener<T> { target: { } own } && own.Equals(target);
}
