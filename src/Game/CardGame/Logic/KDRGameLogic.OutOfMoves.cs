using static Game.UI.KDRMessageBoxController;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>From the last move to the test.</summary>
    protected const float OUT_OF_MOVES_CHECK_DELAY = 5;

    private KDRTimerBase? outOfMovesCheckTimer;
    private bool isKnownToBeStuck; // until the next move

    /// <summary>Seconds from a failed test to the message.</summary>
    public float outOfMovesDelay { get; set; } = 5;

    public abstract bool IsOutOfMoves();

    /// <summary>Whether the message offers never to come again.</summary>
    public virtual bool CanUserDisableOutOfMovesDetection() => false;

    /// <summary>The player can do nothing better than to start a new game.</summary>
    public virtual bool ShouldGlowPlayButton() =>
        gameState == State.Normal && !IsDoingWinningSequence()
        && (!IsGameInProgress() || isKnownToBeStuck && BaseSettings.outOfMovesDetectionEnabled);

    /// <summary>Tells the player that the game can't go on; false when it can, or when he doesn't want to know.</summary>
    public virtual bool AttemptToShowOutOfMovesMessage()
    {
        if (!ShouldShowOutOfMovesMessage()) return false;
        ShowOutOfMovesMessage();
        return true;
    }

    /// <summary>When the player has done nothing for so many seconds, the game is tested for whether it can go on.</summary>
    public void ScheduleOutOfMovesCheck(float delay = OUT_OF_MOVES_CHECK_DELAY)
    {
        CancelOutOfMovesCheckTimer();
        if (delay <= 0) CheckOutOfMoves();
        else StartOutOfMovesTimer(delay, () =>
        {
            GameManager.SavePreferences();
            CheckOutOfMoves();
        });
    }

    /// <param name="onGameOver">For the player who gives up; without one, the next game is dealt.</param>
    public void ShowOutOfMovesMessageWithGameOverYesAction(Action? onGameOver)
    {
        CancelOutOfMovesCheckTimer();
        isKnownToBeStuck = IsOutOfMoves();
        UI.ShowMessageBox(CreateOutOfMovesMessage(onGameOver));
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.NO_MORE_MOVES_PROMPT);
    }

    protected void CheckOutOfMoves()
    {
        if (IsOutOfMoves()) OnOutOfMoves();
    }

    protected virtual void OnOutOfMoves()
    {
        StartOutOfMovesTimer(outOfMovesDelay, () =>
        {
            if (KDRTouchInputManager.instance?.IsTouchingCardGroup() == true) OnOutOfMoves(); // the player still tries something
            else AttemptToShowOutOfMovesMessage();
        });
        isKnownToBeStuck = true;
    }

    protected void CancelOutOfMovesCheckTimer()
    {
        outOfMovesCheckTimer?.Stop();
        outOfMovesCheckTimer = null;
        isKnownToBeStuck = false;
    }

    protected virtual bool ShouldShowOutOfMovesMessage() =>
        BaseSettings.outOfMovesDetectionEnabled && currDealBase is { type: not (KDRDealBase.Type.Daily or KDRDealBase.Type.Multi) }
        && !UI.WillAnyViewBeShowing() && IsOutOfMoves();

    protected virtual void ShowOutOfMovesMessage() => ShowOutOfMovesMessageWithGameOverYesAction(null);

    private void StartOutOfMovesTimer(float seconds, Action then)
    {
        CancelOutOfMovesCheckTimer();
        outOfMovesCheckTimer = new KDRCountdownTimer(seconds, _ => then()).Start();
    }

    private KDRMessageBoxController CreateOutOfMovesMessage(Action? onGameOver)
    {
        string? popupName = eventLevel?.NoMoreMovesPopupName;
        KDRMessageBoxController box = eventLevel?.ShowEventSoftFailPopup(eventLevel.NoMoreMovesPopupName)
            ?? Ask(LocKey.KDR.GAME_OVER_TITLE, LocKey.KDR.GAME_OVER_MAIN_TEXT, MessageBoxPictures.Replay)
                .First(LocKey.KDR.GAME_OVER_NO, ButtonColor.Grey)
                .Second(LocKey.KDR.GAME_OVER_YES, ButtonColor.Blue, GiveUp);
        if (CanUserDisableOutOfMovesDetection()) OfferToSwitchOff(box, popupName);
        return box;

        void GiveUp()
        {
            SetLastKnownEntryPoint(DealEntryPoint.OutOfMovesPrompt);
            (onGameOver ?? DealNextGame)();
        }
    }

    private static void OfferToSwitchOff(KDRMessageBoxController box, string? popupName)
    {
        box.SetCheckBox(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE_IN_GAME_REMINDER_OPT_OUT), isChecked: false);
        box.SetOnDismissedAction(() =>
        {
            if (!box.IsChecked()) return;
            BaseSettings.outOfMovesDetectionEnabled = false;
            if (popupName is not null) KDRAnalyticsManager.FirePopupClickedEvent(popupName, KDRAnalyticsKeys.EVENTS_PROMPT_OPTION_NOT_SHOW_AGAIN);
        });
    }
}
