/*
 * Checks what a player sees of the events outside their maps: the cards of the hub, the button on
 * the table, the play menu, the prompts at the start and the book of badges. A Traveller is a
 * player with a travel journey and a holiday, and the tests move his clock, win levels or restart
 * him, then read texts and widgets from the screen. Cards and TableButton reduce the hub and the
 * table to what the tests compare. The expected times hang on the dates below: the journey runs
 * from 5 March to the start of 8 March 2024, the holiday from 3 to 10 March.
 */
using Engine.Desktop;
using Engine.Widgets;
using Game.EventArt;
using Game.Events;
using Game.UI;

namespace Game.Tests.Events;

public sealed class HubTests
{
    /// <summary>
    /// Goes into the player's settings and into the hash of the link, which have to agree for a
    /// restore.
    /// </summary>
    private const string Secret = "0123456789abcde";

    /// <summary>
    /// Monday at ten is 14 hours before the journey begins, and End is the midnight at which it is
    /// over.
    /// </summary>
    private static readonly DateTime Monday = new(2024, 3, 4, 10, 0, 0), End = new(2024, 3, 8);

    [Fact]
    public void The_hub_lists_what_ends_first_then_what_is_completed_then_the_next_event()
    {
        using var player = new Traveller();
        player.Hub.ShowEventsHub(showInstantly: true);
        // The journey ends on the 8th and the holiday on the 10th, so the journey leads. The
        // holiday of 10 March has not begun and therefore has no button.
        Assert.Equal(["travel 03-05 Play Now", "holiday 03-03 Play Now", "holiday 03-10"], Cards(player));

        player.Hub.DismissEventsHub(shouldPlayDismissAnimation: false);
        player.DealLevel(levelsWon: 3).Hub.ShowEventsHub(showInstantly: true);
        Assert.Equal(["travel 03-05 Continue", "holiday 03-03 Play Now", "holiday 03-10"], Cards(player));
        Assert.True(player.IsShown("3/30"));

        // All 30 levels done completes the journey: its card loses the button and drops behind the
        // running holiday, though it still ends sooner.
        player.Journey.SetEventProgress(30);
        player.Hub.ShowEventsHub(showInstantly: true);
        Assert.Equal(["holiday 03-03 Play Now", "travel 03-05", "holiday 03-10"], Cards(player));
    }

    [Fact]
    public void A_coming_event_can_be_played_as_soon_as_it_begins()
    {
        using var player = new Traveller(Monday);
        player.Hub.ShowEventsHub(showInstantly: true);
        Assert.Equal(["holiday 03-03 Play Now", "travel 03-05"], Cards(player));
        // 14 hours are left at ten o'clock, less the moments that the game has already run.
        Assert.True(player.IsShown("Starts in 13h 59m"));

        // The hub stays open across the start, so its cards have to renew themselves. The journey
        // moves up, and the holiday of 10 March takes the place of the coming event.
        player.SetClock(new(2024, 3, 5, 0, 0, 1));
        Assert.Equal(["travel 03-05 Play Now", "holiday 03-03 Play Now", "holiday 03-10"], Cards(player));
    }

    /// <summary>
    /// The picture is 100 wide and green in its left half, so each copy of it gives one stripe.
    /// Tiled over a card of 1600 that makes 1600 / 100 = 16, and a multiplier of 2 halves the tile
    /// to 50 and makes 32. Simple stretches one copy over the whole card.
    /// </summary>
    [Theory]
    [InlineData(ImageMode.Tiled, 1, 16)]
    [InlineData(ImageMode.Tiled, 2, 32)]
    [InlineData(ImageMode.Simple, 1, 1)]
    public void A_journey_chooses_how_its_own_background_fills_its_card(ImageMode mode, float fineness, int stripes)
    {
        // The test reads pixels, so it needs graphics that really draw, if only off the screen.
        using var game = new HeadlessGame(1600, 800, display: new OffscreenGraphics());
        var journey = new KDRTravelEventDefinition(EventThemes.Travel(9), () => 30);
        journey.travelEventAssets.eventHubBackground = new(new(100), new PictureLayer("", new(-25, 0), new Vector2(50, 100)) { Tint = Color.Hex("#00FF00") });
        journey.mapTheme = journey.mapTheme with
        {
            eventHubWidgetTheme = new() { backgroundImageSettings = new() { backgroundImageType = mode, pixelsPerUnitMultiplier = fineness } },
        };
        var card = new KDREventsHubEventCard { Size = new(1600, 776) };
        game.Add(new Canvas { Children = [card] });

        card.Configure(new KDRTravelEventInstance(journey), journey);

        Texture seen = game.RunFrame().Stage.Painter.TakePicture();
        int row = (int)card.ScreenBox.Top - 60, count = 0; // below the card's header
        // Counts the left edges of the stripes: green pixels whose left neighbour is not green.
        for (int x = 1; x < seen.Width; x++) count += IsGreen(x) && !IsGreen(x - 1) ? 1 : 0;
        Assert.Equal(stripes, count);

        // Four bytes make a pixel and the second is its green, which must be at full strength.
        bool IsGreen(int x) => seen.Pixels![(row * seen.Width + x) * 4 + 1] == 255;
    }

