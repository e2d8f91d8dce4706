/*
 * Checks that a reward, or a challenge paid for with a video, goes only to who has watched the
 * video to its end. The tests ask for a video through the manager, the game logic or the results
 * screen, then click the panel's buttons or send the answer themselves. What counts is the
 * callbacks, the order of the RV events and the deal that follows.
 */
using Game.Ads;
using Game.Daily;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Ads;

public class RewardedVideoTests
{
    /// <summary>
    /// Without a network the house video steps in. It is reported with the tier InternalVideo and
    /// not counted as paid.
    /// </summary>
    [Theory]
    [InlineData(true, "Standard", 1)]
    [InlineData(false, "InternalVideo", 0)]
    public void A_video_is_reported_step_by_step_and_the_house_video_earns_nothing(bool hasNetwork, string tier, int paid)
    {
        using OnlineGame game = AdGame.Start(hasNetwork: () => hasNetwork);
        var rewards = new List<bool>();
        // Each reward notes whether it came on the main thread, so one list checks both the number
        // of calls and the thread.
        AdGame.Manager.DisplayRewardedVideo(
            onRewarded: () => rewards.Add(game.Program.Stage.OnMainThread), parameters: new KDRRewardedAdEventParams("Test", "Crown", 2));
        // The first request is still open, so this one is refused, and without calling onNoAd.
        Assert.False(AdGame.Manager.DisplayRewardedVideo(onNoAd: () => Assert.Fail("A double click is no request")));

        game.Click("Visit").Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward");

        Assert.Equal([true], rewards);
        Assert.Equal(["RVRequested", "RVStarted", "RVClicked", "RVRewarded", "RVCompleted"], game.SentNames("events").Where(name => name.StartsWith("RV")));
        Assert.Equal([tier], game.Column("RVRewarded", "rv_event_tier"));
        // Reward and amount are joined into one text: Crown and 2 become Crown_2.
        Assert.Equal(["Crown_2"], game.Column("RVRewarded", "Reward_Detail"));
        Assert.Equal(["1"], game.Column("RVRewarded", "rv_watched_current_session"));
        Assert.Equal(paid, AdGame.Manager.paidInterstitialAndRVAdsShownLifetime);
    }

    [Fact]
    public void A_video_whose_result_never_came_gets_none_of_the_next_one()
    {
        using OnlineGame game = AdGame.Start("NeverAnswers");
        var rewarded = new List<string>();
        AdGame.Manager.DisplayRewardedVideo(onRewarded: () => rewarded.Add("first"));
        // After these 8 seconds without an answer the manager takes a new request.
        game.Wait(8);
        AdGame.Manager.DisplayRewardedVideo(onRewarded: () => rewarded.Add("second"));

        // The answer carries a code but no sign of the request it belongs to, so it must go to the
        // newest one alone.
        AdGame.Manager.adFacade!.FireAdRewarded(KDRAdManager.AD_REWARDED_CODE);

        Assert.Equal(["second"], rewarded);
    }

    [Theory]
    [InlineData("Normal", true, "Collect Reward", true)]
    [InlineData("Normal", true, "Skip Video", false)]
    [InlineData("NoAd", true, null, false)]
    [InlineData("Normal", false, null, false)]
    public void A_challenge_behind_a_video_is_dealt_only_to_who_has_watched_it(string behaviour, bool isOn, string? button, bool isDealt)
    {
        using OnlineGame game = AdGame.Start(behaviour, isOn);
        var answers = new List<bool>();
        game.Manager.gameLogic.DealDailyChallengeAfterRV(KDRDateTime.Today.AddDays(1), "Test", answers.Add);
        // Either the video or the message that there is none ends the wait, depending on the case.
        game.WaitUntil(() => AdGame.Manager.isShowingAd || game.IsShown("No video right now"));

        // Skipping needs no wait, while the reward can be collected only after the full length.
        if (button is not null) game.Wait(isDealt ? StandInAdPanel.VideoSeconds : 0).Click(button);
        if (!isDealt) game.Click("Close");

        Assert.Equal([isDealt], answers);
        Assert.Equal(isDealt, game.Manager.gameLogic.currDeal?.type == KDRDealBase.Type.Daily);
        Assert.False(AdGame.Manager.isShowingAd);
    }

    [Fact]
    public void Where_days_cost_a_video_the_results_ask_until_one_was_watched()
    {
        using OnlineGame game = AdGame.Start(variant: new PaidDays());
        (SpiderGameLogic logic, KDRUIManager ui) = (game.Manager.gameLogic, KDRUIManager.instance!);
        logic.DealDailyChallenge(KDRDateTime.Today);
        // An interstitial comes before this first deal and has to be closed before the cards can
        // be used.
        game.WaitUntil(() => AdGame.Manager.isShowingAd);
        game.Click("Close Ad").Wait(5);
        AlmostWonGame.Lay(logic);
        AlmostWonGame.Win(logic);
        // At most 100 rounds, so results that never come make a later step fail instead of hanging
        // the test.
        for (int i = 0; i < 100 && !ui.IsResultsUIShowing(); i++) game.Wait(0.5f).Manager.gameLogic.AttemptToSkipEndGameAnimations();
        game.Wait(2);
        while (ui.GetTopmostUI() is { } prompt and not Game.Screens.KDRResultsController) ui.DismissViewImmediately(prompt);

        game.Click("Next Deal").Click("Watch Video").WaitUntil(() => AdGame.Manager.isShowingAd);
        // A skipped video earns nothing: after Close the question is still there and can be
        // answered again.
        game.Click("Skip Video").Click("Close").Click("Watch Video").WaitUntil(() => AdGame.Manager.isShowingAd);
        game.Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward").Wait(5);

        Assert.Equal((KDRDealBase.Type.Daily, true), (logic.currDeal!.type, logic.IsGameInProgress()));
        Assert.False(ui.IsResultsUIShowing() || game.IsShown("Watch Video") || game.IsShown("Interstitial"));
        // Two videos were started but only the second was rewarded, so there is a single row.
        Assert.Equal(["ResultsPlayFutureDC"], game.Column("RVRewarded", "Entry_Point"));
        Assert.NoErrors(game.Errors);
    }

    /// <summary>
    /// A game in which each date costs a video and the results ask for it, whatever the deal was.
    /// </summary>
    private sealed class PaidDays : GameVariant
    {
        public override SpiderDailyChallengesManager CreateDailyChallengesManager() => new Challenges();

        private sealed class Challenges : SpiderDailyChallengesManager
        {
            public override bool ShouldShowRVForDate(DateTime date) => true;

            public override bool ShouldShowFutureDCEndGamePopup(KDRDealBase deal) => true;
        }
    }
}
