/*
 * Shows the popup for a new animation and ends itself after four seconds. StartSequence keeps the
 * callback and starts the timer, which goes through CancelSequence just as a caller does who ends
 * the step early. SkipSequence leaves both popup and timer running.
 */
namespace Game.Winning;

/// <summary>Announces a newly collected animation in a step of its own, which stays when the steps before it are skipped.</summary>
public sealed class KDRCollectWinningAnimationSequence(string newAnimationName) : KDRIWinningSequence
{
    private const float DURATION = 4;

    private KDRTimerBase? dismissPopupTimer;
    private Action? onSequenceComplete;

    public bool canBeSkipped => KDRGameManagerBase.instance!.gameLogicBase.winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt;

    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        KDRUIManager.instance!.ShowWinAnimationCollectionPopup(newAnimationName);
        dismissPopupTimer = new KDRCountdownTimer(DURATION, _ => CancelSequence(performCallback: true, immediate: false)).Start();
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        Action? onComplete = onSequenceComplete;
        // Emptied before the callback runs, so a second cancel, even from within it, can't report
        // completion twice.
        onSequenceComplete = null;
        dismissPopupTimer?.Stop();
        KDRUIManager.instance!.DismissWinAnimationCollectionPopup();
        if (performCallback) onComplete?.Invoke();
    }

    public void SkipSequence() { }

    public float GetDuration() => DURATION;
}
