/*
 * Plays the weekly event as a player meets it: prompts, the map with its blockers, the levels, and
 * the badge book. Tests bring a game to a certain level with Skip or by winning, then click or
 * call the screens and check what is shown or dealt. Several pass a create function or settings to
 * Start to change themes, blockers or badge pictures before the manager is built. Others change
 * the save, the suits or the clock to see that the week goes on correctly.
 */
using Engine.Widgets;
using Game.Ads;
using Game.EventArt;
using Game.Events;
using Game.Goals;
using Game.LevelMap;
using Game.Screens;
using Game.Tests.Events;
using Game.UI;
using Game.Weekly;
using static Game.Tests.Weekly.WeeklyGames;

namespace Game.Tests.Weekly;

public class WeeklyPlayTests
{
    [Fact]
    public void A_whole_week_is_played_from_its_prompt_to_the_badge_book()
    {
        using HolidayGame game = Start(level: null);
        // The boot screen is used for this one start, so that the prompt is reached on the way a
        // player takes. It is off again before the restarts in the loop.
        game.HasBootScreen = true;
        game.Restart().Wait(2).Click("Play Now");
        game.HasBootScreen = false;

        List<int> badgeLevels = [];
        for (int level = 1; level <= 50; level++)
        {
            KDRWeeklyEventBadgeStatus before = Week.GetCurrentBadgeStatus();
            game.Click($"Play Level {level}").Until(game.Logic.CanCardsBeTouchedRightNow);
            // Levels 12, 24, 36 and 48 are broken off after two moves, and the level must come
            // back after the restart without being chosen on the map.
            if (level % 12 == 0) game.Play(moves: 2).Restart().Until(game.Logic.CanCardsBeTouchedRightNow);
            game.Play().SitOutTheShow();
            if (Week.GetCurrentBadgeStatus() != before) badgeLevels.Add(level);
        }

        Assert.Equal([5, 25, 50], badgeLevels);
        // The badge book has opened by itself after the last level, with the badge marked as new.
        // On the second visit below the mark is gone.
        Assert.True(game.Wait(1).Program.Stage.Root.Find<KDREventBadgeTile>()!.badgeWidget.newlyEarnedIndicator.Active);
        Assert.Null(game.Click("Done").UI.sagaMapController!.Find<Game.UI.KDRBadge>());
        game.Click("Badges");
        Assert.False(game.Program.Stage.Root.Find<KDREventBadgeTile>()!.badgeWidget.newlyEarnedIndicator.Active);
        // Once all levels are done, the map's button reads "Completed" and leads to the play menu.
        game.Click("Done").Click("Completed");
        Assert.True(game.UI.IsShowingUI<KDRPlayMenuController>());
        Assert.False(Week.ShouldShowPlayfieldButton());
        game.Restart();
        Assert.Equal((1, 60f), (Week.archives.GetTotalNumCompletedEvents(), MathF.Round(Week.paceOfPrevEvent)));
    }

    [Fact]
    public void A_week_may_bring_the_colours_of_its_map_and_header_and_its_gate()
    {
        (Color path, Color frame, Color gate) = (Color.Hex("#112233"), Color.Hex("#445566"), Color.Hex("#778899"));
        var settings = new Dictionary<string, string> { ["saga_map_blocker_level_distance"] = "10" };
        using HolidayGame game = Start(settings: settings, create: () => new SpiderWeeklyEventsManager(new SpiderWeeklyEventsData
        {
            eventDefinitions = [.. KDRWeeklyEventDefinition.ForAllWeeks(EventKind.Holiday).Select(week =>
            {
                // The with expressions make changed copies, so a theme shared with other
                // definitions keeps its colours.
                week.mapTheme = week.mapTheme with { mapPathColor = path, mapBackgroundColor = frame };
                (week.headerTheme, week.blockerTheme) = (week.headerTheme! with { bandColor = frame }, new SpiderSagaMapBlockerTheme(gate));
                return week;
            })],
        }));
        // Makes level 10 the current one, which brings the blocker after it onto the map.
        Skip(9);

        game.UI.ShowWeeklyEventSagaMap(unlockNextLevel: false);
        game.Wait(0.6f);

        KDRSagaMapWorldSpaceController map = Week.sagaMapWorldSpaceController;
        Assert.Equal((path, frame, frame), (map.sagaMapConfigData!.mapPathConfigData.pathBaseColor,
            game.UI.sagaMapController!.currentlyDisplayedElement.header.Children.OfType<Box>().First().Color, Week.GetHeaderTheme()!.bandColor));
        List<EventImage> gateParts = [];
        map.scroller!.levelBlocker!.FindAll(gateParts);
        // Exactly two pictures of the gate take the theme's colour, and the others keep theirs.
        Assert.Equal(2, gateParts.Count(part => part.Color == gate));
    }

