/*
 * Connects the game to its window: pausing, focus, quitting and resizing arrive as Stage events.
 * FollowTheWindow subscribes the handlers and Destroying removes them. A change of pause runs
 * OnPause or OnResume, while losing focus alone only stops the gameplay timer and asks for a save.
 * Pausing and quitting save regardless of the minimum time between saves; losing focus keeps to
 * it.
 */
using Game.Customize;
using Game.Daily;
using Game.Goals;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>The window is minimised.</summary>
    public bool isPaused { get; private set; }

    protected virtual void OnPause()
    {
        KDRAnalyticsManager.instance!.OnAppPause();
        KDRUIManager.instance!.FinishCurrOutTweener();
        gameLogicBase.OnPause();
    }

    protected virtual void OnResume()
    {
        KDRServerTimeManager.instance?.FetchLatestTime();
        KDRAnalyticsManager.instance!.OnAppResume();
        gameLogicBase.OnResume();
        KDRDailyChallengesManager.instance?.OnAppResume();
        KDRGoalsManager.IfEnabled?.OnAppResume();
        KDRPuzzleManager.instance?.OnAppResume();
        KDRUIManager.instance!.GetShowingUI<KDRPlayMenuController>()?.UpdatePlayMenuAfterResume();
        RenewLocalNotifications();
        if (CanShowResumePrompts()) AttemptToShowCardBackRewardPopup();
    }

    /// <summary>
    /// Must undo each subscription of FollowTheWindow, or Stage would go on calling a destroyed
    /// manager and keep it in memory.
    /// </summary>
    protected override void Destroying()
    {
        Stage.PausedChanged -= OnPausedChanged;
        Stage.FocusChanged -= OnFocusChanged;
        Stage.Quitting -= OnQuitting;
        Stage.Resized -= FollowFullScreenOfDesktop;
    }

    private void FollowTheWindow()
    {
        Stage.PausedChanged += OnPausedChanged;
        Stage.FocusChanged += OnFocusChanged;
        Stage.Quitting += OnQuitting;
        Stage.Resized += FollowFullScreenOfDesktop;
    }

    private void OnPausedChanged(bool isPausedNow)
    {
        // Stage may report the same state twice; without this test OnPause or OnResume would run
        // twice in a row.
        if (isPausedNow == isPaused) return;
        // Noted even before the game is initialized, so isPaused is right by the time the handlers
        // may act.
        isPaused = isPausedNow;
        if (!isInitialized) return;
        if (isPausedNow)
        {
            // Comes before the save, so that what pausing changes in the game can still be saved.
            OnPause();
            SavePreferences(ignoreMinTimeBetweenSavesRule: true); // no frame follows that could make up for it
        }
        else OnResume();
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) TimeZoneInfo.ClearCachedData(); // the player may have travelled meanwhile
        // The timer stops before the save that follows.
        if (isInitialized && !hasFocus) PauseGameplayTimer();
        if (!hasFocus) SavePreferences();
        else if (isInitialized)
        {
            RenewLocalNotifications(); // a window comes back from behind others without a resume
            // Focus can return while the window still counts as paused. The timer is then left to
            // OnResume.
            if (!isPaused) gameLogicBase.ResumeGameplayTimerIfNeeded();
        }
    }

    // whatever was saved a moment ago: the last moves must not be lost
    private void OnQuitting() => SavePreferences(ignoreMinTimeBetweenSavesRule: true);
}
