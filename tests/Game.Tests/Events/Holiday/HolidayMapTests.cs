/*
 * Plays a holiday event in a game without a window and checks its saga map: how many levels it
 * has, how badges, decoration cards and colours look, and where a gate stops the player. A test
 * first prepares settings, clock or theme, then opens the map or deals a level, because the map's
 * config data is read only after that. Remote turns a line of text into the settings given to the
 * game, and StoneGate swaps in a holiday manager with its own gate picture. Time moves only by
 * Wait, Until and assignments to Now, so the expected countdowns follow from the steps before
 * them.
 */
using Game.Ads;
using Game.EventArt;
using Game.Events;
using Game.LevelMap;

namespace Game.Tests.Events;

public class HolidayMapTests
{
    /// <summary>
    /// A complete set of values for 30 levels, with the last badge on level 30. Cases append pairs
    /// to it, and a repeated key replaces the earlier one, since Remote writes through the indexer.
    /// </summary>
    private const string ShortMap = "number_of_nodes=30 badge_2_level=10 badge_3_level=15 badge_4_level=25 badge_5_level=30 "
        + "decoration_2_level=12 decoration_3_level=18 decoration_4_level=22 decoration_5_level=28";

    /// <summary>
    /// One bad value throws out the whole set, and the event falls back to 50 levels without a
    /// blocker (-1). Moving decoration 2 to level 15 puts it on badge 3, moving badge 3 to level 10
    /// puts it on badge 2, and a blocker distance without its two exclude values is refused as
    /// well.
    /// </summary>
    [Theory]
    [InlineData(ShortMap, 30, -1)]
    [InlineData(ShortMap + " decoration_2_level=15", 50, -1)]
    [InlineData(ShortMap + " badge_3_level=10", 50, -1)]
    [InlineData("number_of_nodes=60", 50, -1)]
    [InlineData(ShortMap + " blocker_level_distance=10", 50, -1)]
    [InlineData(ShortMap + " blocker_level_distance=10 blocker_exclude_start_level=1 blocker_exclude_end_level=2", 30, 10)]
    [InlineData(ShortMap + " blocker_level_distance=9 blocker_exclude_start_level=1 blocker_exclude_end_level=2", 50, -1)]
    public void Remote_values_hold_all_or_not_at_all_and_stay_with_their_event(string values, int levels, int blockerDistance)
    {
        Dictionary<string, string> settings = Remote(values);
        using var game = new HolidayGame(settings: settings);
        // A week later another holiday runs, one that begins while the remote values are there.
        game.Now = HolidayGame.Wednesday.AddDays(7);
        game.Wait(2);
        // With the settings emptied before the restart, a result of 30 levels can only come from
        // what was kept with the event.
        settings.Clear();

        KDRHolidayEventInstance running = game.Restart().Holidays.activeEvent!;
        Assert.Equal((levels, levels, blockerDistance), (running.numberOfNodes, running.badgeLevels[^1], running.blockerDefinition.blockerLevelsDistance));
    }

    [Fact]
    public void A_holiday_with_a_grey_badge_shows_it_on_the_first_two_badge_levels()
    {
        using var game = new HolidayGame();
        var holiday = (KDRHolidayEventDefinition)game.Holidays.activeEvent!.eventDefinition!;
        // The chained assignment keeps the very object that the assets hold, so that
        // ReferenceEquals can recognise it on the map below.
        EventPicture grey = holiday.holidayEventAssets.grayscaleBadgeSprite = holiday.theme.LockedBadgeFace();

        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);

