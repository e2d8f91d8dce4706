namespace Game.EngineServices;

/// <summary>A whole sequence as one tweener, so that it can be delayed, and be a part of another sequence.</summary>
public sealed class KDRSequenceTweener : KDRTweenerBase
{
    private KDRTweenSequenceController? tweenSequence;
    private bool hasStartedSequence;

    /// <summary>Without a sequence it has ended already.</summary>
    public KDRSequenceTweener(KDRTweenSequenceController? sequence, float delay = 0)
    {
        Init(sequence?.CalculateTotalDuration() ?? 0, delay, TweenEasing.Linear, () => CancelSequenceTweener(false, true), PlayStyle.Once, null);
        blockFrameRateLimiter = false; // its tweeners speak for themselves
        tweenSequence = sequence;
        onTweenBegan += StartSequence;
        onTweenCleanup += _ => CancelSequenceTweener(false, true);
        if (sequence is null) EndTween(false, false);
    }

    public void CancelSequenceTweener(bool isUndo, bool callOnComplete)
    {
        if (tweenSequence is not { } sequence) return;
        tweenSequence = null;
        bool hasRunOut = tweenCompleted && tweenFactor >= 1;
        if (!hasStartedSequence) sequence.ForceCleanupSequence(isCancelled: true, isUndo);
        else if (!hasRunOut) sequence.CancelSequence(isUndo, callOnComplete);
        else if (sequence.isPlaying) sequence.EndTweeners(true, callOnComplete, isCancelled: false, isUndo); // they began a frame later
    }

    protected override void PerformTween(float factor, bool isFinished) { }

    private void StartSequence()
    {
        hasStartedSequence = true;
        tweenSequence?.StartSequence();
    }
}