    /// <summary>
    /// The button shows the two largest units, or seconds alone below a minute, while the prompt
    /// lists all four after its label. The cases sit on both sides of a minute and an hour. Once
    /// the time is over both say "Ended", without a label.
    /// </summary>
    [Theory]
    [InlineData(59, "59s", "Time left 0d 0h 0m 59s")]
    [InlineData(60, "1m 0s", "Time left 0d 0h 1m 0s")]
    [InlineData(3599, "59m 59s", "Time left 0d 0h 59m 59s")]
    [InlineData(3600, "1h 0m", "Time left 0d 1h 0m 0s")]
    [InlineData(86400, "1d 0h", "Time left 1d 0h 0m 0s")]
    [InlineData(-1, "Ended", "Ended")]
    public void The_time_left_is_short_on_the_button_and_whole_in_a_prompt(int seconds, string onButton, string inPrompt)
    {
        using var player = new Traveller();
        // A negative number of seconds puts the clock past the end.
        player.Program.Clock.Now = new(End.AddSeconds(-seconds));

        Assert.Equal(onButton, player.Hub.GetTimeLeftString(player.Journey, addLabel: false, eventButtonTimer: true));
        Assert.Equal(inPrompt, player.Hub.GetTimeLeftString(player.Journey, addLabel: true, eventButtonTimer: false));
    }

    [Fact]
    public void The_play_menu_names_today_and_the_unfinished_event_that_ends_first()
    {
        using var player = new Traveller();
        player.UI.ShowPlayMenu();
        Assert.True(player.Wait(1).IsShown("Wednesday, 6 March"));
        // From Wednesday at ten to Friday midnight is 1d 14h, less the seconds already played.
        Assert.True(player.IsShown($"{player.JourneyName}: 1d 13h"));
        player.Program.Clock.Now += TimeSpan.FromHours(36);
        Assert.True(player.Wait(1).IsShown($"{player.JourneyName}: 1h 59m"));
        // Back to Wednesday, so that the holiday's time below is counted from the same morning.
        player.Program.Clock.Now -= TimeSpan.FromHours(36);

        // A completed journey is no longer named, although it ends first; the holiday follows with
        // 3d 14h less some seconds.
        player.Journey.SetEventProgress(30);
        player.UI.ShowPlayMenu();
        Assert.True(player.Wait(1).IsShown($"{KDRHolidayEventsManager.instance!.activeEvent!.eventDefinition!.GetEventName().Get()}: 3d 13h"));
    }

    [Fact]
    public void The_play_menu_that_is_open_at_midnight_names_the_new_day_and_the_event_that_has_begun()
    {
        using var player = new Traveller(Monday);
        player.UI.ShowPlayMenu();
        // The menu is not opened again, so both lines have to change while it is showing.
        player.SetClock(Monday.AddDays(1).Date).Wait(1);
        Assert.True(player.IsShown("Tuesday, 5 March") && player.IsShown($"{player.JourneyName}: 2d 23h"));
    }

