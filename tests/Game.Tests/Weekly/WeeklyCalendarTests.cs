/*
 * Checks how the weekly event follows the calendar: when a week ends, what goes into the archives,
 * which levels and remote values the next week takes, and what a wrong clock may not change. Most
 * tests start on a Wednesday, count levels with Skip, then move game.Now or restart at another
 * time and compare the manager's state with the prompts on screen. Others cover what a week is
 * built from or restored from, such as data files, links and saves, and time limits drawn from
 * averages.
 */
using System.Text;
using Engine.Files;
using Game.Events;
using Game.Goals;
using Game.Tests.Events;
using Game.Weekly;
using static Game.Tests.Weekly.WeeklyGames;

namespace Game.Tests.Weekly;

public class WeeklyCalendarTests
{
    [Fact]
    public void The_week_ends_in_the_middle_of_a_level_and_no_clock_brings_it_back()
    {
        using HolidayGame game = Start().WinWeeklyLevel().DealWeeklyLevel();
        // Read before the clock moves, because afterwards the current definition belongs to the
        // new week.
        string name = Week.GetCurrentEventDefinition()!.GetEventLocationName();

        game.Now = NextSunday;
        Assert.True(game.Wait(1).IsShown($"{name} has ended"));
        Assert.False(game.Logic.IsGameInProgress());
        Assert.True(game.Click("Play Now").IsShown("Play Level 1"));

        // The clock returns to the old week, yet the new one stays: its start date is kept, it has
        // 0 levels, and the one won level remains in the archives.
        game.Restart(HolidayGame.Wednesday);
        Assert.Equal((NextSunday, 0, 1), (Week.currentEventStartDate, Week.dealsCompleted, Week.archives.GetNumDealsCompleted()));
        Assert.False(Week.AttemptToShowEndEventPrompt());
    }