    [Fact]
    public void The_first_win_settles_the_suits_of_the_week()
    {
        using HolidayGame game = Start(level: null);
        game.Manager.SetNumSuitsOption(4, userInitiated: false);
        // List 1 holds the levels for two suits, and a player who chose four suits gets those too.
        KDRDealObjective forTwoSuits = Week.weeklyEventsData.eventObjectives[1].tutorialDealObjectives[0];
        Assert.Equal(forTwoSuits, Week.levels.currentDealObjective);

        // The win fixes the suits for the week, so switching to one suit afterwards changes
        // nothing: the next level is still the second of the two-suit list.
        game.WinWeeklyLevel().Manager.SetNumSuitsOption(1, userInitiated: false);
        game.Restart().DealWeeklyLevel();

        Assert.Equal((1, 2), (Week.dealsCompleted, game.Logic.currDeal!.numSuits));
        Assert.Equal(Week.weeklyEventsData.eventObjectives[1].tutorialDealObjectives[1].dealNumber, game.Logic.currDeal.gameId);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(99)]
    public void A_saved_week_of_suits_that_have_no_levels_goes_on_with_one_suit(int suits)
    {
        using HolidayGame game = Start(level: null);
        game.Manager.SetNumSuitsOption(2, userInitiated: false);
        // A counted level settles the week on two suits. The save is then given a number that has
        // no list.
        Skip(1);
        var save = new KDRDictionaryStorage();
        Week.SaveMyData(save);
        save.SetInt("SuitsForCurrentEvent", suits);

        Week.LoadMyData(save);
        Assert.Contains($"Unsupported number of suits: {suits}.", Assert.Single(game.Program.Log.Errors));
        game.Program.Log.Clear();

        // The player's option is still two suits, so the one suit comes from the fallback for the
        // saved week.
        Assert.Equal(1, game.DealWeeklyLevel().Logic.currDeal!.numSuits);
    }

    [Fact]
    public void Opening_the_map_before_the_first_win_does_not_end_the_week()
    {
        using HolidayGame game = Start().DealWeeklyLevel();
        // Leaves the weekly level for an ordinary game, so the week has been started but nothing
        // in it is won.
        game.Logic.DealNewRandomGame();

        game.UI.ShowWeeklyEventsPopup();

        Assert.True(game.Wait(1).IsShown("Play Level 1"));
        Assert.False(Week.AttemptToShowEndEventPrompt() || Week.AttemptToShowStartupPrompt());
    }

    [Fact]
    public void A_level_that_fails_twice_gives_way_to_an_easy_one_and_the_next_stays()
    {
        using HolidayGame game = Start().DealWeeklyLevel();

        Week.levels.OnDealObjectiveFailed();
        game.Click("Try Again").Until(game.Logic.CanCardsBeTouchedRightNow);
        // The first failure deals the same game, number 4, once more.
        Assert.Equal(4, game.Logic.currDeal!.gameId);
        Week.levels.OnDealObjectiveFailed();
        game.Click("New Deal").Until(game.Logic.CanCardsBeTouchedRightNow);

        // The second failure brings game 9 in place of the current level only. The objective lined
        // up after it is still game 4.
        Assert.Equal((9, 4), (game.Logic.currDeal!.gameId, Week.levels.nextDealObjective!.dealNumber));
    }

