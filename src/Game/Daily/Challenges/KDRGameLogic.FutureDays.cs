/*
 * Puts a box over the results that offers an ordinary game or a coming day in exchange for a
 * video. AttemptToOfferFutureDays tells its caller whether the box was shown. The ordinary choice
 * ends the results at once, while the future day goes through DealNextDailyChallenge and closes
 * the box only when a game has come of it.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.CardGame;

// In a game whose coming days cost a video, the results ask before the next one.
public abstract partial class KDRGameLogic
{
    private bool AttemptToOfferFutureDays()
    {
        if (currDealBase is not { } deal || Challenges?.ShouldShowFutureDCEndGamePopup(deal) != true) return false;
        OfferFutureDays(deal);
        return true;
    }

    private void OfferFutureDays(KDRDealBase deal)
    {
        KDRMessageBoxController box = UI.CreateMessageBox();
        // The second button leaves the box open, so a player whose video was skipped or
        // unavailable still has the offer in front of them.
        box.SetTitle(KDRLocalization.Get(LocKey.KDR.PLAY_FUTURE_DAYS))
            .First(LocKey.KDR.NEW_DEAL, ButtonColor.Grey, OnClassicDealChosen)
            .Second(LocKey.KDR.DAILY_CHALLENGE_RV_BUTTON_FUTURE, ButtonColor.Gold, () => OnFutureDayChosen(deal, box))
            .SetDismissOnButton2Click(false)
            .SetButton2Badge(KDRBadge.Kind.RewardedVideo);
        UI.ShowMessageBox(box, KDRAnalyticsKeys.DC_FUTURE_DAYS_POPUP);
    }

    private void OnClassicDealChosen()
    {
        OnEndGameFlowFinished();
        DealClassicGameAfterChallenge();
        KDRAnalyticsManager.FirePopupClickedEvent(KDRAnalyticsKeys.DC_FUTURE_DAYS_POPUP, KDRAnalyticsKeys.DC_FUTURE_DAYS_OPTION_CLASSIC_CLICKED);
    }

    private void OnFutureDayChosen(KDRDealBase deal, KDRMessageBoxController box)
    {
        // Set before dealing, because DealNextDailyChallenge accepts a day that costs a video only
        // from this entry point.
        SetLastKnownEntryPoint(DealEntryPoint.ResultsPlayFutureDC);
        UISounds.Play(hooks => hooks.uiButtonRV);
        DealNextDailyChallenge(deal.date, isDealt =>
        {
            // The callback also gets false when an ordinary game was dealt for want of an open
            // day, and the box must go then as well.
            if (isDealt || IsGameInProgress()) box.Dismiss();
            KDRAnalyticsManager.FirePopupClickedEvent(KDRAnalyticsKeys.DC_FUTURE_DAYS_POPUP, KDRAnalyticsKeys.DC_FUTURE_DAYS_OPTION_FUTURE_CLICKED);
        });
    }
}
