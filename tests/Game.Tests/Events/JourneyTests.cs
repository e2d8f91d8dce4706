/*
 * Plays the three-day journey from outside: each test builds a Traveller, which runs the real
 * program over files in memory, and drives it by clicks, by calls to the managers or by moving the
 * clock. Unless a test gives another time, the clock starts on Wednesday, 6 March 2024, inside a
 * journey that runs from the 5th to the 8th. DealLevel sets the progress and deals, WinLevel plays
 * the stored solution until the last run has landed, and WatchTheShow goes on from there, so they
 * are called in that order. Restart puts a new program over the same files, so objects fetched
 * before it belong to the old program, while the Traveller's properties lead to the new one.
 */
using Game.Ads;
using Game.Events;
using Game.Goals;
using Game.LevelMap;
using static Game.Events.KDRTravelEventBadgeStatus;

namespace Game.Tests.Events;

public sealed class JourneyTests
{
    /// <summary>
    /// Midnight at which the journey of Traveller.Wednesday ends: Tuesday the 5th plus three days.
    /// Tests add a second or more to be past it.
    /// </summary>
    private static readonly DateTime Friday = new(2024, 3, 8);

    /// <summary>
    /// The end is exclusive: at 23:59 on Thursday the journey of the 5th still runs, at midnight on
    /// Friday none does. The next one is a week after the last start, and late on Monday it is only
    /// an hour away.
    /// </summary>
    [Theory]
    [InlineData("2024-01-02 00:00:01", 53, "2024-01-02", "2024-01-09")] // the week of the Sunday before, in the old year
    [InlineData("2024-03-07 23:59:00", 9, "2024-03-05", "2024-03-12")]
    [InlineData("2024-03-08 00:00:00", null, null, "2024-03-12")]
    [InlineData("2024-03-04 23:00:00", null, null, "2024-03-05")]
    public void A_journey_runs_from_Tuesday_for_three_days(string now, int? id, string? start, string next)
    {
        using var player = new Traveller(DateTime.Parse(now));
        KDRTravelEventInstance? running = player.Journeys.activeEvent;

        Assert.Equal(id, running?.eventDefinitionId);
        Assert.Equal(start, running?.startTime.ToString("yyyy-MM-dd"));
        // Without a running journey both sides are null and equal, so this holds for the last two
        // rows as well.
        Assert.Equal(running?.startTime.AddDays(3), running?.endTime);
        Assert.Equal(DateTime.Parse(next), player.Journeys.upcomingEvent!.startTime);
    }

