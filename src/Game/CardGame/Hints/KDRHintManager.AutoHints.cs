/*
 * Counts down after each scheduling and, if the table still allows a hint when the time is up,
 * hands the useful moves to the game's own PerformAutoHint.
 */
namespace Game.CardGame;

public abstract partial class KDRHintManager
{
    private KDRTimerBase? autoHintTimer;

    /// <summary>A hint has come by itself.</summary>
    public KDREvent onAutoHintTriggered { get; } = new();

    /// <summary>Starts the wait for the next hint anew.</summary>
    public void ScheduleAutoHints() => ScheduleAutoHintsWithDelay(GetAutoHintDelay());

    public void ScheduleAutoHintsWithDelay(float seconds)
    {
        // A refusal leaves a timer that already runs alone; ShowAutoHint checks again when that
        // one fires.
        if (!AreAutoHintsEnabled() || !CanShowHints()) return;
        autoHintTimer?.Stop();
        autoHintTimer = new KDRCountdownTimer(seconds, _ => ShowAutoHint()).Start();
    }

    protected static bool AreAutoHintsEnabled() => KDRGameManagerBase.instance!.baseSettings.isAutoHintsEnabled;

    /// <summary>In seconds.</summary>
    protected abstract float GetAutoHintDelay();

    protected abstract void PerformAutoHint(KDRMoveData[] moves);

    protected virtual bool CanShowAutoHints() =>
        AreAutoHintsEnabled() && CanShowHints() && !ShowingHints() && !HasHighlights
        && KDRTouchInputManager.instance?.IsTouchingCardGroup() != true && KDRUIManager.instance?.IsViewDisplayed() != true;

    private void ShowAutoHint()
    {
        autoHintTimer = null;
        // A refused hint starts no new wait; that takes another call of ScheduleAutoHints.
        if (!CanShowAutoHints()) return;
        // Copied, as the list is valid only until the next call.
        PerformAutoHint([.. GetUsefulMovesList()]);
        onAutoHintTriggered.Trigger();
    }
}
