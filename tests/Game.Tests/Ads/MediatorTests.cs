/*
 * Calls the advertising interface directly, in places where playing the game would not lead. Some
 * tests make an Advira or a ZQESControl of their own, listen to its events and compare what was
 * heard. Others start a game through AdGame and go through its manager, whose facade is the Advira
 * in use. The rest deal with state around the adverts: saved counts, the static counter of the
 * native ads, the room for banners and events waiting for upload.
 */
using Engine.Widgets;
using Game.Ads;
using Game.Tests.Online;
using Game.UI;
using static Game.Ads.KDRAdManager;

namespace Game.Tests.Ads;

/// <summary>What the ad manager and the mediator offer beyond what the game's own screens ask of them.</summary>
public class MediatorTests
{
    /// <summary>
    /// Asks the manager each time, since the facade belongs to the game that is running.
    /// </summary>
    private static Advira Facade => AdGame.Manager.adFacade!;

    [Fact]
    public void On_another_platform_there_is_never_an_advert_and_every_parameter_has_its_default()
    {
        // With the platform None the object answers by itself, and the two requests below must
        // pass without an exception.
        var facade = new Advira(new("set", AdviraPlatforms.None, hasConsent: true, isUnderGDPR: false));
        facade.activateRewardedAd("Standard");
        facade.requestNativeAd();

        // The calls are all made before the check, so one that answers true is found wherever it
        // stands in the list.
        Assert.DoesNotContain(true, (bool[])
        [
            facade.displayAd(), facade.displayAdTime(0), facade.isTimeForAd(), facade.isInterstitialReady(), facade.displayRewardedAd(),
            facade.isRewardedAdAvailableWithTierName("Standard"), facade.displayInternalRewardedAd(), facade.requestAdFromSource("any"),
            facade.displayAdFromSource("any"), facade.isOfferwallAvailable(), facade.displayOfferwall(), facade.isAdDisplaying(),
        ]);
        Assert.Equal(("text", 4, true), (facade.getAdparamString("a", "text"), facade.getAdparamInt("a", 4), facade.getAdparamBool("a", true)));
        // Joining strings turns null into an empty text, so the last value allows either from both
        // calls.
        Assert.Equal((null, null, ""), (facade.displayNativeAd(), facade.getAdviraError(), facade.getSourceNames() + facade.getAdSourceInfo("any")));
    }

    [Fact]
    public void Each_answer_of_a_client_reaches_its_own_event_with_its_values()
    {
        var facade = new Advira(new("set", AdviraPlatforms.None, hasConsent: true, isUnderGDPR: false));
        List<string> heard = [];
        facade.adDisplayTimeout += (_, _) => heard.Add("timeout");
        facade.requestError += (_, _) => heard.Add("error");
        facade.requestSuccess += (_, _) => heard.Add("success");
        facade.offerwallCredits += (_, data) => heard.Add($"{data.credits} of {data.totalCredits}");
        facade.onZQIDReceived += (_, data) => heard.Add(data.zqid);
        facade.adCrashData += (_, data) => heard.Add($"{data.key}={data.value}");

        facade.FireAdDisplayTimeout();
        facade.FireRequestError();
        facade.FireRequestSuccess();
        facade.FireOfferwallCredits(2, 9);
        facade.FireOnZQIDReceived("id");
        // The value comes first and the key second, so this is heard as state=late.
        facade.FireAdCrashData("late", "state");

        Assert.Equal(["timeout", "error", "success", "2 of 9", "id", "state=late"], heard);
    }

    [Fact]
    public void A_list_of_parameters_comes_through_the_mediator_and_a_dummy_provider_is_ready_at_once()
    {
        using OnlineGame game = new OnlineGame(new Dictionary<string, string> { ["AdvertisingEnabled"] = "true", ["colours"] = """["red", "green"]""" }).Settle();
        // The setting is written as JSON text and comes out as an array of two.
        Assert.Equal(["red", "green"], GetAdParamArray("colours"));

        // The new provider takes over at once: the colours are gone with the old one, so the list
        // is empty and the text falls back to the default given in the call.
        AdGame.Manager.UseAdParamsProvider(new KDRDummyAdParams());
        Assert.Equal((true, 0, "none"), (adParamsReceived, GetAdParamArray("colours").Length, GetAdParamString("colours", "none")));
    }

