using static Game.UI.KDRMessageBoxController;

namespace Game.CardGame;

// A game whose outcome is settled can be played to its end for the player. A game that offers this says when it is ready,
// and makes one move in each step.
public abstract partial class KDRGameLogic
{
    private const float AUTOCOMPLETE_INTERVAL_TIME = 0.15f;

    private KDRTimerBase? autoCompleteMoveTimer;

    public bool isAutoCompleteRunning => autoCompleteMoveTimer is not null;

    /// <summary>The player wants to go on by himself; the toolbar keeps the offer.</summary>
    public bool declinedAutoComplete { get; private set; }

    public virtual bool IsGameReadyForAutoComplete() => false;

    public virtual bool AttemptToShowAutoCompletePopUp()
    {
        if (isAutoCompleteRunning || declinedAutoComplete || IsGameBeingReplayed() || !IsGameReadyForAutoComplete()) return false;
        if (HasGameBeenWon() || IsWaitingOnAnimationForGameWon() || eventLevel?.ShouldAutoCompleteForCurrDealObjective() == false) return false;
        OnAutoCompleteReady();
        return true;
    }

    public virtual void StartAutoComplete()
    {
        if (isAutoCompleteRunning || !IsGameReadyForAutoComplete()) return;
        UI.DismissToastsOfType(KDRToastManager.ToastType.GoalProgress);
        StartGameplayTimerIfNeeded();
        autoCompleteMoveTimer = new KDRIntervalTimer(AUTOCOMPLETE_INTERVAL_TIME, timer =>
        {
            if (timer == autoCompleteMoveTimer) AdvanceAutoComplete(); // a long frame brings several calls, also after the end
        }).Start();
    }

    public virtual void StopAutoComplete()
    {
        autoCompleteMoveTimer?.Stop();
        autoCompleteMoveTimer = null;
        SetDeclinedAutoComplete(false);
    }

    public virtual void SetDeclinedAutoComplete(bool declined)
    {
        declinedAutoComplete = declined;
        UI.UpdateAutoCompleteToolbarButtonVisibility();
        if (declined) StartGameplayTimerIfNeeded();
    }

    /// <summary>When the game is open again, the offer may come back later.</summary>
    public virtual void RevalidateAutoComplete()
    {
        if (declinedAutoComplete && !IsGameReadyForAutoComplete()) SetDeclinedAutoComplete(false);
    }

    protected virtual void OnAutoCompleteReady() => Ask(LocKey.KDR.AUTO_COMPLETE, LocKey.KDR.AUTO_COMPLETE_PROMPT, MessageBoxPictures.AutoComplete)
        .First(LocKey.KDR.CANCEL, ButtonColor.Grey, () => SetDeclinedAutoComplete(true))
        .Second(LocKey.KDR.COMPLETE, ButtonColor.Blue, StartAutoComplete)
        .SetCancelAction(() => SetDeclinedAutoComplete(true))
        .Show();

    protected virtual void AdvanceAutoComplete()
    {
        if (HasGameBeenWon() || multiplayerReplayer is { IsPlayingMatch: false }) StopAutoComplete();
    }
}
