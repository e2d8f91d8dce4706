namespace Game.CardGame;

public abstract partial class KDRHintManager
{
    private KDRTimerBase? autoHintTimer;

    /// <summary>Starts the wait for the next hint anew.</summary>
    public void ScheduleAutoHints()
    {
        if (!AreAutoHintsEnabled() || !CanShowHints()) return;
        autoHintTimer?.Stop();
        autoHintTimer = new KDRCountdownTimer(GetAutoHintDelay(), _ => ShowAutoHint()).Start();
    }

    protected static bool AreAutoHintsEnabled() => KDRGameManagerBase.instance!.baseSettings.isAutoHintsEnabled;

    /// <summary>In seconds.</summary>
    protected abstract float GetAutoHintDelay();

    protected abstract void PerformAutoHint(KDRMoveData[] moves);

    protected virtual bool CanShowAutoHints() =>
        AreAutoHintsEnabled() && CanShowHints() && !ShowingHints()
        && KDRTouchInputManager.instance?.IsTouchingCardGroup() != true && KDRUIManager.instance?.IsViewDisplayed() != true;

    private void ShowAutoHint()
    {
        autoHintTimer = null;
        if (CanShowAutoHints()) PerformAutoHint([.. GetUsefulMovesList()]);
    }
}