    [Fact]
    public void A_whole_journey_is_played_from_the_play_menu_to_the_last_badge()
    {
        using var player = new Traveller();
        player.UI.ShowPlayMenu();
        player.Wait(1).Click("Events").Click("Badges");
        Assert.Empty(player.Tiles()); // the book that was built empty must show what is earned later
        player.Click("Done").Click("Play Now");

        List<KDRTravelEventBadgeStatus> badges = [];
        for (int level = 1; level <= 30; level++)
        {
            // Play Now has dealt the first level already; from the second on, the button that
            // follows the show names the level.
            if (level > 1) player.Click($"Play Level {level}");
            // WinLevel checks the solution against the cards on the table, so dealing must be over
            // before it is called.
            player.WaitUntil(() => player.Logic.gameState == KDRGameLogic.State.Normal);
            Assert.Equal(KDRDealBase.Type.TravelEvent, player.Logic.currDeal!.type);
            player.WinLevel().WatchTheShow();
            badges.Add(player.Journey.rewardsStatus.badgeStatus);
        }

        // A badge comes with every tenth level and is counted after that level's show: levels 1 to
        // 9 give none, 10 to 19 the first, 20 to 29 the second, and 30 the third.
        Assert.Equal([.. Enumerable.Repeat(NONE, 9), .. Enumerable.Repeat(FirstBadge, 10), .. Enumerable.Repeat(SecondBadge, 10), ThirdBadge], badges);
        // No click leads here: the last show ends in the open badge book. The three badges of one
        // journey share a single tile.
        KDREventsRewardCollectionBadgeReward tile = Assert.Single(player.Tiles());
        Assert.Equal(player.JourneyName, tile.eventNameText.Text);
        Assert.True(tile.badgeWidget.newlyEarnedIndicator.Active);
        Assert.True(player.Click("Done").IsShown("Completed"));
        // Having been seen once, the badge has lost its mark when the book is opened again.
        Assert.False(Assert.Single(player.Click("Badges").Tiles()).badgeWidget.newlyEarnedIndicator.Active);
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void A_restart_goes_on_with_the_level_as_it_lay_even_when_the_list_has_it_no_more()
    {
        using var player = new Traveller().DealLevel(levelsWon: 4);
        // Must be read before the first move, because MovesLeft checks the solution from the
        // level's starting cards.
        List<SpiderMove> moves = player.MovesLeft();
        string cards = player.Play(moves[..12]).Wait(2).Cards();
        int begun = player.Journeys.currentDealObjective!.dealNumber;
        KDRTravelEventDealObjective other = player.Journeys.travelEventObjectives[0].objectives.Find(level => level.dealNumber != begun)!;

        // From this start on the list holds only the other level, so the cards can come back only
        // from what was saved of the game.
        Assert.Equal(cards, player.ReplaceLevels(other).Restart().Cards());
        Assert.True(player.IsShown("Solve this deal"));
        // Moves name columns and a number of cards, not card objects, so those worked out before
        // the restart still fit the new program's table.
        player.Play(moves[12..]).WaitUntil(() => !player.Logic.IsGameInProgress());

        // Four levels were set and one is won. The win must be saved by the time the last run
        // lands, since this restart cuts off the show.
        Assert.Equal(5, player.Restart().Journeys.LevelsWon); // left in the middle of the show
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void A_level_is_tried_once_more_and_then_changed()
    {
        using var player = new Traveller().DealLevel();
        (string cards, KDRTravelEventDealObjective? first) = (player.Cards(), player.Journeys.currentDealObjective);

        // The first replay brings back the same level and the same cards; the second, further
        // down, exchanges the level for another.
        player.Play(player.MovesLeft()[..5]).Logic.DealReplay();
        Assert.Equal(cards, player.Wait(4).Cards());
        Assert.Same(first, player.Journeys.currentDealObjective);

        player.Logic.DealReplay();
        Assert.NotSame(first, player.Wait(4).Journeys.currentDealObjective);
        // Neither replay counts as a win, so the progress goes from 0 to 1 only here.
        Assert.Equal(1, player.WinLevel().Journeys.LevelsWon);
    }

    [Fact]
    public void A_stuck_player_may_undo_then_retry_and_then_gets_a_new_deal()
    {
        using var player = new Traveller().DealLevel(levelsWon: 1);
        (string cards, List<SpiderMove> moves) = (player.Cards(), player.MovesLeft());
        KDRTravelEventDealObjective? first = player.Journeys.currentDealObjective;

        // The order of the answers matters, as the retry is spent before the new deal is asked
        // for. The first two both end on the starting cards, which is why one list of moves serves
        // all three calls.
        Assert.Equal(cards, AnswerWhenStuck(LocKey.KDR.GAME_OVER_NO, movesMade: 1).Cards());
        Assert.Equal(cards, AnswerWhenStuck(LocKey.KDR.RETRY, movesMade: 3).Cards());
        Assert.NotSame(first, AnswerWhenStuck(LocKey.KDR.NEW_DEAL, movesMade: 1).Journeys.currentDealObjective);

        Traveller AnswerWhenStuck(LocKey.KDR answer, int movesMade)
        {
            // The message is asked for directly, because moves from a winning solution would not
            // leave the player stuck.
            player.Play(moves[..movesMade]).Logic.ShowOutOfMovesMessageWithGameOverYesAction(onGameOver: null);
            return player.Wait(1.2f).Click(KDRLocalization.Get(answer)).Wait(4);
        }
    }

    [Fact]
    public void A_won_level_begins_its_show_without_the_objective()
    {
        using var player = new Traveller().DealLevel(levelsWon: 1).WinLevel();

        // WinLevel stops as soon as the game is no longer in progress, so the queue is still at
        // its first sequence here.
        Assert.True(player.Logic.IsDoingWinningSequence());
        Assert.IsNotType<KDRObjectiveAchievedSequence>(player.Logic.winningSequencesQueue.currWinningSequence);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_blocker_opens_after_a_day_or_a_video(bool watchesVideo)
    {
        // Interpolating a bool gives "True" or "False", while the settings are written in small
        // letters. Without advertising, waiting is the only way past the blocker.
        using var player = new Traveller(settings: new() { ["AdvertisingEnabled"] = $"{watchesVideo}".ToLowerInvariant() });
        // A distance of 4 puts the blockers before levels 5 and 9. Three levels set as won and one
        // played bring the player to the first of them.
        player.Journeys.defaultBlockerDefinition.blockerLevelsDistance = 4;
        player.Journeys.ShowSagaMap(shouldUnlockNextLevel: false);
        // With advertising on, an interstitial could otherwise come between the won level and the
        // map.
        player.Logic.SetDontShowNextInterstitial();
        player.Wait(1).DealLevel(levelsWon: 3).WinLevel().WatchTheShow();
        // The wait is a full day, but more than a second of it has gone by now, so the text has
        // fallen from 24 hours to 23h 59m. A no-break space stands between the two parts.
        Assert.Equal((watchesVideo, !watchesVideo), (player.Wait(1).IsShown("Unlock Now"), player.IsShown("The next levels open in 23h\u00A059m.")));

        // The reward for the video deals level 5 by itself, whereas after the wait the player has
        // to click its button.
        if (watchesVideo) player.Click("Unlock Now").Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward");
        else
        {
            // An hour before the day is over the level is still closed. An hour after it, on
            // Thursday at 11:00, it is open and the journey still runs.
            Assert.False(player.Click("Close").SetClock(Traveller.Wednesday.AddHours(23)).IsShown("Play Level 5"));
            player.SetClock(Traveller.Wednesday.AddHours(25)).Click("Play Level 5");
        }

        player.WaitUntil(player.Logic.IsGameInProgress);
        Assert.Equal(9, player.Journeys.sagaMapWorldSpaceController.GetBlockerLevel());
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void Players_of_more_suits_get_two_and_keep_their_level()
    {
        using var player = new Traveller();
        // Four suits are wished for, but a journey's level has two at most.
        player.Manager.gameSettings.numSuitsOptionDesired = 4;
        string cards = player.DealLevel().Cards();
        Assert.Equal(2, player.Logic.currDeal!.numSuits);

        // A random game in between must not use up the level: dealing the journey's next game
        // gives the same cards until they are won.
        player.Logic.DealNewRandomGame();
        Assert.Equal(cards, player.Wait(4).DealLevel().Cards());
        Assert.Equal(1, player.WinLevel().Journeys.LevelsWon);
    }

    [Fact]
    public void A_journey_may_bring_its_own_road_ground_frame_and_tune()
    {
        using var player = new Traveller();
        (Color road, Color frame) = (Color.Hex("#112233"), Color.Hex("#445566"));
        KDRTravelEventDefinition journey = player.Journey.eventDefinition!;
        var tune = new KDRTravelEventMapTheme.MusicTrack(new("music/evening.ogg"), volume: 0.5f);
        // The with expression changes a copy, so the theme object the definition held before stays
        // as it was. It is set before the map opens, because the map's configuration is read from
        // it afterwards.
        journey.mapTheme = journey.mapTheme with
        {
            pathSegmentBaseColor = road,
            mapBackgroundBaseColor = road,
            mapBackgroundColor = frame,
            musicTrack = tune,
            eventHubWidgetTheme = new() { headerColor = frame },
        };

        player.Journeys.ShowSagaMap(shouldUnlockNextLevel: false);

        var map = (KDRTravelEventsSagaMapConfigData)player.Journeys.sagaMapWorldSpaceController.sagaMapConfigData!;
        Assert.Equal((road, road), (map.mapPathConfigData.pathBaseColor, map.backgroundBaseColor));
        // The frame colour arrives by two ways: the map's header takes it from mapBackgroundColor,
        // the hub's from eventHubWidgetTheme.
        Assert.Equal((frame, frame), (journey.GetMapScreenTheme().headerColor, journey.GetEventHubTheme().headerColor));
        Assert.Same(tune, player.Journeys.GetMapThemeMusic());
    }

    [Fact]
    public void A_journey_is_not_announced_while_the_clock_stands_before_its_start()
    {
        using Traveller player = new Traveller().Wait(1);

        // Three days back is Sunday the 3rd, before the start on Tuesday. The refused attempt must
        // not use up the announcement, which the next line still gets.
        Assert.False(player.SetClock(Traveller.Wednesday.AddDays(-3)).Journeys.AttemptToShowNewEventPrompt());
        Assert.True(player.SetClock(Traveller.Wednesday).Journeys.AttemptToShowNewEventPrompt());
    }

    [Fact]
    public void Of_two_events_that_end_in_one_long_sleep_the_second_is_told_of_at_the_next_start()
    {
        using Traveller player = new Traveller().DealLevel();
        // DealLevel has begun only the journey, so the holiday event is marked by hand as one the
        // player has tried.
        KDRHolidayEventsManager.instance!.activeEvent!.MarkEventAttempted();

        // One jump to 20 March passes the end of both events, yet only one prompt may open; the
        // other waits for the next start.
        player.SetClock(Traveller.Wednesday.AddDays(14));
        Assert.IsType<KDRHolidayEventInstance>(Assert.Single(player.Shown<KDREventsPromptController>()).eventInstance);
        player.Restart();
        Assert.Equal(player.Journeys.expiredEvent, Assert.Single(player.Shown<KDREventsPromptController>()).eventInstance);
    }

    [Fact]
    public void An_event_that_ends_while_the_last_cards_of_another_game_fly_lays_no_prompt_over_its_show()
    {
        using Traveller player = new Traveller().DealLevel();
        KDRHolidayEventsManager.instance!.activeEvent!.MarkEventAttempted();
        List<SpiderMove> moves = player.MovesLeft();
        // Play waits after each move until the table is unlocked. The winning move is made without
        // that wait, so its cards are still on their way when the clock jumps.
        player.Play(moves[..^1]).Logic.Make(moves[^1]);
        Assert.True(player.Logic.IsWaitingOnAnimationForGameWon());

        player.Program.Clock.Now = new(Traveller.Wednesday.AddDays(7));
        // A single long frame lets the cards land and the event run out together, and the show
        // must win over the prompt.
        player.Program.RunFrame(2);
        Assert.Empty(player.Shown<KDREventsPromptController>());
        Assert.True(player.Logic.IsDoingWinningSequence());
        Assert.IsType<KDRHolidayEventInstance>(Assert.Single(player.Restart().Shown<KDREventsPromptController>()).eventInstance);
        // Closing the holiday's prompt brings up no second one in this start, although the journey
        // has run out too.
        player.Program.Press(Key.Escape);
        Assert.Empty(player.Wait(1).Shown<KDREventsPromptController>());
    }

    [Fact]
    public void A_journey_that_ends_without_a_word_leaves_the_play_menu_on_an_empty_table()
    {
        using Traveller player = new Traveller().Wait(1);
        // With no deal on the table there is no game to return to when the hub closes, and with no
        // level begun the journey's end is not announced.
        player.Logic.ClearCurrDeal();
        player.Hub.ShowEventsHub(showInstantly: true);

        Assert.True(player.SetClock(Friday.AddSeconds(1)).Wait(1).IsShown("New Deal"));
    }

    [Fact]
    public void The_end_of_the_journey_takes_its_level_from_the_table_and_leads_to_the_hub()
    {
        using var player = new Traveller().DealLevel(levelsWon: 12);
        const string Over = "This journey is over. A new one begins every Tuesday.";
        // Read while the journey still runs, because JourneyName goes through activeEvent, which
        // is null after the end.
        string name = player.JourneyName;

        player.SetClock(Friday.AddSeconds(1)).Wait(1);
        Assert.False(player.Logic.IsGameInProgress());
        Assert.True(player.IsShown(Over));

        player.Click("Show Me").Click("Badges");
        Assert.Equal(name, Assert.Single(player.Tiles()).eventNameText.Text);
        // The end is told once; the next start is silent about it.
        Assert.False(player.Restart().IsShown(Over));
    }

    [Fact]
    public void Whoever_hears_of_the_end_in_the_middle_of_another_game_plays_on()
    {
        using var player = new Traveller().DealLevel();
        // A random game is no level of the journey, so the journey's end must leave it on the
        // table.
        player.Logic.DealNewRandomGame();

        player.WaitUntil(player.Logic.CanCardsBeTouchedRightNow).SetClock(Friday.AddSeconds(1)).Wait(1).Click("Not Now");
        Assert.False(player.UI.IsViewDisplayed());
    }

    [Fact]
    public void A_last_level_that_is_won_as_the_journey_runs_out_counts_and_leads_to_the_play_menu()
    {
        using var player = new Traveller().DealLevel(levelsWon: 29).WinLevel();
        Assert.True(player.Logic.IsDoingWinningSequence());

        // Sets the clock without running a frame, so that the end falls into the show of the
        // thirtieth level. That win still completes the journey in the archive.
        player.Program.Clock.Now = new(Friday.AddSeconds(1));
        player.WatchTheShow();

        Assert.Null(player.Journeys.activeEvent);
        Assert.True(player.UI.IsViewDisplayed(player.UI.playMenu));
        Assert.Equal(1, player.Journeys.eventArchiveCollection.GetTotalNumCompletedEvents());
    }

    [Fact]
    public void A_clock_that_is_set_back_brings_no_journey_back()
    {
        using var player = new Traveller().DealLevel(levelsWon: 3);
        // The first program has to see the journey end before the clock goes back. The next start
        // then offers the 12th, not the week that is over, and keeps the three won levels.
        player.SetClock(Friday.AddHours(1)).Restart(Traveller.Wednesday);

        Assert.Null(player.Journeys.activeEvent);
        Assert.Equal(new DateTime(2024, 3, 12), player.Journeys.upcomingEvent!.startTime);
        Assert.Equal(3, player.Journeys.GetNumDealsCompleted());
    }

    /// <summary>
    /// travel_events_enabled spares a player who has won levels, while travelEvents stops the
    /// journey for him too.
    /// </summary>
    [Theory]
    [InlineData("travel_events_enabled", 0, false)]
    [InlineData("travel_events_enabled", 12, true)] // who has begun may finish
    [InlineData("travelEvents", 12, false)]
    public void The_makers_can_switch_journeys_off_and_badges_stay(string setting, int levelsWon, bool staysOn)
    {
        using var player = new Traveller();
        if (levelsWon > 0) player.DealLevel(levelsWon);
        Dictionary<string, string> off = new() { [setting] = "false" };

        player.Restart(settings: off).Restart(settings: off); // the first start learns of it

        Assert.Equal(staysOn, KDRTravelEventsManager.IsFeatureAvailable());
        Assert.Equal(staysOn, player.Hub.GetActiveEvents().Exists(running => running is KDRTravelEventInstance));
        player.Hub.ShowEventsRewardCollection();
        // Whole division gives the tiles only for these rows: 12 levels make one badge and 0 make
        // none. More badges of the same journey would still share one tile.
        Assert.Equal(levelsWon / 10, player.Wait(1).Tiles().Count);
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void A_level_and_the_button_beside_it_allocate_nothing_while_the_player_thinks()
    {
        using var player = new Traveller();
        player.Hub.RemoveEventSuppression();
        player.DealLevel(levelsWon: 1).Wait(15); // until the toasts have gone
        // Made before the measurement, as are the things the fifteen seconds of play set up, so
        // that only the updates themselves are counted.
        var frame = new KDRTimeVals(0.02f, 0.02f);

        // The counter belongs to this thread, so the updates are called directly and in line. A
        // single byte allocated in any of the 200 rounds makes the two readings differ.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
        {
            player.UI.DoUpdate(frame);
            player.Journeys.DoUpdate(frame);
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
