namespace Game.CardGame;

/// <summary>Runs the game on the table: deals, moves, undo, saving, and its end. The rules come from the derived class.
/// A move changes the model at once; pictures follow, and what depends on them runs on the stepped clock too.</summary>
public abstract partial class KDRGameLogic : Node, KDRIUpdatable, KDRISaveable
{
    public enum State
    {
        Normal,

        /// <summary>From the start of a deal until its last card lies.</summary>
        Dealing,
    }

    public abstract KDRPlayfield playfieldBase { get; }

    public abstract KDRStatistics statisticsBase { get; }

    public KDRGameLogicState playerLogicState { get; } = new();

    /// <summary>While a solution is shown, the game works on this one; nothing of it is counted or saved.</summary>
    public KDRGameLogicState replayLogicState { get; } = new();

    /// <summary>The game on the table: the player's, or the one that is being shown.</summary>
    public KDRGameLogicState logicStateBase => IsGameBeingReplayed() ? replayLogicState : playerLogicState;

    public KDRDealBase? currDealBase => logicStateBase.currDealBase;

    public State gameState { get; private set; }

    /// <summary>In seconds.</summary>
    public float gameplayTime => logicStateBase.gameplayTimer.time;

    public bool IsGameInProgress() => logicStateBase.gameInProgress;

    public abstract int CalculateGameScore();

    protected static KDRUIManager UI => KDRUIManager.instance!;

    protected static KDRGameManagerBase GameManager => KDRGameManagerBase.instance!;

    private static KDRUserSettings BaseSettings => GameManager.baseSettings;

    public virtual void DoFirstUpdate()
    {
        Stage.Resized += HandleScreenSizeChanged;
        playfieldBase.cardLoader.onCardAtlasChanged.Subscribe(hintManagerBase.UpdateHintCardVisuals);
        UI.OnViewDismissed.Subscribe(OnViewDismissed);
    }

    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        if (animateDealNextUpdate)
        {
            cardsWaitingToAnimate = animateDealNextUpdate = false;
            AnimateCardsIntoDealPosition();
        }
        playfieldBase.DoUpdate(timeVals);
        replayer.DoUpdate(timeVals);
        UpdateUndoButton(timeVals);
        hintManagerBase.DoUpdate();
        winningSequencesQueue.DoUpdate(timeVals);
    }

    /// <summary>Whether the player may pick up cards.</summary>
    public bool CanCardsBeTouchedRightNow() =>
        gameState == State.Normal && IsGameInProgress() && !IsWaitingOnAnimationForGameWon() && !IsGameBeingReplayed()
        && !UI.IsViewDisplayed();

    public void StartGameplayTimerIfNeeded() => logicStateBase.gameplayTimer.Start();

    public void PauseGameplayTimerIfNeeded()
    {
        if (logicStateBase.gameplayTimer.currentState == KDRTimerBase.States.Running) logicStateBase.gameplayTimer.Pause();
    }

    /// <summary>After a pause the play time goes on from the next whole second, unless the player is still away from the table.</summary>
    public void AdjustGameplayTimerForResumedFocus()
    {
        if (UI.WillAnyViewBeShowing()) return;
        KDRCountupTimer timer = logicStateBase.gameplayTimer;
        timer.SetTime(MathF.Ceiling(timer.time));
        timer.Resume();
    }

    // dialogs stop the play time, and hints have waited in vain behind them
    private void OnViewDismissed()
    {
        if (!IsGameInProgress() || UI.WillAnyViewBeShowing()) return;
        AdjustGameplayTimerForResumedFocus();
        hintManagerBase.ScheduleAutoHints();
    }
}
