/*
 * Deals a challenge without opening the calendar, and shows the messages and toasts around it.
 * DealCurrentDailyChallenge first goes through WaitForServerTime, since the server's clock decides
 * which day it is, and falls back to the network message if there is neither a time nor a cached
 * deal. WaitForServerTime sets a timer against the request, and whichever ends first gives the
 * answer.
 */
using Game.Daily;
using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// Challenges without the calendar.
public abstract partial class KDRUIManager
{
    private const float DAILY_CHALLENGE_TOAST_SHOW_DURATION = 3;
    private const float LongestWaitForTime = 10; // the request itself may take longer

    /// <summary>The game decides which of the two.</summary>
    public virtual void ShowCalendarOrDealDailyChallenge() { }

    /// <summary>A challenge that is in the cache can do without the server's time.</summary>
    public void DealCurrentDailyChallenge(int daysOffset)
    {
        // Looked up before the wait. The day itself is worked out again afterwards, when the
        // server's answer may have moved the clock.
        bool isCached = KDRDailyChallengesManager.instance?.CacheContainsDate(KDRServerTimeManager.Now.AddDays(daysOffset)) == true;
        WaitForServerTime(hasTime =>
        {
            if (hasTime || isCached) GameLogic.DealDailyChallenge(KDRServerTimeManager.Now.AddDays(daysOffset));
            else ShowDailyChallengeNetworkNotAvailableMessageBox(null, GameLogic.DealNewRandomGame);
        });
    }

    /// <param name="then">Learns whether the server has told the time.</param>
    public void WaitForServerTime(Action<bool> then, bool delaysSpinner = false)
    {
        KDRServerTimeManager clock = KDRServerTimeManager.instance!;
        // With the time already known, the callback runs before this method returns and no spinner
        // appears.
        if (clock.lastRequestSucceeded) then(true);
        else WaitFor<bool>(Ask, then, cancelable: true, delaysSpinner);

        void Ask(Action<bool> answer)
        {
            // After ten seconds the answer is false. A reply that comes later finds the timer
            // stopped and is dropped, so the waiting code is not answered twice.
            var patience = new KDRCountdownTimer(LongestWaitForTime, _ => answer(false));
            patience.Start();
            clock.PerformTimeDependentAction((_, succeeded) =>
            {
                if (patience.currentState == KDRTimerBase.States.Stop) return; // it went on without
                // Stopped before answering, or the timer would run out later and answer false as
                // well.
                patience.Stop();
                answer(succeeded);
            });
        }
    }

    /// <summary>
    /// No and cancel both run onNoDeal, so a caller that waits for a decision hears of either. Null
    /// is allowed and means that nothing more happens.
    /// </summary>
    public void ShowDailyChallengeNetworkNotAvailableMessageBox(Action? onNoDeal, Action? onDealRandom) => ShowMessageBox(CreateMessageBox()
        .SetMainText(KDRLocalization.Get(LocKey.KDR.ERROR_DC_DEAL_NO_NET))
        .SetImage(MessageBoxPictures.Warning)
        .SetCancelAction(onNoDeal ?? (() => { }))
        .First(LocKey.KDR.NO, ButtonColor.Grey, onNoDeal)
        .Second(LocKey.KDR.YES, ButtonColor.Blue, onDealRandom));

    /// <summary>Says which day lies on the table.</summary>
    public void ShowDailyChallengeToast()
    {
        // The toast is for a challenge in its first playing; one being replayed has been announced
        // before. The check for a challenge in progress also stands behind the use of currDealBase
        // without a null check below.
        if (KDRDailyChallengesManager.instance is null || !KDRDailyChallengesManager.IsChallengeInProgress() || GameLogic.IsGameBeingReplayed()) return;
        // A challenge just being dealt gets the plain text, one taken up again the text for
        // resuming.
        string text = KDRLocalization.Get(
            GameLogic.gameState == KDRGameLogic.State.Dealing ? LocKey.KDR.DAILY_CHALLENGE_TOAST : LocKey.KDR.DAILY_CHALLENGE_RESUME_TOAST,
            KDRDailyChallengesManager.FormatDailyChallengeDateRegionAware(GameLogic.currDealBase!.date));
        EnqueueToast(KDRToastManager.ToastType.DailyChallenge, new(text, ToastImages.DailyChallenge, DAILY_CHALLENGE_TOAST_SHOW_DURATION));
    }

    public virtual string GetLeaderboardSubHeaderForDailyChallengeDate(DateTime date) =>
        KDRLocalization.Get(LocKey.KDR.DEAL_DATE, KDRDailyChallengesManager.FormatDailyChallengeDateRegionAware(date));
}
