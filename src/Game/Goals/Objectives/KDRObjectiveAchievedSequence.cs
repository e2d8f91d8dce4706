using Game.Winning;

namespace Game.Goals;

/// <summary>Opens the show of a won level: its objective comes down from the header. Nothing skips it.</summary>
public sealed class KDRObjectiveAchievedSequence : KDRIWinningSequence
{
    private Action? onSequenceComplete;

    public bool canBeSkipped => false;

    public bool canBeAutoSkipped => false;

    private static KDRHeaderController Header => KDRUIManager.instance!.inGameHeader;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        Header.SetObjectiveDisplayAchievedState(true);
        Header.PlayObjectiveCompleteAnimation(Complete);
    }

    /// <summary>The banner plays on, but a show that was left doesn't come back with its end.</summary>
    public void CancelSequence(bool performCallback, bool immediate)
    {
        if (!performCallback) onSequenceComplete = null;
    }

    public void SkipSequence() { }

    public float GetDuration() => 0;

    private void Complete()
    {
        if (onSequenceComplete is not { } next) return;
        onSequenceComplete = null;
        Header.CleanUpObjectiveCompleteAnimation();
        Header.SetObjectiveContainerVisibility(false);
        next();
    }
}