    [Fact]
    public void A_journey_that_a_flight_westwards_has_put_before_its_start_again_is_not_offered()
    {
        DateTime start = Monday.AddDays(1).Date;
        using var player = new Traveller(Monday);
        // Without this the button would stay hidden from a new player for his first two days, and
        // its times could not be read below.
        player.Hub.RemoveEventSuppression();
        player.SetClock(start.AddHours(1)).Logic.DealNewRandomGame();
        player.Wait(5).Journeys.ShowSagaMap(shouldUnlockNextLevel: false);
        // The clock goes back from one hour after the start to two hours before it, with the
        // journey's map still open.
        player.SetClock(start.AddHours(-2));

        // The map still has its play button, but pressing it leads to the countdown instead of
        // dealing a level.
        Assert.True(player.Click("Play Level 1").IsShown("Starts in 1h 59m"));
        Assert.True(player.Click("Done").IsShown("5d 1h")); // on the table's button: the holiday's time
        player.UI.ShowPlayMenu();
        Assert.True(player.Wait(1).IsShown($"{KDRHolidayEventsManager.instance!.activeEvent!.eventDefinition!.GetEventName().Get()}: 5d 1h"));
        // At the very second of the start the journey counts as running again, and the button
        // returns from the holiday to it.
        player.SetClock(start).UI.DismissAllViewsImmediately();
        Assert.True(player.Wait(1).IsShown("2d 23h"));
    }

    [Fact]
    public void A_new_player_is_left_in_peace_for_two_days_and_then_hears_one_thing_at_each_start()
    {
        using var player = new Traveller(Monday);
        // One minute short of two days: neither prompt nor button.
        player.Restart(Monday.AddDays(2).AddMinutes(-1));
        Assert.Null(player.UI.GetShowingUI<KDREventsPromptController>());
        Assert.False(TableButton(player).ActiveInTree);

        // 27 hours before the end is Wednesday evening, past the two days, and the journey is
        // announced first.
        player.Restart(End.AddHours(-27));
        Assert.True(TableButton(player).ActiveInTree);
        Assert.True(player.IsShown(player.JourneyName));
        // The holiday has to wait for the next start, because one start brings one prompt. The
        // start after that has nothing left to tell.
        Assert.True(player.Restart(End.AddHours(-26)).IsShown("Later")); // the holiday, which is news as well
        Assert.False(player.IsShown(player.JourneyName));
        Assert.Null(player.Restart(End.AddHours(-25)).UI.GetShowingUI<KDREventsPromptController>());
        // Less than a day remains, so the journey may speak up once more.
        Assert.True(player.Restart(End.AddHours(-23)).IsShown("Last day"));

        player.Click("Play Now");
        Assert.Equal(KDRDealBase.Type.TravelEvent, player.Logic.currDeal?.type);
        // Having been reminded and having played, he is not asked again.
        Assert.Null(player.Restart().UI.GetShowingUI<KDREventsPromptController>());
    }

    [Fact]
    public void A_first_start_under_a_clock_far_ahead_hides_the_button_no_longer_than_any_other()
    {
        using var player = new Traveller(Monday.AddYears(1));
        // The clock now stands a year before the first start. The two days are counted from this
        // Monday, not from the later date, or the button would stay away for a year.
        Assert.False(TableButton(player.Restart(Monday)).ActiveInTree);
        Assert.True(TableButton(player.Restart(Monday.AddDays(2))).ActiveInTree);
        Assert.True(TableButton(player.Restart(Monday.AddYears(1))).ActiveInTree);
    }

    [Fact]
    public void The_button_makes_room_for_the_number_of_a_deal()
    {
        using var player = new Traveller();
        player.Hub.RemoveEventSuppression();
        player.DealLevel().Wait(5);
        KDRButton button = TableButton(player);
        float before = button.ScreenBox.Bottom;
        player.Logic.DealNumberedGame(12);
        Assert.True(player.Wait(5).IsShown("Deal 12") && button.ActiveInTree);
        // Screen boxes measure upwards, so a greater bottom means that the button has moved up to
        // clear the label.
        Assert.True(button.ScreenBox.Bottom > before + 10);
    }

