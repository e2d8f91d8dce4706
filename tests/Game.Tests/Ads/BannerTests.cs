/*
 * Checks where banners, house banners and native ads appear, how much room they take and how often
 * they are counted. Each test starts a game through AdGame, reshapes the window, opens screens or
 * deals, and then compares boxes on the screen or reads the events that were sent. The place of
 * the playfield's banner lies in two settings of the UI manager, which some tests change before
 * the layout is done again.
 */
using Game.Ads;
using Game.Daily;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Ads;

public class BannerTests
{
    private const string Strip = "Banner strip";

    private static KDRUIManager UI => KDRUIManager.instance!;

    [Theory]
    [InlineData(1280, 800, false)]
    [InlineData(700, 1200, false)]
    [InlineData(1800, 600, false)]
    [InlineData(700, 1200, true)]
    [InlineData(1800, 600, true)]
    public void The_banner_covers_no_card_and_no_button(int width, int height, bool isInToolbar)
    {
        using OnlineGame game = AdGame.Start().Deal().Click("Close Ad").Wait(5);
        // The two settings are swapped together, so the banner has one place and not two.
        if (isInToolbar) (UI.headerBannerAdConfig, UI.toolBarBannerAdConfig) = (PlayfieldBannerAdsLayoutConfig.Never, PlayfieldBannerAdsLayoutConfig.Always);
        game.Program.Resize(width, height);
        Rect banner = game.Wait(1).Program.FindShown(Strip)!.ScreenBox;

        // Heights count upwards, so a bottom edge near 0 means that the banner lies at the foot of
        // the window.
        Assert.Equal(isInToolbar, banner.Bottom < 1);
        // The banner is shrunk a little first, so it may touch its neighbour without counting as
        // overlapping.
        Assert.False(banner.Grow(-1).Overlaps(UI.toolBar.currentlyDisplayedElement.toolbarContainerRect.ScreenBox));
        Assert.False(banner.Grow(-1).Overlaps(UI.inGameHeader.currentlyDisplayedElement.statsContainer.ScreenBox));
        for (float x = banner.Left; x < banner.Right; x += 10)
        {
            // The edge towards the table is tried every 10 pixels: the top of a banner in the
            // toolbar, the bottom of one in the header. Cards are asked in world coordinates,
            // hence the conversion.
            Vector2 innerEdge = game.Program.Stage.ScreenToWorld(new(x, isInToolbar ? banner.Top : banner.Bottom));
            Assert.DoesNotContain(game.Manager.gameLogic.playfield.deck.myCards, card => card.Contains(innerEdge));
        }
    }

    [Fact]
    public void The_topmost_screen_decides_about_the_banner_and_the_table_keeps_its_strip()
    {
        using OnlineGame game = AdGame.Start();
        float header = TableEdges.Current.HeaderHeight;

        Assert.False(game.Click("Play").IsShown(Strip));
        // The header keeps its height though the strip is hidden, or the table beneath would move
        // whenever such a screen opens.
        Assert.Equal(header, TableEdges.Current.HeaderHeight);
        game.Click("Close").Click("Settings");
        Assert.False(game.Program.FindShown(Strip)!.ScreenBox.Grow(-1).Overlaps(game.Program.Stage.Root.Find<ScreenHeader>(withInactive: false)!.ScreenBox));
        Assert.True(game.Click("Done").IsShown(Strip));

        // One row for the start, then one each after Close, in Settings and after Done. The screen
        // behind Play shows no banner and adds none.
        Assert.Equal(["Playfield", "Playfield", "Settings", "Playfield"], game.Column("Banner", "banner_placement"));
    }