        KDREventsHubSagaMapConfigData map = game.Holidays.sagaMapWorldSpaceController.sagaMapConfigData!;
        Assert.Equal([true, true, false, false, false],
            game.Holidays.GetBadgeLevelsForCurrentEvent().Select(level => ReferenceEquals(grey, map.badgeNodeLevelConfigData[level].badgeSprite)));
    }

    [Fact]
    public void A_holiday_may_bring_its_own_colours_and_a_kind_of_event_its_own_gate()
    {
        using var game = new HolidayGame(variant: new StoneGate());
        var holiday = (KDRHolidayEventDefinition)game.Holidays.activeEvent!.eventDefinition!;
        // The theme is replaced by a changed copy, which has to happen before the map is opened
        // and its path colour is read.
        holiday.mapTheme = holiday.mapTheme with { mapPathColor = Color.Hex("#112233"), mapBackgroundColor = Color.Hex("#445566") };

        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        game.Holidays.ShowEventSagaMapBlockerPopup(11);

        Assert.Equal(Color.Hex("#112233"), game.Holidays.sagaMapWorldSpaceController.sagaMapConfigData!.mapPathConfigData.pathBaseColor);
        Assert.Equal(Color.Hex("#445566"), holiday.GetMapScreenTheme().headerColor);
        List<EventImage> pictures = [];
        game.Program.Stage.Root.Find<KDREventsPromptElements>()!.FindAll(pictures);
        // The path comes from the override in StoneGate. An image without a picture is passed over
        // by the null check.
        Assert.Contains(pictures, image => image.Picture?.Layers[0].Art == "parts/web");
    }

    [Fact]
    public void An_invitation_shows_its_whole_picture_in_any_window()
    {
        using var game = new HolidayGame();
        // Marks the start of the event as not yet announced, so that the prompt has something to
        // show.
        game.Holidays.activeEvent!.hasSeenEventStartedPopup = false;
        Assert.True(game.Holidays.AttemptToShowNewEventPrompt());
        List<EventImage> pictures = [];
        game.Program.Stage.Root.Find<KDREventsPromptElements>()!.FindAll(pictures);
        // Single fails on no scenery as well as on two, so the ratio below is measured on the one
        // banner.
        EventImage banner = pictures.Single(image => image.Picture is { IsScenery: true });
        foreach ((int width, int height) in new[] { (1280, 800), (640, 480), (480, 640) })
        {
            game.Program.Resize(width, height);
            // Equal ratios mean that the picture is neither cropped nor stretched, in windows from
            // 1.6 down to 0.75 times as wide as high.
            Assert.Equal(banner.Picture!.Size.X / banner.Picture.Size.Y, banner.Width / banner.Height, 0.01f);
        }
    }

    [Fact]
    public void The_card_of_a_level_is_the_one_on_the_map()
    {
        using var game = new HolidayGame();
        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        var cards = ((KDRHolidayEventsSagaMapConfigData)game.Holidays.sagaMapWorldSpaceController.sagaMapConfigData!).decorationNodeLevelConfigData;

        Assert.Equal(5, cards.Count);
        // For a level without a card both sides are null, so this also proves that the other 45
        // levels have no decoration.
        Assert.All(Enumerable.Range(1, 50), level =>
            Assert.Equal(cards.GetValueOrDefault(level)?.cardFrontSprite.Layers, game.Holidays.GetDecorationSpriteByLevel(level)?.Layers));
        // With five decorations the indexes run from 0 to 4; 5 gives null and leaves one logged
        // error.
        Assert.Null(new KDRHolidayEventAssets(EventThemes.Holiday(1)).GetRevealedDecorationByIndex(5));
        Assert.Contains("Sprite at index 5", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_blocker_stops_the_player_until_he_has_watched_a_video()
    {
        Dictionary<string, string> settings = Remote("blocker_level_distance=10 blocker_exclude_start_level=1 blocker_exclude_end_level=2");
        using var game = new HolidayGame(settings: settings);
        game.Now = HolidayGame.Wednesday.AddDays(7);
        // Nine levels are done, so the one dealt next is level 10, the last before the gate at
        // level 11. The progress is set before the restart and has to survive it.
        game.Wait(2).Holidays.activeEvent!.SetEventProgress(9);
        game.Restart().DealLevel().Play().SitOutTheShow();
        Assert.True(game.Wait(1).IsShown("The next levels open in 23h\u00A059m."));

        // The game reads this same dictionary, so the change reaches it after the restart. Without
        // the entry the gate offers only its countdown.
        settings["AdvertisingEnabled"] = "true";
        game.Restart().Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        // A skipped video earns nothing: the gate stays shut and no level is dealt.
        game.Click("Unlock Levels").Click("Skip Video");
        Assert.True(game.IsShown("No reward this time"));
        Assert.False(game.Logic.IsGameInProgress());

        // The reward can be collected only once the video has run its full length.
        game.Click("Close").Click("Unlock Levels").Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward");
        game.Until(game.Logic.CanCardsBeTouchedRightNow);
        // Objectives count from 0, so after ten won levels objective 10 is level 11.
        Assert.Equal(game.Holidays.levels.GetDealObjective(10)!.dealNumber, game.Logic.currDeal!.gameId);
    }

    [Fact]
    public void A_level_whose_time_has_come_is_free_although_nobody_has_looked_at_the_map()
    {
        using var game = new HolidayGame(settings: Remote("blocker_level_distance=10 blocker_exclude_start_level=1 blocker_exclude_end_level=2"));
        game.Now = HolidayGame.Wednesday.AddDays(7);
        game.Wait(2).Holidays.activeEvent!.SetEventProgress(9);
        game.Restart().DealLevel().Play().SitOutTheShow().Click("Close").UI.DismissAllViewsImmediately();

        // Asks for the next level directly, without opening the map, so the gate has to check its
        // time by itself.
        game.Holidays.PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
        Assert.Equal((true, false), (game.Wait(1).IsShown("The next levels open in 23h\u00A059m."), game.IsShown("No video right now")));
        // 23.5 of the 24 hours pass, and the few seconds played since the gate closed turn the
        // remaining 30 minutes into 29m 50s.
        game.Click("Close").Now += TimeSpan.FromHours(23.5);
        game.Wait(1).Holidays.PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
        Assert.True(game.Wait(1).IsShown("The next levels open in 29m\u00A050s."));

        // Now 24.5 hours have gone by, so the same call deals level 11 instead of showing the
        // gate.
        game.Click("Close").Now += TimeSpan.FromHours(1);
        game.Wait(1).Holidays.PlayNextLevelOnSagaMap(playFromBlockerPrompt: false);
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Play().SitOutTheShow();

        Assert.True(game.Wait(2).IsShown("Play Level 12"));
        // With level 11 won, the next gate stands a distance of 10 further on, at level 21.
        Assert.Equal(21, game.Holidays.sagaMapWorldSpaceController.GetBlockerLevel());
    }

    [Fact]
    public void A_badge_has_its_look_on_the_map_and_in_the_book_and_the_first_stands_in_for_a_missing_one()
    {
        using var game = new HolidayGame();
        Color tint = Color.Hex("#336699");
        List<BadgeLook> looks = game.Holidays.sagaMapBadgeNodeConfig.sagaMapBadgeConfigs;
        // The look is copied and put back into the manager's own list, before the map is opened
        // and builds its nodes from it.
        looks[1] = looks[1] with { badgeColor = tint, shouldRecolorBorder = true };
        // Takes away the look of the fourth badge, whose level is 40.
        looks.RemoveAt(3);
        KDRHolidayEventInstance running = game.Holidays.activeEvent!;
        running.Badges.Rank = 2;

        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);

        var nodes = game.Holidays.sagaMapWorldSpaceController.sagaMapConfigData!.badgeNodeLevelConfigData;
        Assert.Equal((Color.White, tint), (nodes[3].borderColor, nodes[13].borderColor));
        // Rank counts from 1, so rank 2 has the look at index 1, the tinted one, in the book as on
        // the map.
        Assert.Equal(tint, running.rewards!.badgeReward.GetBadgeBorderColor(running.eventDefinition!, running.Badges));
        Assert.Same(looks[0].mapBadgeBorderSprite, nodes[40].borderSprite);
        Assert.Contains("badge status: FourthBadge", game.Program.Log.Errors.First());
        // The error about the fourth badge was expected, so the log is emptied before the game is
        // disposed.
        game.Program.Log.Clear();
    }

    [Fact]
    public void The_map_leads_back_into_the_level_in_play()
    {
        using HolidayGame game = new HolidayGame().DealLevel().Play(moves: 2);
        game.Holidays.HandleEventSelected(game.Holidays.activeEvent!);
        // Level 2 is not open while level 1 is in play, so the click leaves the map standing.
        game.Holidays.OnSagaMapNodeClicked(2);
        Assert.True(game.Holidays.IsSagaMapActive);

        game.Click("Play Level 1").Until(game.Logic.CanCardsBeTouchedRightNow);

        // Two moves still made means that the level was resumed and not dealt again.
        Assert.Equal(2, game.Logic.logicState.movesMade);
        Assert.True(game.Wait(1).IsShown("Undo"));
    }

    [Fact]
    public void The_week_may_end_while_a_badge_is_in_the_air()
    {
        using var game = new HolidayGame();
        // The next win is level 3, which carries the first badge.
        game.Holidays.activeEvent!.SetEventProgress(2);
        // The second condition also acts: it keeps skipping the closing animations until the map
        // comes up, the moment at which the badge sets off.
        game.DealLevel().Play().Until(() => !game.Logic.IsGameInProgress()).Until(() =>
        {
            game.Logic.AttemptToSkipEndGameAnimations();
            return game.Holidays.IsSagaMapActive;
        });

        // Four days after Wednesday is Sunday, when the next holiday takes over.
        game.Now = HolidayGame.Wednesday.AddDays(4);

        Assert.True(game.Wait(6).Click("Play Now").Logic.IsGameInProgress());
        Assert.Equal(1, game.Holidays.GetNumRewardsEarned());
    }

    /// <summary>
    /// Splits at spaces and then at the equals sign, so a part without one throws.
    /// "number_of_nodes=30" becomes the key "saga_map_number_of_nodes" with the value "30".
    /// </summary>
    private static Dictionary<string, string> Remote(string values)
    {
        Dictionary<string, string> settings = [];
        foreach (string[] pair in values.Split(' ').Select(pair => pair.Split('='))) settings["saga_map_" + pair[0]] = pair[1];
        return settings;
    }

    private sealed class StoneGate : GameVariant
    {
        /// <summary>
        /// The hub manager stays as it is; only the holiday manager is a subclass, which differs in
        /// its gate picture.
        /// </summary>
        public override Node[] CreateEventManagers() => [new SpiderEventsHubManager(), new Holidays()];

        private sealed class Holidays : SpiderHolidayEventsManager
        {
            public override string GetBlockerMessageBoxImagePath() => "parts/web";
        }
    }
}