    [Fact]
    public void The_button_keeps_away_from_the_hand_and_the_toolbar_and_opens_the_hub()
    {
        using var player = new Traveller();
        player.Hub.RemoveEventSuppression();
        player.DealLevel().Wait(5);
        KDRButton button = TableButton(player);
        // By default the button lies in the left quarter of the window; with right-hand mode off
        // it changes to the right quarter.
        Assert.True(button.ScreenBox.Right < player.Program.Stage.WindowSize.X / 4);

        player.Manager.SetRightHandMode(false);
        Assert.True(button.ScreenBox.Left > player.Program.Stage.WindowSize.X * 3 / 4);

        // Narrow and square windows leave little room at the sides, so here the button has to stay
        // above the toolbar. The last size also sets the height of 800 used for the press below.
        foreach ((int width, int height) in ((int, int)[])[(600, 900), (800, 800)])
        {
            player.Program.Resize(width, height);
            player.Wait(1);
            Assert.True(button.ScreenBox.Bottom > player.UI.UIToScreenSpace(new(player.UI.toolBar.GetHeight())).Y);
        }

        // Press measures from the top and the screen box from the bottom, hence 800 minus the
        // centre. Half a pixel inside the edge proves that the whole button answers.
        player.Program.Press(button.ScreenBox.Left + 0.5f, 800 - button.ScreenBox.Centre.Y).Play(0.2f).Release(); // at the rim
        player.Wait(1).Click("Continue");
        Assert.True(player.Journeys.IsSagaMapActive);
        player.Click("Play Level 1");
        Assert.True(button.ActiveInTree);
    }

    /// <summary>
    /// Two journeys and one holiday give three tiles, whether the bar between them is escaped or
    /// not. A count of zero, one too large for an int, an unknown kind of event or a hash made with
    /// another secret gives none.
    /// </summary>
    [Theory]
    [InlineData("travel:2|holiday:1", Secret, 3)]
    [InlineData("travel:2%7Choliday:1", Secret, 3)]
    [InlineData("travel:0|travel:99999999999|weekly:3", Secret, 0)]
    [InlineData("travel:2", "another secret", 0)]
    public void A_restore_link_gives_badges_back_when_it_is_genuine(string data, string signedWith, int tiles)
    {
        using var player = new Traveller(settings: new() { ["BadgeBookRestoreSecret"] = Secret });

        // The hash covers the unescaped data followed by the secret, so both spellings of the bar
        // share one hash.
        player.Manager.LaunchUrl($"spider://launch?mrst={data}&mrsth={KDRUtil.CalcMD5(Uri.UnescapeDataString(data) + signedWith)}");

        player.Hub.ShowEventsRewardCollection();
        Assert.Equal(tiles, player.Wait(1).Tiles().Count);
    }

    /// <summary>
    /// Up to three badges stand large on a panel; from the fourth on they have normal size and the
    /// book covers the window.
    /// </summary>
    [Theory]
    [InlineData(1, false, KDREventsRewardCollectionRewardBase.LargeScale)]
    [InlineData(3, false, KDREventsRewardCollectionRewardBase.LargeScale)]
    [InlineData(4, true, 1)]
    public void A_few_badges_stand_large_on_a_panel(int badges, bool fillsWindow, float scale)
    {
        using var player = new Traveller();
        player.Hub.AttemptRewardCollectionRestore("travel", badges);

        player.Hub.ShowEventsRewardCollection();

        // The tuple is evaluated from left to right, so the wait is over before the first tile's
        // scale is read.
        Assert.Equal((badges, scale), (player.Wait(1).Tiles().Count, player.Tiles()[0].badgeWidget.Scale));
        Assert.Equal(fillsWindow, player.UI.GetShowingUI<KDREventsRewardCollectionController>()!.currentlyDisplayedElement.isCovering);
    }

    [Fact]
    public void A_restored_running_journey_has_one_tile_with_the_higher_badge_also_after_its_end()
    {
        using var player = new Traveller().DealLevel(levelsWon: 10);
        // The restored badge falls on the running journey, which already has one from the ten won
        // levels. Single below demands that the two share a tile.
        player.Hub.AttemptRewardCollectionRestore("travel", 1);

        foreach (DateTime now in (DateTime[])[Traveller.Wednesday, End.AddHours(1)])
        {
            player.SetClock(now).Hub.ShowEventsRewardCollection();
            Assert.Equal("parts/frame-5", Assert.Single(player.Wait(1).Tiles()).badgeWidget.badgeBorderImage!.Picture!.Layers[0].Art);
        }
    }