    [Theory]
    [InlineData(-30, true)]
    [InlineData(-30, false)]
    [InlineData(365, true)]
    [InlineData(365, false)]
    public void A_wrong_clock_that_is_set_right_costs_no_level_and_no_time(int days, bool restarts)
    {
        using HolidayGame game = Start();
        Skip(4);
        // The index counts from zero, so 4 is the fifth level, the one that is current after four
        // are done.
        KDRDealObjective? level = Week.levels.GetDealObjective(4);

        // Applies the wrong date and then the right one, either through a restart or under the
        // running game, with a short wait so that updates see each of them.
        foreach (DateTime now in (DateTime[])[HolidayGame.Wednesday.AddDays(days), HolidayGame.Wednesday])
        {
            if (restarts) game.Restart(now);
            game.Now = now;
            game.Wait(0.4f);
        }

        Assert.Equal((4, level), (Week.dealsCompleted, Week.levels.currentDealObjective));
        Assert.Equal((NextSunday - game.Now).TotalSeconds, Week.approxSecondsToRefreshTime, tolerance: 1);
        Assert.False(Week.AttemptToShowStartupPrompt());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_weeks_away_the_prompt_names_the_week_that_was_played_and_Escape_closes_it(bool beginsThisWeekFirst)
    {
        using HolidayGame game = Start().DealWeeklyLevel();
        string name = Week.GetCurrentEventDefinition()!.GetEventLocationName();

        // Twenty days after Sunday, 10 March is Saturday, 30 March, so whole weeks have passed
        // without play.
        game.Restart(NextSunday.AddDays(20));
        if (beginsThisWeekFirst) // a link leads past the prompts
        {
            // Starting a level of the present week and leaving it must not use up the prompt about
            // the older week, which is still due after the restart.
            game.DealWeeklyLevel().Logic.DealNewRandomGame();
            game.UI.ShowWeeklyEventsPopup();
        }
        game.Restart();

        Assert.True(Week.AttemptToShowEndEventPrompt());
        Assert.True(game.Wait(1).IsShown($"{name} has ended"));
        game.Program.Press(Key.Escape).Play(1);
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void A_level_that_is_won_as_the_week_ends_counts_and_leaves_the_input_on()
    {
        using HolidayGame game = Start();
        // The level won below is therefore the fifth, which earns the first badge.
        Skip(4);
        // The clock passes the week's end while the winning sequence runs, after the win but
        // before the show is over.
        game.DealWeeklyLevel().Play().Until(game.Logic.IsDoingWinningSequence).Now = NextSunday;

        game.SitOutTheShow().Wait(5).Click("Not Now");

        // The badge lands in the archives with the old week, and the new week starts from 0
        // levels.
        Assert.Equal((1, 0), (Week.archives.GetNumBadgesEarned(), Week.dealsCompleted));
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void After_the_tutorial_week_each_week_takes_its_own_stretch_of_the_list()
    {
        using HolidayGame game = Start(level: null);
        // No short level is set here, so the lists come from the game's own data. In the first
        // week they are read from the tutorial objectives.
        Assert.Equal(Week.levels.GetActiveObjectives().tutorialDealObjectives[3], Week.levels.GetDealObjective(3));

        game.DealWeeklyLevel().Restart(NextSunday);

        // Each week takes 50 entries. For this week nine stretches are passed over, so index 3 of
        // the week is entry 9 * 50 + 3 = 453 of the whole list.
        Assert.Equal(Week.levels.GetActiveObjectives().allDealObjectives[9 * 50 + 3], Week.levels.GetDealObjective(3));
    }

    /// <summary>
    /// The text depends on whether a level has been won yet. Nothing is told when events are
    /// switched off or when all 50 levels are done.
    /// </summary>
    [Theory]
    [InlineData(true, 0, "Earn its badge while you can.")]
    [InlineData(true, 5, "There's still time to earn badges.")]
    [InlineData(false, 0, null)]
    [InlineData(true, 50, null)]
    public void The_last_day_is_told_once_and_only_to_those_who_can_and_want_to_play(bool wantsEvents, int levelsWon, string? told)
    {
        using HolidayGame game = Start();
        Skip(levelsWon);
        game.Manager.gameSettings.eventsEnabled = wantsEvents;
        Assert.False(Week.AttemptToShowWeeklyEventsEndingSoonPopup());

        // With 23 hours left the last day has begun, while on the Wednesday before it was too
        // early.
        game.Restart(NextSunday.AddHours(-23));

        Assert.Equal(told is not null, Week.AttemptToShowWeeklyEventsEndingSoonPopup());
        Assert.Equal(told is not null, game.Wait(1).IsShown($"{Week.GetCurrentEventDefinition()!.GetEventLocationName()} ends today. {told}"));
        game.Restart();
        // That the player has been told is kept over a restart, so the prompt doesn't come twice.
        Assert.False(Week.AttemptToShowWeeklyEventsEndingSoonPopup());
    }

    /// <summary>
    /// A refused set leaves the defaults of 50 levels and no blockers (-1). One bad value spoils
    /// the good ones beside it: the fourth case has a usable distance of 10, but puts the second
    /// badge at level 3, before the first one at 5.
    /// </summary>
    [Theory]
    [InlineData("saga_map_number_of_nodes=40 saga_map_badge_3_level=40 saga_map_decoration_5_level=39", 40, -1)]
    [InlineData("saga_map_blocker_level_distance=10", 50, 10)]
    [InlineData("saga_map_number_of_nodes=40", 50, -1)] // the last badge would lie beyond the map
    [InlineData("saga_map_blocker_level_distance=10 saga_map_badge_2_level=3", 50, -1)]
    [InlineData("saga_map_blocker_level_distance=4", 50, -1)] // on the first badge, though no blocker stands there
    [InlineData("saga_map_blocker_level_distance=0", 50, -1)]
    public void Remote_values_hold_all_or_not_at_all_and_from_the_next_week(string values, int levels, int blockerDistance)
    {
        Dictionary<string, string> settings = [];
        using HolidayGame game = Start(settings: settings);
        // Fills the dictionary that the game already holds, so the game begins with the defaults
        // and meets the values only at a later restart.
        foreach (string[] pair in values.Split(' ').Select(value => value.Split('='))) settings[pair[0]] = pair[1];

        // Two restarts with time between them give the values every chance to arrive, and still
        // the running week must keep its own.
        game.Restart().Wait(1).Restart();
        Assert.Equal((50, -1), (Week.dealsInCurrentEvent, Week.currentBlockerLevelDistance));
        game.Now = NextSunday;
        game.Wait(0.4f);

        Assert.Equal((levels, blockerDistance), (Week.dealsInCurrentEvent, Week.currentBlockerLevelDistance));
    }

    /// <summary>
    /// With no archived week the current year counts. The order of the weeks doesn't matter: 2023,
    /// 2022, 2024 gives 1 January 2022. A lone week in 2026 lies ahead of the clock, so the result
    /// is the present moment.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 2024)]
    [InlineData(new[] { 2023, 2022, 2024 }, 2022)]
    [InlineData(new[] { 2026 }, null)]
    public void The_archives_reach_back_to_the_start_of_the_oldest_year_but_never_begin_in_the_future(int[] years, int? oldest)
    {
        using HolidayGame game = Start();
        var archives = new KDRWeeklyEventsArchives();
        foreach (DateTime start in years.Select(year => new DateTime(year, 6, 2)))
            archives.SetDataForWeek(start, start.AddDays(7), 22, KDRWeeklyEventBadgeStatus.FirstBadge, viewed: true, 5, eventCompleted: false, KDRWeeklyEventType.HOLIDAY);

        Assert.Equal(oldest is { } year ? new(year, 1, 1) : KDRDateTime.Now, archives.GetOldestViewableYear(KDRDateTime.Now));
    }

    [Fact]
    public void The_badge_book_opens_on_last_years_badge_until_this_year_has_one()
    {
        using HolidayGame game = Start();
        Skip(5);
        // The five levels earned a badge in 2024 and there is none for 2025, so a tile in the book
        // shows that it opened on the earlier year.
        game.Now = new(2025, 1, 7);
        game.Wait(1).UI.DismissAllViewsImmediately();

        game.UI.ShowWeeklyEventsBadgeScreen();

        Assert.NotNull(game.Wait(1).Program.Stage.Root.Find<KDREventBadgeTile>());
    }

    /// <summary>
    /// The content is added inside the create function through Stage.Current, because the variable
    /// game has no value until Start returns.
    /// </summary>
    [Fact]
    public void Gaps_in_the_designers_data_are_logged_and_the_game_starts()
    {
        using HolidayGame game = Start(create: () =>
        {
            ((MemoryFiles)Stage.Current.Platform.Files).AddContent("notes.txt", Encoding.UTF8.GetBytes("7\n8\teasy"));
            var data = new KDRWeeklyEventsData
            {
                goalsFilePath = "events/objectives.json", objectivesFilePaths = ["events/holiday-1.txt"], dealMetadataFilePaths = ["notes.txt"], eventDefinitions = [],
            };
            return new SpiderWeeklyEventsManager(data) { sagaMapDefinitions = new() { blockerLevelsDistance = -1 } };
        });

        // All three must be false: with no definition for the week there is nothing to prompt for,
        // no map to open and no button to show.
        Assert.False(Week.AttemptToShowStartupPrompt() || game.UI.ShowWeeklyEventSagaMap(unlockNextLevel: false) || Week.ShouldShowPlayfieldButton());
        // The broken line for deal 7 doesn't keep the line after it from being read.
        Assert.Equal("easy", Week.weeklyEventsData.GetMetadata(8, 0));
        string errors = string.Join('\n', game.Wait(1).TakeErrors());
        Assert.All(["deal 7 has no text", "no stretch without blockers", "no definition for week 8"], text => Assert.Contains(text, errors));
    }

    [Fact]
    public void The_designers_groups_of_goals_are_read_like_their_objectives()
    {
        using HolidayGame game = Start();
        // The outer list holds the groups, here one with a single goal and one that is empty. The
        // empty group must survive as a group, which keeps later ones at their index.
        const string Groups = """[[{ "name": "Runs", "goalID": 1, "locDisplayFormatString": "DEAL_OBJECTIVE_COMPLETE_X_TYPE", "stats": [{ "kind": "Runs" }] }], []]""";
        ((MemoryFiles)game.Program.Files).AddContent("groups.json", Encoding.UTF8.GetBytes(Groups));

        Assert.Equal(["Runs", ""], KDRWeeklyEventsObjectiveGroups.Read("groups.json").objectiveGroups.Select(group => string.Join(' ', group.objectives.Select(goal => goal.name))));
    }

    /// <summary>
    /// The current week starts on 3 March 2024, and 113 Sundays lie between it and 2 January 2022,
    /// that one included. A request for 1000 weeks stops there, and a negative number gives
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("secret", "3", 3)]
    [InlineData("secret", "1000", 113)] // no week lies before 2022
    [InlineData("secret", "-2", 0)]
    [InlineData("", "3", 0)]
    public void A_genuine_link_gives_the_badges_of_past_weeks_back(string secret, string weeks, int badges)
    {
        using HolidayGame game = Start(settings: new() { ["WeeklyBadgesRestoreSecret"] = secret });

        // The hash is taken over the number of weeks followed by the secret, "3secret" for
        // instance, so changing the number in the link makes the hash wrong.
        game.Program.Stage.Launches.Enqueue(new($"spider://launch?weekly&brst={weeks}&brsth={KDRUtil.CalcMD5(weeks + secret)}", ""));

        // The link opens the map whether or not its badges are granted.
        Assert.True(game.Wait(1).IsShown("Play Level 1"));
        Assert.Equal(badges, Week.archives.GetWeekArchives().Count(week => week.badgeEarnedStatus == KDRWeeklyEventBadgeStatus.ThirdBadge));
        // A refusal logs exactly one error, and a grant logs none.
        Assert.Equal(badges == 0 ? 1 : 0, game.TakeErrors().Length);
    }

    [Fact]
    public void The_running_week_of_an_older_version_becomes_a_completed_journey()
    {
        using HolidayGame game = Start();
        Skip(3);
        var save = new KDRDictionaryStorage();
        game.Manager.SaveMyData(save);
        // The two flags are what marks the save as coming from an older version. The rest is as
        // the game has just written it.
        save.SetBool("HasEventChanged", false);
        save.SetBool("IsExistingUser", true);

        game.Manager.LoadMyData(save);
        // Called by hand, since the game is already running when the save is loaded into it.
        Week.DoFirstUpdate();

        KDRWeeklyEventsWeekArchive past = Assert.Single(Week.archives.GetWeekArchives());
        // The week is archived with the third badge although only three levels were done, and the
        // new week starts empty.
        Assert.Equal((KDRWeeklyEventBadgeStatus.ThirdBadge, 3, 0), (past.badgeEarnedStatus, past.dealsCompleted, Week.dealsCompleted));
        Assert.True(Week.GetEventDefinitionForWeek(past)!.theme.IsTravel);
        Assert.False(Week.AttemptToShowEndEventPrompt());
    }

    /// <summary>
    /// Both averages are 300, so the designed value isn't shifted. Limits go up to a multiple of 5:
    /// 61 becomes 65 and 65 stays. A value of -400 is lifted to the minimum of 28 and then rounded
    /// up to 30.
    /// </summary>
    [Theory]
    [InlineData(61, 65)]
    [InlineData(65, 65)]
    [InlineData(-400, 30)]
    public void A_limit_from_the_average_is_rounded_up_and_never_too_short(int designed, int limit)
    {
        using HolidayGame game = Start();
        var stat = new AverageTime { timeConfigs = [new(defaultAverageTime: 300, globalAverageTime: 300, minimumTime: 28)] };

        stat.ImportStatValueFromDealObjective(designed, -1, "", objectiveType: 0);

        Assert.Equal(limit, stat.progressMaxVal);
    }

    [Fact]
    public void A_limit_from_the_average_is_saved_and_stays_when_the_average_changes()
    {
        using HolidayGame game = Start();
        var save = new KDRDictionaryStorage();
        GoalForAverage(400).SaveMyData(save);
        KDRObjectiveGoal later = GoalForAverage(200);

        later.LoadMyData(save);

        // A designed 300 with an average of 400 against the global 300 gives 400. The saved limit
        // wins over the one that the later goal worked out from its average of 200.
        Assert.Equal(400, later.stats[0].progressMaxVal);

        static KDRObjectiveGoal GoalForAverage(int seconds)
        {
            var goal = KDRGoalLibrary.CreateRuntimeGoalFromTemplate(new KDRObjectiveGoal { stats = [new AverageTime { timeConfigs = [new(seconds, 300, 30)] }] });
            goal.stats[0].ImportStatValueFromDealObjective(300, -1, "", objectiveType: 0);
            return goal;
        }
    }

    [Fact]
    public void A_link_that_ends_a_new_players_wait_turns_the_button_from_the_coming_week_to_this_one()
    {
        // Built without Start, which would end the new player's wait that this test is about.
        using var game = new HolidayGame(now: NextSunday.AddHours(-5), variant: new WithoutHub());
        KDREventIconWidget medallion = game.UI.weeklyEventsPlayfieldButton!.currentlyDisplayedElement.playfieldButton.Find<KDREventIconWidget>()!;
        Assert.Same(Week.GetNextEventDefinition()!.assets.playfieldButtonIcon, medallion.icon.Picture);

        game.Program.Stage.Launches.Enqueue(new("spider://launch?weekly", ""));

        Assert.True(game.Wait(1).IsShown("Play Level 1"));
        // The same widget is checked as before the link, so its picture has to change in place.
        Assert.Same(Week.GetCurrentEventDefinition()!.assets.playfieldButtonIcon, medallion.icon.Picture);
    }

    private sealed class AverageTime : KDRDealObjectiveStatAverageTime
    {
        /// <summary>
        /// One fixed key for all objective types, so the type passed in by the tests makes no
        /// difference to the average.
        /// </summary>
        protected override string GetRecordKey(int objectiveType) => "avgTime";
    }
}
