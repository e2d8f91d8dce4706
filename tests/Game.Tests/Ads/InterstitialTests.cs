/*
 * Checks when a full-screen advert comes between the request for a deal and the cards, and what is
 * counted afterwards. The tests choose through AdGame.Start how the ad source behaves, ask for a
 * deal or an advert, and look at the game's state, the callbacks and the counters. While an advert
 * is loading or open the game stays in the state Dealing.
 */
using Game.Ads;
using Game.Tests.Online;

namespace Game.Tests.Ads;

public class InterstitialTests
{
    [Theory]
    [InlineData("Normal", 0)]
    [InlineData("Late", 3)]
    public void The_deal_waits_until_the_advert_is_closed(string behaviour, float secondsToLoad)
    {
        using OnlineGame game = AdGame.Start(behaviour).Deal().Wait(secondsToLoad + 8);
        // A click elsewhere must neither close the advert nor let the deal go on.
        game.Program.Click(5, 300); // beside its buttons
        Assert.True(game.Wait(5).IsShown("Interstitial"));
        Assert.Equal(KDRGameLogic.State.Dealing, game.Manager.gameLogic.gameState);

        game.Click("Close Ad").Wait(5);

        Assert.True(game.Manager.gameLogic.CanCardsBeTouchedRightNow());
        Assert.Equal(["Interstitial"], game.Column("AdShown", "display_type"));
        Assert.Equal((1, 1), (AdGame.Manager.interstitialAdsShownLifetime, AdGame.Manager.paidInterstitialAndRVAdsShownLifetime));
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_window_that_was_reshaped_during_the_advert_stays_so()
    {
        using OnlineGame game = AdGame.Start().Deal();
        // Closing the advert must not bring back the size that the window had when it opened.
        game.Program.Resize(700, 1200);

        game.Click("Close Ad");

        Assert.Equal(new(700, 1200), game.Program.Window.Size);
    }

    [Fact]
    public void An_advert_that_never_comes_holds_the_deal_only_until_the_time_limit()
    {
        using OnlineGame game = AdGame.Start("NeverAnswers").Deal().Wait(6);
        Assert.True(game.IsShown(nameof(AdLoadingScreen)));
        Assert.Equal(KDRGameLogic.State.Dealing, game.Manager.gameLogic.gameState);
        // A second advert is refused while the first is still awaited.
        Assert.False(AdGame.Manager.DisplayAd());

        // By now the limit has passed, and the cards are dealt without an advert.
        Assert.False(game.Wait(5).IsShown(nameof(AdLoadingScreen)));
        Assert.True(game.Manager.gameLogic.CanCardsBeTouchedRightNow());
    }

    [Theory]
    [InlineData("Normal", false)]
    [InlineData("NoAd", true)]
    public void Without_an_advert_nothing_waits_and_nothing_is_counted(string behaviour, bool isOn)
    {
        using OnlineGame game = AdGame.Start(behaviour, isOn);
        var calls = new List<string>();

        // Where no advert can be had, the third callback runs alone, and it has run by the time
        // the call returns.
        AdGame.Manager.DisplayAd(() => calls.Add("start"), () => calls.Add("finish"), () => calls.Add("none"));

        Assert.Equal(["none"], calls);
        Assert.Equal(0, AdGame.Manager.adsShownLifetime);
        Assert.False(game.IsShown(nameof(AdLoadingScreen)));
    }

    [Fact]
    public void No_advert_comes_before_a_tutorial_deal_and_a_spared_deal_is_spared_once()
    {
        using OnlineGame game = AdGame.Start();
        SpiderGameLogic logic = game.Manager.gameLogic;
        logic.DealGame(SpiderDeal.CreateTutorialDeal(SpiderDeal.CreateRandomDeal(seed: 8).GetEncodedDealOrder()), isReplay: false);
        Assert.True(logic.IsTutorialDeal());
        Assert.False(AdGame.Manager.isShowingAd);

        // The sparing is used up by the next deal, so the one after it has an advert again.
        logic.SetDontShowNextInterstitial();
        Assert.False(game.Deal().IsShown("Interstitial"));
        Assert.True(game.Deal().IsShown("Interstitial"));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void The_count_of_the_day_ends_with_the_day(int daysLater, int today)
    {
        using OnlineGame first = AdGame.Start().Deal().Click("Close Ad");
        // The flag passes over the minimum time between saves, so the counters reach the files
        // now.
        first.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        // The first game ends before the second starts on its files. Because of the using, Dispose
        // runs again at the end of the method and must bear that.
        first.Dispose();

        using OnlineGame next = AdGame.Start("NoAd", files: first.Files, daysLater: daysLater);

        // On the same day the counts are (1, 1, 0), a day later (0, 1, 0): the lifetime's count
        // goes on, and the new session starts at zero in both cases.
        Assert.Equal((today, 1, 0), (AdGame.Manager.adsShownToday, AdGame.Manager.adsShownLifetime, AdGame.Manager.adsShownInSession));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_start_without_a_network_is_made_up_for_when_it_is_back(bool wasBackForAMoment)
    {
        bool hasNetwork = false;
        using OnlineGame game = AdGame.Start(hasNetwork: () => hasNetwork);
        // The lambda reads this variable at each call, so an assignment switches the network while
        // the game runs. Being up during ActivateRewardedAds is enough for a video to be available
        // later.
        hasNetwork = wasBackForAMoment;
        AdGame.Manager.ActivateRewardedAds();
        hasNetwork = false;
        game.Program.Window.Send(new(InputKind.FocusLost));
        game.Wait(0.2f).Program.Window.Send(new(InputKind.FocusGained));
        game.Wait(3);
        Assert.Equal(wasBackForAMoment, AdGame.Manager.IsIncentivizedAdAvailable());

        hasNetwork = true;

        Assert.Equal(2, game.Wait(3).SentNames("warehouse").Count(name => name == "AdParamsLoaded"));
        Assert.True(AdGame.Manager.IsIncentivizedAdAvailable());
    }
}
