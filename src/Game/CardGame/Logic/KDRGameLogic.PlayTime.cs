namespace Game.CardGame;

// The play time runs from the first move on, and only while the player is at the table.
public abstract partial class KDRGameLogic
{
    /// <summary>In seconds.</summary>
    public float gameplayTime => logicStateBase.gameplayTimer.time;

    public virtual void StartGameplayTimerIfNeeded() => logicStateBase.gameplayTimer.Start();

    public virtual void PauseGameplayTimerIfNeeded()
    {
        if (logicStateBase.gameplayTimer.currentState == KDRTimerBase.States.Running) logicStateBase.gameplayTimer.Pause();
    }

    public void ResumeGameplayTimerIfNeeded()
    {
        if (logicStateBase.gameplayTimer.currentState == KDRTimerBase.States.Paused) AdjustGameplayTimerForResumedFocus();
    }

    /// <summary>After a pause the play time goes on from the next whole second, unless the player is still away from the table.</summary>
    public virtual void AdjustGameplayTimerForResumedFocus()
    {
        if (UI.WillAnyViewBeShowing()) return;
        KDRCountupTimer timer = logicStateBase.gameplayTimer;
        timer.Resume();
        float before = timer.time;
        if (before <= 0) return;
        timer.SetTime(MathF.Ceiling(before));
        DoUpdate(new(deltaGameTime: timer.time - before, deltaRealTime: 0)); // whatever counts game time keeps up with the clock
    }
}