    /// <summary>
    /// A null placement means that the screen shows no banner in that shape, as with the calendar
    /// in a wide window. The trophies report the placement of the calendar.
    /// </summary>
    [Theory]
    [InlineData("calendar", 700, 1300, "DailyChallengesCalendar")]
    [InlineData("calendar", 1280, 800, null)]
    [InlineData("trophies", 700, 1300, "DailyChallengesCalendar")]
    [InlineData("leaderboard", 700, 1300, "Leaderboard")]
    [InlineData("leaderboard", 1280, 800, "Leaderboard")]
    public void A_screen_makes_room_for_the_banner_where_it_has_one(string screen, int width, int height, string? placement)
    {
        using OnlineGame game = AdGame.Start();
        game.Program.Resize(width, height);
        game.Wait(1);
        Node view = screen switch
        {
            "calendar" => UI.ShowDailyChallengesUI()!,
            "trophies" => UI.ShowTrophyRoom(KDRDailyChallengesManager.instance!.archives),
            _ => UI.ShowLocalLeaderboard(0, ["Week", "Month", "Ever"]),
        };
        game.Wait(2);
        // An introduction may lie on top, and the topmost screen decides about the banner, so it
        // has to go first.
        if (UI.GetShowingUI<KDRDailyChallengeFTUEController>() is { } introduction) UI.DismissViewImmediately(introduction);

        Assert.Equal(placement is not null, game.Wait(2).IsShown(Strip));
        if (placement is null) return;
        // A screen without a header is measured by its first panel.
        Element top = view.Find<ScreenHeader>(withInactive: false) as Element ?? view.Find<Panel>()!;
        Assert.False(game.Program.FindShown(Strip)!.ScreenBox.Grow(-1).Overlaps(top.ScreenBox));
        Assert.Equal(placement, game.Column("Banner", "banner_placement")[^1]);
    }

    [Fact]
    public void Without_advertising_no_room_is_kept()
    {
        using OnlineGame game = AdGame.Start(isOn: false).Click("Settings");

        Assert.Equal((0f, 0f), (TableEdges.Current.HeaderBannerHeight, TableEdges.Current.ToolbarBannerHeight));
        Assert.Equal(0, game.Program.Stage.Root.Find<KDRBannerAd>(withInactive: false)!.Height);
    }

    [Fact]
    public void A_house_banner_answers_a_click_once_however_often_it_was_shown()
    {
        using OnlineGame game = AdGame.Start(isOn: false).Click("Settings");
        KDRBannerAd slot = game.Program.Stage.Root.Find<KDRBannerAd>(withInactive: false)!;
        var house = new KDRInternalBannerAdDefinition(new Sprite(new Texture(8, 2)), "https://example.org/game");
        int clicks = 0;
        slot.Show(house, () => clicks++);
        // The second showing must replace the first callback and not add to it, or one click would
        // count twice.
        slot.Show(house, () => clicks++);

        game.Click("House banner");

        Assert.Equal(1, clicks);
        Assert.Equal([house.androidClickUrl], game.Program.Window.OpenedAddresses);
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 4)]
    public void A_native_ad_counts_once_and_rests_for_some_deals_and_longer_after_a_click(bool isClicked, int deals)
    {
        using OnlineGame game = AdGame.Start().Deal().Click("Close Ad").Wait(4);
        // The ad is opened twice here but may make only one impression.
        game.Click("Play").Click("Close").Click("Play");
        if (isClicked) game.Click("Open");
        game.Click("Close");
        Assert.Single(game.SentNames("events"), name => name == "NativeAd_Impression");
        // A click on the native ad also spares the player the next interstitial.
        Assert.Equal(!isClicked, game.Manager.gameLogic.ShouldShowNextInterstitial());

        for (int deal = 1; deal <= deals; deal++)
        {
            game.Manager.gameLogic.PerformMiniDeal(); // an untouched game doesn't count
            // An interstitial would hold up the deal that is to be counted.
            game.Manager.gameLogic.SetDontShowNextInterstitial();
            game.Wait(2).Deal().Wait(4);
            // With 3 deals the answers are false, false, true; after a click there is one more
            // false.
            Assert.Equal(deal == deals, KDRNativeAdsDisplay.shouldDisplay);
        }
        Assert.True(game.Click("Play").IsShown("Native ad"));
    }

    [Fact]
    public void A_house_banner_below_the_toolbar_gives_way_to_the_advertisement()
    {
        using OnlineGame game = AdGame.Start();
        (UI.headerBannerAdConfig, UI.toolBarBannerAdConfig) = (PlayfieldBannerAdsLayoutConfig.Never, PlayfieldBannerAdsLayoutConfig.Always);
        UI.TryToShowPlayfieldBannerAd();
        game.Wait(1);

        UI.toolBar.ShowBannerAd(new(new Sprite(new Texture(8, 2)), "https://example.org/game"));
        Rect house = game.Wait(1).Program.FindShown("House banner")!.ScreenBox;
        Assert.Equal(UI.toolBar.currentlyDisplayedElement.bannerAdSpace.ScreenBox, house);

        // An advertisement that becomes ready takes the place back from the house banner.
        KDRAdManager.instance!.onBannerAdReady.Trigger();
        Assert.False(game.IsShown("House banner"));
    }
}