    [Fact]
    public void After_a_reward_no_interstitial_is_wanted_for_a_while_and_the_video_is_the_last_advert()
    {
        using OnlineGame game = AdGame.Start();
        var handler = new CountingHandler();
        AdGame.Manager.SetAdEventHandler(handler);
        // True beforehand, so the false below is due to the video.
        Assert.True(AdGame.Manager.ShouldShowInterstitial());

        AdGame.Manager.DisplayRewardedVideo();
        // Visit is the click that getLastRewardedAdClicked tells of, and the reward can be
        // collected once the video has run its full length.
        game.Click("Visit").Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward");

        Assert.Equal((1, false, true), (handler.Rewards, AdGame.Manager.ShouldShowInterstitial(), Facade.getLastRewardedAdClicked()));
        // A type that no advert has had, here the number 7, gives a count of 0 and doesn't throw.
        Assert.Equal((1, 0, 1.5), (Facade.getTotalAdsDisplayed(AdType.Rewarded), Facade.getTotalAdsDisplayed((AdType)7), Facade.getTotalAdsRevenue(AdType.Rewarded)));
        Dictionary<string, string> last = AdGame.Manager.GetLastAdWarehouseParams();
        Assert.Equal(("Rewarded", "StandIn", Facade.getLastAdNets()),
            (last["display_type"], last[KDRAnalyticsKeys.LAST_REWARDED_AD_NETWORK], last[KDRAnalyticsKeys.LAST_AD_NETWORKS]));
        // The length of the pause is read from the manager, so the test still holds if it changes.
        game.Wait(AdGame.Manager.minAdTimeAfterRV);
        Assert.True(AdGame.Manager.ShouldShowInterstitial());
    }

    [Fact]
    public void A_video_of_any_tier_needs_one_that_was_activated()
    {
        using OnlineGame game = AdGame.Start();
        List<string> heard = [];
        // Nothing has been activated yet, so only the third callback runs.
        Show();
        AdGame.Manager.ActivateRewardedAds();
        Assert.True(AdGame.Manager.IsIncentivizedAdAvailable());
        Show();
        game.Click("Skip Video");
        // A skipped video still calls finish, so that callback says nothing about a reward.
        Assert.Equal(["none", "start", "finish"], heard);

        void Show() => AdGame.Manager.DisplayedIncentivizedAd(() => heard.Add("start"), () => heard.Add("finish"), () => heard.Add("none"));
    }

    [Fact]
    public void A_banner_can_be_put_at_a_pixel_counted_from_the_upper_left_corner()
    {
        using OnlineGame game = AdGame.Start();
        Facade.showBanner(30, 200);
        game.Wait(0.2f);

        Rect strip = game.Program.Stage.Root.Find<StandInBanner>()!.Find<Box>()!.ScreenBox;
        Assert.Equal(30, strip.Left, 0.5f);
        // The stage counts heights upwards, so the distance from the upper edge is the screen's
        // height less the strip's top.
        Assert.Equal(200, KDRScreen.height - strip.Top, 0.5f);
    }

    [Fact]
    public void Who_waits_for_the_question_about_tracking_hears_of_its_end_once()
    {
        using OnlineGame game = AdGame.Start();
        int calls = 0;
        AdGame.Manager.RegisterOnTrackingPopupCompleteCB(Count);
        // Registering the same callback again must not make it run twice, and neither must the
        // second end of the question below.
        AdGame.Manager.RegisterOnTrackingPopupCompleteCB(Count);
        Facade.fireTrackingPopupComplete();
        Facade.fireTrackingPopupComplete();
        game.Wait(0.2f);
        Assert.Equal(1, calls);

        void Count() => calls++;
    }

    [Fact]
    public void The_count_of_videos_in_a_game_is_kept_until_it_is_reset()
    {
        using OnlineGame game = AdGame.Start();
        var save = new KDRPlayerPrefs("");
        save.SetInt("RvsWatchedInCurrentGame", 2);
        AdGame.Manager.LoadMyData(save);
        AdGame.Manager.SaveMyData(save);
        // The default of -1 tells a missing entry from a count of 0, which matters for the check
        // after the reset.
        Assert.Equal(2, save.GetInt("RvsWatchedInCurrentGame", -1));
        AdGame.Manager.ResetRvsWatchedInGame();
        AdGame.Manager.SaveMyData(save);
        Assert.Equal(0, save.GetInt("RvsWatchedInCurrentGame", -1));
    }

