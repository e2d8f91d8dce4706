namespace Game.Spider;

// What Spider asks before and after a game.
public partial class SpiderGameLogic
{
    // players who come from an older edition are shown, once each, where things are now
    public bool shouldShowFTUELeaderboardOverlay { get; set; }
    public bool shouldShowFTUECalendarOverlay { get; set; }
    public bool shouldShowFTUEToolbarLandscape { get; set; }

    protected override bool ShowPromptForDeal(bool didShowAd)
    {
        if (IsSpecialGameDealt()) return false;
        return AttemptToShowLeaderboardOverlay() || AttemptToShowCalendarOverlay()
            || SpiderGameManager.AsGM is { isInitialized: true, startupPromptShown: false } && base.ShowPromptForDeal(didShowAd);
    }

    protected override bool CheckForEndGamePrompts()
    {
        if (!needsToSeeTwoSuitFollowupPopup) return base.CheckForEndGamePrompts();
        ShowTwoSuitFollowupPopup();
        return true;
    }

    protected override bool ShowAfterGamePrompts() =>
        AttemptToShowTwoSuitPopup();

    private bool AttemptToShowLeaderboardOverlay()
    {
        if (!shouldShowFTUELeaderboardOverlay || currDeal?.type != KDRDealBase.Type.Winning || currReplayFromSMHTW) return false;
        shouldShowFTUELeaderboardOverlay = false;
        delayResumeDeal = true;
        Log("FTUE_Winning");
        SpiderUIManager.gameInstance.ShowHeaderFTUELeaderboardOverlayView(ResumeDelayedDeal);
        return true;
    }

    private bool AttemptToShowCalendarOverlay()
    {
        if (!shouldShowFTUECalendarOverlay || currDeal?.type != KDRDealBase.Type.Daily || currReplayFromSMHTW) return false;
        shouldShowFTUECalendarOverlay = false;
        delayResumeDeal = true;
        Log(KDRAnalyticsKeys.FTUE_DAILY);
        SpiderUIManager.gameInstance.ShowHeaderFTUECalendarOverlayView(ResumeDelayedDeal);
        return true;
    }

    private void ResumeDelayedDeal()
    {
        delayResumeDeal = false;
        ResumeDeal();
    }
}
