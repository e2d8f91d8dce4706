namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>The window is minimised.</summary>
    public bool isPaused { get; private set; }

    protected override void Destroying()
    {
        Stage.PausedChanged -= OnPausedChanged;
        Stage.FocusChanged -= OnFocusChanged;
        Stage.Quitting -= OnQuitting;
    }

    private void FollowTheWindow()
    {
        Stage.PausedChanged += OnPausedChanged;
        Stage.FocusChanged += OnFocusChanged;
        Stage.Quitting += OnQuitting;
    }

    private void OnPausedChanged(bool isPausedNow)
    {
        isPaused = isPausedNow;
        if (!isInitialized) return;
        if (isPausedNow) OnPause();
        else OnResume();
    }

    private void OnPause()
    {
        KDRUIManager.instance?.FinishCurrOutTweener();
        gameLogicBase.PauseGameplayTimerIfNeeded();
        SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }

    private void OnResume() => gameLogicBase.AdjustGameplayTimerForResumedFocus();

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus) SavePreferences();
    }

    // whatever was saved a moment ago: the last moves must not be lost
    private void OnQuitting() => SavePreferences(ignoreMinTimeBetweenSavesRule: true);
}
