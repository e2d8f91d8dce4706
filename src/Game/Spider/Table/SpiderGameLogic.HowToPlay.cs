namespace Game.Spider;

public partial class SpiderGameLogic
{
    private const float HowToPlayDelay = 0.25f;

    /// <summary>The rules are about to be explained.</summary>
    public bool waitingForHowToPlayToShow { get; private set; }

    /// <summary>Once the cards of the very first game lie, the player learns what to do with them.</summary>
    private void ExplainTheRulesIfNew()
    {
        if (!IsFirstDeal() || GameManager.isMigratedNativeUser || IsGameBeingReplayed()) return;
        waitingForHowToPlayToShow = true;
        new KDRCountdownTimer(HowToPlayDelay, _ =>
        {
            waitingForHowToPlayToShow = false;
            SpiderTutorialViewController rules = SpiderUIManager.gameInstance.ShowTutorialView();
            rules.SetOnCloseButtonPressed(() => KDRAnalyticsManager.LogEvent(
                AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.HOW_TO_PLAY_FIRST_RUN_HID, ("Last page viewed", rules.GetCurrentPageIndex() + 1)));
        }).Start();
    }
}