    [Fact]
    public void A_native_ad_can_be_put_off_and_its_privacy_sign_is_no_click_on_it()
    {
        using OnlineGame game = AdGame.Start().Wait(4);
        // The counter is static and not tied to a game, so it is reset before counting. Two up and
        // one down leave 1, which is too few for the ad.
        KDRNativeAdsDisplay.ResetGameCounter();
        KDRNativeAdsDisplay.IncrementGamesCount();
        KDRNativeAdsDisplay.IncrementGamesCount();
        KDRNativeAdsDisplay.DecrementGamesCount();
        Assert.False(KDRNativeAdsDisplay.shouldDisplay);

        // This brings the count to 2 and makes the ad due, so the screen behind Play has a privacy
        // sign to click.
        KDRNativeAdsDisplay.IncrementGamesCount();
        KDRNativeAdsDisplay.SetCustomCallToActionButton(ButtonLook.Gold);
        game.Click("Play").Click("Ad privacy");
        Assert.Equal(ButtonLook.Gold, game.Program.Stage.Root.Find<KDRNativeAdsDisplay>()!.Find<KDRTMPButton>()!.Look);
        Assert.False(KDRNativeAdsDisplay.nativeAdWasClicked);
    }

    [Fact]
    public void When_advertising_is_found_to_be_off_an_open_screen_gives_up_its_room_for_the_banner()
    {
        using OnlineGame game = AdGame.Start(isOn: false).Click("Settings");
        KDRUIManager ui = KDRUIManager.instance!;
        KDRBannerAd slot = ui.settingsMenu!.currentlyDisplayedElement.bannerAd!;
        // Takes up the room although advertising is off, which is the state that the update below
        // has to undo.
        slot.ShowEmptyBannerSpace();
        game.Wait(0.1f);
        // The height is cut to a whole number for the comparison with GetUIAdjustedHeight.
        Assert.Equal((true, KDRBannerAd.GetUIAdjustedHeight()), (ui.ShouldBannerAdBeShowing(), (int)slot.Height));

        ui.UpdateBannerAdsForAdSettings();
        game.Wait(0.1f);
        Assert.Equal(0, slot.Height);
        // This goes further than a height of 0: the slot is no longer active at all.
        ui.settingsMenu.ToggleBannerAdGameObject(false);
        Assert.False(slot.Active);
    }

    [Fact]
    public void An_upload_that_fails_is_told_and_its_events_wait_for_the_next_one()
    {
        using var game = new OnlineGame();
        List<string> heard = [];
        // GetInstance has to give the control made after this one, or the failure below would not
        // be heard.
        _ = new ZQESControl(new InactiveZqes_Client());
        var control = new ZQESControl();
        control.eventSentFail += (_, _) => heard.Add("failed");
        control.eventSentSuccess += (_, _) => heard.Add("sent");
        control.SetEndpoint("https://example.org/events");
        control.InitZQES("games", "plays", "Spider");
        control.EndSession("Plays");
        // Without automatic uploads the event of the ended session waits for the calls below.
        Assert.False(control.IsAutoUploadEventsEnabled());

        // With the files full the first upload fails. Its event must be kept, so that the second
        // try has something to send.
        game.Files.Full = true;
        ZQESControl.GetInstance()!.UploadEvents();
        game.Files.Full = false;
        control.UploadEvents();

        Assert.Equal(["failed", "sent"], heard);
        // Single shows that the failed try left no line behind.
        Assert.Equal("https://example.org/events", Assert.Single(game.Sent("uploads")).GetProperty("endpoint").ToString());
    }

    /// <summary>
    /// Counts the rewards that the manager reports to its event handler, which is a separate way
    /// from the callbacks given with a video.
    /// </summary>
    private sealed class CountingHandler : KDRRewardedAdEventHandler
    {
        public int Rewards { get; private set; }

        public override void OnAdRewarded(KDRIAdEventParams? parameters) => Rewards++;
    }
}