    [Fact]
    public void The_book_has_a_page_for_each_year_with_the_newest_badge_first()
    {
        using var player = new Traveller();
        player.Hub.AttemptRewardCollectionRestore("travel", 1000); // stops at the first journey there was
        KDREventsRewardCollectionElements book = player.Hub.ShowEventsRewardCollection().currentlyDisplayedElement;

        // The journeys begin on Tuesdays, and from 2 January to 5 March 2024 there are ten of
        // them.
        Assert.Equal(10, player.Wait(1).Tiles().Count);
        Assert.Equal((true, false), (book.rewardPageLeftArrowButton.Interactable, book.rewardPageRightArrowButton.Interactable));

        // The page needs time to turn, hence the longer wait before the dates are read.
        book.rewardPageLeftArrowButton.Clicked!();
        List<string> dates = [.. player.Wait(2).Tiles().Select(tile => tile.dateText.Text)];
        // 52 Tuesdays back from 26 December end on 3 January 2023. With the left arrow then off,
        // 2023 is the first page.
        Assert.Equal(Enumerable.Range(0, 52).Select(week => $"{new DateTime(2023, 12, 26).AddDays(-7 * week):d MMM}"), dates);
        Assert.Equal((false, true), (book.rewardPageLeftArrowButton.Interactable, book.rewardPageRightArrowButton.Interactable));
    }

    [Fact]
    public void At_New_Year_the_book_opens_on_the_badge_that_is_still_to_be_seen_and_then_on_the_newest()
    {
        using var player = new Traveller(new(2026, 12, 30, 10, 0, 0));
        EarnBadge();
        // The journey began in December and is over, yet the book opens on its year and not on the
        // empty 2027, with the badge marked as new.
        Assert.Equal([(2026, true)], OpenBook(new(2027, 1, 1, 12, 0, 0)));
        // Seeing the badge once has removed the mark, but 2026 still holds the newest badge.
        Assert.Equal([(2026, false)], OpenBook(new(2027, 1, 5, 12, 0, 0)));
        EarnBadge();
        Assert.Equal([(2027, true)], OpenBook(new(2027, 1, 6, 12, 0, 0)));

        // Wins ten levels in the journey of the moment and sets the mark by hand, as no map is
        // opened to do it.
        void EarnBadge()
        {
            player.DealLevel(levelsWon: 10);
            player.Journey.Badges.SetNewlyEarned(true);
        }

        // the year of each tile, and whether it is marked as new
        (int, bool)[] OpenBook(DateTime now)
        {
            player.SetClock(now).UI.DismissAllViewsImmediately();
            player.Hub.ShowEventsRewardCollection();
            (int, bool)[] tiles = [.. player.Wait(1).Tiles().Select(tile => (int.Parse(tile.badgeWidget.yearLabel.Text), tile.badgeWidget.newlyEarnedIndicator.Active))];
            // Closes the book, so that the next call opens it afresh and picks its page again.
            player.Click("Done");
            return tiles;
        }
    }

    [Fact]
    public void A_link_waits_for_the_table_before_it_opens_the_hub()
    {
        using var player = new Traveller();
        player.UI.ShowSettingsMenu();
        player.Manager.OnDeepLinkActivated("spider://launch?events");
        Assert.Null(player.Wait(1).UI.GetShowingUI<KDREventsHubController>());

        // Closing the settings is enough: the link was kept and now opens the hub.
        Assert.NotNull(player.Click("Done").UI.GetShowingUI<KDREventsHubController>());
    }

    /// <summary>
    /// Looked up anew for a restarted player, since a button found earlier may belong to the game
    /// before.
    /// </summary>
    private static KDRButton TableButton(Traveller player) => player.Hub.eventsPlayfieldButton!.currentlyDisplayedElement.playfieldButton;

    /// <summary>
    /// Writes a card as kind, start date and, if its button is active, the caption, such as "travel
    /// 03-05 Continue". An instance that is not a journey counts as a holiday.
    /// </summary>
    private static string[] Cards(Traveller player) =>
    [
        .. player.Shown<KDREventsHubEventCard>().Select(card =>
            $"{(card.currentEventInstance is KDRTravelEventInstance ? "travel" : "holiday")} {card.currentEventInstance!.GetEventStartTime():MM-dd}"
            + (card.playButton.Active ? $" {card.playButton.Text}" : "")),
    ];
}
