/*
 * Plays the cross-promotion trays, the single results button and the play-menu promotion in a
 * headless game, and compares what is shown with the requests the server received, the logged
 * columns and the addresses the window opened. A test mostly sets up Settings or Configuration
 * first, calls Start, and then drives the game by clicks, waits and deals. Counted yields what
 * follows a prefix in the request addresses, so expected values are often bare promotion ids.
 * Calling Start again with daysLater continues with the same player on a later day.
 */
using System.Text.Json.Nodes;
using Game.Screens;
using Game.Services;
using Game.Tests.Ads;
using Game.UI;
using Server;

namespace Game.Tests.Services;

public class TrayTests : PromotionTest
{
    private const string MoreGames = "Games";

    /// <summary>
    /// Read anew at each use, so that a test which calls Start more than once gets the manager of
    /// the running game and not an earlier one.
    /// </summary>
    private static KDRUIManager UI => KDRUIManager.instance!;

    private static KDRBadge? Badge => UI.toolBar.GetToolbarButton(KDRToolbarButtons.MoreGames)!.Find<KDRBadge>();

    [Fact]
    public void The_toolbar_tray_counts_what_is_seen_and_leads_to_the_store_once()
    {
        Start();
        Assert.False(game.IsShown("Help"));

        game.Click(MoreGames).Wait(1.5f);
        Assert.Equal(["1", "2", "3", "4", "5"], Counted("tray/impression/", 5));
        // The prefix "tray/o" catches both the opening and the order in one call. Counted cuts the
        // prefix off, so the "o" is put back to make the texts readable.
        Assert.Equal(["open", "order?promotionIds=1,2,3,4,5,6,7"], Counted("tray/o", 2).Select(rest => "o" + rest));

        // Two promotions are clicked in a row, but only the first may count: one address is
        // opened, and one click and one attribution arrive, both for 2.
        game.Click("tray2").Click("tray3");
        Assert.Equal([$"{server.Address}/promotion/store/2"], game.Program.Window.OpenedAddresses);
        Assert.Equal(["2", "2"], [.. Counted("tray/click/", 1), .. Counted("tray/attribution/", 1)]);
        Assert.Equal(["RubyMine"], game.Column("CP_Tray_Click", "appName"));

        // Turning the wheel brings 6 and 7 into view. The list then holds seven ids and not
        // twelve, which shows that the first five aren't counted a second time.
        game.Program.Wheel(-10);
        game.Wait(2);
        Assert.Equal(["1", "2", "3", "4", "5", "6", "7"], Counted("tray/impression/", 7));

        // This point lies outside the tray, and a click there closes it.
        game.Program.Click(5, 400);
        Assert.False(game.Wait(1).IsShown("tray5"));
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void In_an_upright_window_the_weekly_events_button_makes_way_for_the_tray()
    {
        Start(variant: new Weekly.WeeklyGames.WithoutHub());
        game.Program.Resize(600, 1000);
        Node button = UI.weeklyEventsPlayfieldButton!.currentlyDisplayedElement.playfieldButton;
        Assert.True(button.Active);

        game.Wait(1).Click(MoreGames).Wait(1);
        Assert.False(button.Active);

        // No wait follows this call: the weekly events button must be back as soon as the trays
        // are told to close.
        UI.toolBar.ForceAllCrossPromoTraysClosed();
        Assert.True(button.Active);
    }

    [Fact]
    public void Orders_take_turns_and_installed_apps_go_last()
    {
        // Each opening uses the next ordering. From [3,1,99,2] comes 1,2,3, because 3 is installed
        // and goes last and 99 is left out; from [2,4,1] comes 2,1. An id in an ordering is thus
        // no promise that its promotion is shown.
        Configuration["tray"]!["promotionOrderings"] = JsonNode.Parse("""[{"orderedPromotionIds":[3,1,99,2]},{"orderedPromotionIds":[2,4,1]}]""");
        Start(prepare: promotions => promotions.IsAppInstalled = package => package == "example.app3");

        // Three clicks open, close and open the tray again, so two orders are reported.
        game.Click(MoreGames).Click(MoreGames).Click(MoreGames);

        Assert.Equal(["?promotionIds=1,2,3", "?promotionIds=2,1"], Counted("tray/order", 2));
        Assert.False(game.IsShown("tray3"));
    }

    [Fact]
    public void The_results_make_room_for_their_tray_and_take_it_with_them()
    {
        Start();
        WinAndShowResults();

        Rect tray = UI.resultsScreenCrossPromoTray!.Find<KDRCrossPromoTray>(withInactive: false)!.ScreenBox;
        Assert.False(tray.Overlaps(UI.GetShowingUI<KDRResultsController>()!.Find<Panel>()!.ScreenBox));
        // The motion is drawn by chance, so the test accepts either one and derives the number of
        // impressions from it: scrolling brings a sixth promotion into view, bouncing leaves it at
        // five.
        string motion = Assert.Single(game.Column("CP_Results_Tray_Impression", "cp_animation"));
        Assert.Contains(motion, (string[])["Scroll", "Bounce"]);
        int seen = motion == "Scroll" ? 6 : 5; // all are waited for: they reach the server in any order
        Assert.Equal(Enumerable.Range(1, seen).Select(id => $"{id}"), Counted("results/impression/", seen));
        Assert.Equal(["results-tray1"], game.Click("results-tray1").Column("CP_Results_Tray_Click", "placementTag"));

        game.Program.Resize(700, 1100);
        // After the change to an upright window the promotion is looked up again, because the box
        // measured before belongs to the old layout.
        tray = game.Wait(1).Program.FindShown("results-tray1")!.ScreenBox;
        Assert.False(tray.Overlaps(UI.GetShowingUI<KDRResultsController>()!.Find<Panel>()!.ScreenBox));

        Assert.False(game.Deal().IsShown("results-tray1"));
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData(true, "Scroll")]
    [InlineData(false, "None")]
    public void Results_that_choose_no_motion_for_their_tray_may_let_it_scroll(bool scrolls, string motion)
    {
        Start();
        // The results are shown without a won game, and scrolling is chosen in the same call
        // chain, before another frame runs. Even without motion the impression is logged, with
        // "None" as its animation.
        UI.ShowResultsUI(performNewRecordAnimations: false).SetCrossPromoTrayAutoScrolling(scrolls);
        Assert.Equal([motion], game.Wait(3).Column("CP_Results_Tray_Impression", "cp_animation"));
    }

    /// <summary>
    /// The weights stand for none, scroll and bounce, in this order. Forty seeds are tried and the
    /// distinct results sorted by name, so 0, 50, 50 must yield both "Bounce" and "Scroll". The
    /// last row adds up to 70 instead of 100, and then every seed gives "None".
    /// </summary>
    [Theory]
    [InlineData(0, 100, 0, "Scroll")]
    [InlineData(0, 50, 50, "Bounce Scroll")]
    [InlineData(50, 0, 50, "Bounce None")]
    [InlineData(0, 50, 20, "None")]
    public void The_motion_of_the_results_tray_is_drawn_by_weights_that_make_a_hundred(float none, float scroll, float bounce, string drawn)
    {
        using var program = new HeadlessGame();
        var tray = new KDRCrossPromoResultScreenTray { animWeights = [none, scroll, bounce] };
        Assert.Equal(drawn, string.Join(' ', Enumerable.Range(0, 40).Select(seed => $"{tray.GetResultsTrayOpenAnimationType(seed)}").Distinct().Order()));
    }

    [Fact]
    public void A_promotion_in_the_play_menu_counts_under_its_own_addresses_and_leaves_with_the_menu()
    {
        Settings["AppStorePageUrl"] = "https://store.example/app?id={0}";
        Start();
        // The click is sent by clickAction when the button is pressed, while the test sends the
        // impression itself. In the click address [appLanguage] gives way to the language loaded
        // at that time.
        var promo = new KDRCrossPromoPlayMenuButtonPromo("example.app1")
        {
            mainText = "Try Marble Run", clickAction = () => KDRCrossPromoPlayMenuManager.instance!.TrySendZQXClickEvent(),
            zqxClickLinkAndroid = $"{server.Address}/promotion/count/menu/click?language=[appLanguage]",
            zqxImpressionLinkAndroid = $"{server.Address}/promotion/count/menu/seen",
        };
        KDRCrossPromoPlayMenuManager menu = game.Program.Add(new KDRCrossPromoPlayMenuManager { featureSupported = true, currentPromo = promo });

        game.Click("Play").Click("Try Marble Run");
        Assert.True(menu.IsCrossPromoButtonActive(KDRUIManager.currentLayout));
        Assert.Equal([$"?language={KDRLocalization.currentLoadedLanguage}"], Counted("menu/click", 1));
        menu.TrySendZQXImpressionEvent();
        Assert.Single(Counted("menu/seen", 1));
        promo.LaunchAppStorePage();
        Assert.Equal(["https://store.example/app?id=example.app1"], game.Program.Window.OpenedAddresses);

        game.Click("Close");
        Assert.False(menu.IsCrossPromoButtonActive(KDRUIManager.currentLayout));
    }

    [Fact]
    public void A_single_button_on_the_results_leads_to_the_app_it_shows_and_has_the_next_one_next_time()
    {
        // With the results tray switched off, a single button takes its place. It moves on from
        // one results screen to the next: first Marble Run, then Ruby Mine.
        Start(prepare: promotions => promotions.resultsScreenTrayEnabled = false);
        WinAndShowResults();
        game.Click("Marble Run");
        Assert.Equal([$"{server.Address}/promotion/store/1"], game.Program.Window.OpenedAddresses);

        WinAndShowResults();

        Assert.True(game.IsShown("Ruby Mine"));
    }

    [Fact]
    public void A_player_for_whom_promotion_is_muted_gets_no_badge_and_no_button()
    {
        Start();
        Settings["PromotionIsMuted"] = "true";
        Start(daysLater: 4, prepare: promotions => promotions.resultsScreenTrayEnabled = false);
        // The badge is due on the fourth day, so its absence in the next line comes from the
        // muting and not from a campaign that hasn't begun.
        Assert.True(Promotions.ShouldBadgeCrossPromoTray());
        Assert.Null(Badge);

        WinAndShowResults();

        Assert.Null(UI.GetShowingUI<KDRResultsController>()!.Find<KDRCrossPromoButton>());
    }

    [Fact]
    public void A_promotion_that_is_withdrawn_leaves_the_open_tray()
    {
        Start();
        WinAndShowResults();
        Assert.True(game.IsShown("results-tray2"));
        Configuration["validationId"] = "shorter";
        // A JsonNode can have only one parent, and this one already sits in the configuration.
        // Without DeepClone the new array would refuse it with an exception.
        Configuration["resultscreen"]!["promotions"] = new JsonArray(App(1, "resultscreen").DeepClone());

        game.Program.Window.Send(new(InputKind.Minimised));
        // The clock moves on 13 hours while the window is minimised, so the game comes back to a
        // configuration that has aged. The wait below ends when promotion 2 is no longer ready.
        game.Wait(0.2f).Program.Clock.Now += TimeSpan.FromHours(13);
        game.Program.Window.Send(new(InputKind.Restored));
        game.WaitUntil(() => !Promotions.IsCrossPromoAdReady("results-tray2"));

        Assert.Equal((true, false), (game.IsShown("results-tray1"), game.IsShown("results-tray2")));
    }

    [Fact]
    public void Foreign_hosts_get_no_token_and_only_web_addresses_are_opened()
    {
        using var foreign = new StandInServer();
        // Promotion 1 reports its clicks to the foreign server, and its app address is no web
        // address. As the app counts as installed, the click would lead to that address; the store
        // page is opened instead.
        App(1)["zqxClickTracker"] = $"{foreign.Address}/promotion/count/click";
        App(1)["androidAppUrl"] = "mailto:someone@example.org";
        // Switches off the sorting for this promotion, which therefore stays first in the order
        // although its app is installed. Promotion 2, whose store address is a file, is missing
        // from the order altogether.
        App(1)["clientSortWhenInstalled"] = false;
        App(2)["androidStoreUrl"] = "file:///etc/passwd";
        Start(prepare: promotions => promotions.IsAppInstalled = package => package == "example.app1");

        game.Click(MoreGames).Wait(1.5f).Click("tray1").WaitUntil(() => !foreign.Requests.IsEmpty);

        Assert.Equal(["?promotionIds=1,3,4,5,6,7"], Counted("tray/order", 1));
        Assert.Contains("ApplicationToken", server.Requests.Single(request => request.Path.EndsWith("tray/order")).Headers);
        Assert.DoesNotContain("ApplicationToken", Assert.Single(foreign.Requests).Headers);
        Assert.Equal([$"{server.Address}/promotion/store/1"], game.Program.Window.OpenedAddresses);
    }

    [Fact]
    public void A_campaign_marks_the_button_from_the_third_day_until_the_tray_is_opened()
    {
        Start();
        // Just under three days there is no badge, just over three there is one. Opening the tray
        // is remembered across the next Start, so the fourth day brings none.
        Start(daysLater: 2.9);
        Assert.False(Promotions.ShouldBadgeCrossPromoTray());
        Start(daysLater: 3.1);
        Assert.NotNull(Badge);

        game.Click(MoreGames);
        Start(daysLater: 4);

        Assert.False(Promotions.ShouldBadgeCrossPromoTray());
    }
}