    [Fact]
    public void A_blocker_opens_after_a_video_and_leads_into_the_level()
    {
        using HolidayGame game = Start(settings: new() { ["AdvertisingEnabled"] = "true" }, create: () => new SpiderWeeklyEventsManager
        {
            sagaMapDefinitions = new() { blockerLevelsDistance = 10, excludedBlockerLevels = [new(1, 2)] },
        });
        // Nine levels are counted and the tenth is won for real, which leads straight to the
        // blocker in front of level 11.
        Skip(9);

        // A video that is skipped earns nothing, so after closing the prompt no level may be
        // running.
        game.WinWeeklyLevel().Click("Watch Video").Click("Skip Video").Click("Close");
        Assert.False(game.Logic.IsGameInProgress());
        game.Click("Watch Video to Unlock").Wait(StandInAdPanel.VideoSeconds).Click("Collect Reward");

        game.Until(game.Logic.CanCardsBeTouchedRightNow);
        // Both matter: the level has to run, and the pointer that was held back on the way has to
        // work again.
        Assert.True(Week.IsLevelInProgress && game.Program.Stage.Pointer.Enabled);
    }

    [Fact]
    public void A_blockers_prompt_that_is_open_at_the_weeks_end_leads_into_the_new_week()
    {
        using HolidayGame game = Start(settings: new() { ["AdvertisingEnabled"] = "true", ["saga_map_blocker_level_distance"] = "10" });
        Skip(10);
        game.UI.ShowWeeklyEventSagaMapBlockerPopup(11);
        Assert.True(game.Wait(1).IsShown("Watch Video"));

        // The week ends while the prompt is open. It stays up, but its button must stop offering a
        // video for a level of the old week.
        game.Now = NextSunday.AddHours(1);
        game.Wait(1);
        KDRTMPButton play = game.Program.Stage.Root.Find<KDRWeeklyEventsPromptElements>()!.playButton;
        Assert.Equal(("Play Now", false), (play.Text, play.Find<KDRBadge>() is not null));
    }

    [Fact]
    public void Input_comes_back_when_an_animation_of_the_map_never_ends()
    {
        using HolidayGame game = Start();
        Skip(2);
        game.UI.ShowWeeklyEventSagaMap(unlockNextLevel: false);

        // Nothing here releases the hold, so only the game's own time limit can. Input is still
        // off after 5 seconds and works again after 13, so the limit has to lie between the two.
        game.UI.HoldSagaMapInput();

        Assert.False(game.Wait(5).Program.Stage.Pointer.Enabled);
        game.Wait(8).Click("Play Level 3");
        Assert.True(Week.IsLevelInProgress);
    }

    [Fact]
    public void The_button_on_the_table_and_the_play_menu_lead_to_the_map_but_not_in_a_new_players_first_days()
    {
        // Start would end the new player's wait, so the game is built directly.
        using var game = new HolidayGame(variant: new WithoutHub());
        game.Logic.DealNewRandomGame();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Wait(1).UI.weeklyEventsPlayfieldButton!.currentlyDisplayedElement.playfieldButton.Clicked!();
        Assert.True(game.Wait(1).IsShown("Coming soon"));
        Assert.False(Week.AttemptToShowStartupPrompt());

        // By then the wait is over, and the play menu leads to the map.
        game.Click("OK").Restart(HolidayGame.Wednesday.AddDays(2.1)).UI.ShowPlayMenu();

        Assert.True(game.Click("Events").IsShown("Play Level 1"));
    }

    [Fact]
    public void A_daily_goal_deals_a_level_from_over_the_map_and_is_offered_only_while_levels_are_left()
    {
        using HolidayGame game = Start();
        KDRGoal goal = KDRGoalLibrary.ReadShipped().CreateGoalInstanceForName("WinWeeklyLevel")!;
        goal.currentGoalState = KDRGoal.GoalState.InProgress;
        game.Logic.DealNewRandomGame();
        // Winning an ordinary game leaves the goal in progress.
        goal.ProcessGameWon(game.Logic);
        Assert.Equal(KDRGoal.GoalState.InProgress, goal.currentGoalState);

        game.UI.ShowWeeklyEventsPopup();
        // The goal's own descriptions deal a weekly level while the map is open, and the map has
        // to close for it.
        game.Logic.DealGameForDealDescriptions(goal.GetRequiredDealDescriptions());
        goal.ProcessGameWon(game.Logic);
        Assert.Equal((KDRGoal.GoalState.Achieved, false), (goal.currentGoalState, game.UI.IsSagaMapEnabled()));

        Assert.True(goal.stats[0].RequirementsForAllowingGoalMet());
        // With all 50 levels counted the goal could no longer be reached, so it must not be
        // offered.
        Skip(50);
        Assert.False(goal.stats[0].RequirementsForAllowingGoalMet());
        // Without the variant the game runs with the events hub, and the goal stays closed even
        // though a new week has begun.
        game.Variant = null;
        game.Restart(NextSunday);
        Assert.False(goal.stats[0].RequirementsForAllowingGoalMet());
    }

