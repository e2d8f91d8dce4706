namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>From the last move to the test, and from a failed test to the message.</summary>
    private const float OUT_OF_MOVES_CHECK_DELAY = 5;

    private KDRTimerBase? outOfMovesCheckTimer;
    private bool isKnownToBeStuck; // until the next move

    public abstract bool IsOutOfMoves();

    /// <summary>The player can do nothing better than to start a new game.</summary>
    public bool ShouldGlowPlayButton() =>
        gameState == State.Normal && !IsDoingWinningSequence()
        && (!IsGameInProgress() || isKnownToBeStuck && BaseSettings.outOfMovesDetectionEnabled);

    /// <summary>Tells the player that the game can't go on; false when it can, or when he doesn't want to know.</summary>
    public bool AttemptToShowOutOfMovesMessage()
    {
        if (!ShouldShowOutOfMovesMessage()) return false;
        ShowOutOfMovesMessage();
        return true;
    }

    /// <summary>When the player has done nothing for a while, the game is saved and tested for whether it can go on.</summary>
    protected void ScheduleOutOfMovesCheck() => StartOutOfMovesTimer(() =>
    {
        GameManager.SavePreferences();
        CheckOutOfMoves();
    });

    protected void CheckOutOfMoves()
    {
        if (IsOutOfMoves()) OnOutOfMoves();
    }

    protected virtual void OnOutOfMoves()
    {
        StartOutOfMovesTimer(() => AttemptToShowOutOfMovesMessage());
        isKnownToBeStuck = true;
    }

    protected void CancelOutOfMovesCheckTimer()
    {
        outOfMovesCheckTimer?.Stop();
        outOfMovesCheckTimer = null;
        isKnownToBeStuck = false;
    }

    private void StartOutOfMovesTimer(Action then)
    {
        CancelOutOfMovesCheckTimer();
        outOfMovesCheckTimer = new KDRCountdownTimer(OUT_OF_MOVES_CHECK_DELAY, _ => then()).Start();
    }

    private bool ShouldShowOutOfMovesMessage() =>
        BaseSettings.outOfMovesDetectionEnabled && currDealBase?.type is not (KDRDealBase.Type.Daily or KDRDealBase.Type.Multi)
        && !UI.WillAnyViewBeShowing() && IsOutOfMoves();

    private void ShowOutOfMovesMessage()
    {
        KDRMessageBoxController box = UI.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.GAME_OVER_TITLE))
            .SetMainText(KDRLocalization.Get(LocKey.KDR.GAME_OVER_MAIN_TEXT))
            .SetImage(MessageBoxPictures.Replay)
            .SetCheckBox(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE_IN_GAME_REMINDER_OPT_OUT), isChecked: false)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.GAME_OVER_NO), null, KDRMessageBoxController.ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.GAME_OVER_YES), DealNext, KDRMessageBoxController.ButtonColor.Blue);
        box.SetOnDismissedAction(() => BaseSettings.outOfMovesDetectionEnabled &= !box.IsChecked());
        UI.ShowMessageBox(box);

        void DealNext()
        {
            SetLastKnownEntryPoint(DealEntryPoint.OutOfMovesPrompt);
            DealNextGame();
        }
    }
}
