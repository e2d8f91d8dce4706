namespace Game.Spider;

// What Spider asks before and after a game.
public partial class SpiderGameLogic
{
    private bool hasPromptedForDeal;

    // players who come from an older edition are shown, once each, where things are now
    public bool shouldShowFTUELeaderboardOverlay { get; set; }
    public bool shouldShowFTUECalendarOverlay { get; set; }
    public bool shouldShowFTUEToolbarLandscape { get; set; }

    /// <summary>The deal brings neither a prompt, an advert nor a level's objective, and is the player's own game.</summary>
    private bool IsFreeForQuestion => !hasPromptedForDeal && !IsSpecialGameDealt() && KDRAdManager.instance?.isShowingAd != true
        && currDeal is { IsEventLevel: false };

    protected override bool ShowPromptForDeal(bool didShowAd) => hasPromptedForDeal = !IsSpecialGameDealt()
        && (AttemptToShowLeaderboardOverlay() || AttemptToShowCalendarOverlay()
            || SpiderGameManager.AsGM is { isInitialized: true, startupPromptShown: false } && base.ShowPromptForDeal(didShowAd));

    protected override bool CheckForEndGamePrompts()
    {
        if (!needsToSeeTwoSuitFollowupPopup) return base.CheckForEndGamePrompts();
        ShowTwoSuitFollowupPopup();
        return true;
    }

    protected override bool ShowAfterGamePrompts() =>
        AttemptToShowChallengeReminder()
        || GameManager.AttemptToShowGetXPopup()
        || AttemptToShowTwoSuitPopup()
        || AttemptToShowPromptsAfterChallenge()
        || GameManager.AttemptDisplayDailyChallengeMonthExpirationPopup()
        || GameManager.AttemptToShowSurvey()
        || currDeal is { IsEventLevel: false } && AttemptToShowFeatureIntroPrompts()
        || GameManager.AttemptToShowAppRater();

    private bool AttemptToShowLeaderboardOverlay()
    {
        if (!shouldShowFTUELeaderboardOverlay || currDeal?.type != KDRDealBase.Type.Winning || currReplayFromSMHTW) return false;
        shouldShowFTUELeaderboardOverlay = false;
        Log("FTUE_Winning");
        HoldDealFor(SpiderUIManager.gameInstance.ShowHeaderFTUELeaderboardOverlayView(onDismiss: null));
        return true;
    }

    private bool AttemptToShowCalendarOverlay()
    {
        if (!shouldShowFTUECalendarOverlay || currDeal?.type != KDRDealBase.Type.Daily || currReplayFromSMHTW) return false;
        shouldShowFTUECalendarOverlay = false;
        Log(KDRAnalyticsKeys.FTUE_DAILY);
        HoldDealFor(SpiderUIManager.gameInstance.ShowHeaderFTUECalendarOverlayView(onDismiss: null));
        return true;
    }

    /// <summary>The deal goes on when the overlay has gone, also when it wasn't the player who closed it.</summary>
    private void HoldDealFor(KDRHeaderFTUEOverlayController overlay)
    {
        delayResumeDeal = true;
        overlay.onGone += () =>
        {
            delayResumeDeal = false;
            ResumeDeal();
        };
    }
}