    /// <summary>
    /// After 25 levels two badges are earned and the grey picture is still shown. After 50 the
    /// third is earned and the real one takes its place.
    /// </summary>
    [Theory]
    [InlineData(25, true)]
    [InlineData(50, false)]
    public void A_week_with_a_grey_badge_shows_it_until_the_third_is_earned(int levelsWon, bool isGrey)
    {
        EventPicture? grey = null;
        using HolidayGame game = Start(create: () =>
        {
            EventTheme theme = EventThemes.Holiday(1);
            // Keeps the picture in grey as it goes into the definition, so that the test can
            // compare the very same object later.
            var week = new KDRWeeklyEventDefinition(theme) { eventResources = new(theme) { grayscaleBadgeTexture = grey = theme.LockedBadgeFace() } };
            // The same definition stands for every week, so the date of the game doesn't matter.
            return new SpiderWeeklyEventsManager(new SpiderWeeklyEventsData { eventDefinitions = [.. Enumerable.Repeat(week, EventThemes.Weeks)] });
        });
        Skip(levelsWon);

        game.UI.ShowWeeklyEventsBadgeScreen();

        Assert.Same(isGrey ? grey : Week.GetCurrentEventDefinition()!.eventResources.badgeTexture,
            game.Wait(1).Program.Stage.Root.Find<KDREventBadgeTile>()!.badgeWidget.icon.Picture);
    }

    /// <summary>
    /// Level 8 has the first card and level 47 the fifth, counted from 0, while level 9 has none.
    /// </summary>
    [Theory]
    [InlineData(8, 0)]
    [InlineData(9, null)]
    [InlineData(47, 4)]
    public void Only_a_level_with_a_card_has_a_picture_and_each_has_its_own(int level, int? card)
    {
        using HolidayGame game = Start();
        KDRWeeklyEventResources pictures = Week.GetCurrentEventDefinition()!.eventResources;

        Assert.Equal(card is not null, Week.sagaMapWorldSpaceController.GetSagaMapDecorationLevelConfig().Contains(level));
        // Without a card both sides are null. With one, the layers of the picture are compared.
        Assert.Equal(card is { } index ? pictures.GetRevealedDecorationByIndex(index)!.Layers : null, Week.GetDecorationTextureByLevel(level)?.Layers);
    }

    [Fact]
    public void The_objective_that_is_announced_as_the_next_one_comes_next()
    {
        using HolidayGame game = Start(level: null).DealWeeklyLevel();
        string announced = Week.levels.GetNextDealObjectiveText();
        // If both texts were equal, the final check would pass even when the objective hadn't
        // moved on.
        Assert.NotEqual(Week.levels.GetDealObjectiveText(), announced);

        Week.levels.OnDealComplete();
        Week.levels.AssignNextDealObjective();

        Assert.Equal(announced, Week.levels.GetDealObjectiveText());
    }

    [Fact]
    public void A_game_with_the_hub_takes_the_badges_over_once_and_shows_nothing_else_of_the_event()
    {
        using HolidayGame game = Start();
        // Gives this week two badges. The five levels counted after the restart give the next week
        // one, hence the ranks 1 and 2 below.
        Skip(25);
        game.Restart(NextSunday.AddDays(1));
        Skip(5);

        game.Variant = null;
        // The first restart moves the badges to the hub. The second shows that they aren't added
        // again.
        game.Restart().Restart();

        int[] badges = [.. KDREventsHubManager.instance!.GetEventsRewardCollectionData().Select(entry => entry.rewardsStatus.Rank).Where(rank => rank > 0).Order()];
        Assert.Equal([1, 2], badges);
        // The five levels of the running week carry over too, and the weekly archives are left
        // empty.
        Assert.Equal(5, game.Holidays.LevelsWon);
        Assert.Empty(Week.archives.GetWeekArchives());
        Assert.Null(game.UI.weeklyEventsPlayfieldButton);
    }
}
