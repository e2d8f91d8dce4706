namespace Game.Goals;

// The banner is at rest, comes in, or celebrates. Starting one of the two ends the other.
public sealed partial class KDRObjectiveHeaderElements
{
    private KDRTweenSequenceController? tweenSequence;

    public KDRObjectiveHeaderAnimations objectiveHeaderAnimations { get; init; } = new();

    public bool IsTweenSequencePlaying() => tweenSequence?.isPlaying == true;

    public void ResetObjectiveContainerState()
    {
        objectiveContainer.AnchoredPosition = objectiveCompleteContainer.AnchoredPosition = objectiveGleamContainer.AnchoredPosition = default;
        objectiveHeaderBarContainer.Scale = 1;
        objectiveCompleteContainer.Active = objectiveGleamContainer.Active = false;
    }

    /// <summary>The banner waits beside the window.</summary>
    public void PrepareForObjectiveIntroAnimation()
    {
        CleanUpObjectiveAnimationSequence(isUndoCancel: false, callOnComplete: false);
        ResetObjectiveContainerState();
        objectiveContainer.AnchoredPosition = new(-KDRObjectiveHeaderAnimations.OffScreen, 0);
    }

    public void PlayObjectiveIntroAnimation(KDRBackgroundDimmer? backgroundDimmer)
    {
        PrepareForObjectiveIntroAnimation();
        backgroundDimmer?.Dim();
        Play(objectiveHeaderAnimations.CreateIntro(this, backgroundDimmer), backgroundDimmer, onComplete: null);
    }

    /// <param name="onComplete">Also when it is cancelled.</param>
    public void PlayObjectiveCompleteAnimation(KDRBackgroundDimmer? backgroundDimmer, Action? onComplete)
    {
        CleanUpObjectiveAnimationSequence(isUndoCancel: false, callOnComplete: false);
        ResetObjectiveContainerState();
        Play(objectiveHeaderAnimations.CreateCompletion(this, backgroundDimmer), backgroundDimmer, onComplete);
    }

    public void CleanUpObjectiveAnimationSequence(bool isUndoCancel, bool callOnComplete) => tweenSequence?.CancelSequence(isUndoCancel, callOnComplete);

    public void EndTweeners(bool toEnd, bool callOnComplete, bool isCancelled, bool isUndo)
    {
        if (tweenSequence is { isPlaying: true } playing) playing.EndTweeners(toEnd, callOnComplete, isCancelled, isUndo);
    }

    public void HandleScreenSizeChanged()
    {
        EndTweeners(toEnd: true, callOnComplete: true, isCancelled: true, isUndo: false);
        ResetObjectiveContainerState();
        if (KDRGameManagerBase.instance?.gameLogicBase is { gameState: KDRGameLogic.State.Dealing } game) game.PrepareObjectiveIntro();
    }

    private void Play(IEnumerable<KDRTweenerBase> parts, KDRBackgroundDimmer? dimmer, Action? onComplete)
    {
        var sequence = tweenSequence = new KDRTweenSequenceController();
        sequence.AddTweeners(parts);
        sequence.onSequenceCompleted = (_, _) => onComplete?.Invoke();
        sequence.onSequenceCleanup = (_, _) =>
        {
            dimmer?.Clear(instant: true);
            ResetObjectiveContainerState();
        };
        dimmer?.onClicked = OnDimmerClicked;
        sequence.StartSequence();
        if (KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true) FastForward();
    }

    private void OnDimmerClicked(KDRBackgroundDimmer dimmer)
    {
        dimmer.onClicked = null;
        FastForward();
    }

    private void FastForward() => tweenSequence?.SetSpeedMultiplier(objectiveHeaderAnimations.fastForwardTimeScale);
}
