/*
 * Leads the popup from one daily challenge to the next. A step checks that the day may be viewed;
 * RefreshWithDailyChallengeForDate then changes the heading, clears the old values and takes the
 * deal from the game in play or requests it. Either way the deal ends in PopulateWithWinningDeal,
 * which lifts isDayMissing. The request and the loading id are ended together by CancelDayRequest.
 */
using Game.Daily;
using static Game.UI.KDRMessageBoxController;

namespace Game.Competition;

// From the boards of one daily challenge to those of its neighbours.
public sealed partial class KDRLeaderboardController
{
    private const float SecondsBeforeSpinner = 1;

    private KDRRESTRequest? pendingRESTRequest;
    private uint? loadingOperationId;
    /// <summary>
    /// Counts the steps that were allowed, for the analytics sent at closing; a refused step does
    /// not count.
    /// </summary>
    private int leaderboardsChangeCount;
    private bool isDayMissing; // the heading names a day whose boards haven't come: those of another one must not stand below it

    public static bool CanViewDay(DateTime day) => KDRDailyChallengesManager.CanViewLeaderboardForChallenge(day, KDRServerTimeManager.Now);

    public void ShowPreviousLeaderboard() => Step(-1, LocKey.KDR.DAILY_CHALLENGE_NO_PAST_MONTH);

    public void ShowNextLeaderboard() => Step(1, LocKey.KDR.DAILY_CHALLENGE_LEADERBOARD_FUTURE_DAY);

    public void RefreshWithDailyChallengeForDate(DateTime day)
    {
        // A request for another day must end first, or its boards could arrive under the new
        // heading.
        CancelDayRequest();
        SetSubHeaderText(UI.GetLeaderboardSubHeaderForDailyChallengeDate(day));
        ForEachLayout(elements => elements.ForgetDay());
        isDayMissing = true;

        KDRDealBase? inPlay = KDRGameManagerBase.instance!.gameLogicBase.currDealBase;
        bool isInPlay = inPlay is { type: KDRDealBase.Type.Daily } && inPlay.date.Date == day.Date;
        ShowSMHTWButton(isInPlay);
        if (isInPlay)
        {
            PopulateWithWinningDeal(inPlay!);
            return;
        }
        loadingOperationId = UI.StartLoading(CancelDayRequest, SecondsBeforeSpinner, isAdPlacement: false);
        pendingRESTRequest = KDRDailyChallengesManager.instance!.GetChallengeForDay(day, OnDayArrived);
    }

    private void Step(int days, LocKey.KDR refusal)
    {
        // Steps count from the last deal that was populated, not from the heading: with the 10th
        // loaded and the 11th still on its way, another step forward asks for the 11th again.
        if (currentDeal is not { type: KDRDealBase.Type.Daily } deal) return;
        UISounds.Play(hooks => hooks.defaultButtonTapSound);
        DateTime day = deal.date.AddDays(days);
        if (CanViewDay(day))
        {
            leaderboardsChangeCount++;
            RefreshWithDailyChallengeForDate(day);
            return;
        }
        Ask(LocKey.KDR.LEADERBOARD, refusal)
            .First(LocKey.KDR.OK, ButtonColor.Blue)
            .Show();
    }

    private void OnDayArrived(KDRDealBase? deal)
    {
        // Cleared first, so that CancelDayRequest stops the spinner without cancelling a request
        // that has just been answered.
        pendingRESTRequest = null;
        CancelDayRequest();
        // Without a deal isDayMissing stays true, and switching tabs draws no board under this
        // heading.
        if (deal is null) UI.ShowNetworkNotAvailableMessageBox(null);
        else PopulateWithWinningDeal(deal);
    }

    private void CancelDayRequest()
    {
        pendingRESTRequest?.Cancel();
        if (loadingOperationId is { } id) UI.StopLoading(id);
        (pendingRESTRequest, loadingOperationId) = (null, null);
    }
}
