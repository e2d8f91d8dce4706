/*
 * Checks when holidays begin and end, and what survives when the clock jumps. A test starts the
 * program through HolidayGame, then moves time either by Restart, which saves and starts again
 * over the same files, or by setting Now, which the running program only notices once frames have
 * been run. Afterwards it reads the holidays manager, where LevelsWon belongs to the running week
 * and GetNumDealsCompleted also includes past ones. Disposing the game, which Restart does too,
 * fails the test if an error was logged.
 */
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.Screens;
using Game.UI;
using static Game.Tests.Events.HolidayGame;

namespace Game.Tests.Events;

public class HolidayCalendarTests
{
    /// <summary>
    /// A holiday runs from Sunday midnight to the next Sunday midnight. In these rows the id is the
    /// ordinal of the starting Sunday within its year: 2024-03-03 is the ninth of 2024, and 2
    /// January 2024 still lies in the week of 2023-12-31, the 53rd of 2023.
    /// </summary>
    [Theory]
    [InlineData("2024-03-06 10:00", "2024-03-03", 9)]
    [InlineData("2024-03-09 23:59", "2024-03-03", 9)]
    [InlineData("2024-03-10 00:01", "2024-03-10", 10)]
    [InlineData("2024-01-02 12:00", "2023-12-31", 53)]
    public void A_first_start_finds_the_holiday_of_its_week(string now, string start, int id)
    {
        using var game = new HolidayGame(now: DateTime.Parse(now));

        KDRHolidayEventInstance running = game.Holidays.activeEvent!;
        Assert.Equal((DateTime.Parse(start), DateTime.Parse(start).AddDays(7), id), (running.startTime, running.endTime, running.eventDefinitionId));
        // The weeks join without a gap, as the end of one is the very start of the next.
        Assert.Equal(running.endTime, game.Holidays.upcomingEvent!.startTime);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Holidays_that_a_game_switches_off_neither_start_nor_speak_nor_are_a_goal(bool hasHolidays)
    {
        using HolidayGame game = new HolidayGame(variant: new HolidaysOnly(true)).DealLevel().Play().SitOutTheShow();
        (game.Variant, game.HasBootScreen) = (new HolidaysOnly(hasHolidays), true);
        // Variant and HasBootScreen take effect only at a start. A week later another holiday is
        // due, which would introduce itself within these four seconds if the feature is on.
        game.Restart(Wednesday.AddDays(7)).Wait(4);
        Assert.Equal(hasHolidays, game.UI.IsShowingUI<KDREventsPromptController>());
        Assert.Equal(hasHolidays, new KDRGoalStatWinHolidayEventGame().RequirementsForAllowingGoalMet());
    }

    /// <summary>
    /// Both weeks span the new year: 2025-12-28 to 2026-01-04, and 2028-12-31 to 2029-01-07. 2
    /// January is thus still inside and 8 January outside in either case.
    /// </summary>
    [Theory]
    [InlineData(2025)]
    [InlineData(2028)] // it has a week more than the next year
    public void New_year_does_not_change_the_levels_of_a_running_holiday(int year)
    {
        using var game = new HolidayGame(now: new DateTime(year, 12, 31, 12, 0, 0));
        // The index counts from zero, so this is the twenty-first level. Comparing one level of
        // the list is enough to notice that the list has been replaced.
        KDRHolidayEventDealObjective? before = game.Holidays.levels.GetDealObjective(20);

        game.Restart(new DateTime(year + 1, 1, 2));
        Assert.Equal(before, game.Holidays.levels.GetDealObjective(20));
        game.Restart(new DateTime(year + 1, 1, 8));
        Assert.NotEqual(before, game.Holidays.levels.GetDealObjective(20));
    }

    [Fact]
    public void A_clock_that_is_set_back_brings_no_old_week_back()
    {
        using var game = new HolidayGame();
        KDRHolidayEventDealObjective? level = game.Holidays.levels.GetDealObjective(20);

        // Five days back is Friday, 1 March, in the week of holiday 8. Holiday 9 has already begun
        // and must remain the active one.
        game.Restart(Wednesday.AddDays(-5)).Wait(3);

        Assert.Equal(9, game.Holidays.activeEvent!.eventDefinitionId);
        Assert.Equal(level, game.Holidays.levels.GetDealObjective(20));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(4000)]
    public void A_clock_that_was_once_far_ahead_locks_no_holiday(int days)
    {
        using HolidayGame game = new HolidayGame().Restart(Wednesday.AddDays(days)).DealLevel();

        // The level begun under the future date belongs to another holiday, so coming back has to
        // drop it and make week 9 the active one again.
        game.Restart(Wednesday).Wait(3);

        Assert.Equal((9, Wednesday.AddDays(4).Date), (game.Holidays.activeEvent!.eventDefinitionId, game.Holidays.upcomingEvent!.startTime));
        Assert.False(game.Logic.IsGameInProgress());
        // Winning a level proves that the holiday can really be played, which its id alone would
        // not show.
        game.DealLevel().Play().SitOutTheShow();
        Assert.Equal(1, game.Holidays.LevelsWon);
    }

    [Fact]
    public void A_clock_that_was_far_behind_for_a_while_takes_no_level_and_no_badge_back()
    {
        using HolidayGame game = new HolidayGame().DealLevel().Play().SitOutTheShow();
        // One won level earns no badge, since the first comes at three, so the rank is set by hand
        // to have something that could be lost.
        game.Holidays.activeEvent!.Badges.Rank = 1;

        game.Restart(Wednesday.AddDays(-3000)).Wait(3);
        Assert.Equal(1, game.Holidays.GetNumDealsCompleted());
        game.Restart(Wednesday.AddHours(1)).Wait(3);

        Assert.Equal((1, 1, 1), (game.Holidays.LevelsWon, game.Holidays.GetNumDealsCompleted(), game.Holidays.activeEvent!.Badges.Rank));
        // The week is entered again after the detour, and must not be listed a second time under
        // the same start.
        Assert.Single(game.Holidays.GetEventsRewardCollectionData(), entry => entry.startTime == game.Holidays.activeEvent!.startTime);
        game.DealLevel().Play().SitOutTheShow();
        Assert.Equal((2, 2), (game.Holidays.LevelsWon, game.Holidays.GetNumDealsCompleted()));
    }

    [Theory]
    [InlineData(-60)]
    [InlineData(60)]
    public void After_a_wrong_clock_a_holiday_neither_introduces_itself_again_nor_is_it_said_to_be_over(int days)
    {
        using var game = new HolidayGame();
        Assert.True(game.Holidays.AttemptToShowStartupPrompt());
        // Play Now is what marks the holiday as attempted. Sixty days away in either direction
        // another holiday is active, which has no attempt yet.
        game.Click("Play Now").Until(game.Logic.CanCardsBeTouchedRightNow).Restart(Wednesday.AddDays(days)).Wait(3);
        Assert.False(game.Holidays.HasBeenAttempted);

        game.Restart(Wednesday).Wait(3);

        Assert.True(game.Holidays.HasBeenAttempted);
        // Both calls must return false: the week was introduced before the detour, and it has not
        // ended.
        Assert.False(game.Holidays.AttemptToShowStartupPrompt() || game.Holidays.AttemptToShowEventExpiredPrompt());
    }

    [Theory]
    [InlineData(false, "Play Now")]
    [InlineData(true, "New Deal")]
    public void What_follows_a_new_level_when_the_week_has_ended_takes_no_second_click(bool isCompleted, string button)
    {
        using var game = new HolidayGame("4 5003 2 -1") { KeepsGoals = true };
        // KeepsGoals counts from the next start on, hence the Restart before the level. The end is
        // read now because the active event changes once the week is over.
        DateTime end = game.Restart().DealLevel().Holidays.activeEvent!.GetEventEndTime();
        // Low thresholds let a single win raise the player's level, which brings the screen with
        // the Great button.
        KDRProgressionManager.instance!.levelData.levelData = [0, 0, 50, 60];
        // With all levels done the week has nothing left to play, so the button that follows is
        // New Deal instead of Play Now.
        if (isCompleted) game.Holidays.activeEvent!.SetEventProgress(game.Holidays.NumberOfLevels);
        game.Logic.OnGameWon();
        game.Wait(1).Now = end.AddSeconds(5);

        // Clicks go through Program here because HolidayGame.Click waits before and after, and
        // this is about a second click that comes only half a second later.
        game.Until(() => game.IsShown("Great")).Wait(1).Program.Click("Great").Play(0.5f);
        object? next = game.UI.GetTopDisplayedView();
        game.Program.Click(button).Play(0.1f);
        // The early click must not have been taken, so the same view is still on top and its
        // button still there.
        Assert.Same(next, game.UI.GetTopDisplayedView());
        Assert.True(game.IsShown(button));
    }

    [Fact]
    public void The_week_ends_in_the_middle_of_a_level()
    {
        using HolidayGame game = new HolidayGame().DealLevel().Play().SitOutTheShow().DealLevel().Play(moves: 3);
        Assert.True(game.Holidays.IsTutorialActive());

        // This is Sunday at 10:00, ten hours after the week ended. The second level is cut off,
        // while the first stays in the total.
        game.Now = Wednesday.AddDays(4);
        game.Wait(2);

        Assert.False(game.Logic.IsGameInProgress());
        Assert.False(game.Holidays.IsTutorialActive());
        Assert.Equal((10, 0, 1), (game.Holidays.activeEvent!.eventDefinitionId, game.Holidays.LevelsWon, game.Holidays.GetNumDealsCompleted()));
        game.Click("Play Now").Until(game.Logic.CanCardsBeTouchedRightNow);
        // Play Now leads to the first level of the new holiday, not back to the one that was
        // interrupted.
        Assert.Equal(game.Holidays.levels.GetDealObjective(0)!.dealNumber, game.Logic.currDeal!.gameId);
        Assert.False(game.Restart().Holidays.AttemptToShowEventExpiredPrompt());
    }

    [Fact]
    public void A_level_that_is_won_as_the_week_ends_leads_to_the_prompt()
    {
        using HolidayGame game = new HolidayGame().DealLevel().Play();
        // The clock passes the end after the last move but before the show is over, so the win
        // still has to count for the old week: none in the new one, one in total.
        game.Until(game.Logic.IsDoingWinningSequence).Now = Wednesday.AddDays(4);

        game.SitOutTheShow().Click("Not Now");

        Assert.Equal((0, 1), (game.Holidays.LevelsWon, game.Holidays.GetNumDealsCompleted()));
        Assert.True(game.UI.IsShowingUI<KDRPlayMenuController>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_screen_after_a_game_brings_along_leaves_with_it_when_the_week_ends(bool showsResults)
    {
        using HolidayGame game = new HolidayGame(now: new(2024, 3, 27, 10, 0, 0)).Restart().DealLevel();
        for (int day = 1; day < 12; day++) // whose month is about to close, which the game tells after a loss
            KDRDailyChallengesManager.instance!.archives.SetDataForDay(new(2024, 2, day), KDRDailyChallengeStatus.CompletedOnTime, 900, 300, 100);
        // A random game takes the place of the level, so that an ordinary loss opens the screen
        // under test.
        game.Logic.DealNewRandomGame();
        game.Logic.LoseGame(isReplay: false);
        if (showsResults) game.Logic.ShowCongrats(new(false, 500, 60, 100, 0, 0, newBestScore: false, newBestTime: false, newBestMoves: false));
        else game.Logic.OnResultsScreenSkipped(showPlayMenu: true);

        // 31 March is a Sunday, so the holiday that began on the 24th is over. Its successor's
        // prompt comes up and is declined below.
        game.Now = new(2024, 3, 31, 10, 0, 0);
        game.Program.RunFrame(2);

        Assert.False(game.Click("Not Now").UI.IsResultsUIShowing() || game.UI.IsShowingUI<KDRMessageBoxController>());
    }

    [Fact]
    public void A_computer_that_has_slept_for_weeks_keeps_the_old_progress()
    {
        using var game = new HolidayGame();
        game.Holidays.activeEvent!.SetEventProgress(12);

        // Three weeks pass within one frame, and no frame runs during the weeks between.
        game.Now = Wednesday.AddDays(21);
        game.Program.RunFrame(2);
        game.Wait(3);

        // The two twelves differ in meaning: the week of 24 March has the id 12, and the twelve
        // completed deals come from holiday 9.
        Assert.Equal((12, 12), (game.Holidays.activeEvent!.eventDefinitionId, game.Holidays.GetNumDealsCompleted()));
    }

    [Fact]
    public void Each_prompt_comes_once_and_at_its_time()
    {
        using var game = new HolidayGame();
        Assert.True(game.Holidays.AttemptToShowStartupPrompt());
        // The week ends on 10 March at 0:00. This is 24.5 hours before it, too early for the
        // last-day prompt; the next start is 23.5 hours before.
        Assert.False(game.Restart(new DateTime(2024, 3, 8, 23, 30, 0)).Holidays.AttemptToShowStartupPrompt());
        Assert.True(game.Restart(new DateTime(2024, 3, 9, 0, 30, 0)).Holidays.AttemptToShowStartupPrompt());
        Assert.True(game.Wait(1).IsShown("Last day"));
        Assert.False(game.Restart().Holidays.AttemptToShowStartupPrompt());
    }

    [Fact]
    public void A_restore_counts_each_week_once_and_outlasts_the_running_one()
    {
        using var game = new HolidayGame(now: new DateTime(2022, 1, 19));
        game.Holidays.activeEvent!.rewardsStatus.Rank = 1;
        // A restore under this other key leaves the holidays as they are.
        game.Holidays.AttemptRewardCollectionRestore("travel", 1);
        Assert.Equal(0, game.Holidays.GetNumDealsCompleted());

        game.Holidays.AttemptRewardCollectionRestore("holiday", 10); // only three weeks have been
        Assert.Equal(3, game.Holidays.eventArchiveCollection.GetTotalNumCompletedEvents());
        // One is counted for each restored holiday, not for each badge; five badges in three weeks
        // would make fifteen.
        Assert.Equal(3, game.Holidays.GetNumRewardsEarned());

        // The week that was running during the restore ended on 23 January. Its archive must have
        // the full rank of five too, not the one set above.
        game.Restart(new DateTime(2022, 1, 24));
        Assert.Equal([5, 5, 5], game.Holidays.eventArchiveCollection.GetEventArchives().Select(archive => archive.rewardsStatus.Rank));
    }

    [Fact]
    public void Weeks_of_the_weekly_event_are_taken_over_once()
    {
        using var game = new HolidayGame();
        DateTime sunday = game.Holidays.activeEvent!.startTime;
        // These records end a second before the next one starts, whereas a holiday's end equals
        // the next start. The first is completed with only ten deals, the second is still running.
        PlayedWeek[] weeks =
        [
            new(7, sunday.AddDays(-7), sunday.AddSeconds(-1), DealsCompleted: 10, IsCompleted: true, Badges: 3, IsTravel: true),
            new(8, sunday, sunday.AddDays(7).AddSeconds(-1), DealsCompleted: 4, IsCompleted: false, Badges: 1, IsTravel: false),
        ];
        game.Holidays.getWeeklyRecords = () => weeks;

        game.Holidays.MigrateDataFromWeeklyEvents();
        // A start creates a new manager, so the records have to be offered again. Without a
        // lasting mark of the migration they could be taken over twice.
        game.Restart().Holidays.getWeeklyRecords = () => weeks;

        KDRHolidayEventArchive past = Assert.Single(game.Holidays.eventArchiveCollectionTyped.GetEventArchivesTyped());
        // The id follows from the start date, 25 February, and not from the record's 7. A
        // completed week counts as all 50 levels, however few deals it had.
        Assert.Equal((8, 50, true), (past.eventDefinitionId, past.eventProgress, past.rewardsStatusTyped!.useLegacyTravelBadge));
        Assert.Equal((4, 2), (game.Holidays.LevelsWon, game.Holidays.GetNumRewardsEarned()));
        // Four levels are won, so index 4, the fifth level, is next.
        Assert.Equal(game.Holidays.levels.GetDealObjective(4), game.Holidays.levels.currentDealObjective);
        Assert.False(game.Holidays.IsTutorialActive() || game.Holidays.NeedsToMigrateDataFromWeeklyEvents());
    }

    /// <summary>
    /// Creates fresh managers at each call, since every start needs its own. The switch goes to the
    /// holidays manager alone; the hub is there in both cases.
    /// </summary>
    private sealed class HolidaysOnly(bool areEnabled) : GameVariant
    {
        public override Node[] CreateEventManagers() => [new SpiderEventsHubManager(), new Switched { AreEnabled = areEnabled }];
    }

    private sealed class Switched : SpiderHolidayEventsManager
    {
        /// <summary>
        /// Set by the initializer, after the base constructor has run, and fixed from then on. A
        /// change therefore needs another variant and a restart.
        /// </summary>
        public required bool AreEnabled { get; init; }

        public override bool IsFeatureEnabled() => AreEnabled;
    }
}
