/*
 * Base for steps that end only when a subclass calls Complete, usually from a dialog's button.
 * StartSequence stores the callback before Show, so a Show that completes at once still reports.
 */
using Game.Winning;

namespace Game.Goals;

/// <summary>A step that waits for the player: nothing skips or cancels it.</summary>
public abstract class WaitingStep : KDRIWinningSequence, KDRITapToSkip
{
    private Action? onSequenceComplete;

    public bool canBeSkipped => false;

    public bool canBeAutoSkipped => false;

    protected static KDRUIManager UI => KDRUIManager.instance!;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        Show();
    }

    public void CancelSequence(bool performCallback, bool immediate) { }

    public void SkipSequence() { }

    public virtual bool PerformTapToSkip() => false;

    public virtual float GetDuration() => float.MaxValue;

    protected abstract void Show();

    protected void Complete()
    {
        Action? onComplete = onSequenceComplete;
        // Cleared before the call, so a second Complete does nothing.
        onSequenceComplete = null;
        onComplete?.Invoke();
    }
}
