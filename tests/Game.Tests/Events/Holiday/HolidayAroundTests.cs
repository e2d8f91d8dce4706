/*
 * Tests holiday levels where they touch daily goals, analytics, replays and the text lists that
 * supply them. Tests of play go through a HolidayGame, which moves its clock, restarts and deals
 * levels; tests of the lists' format read made-up files from memory with KDRHolidayEventsData
 * alone. KDRGoalsManager is reached through a static instance, so a test that restarts the game
 * must fetch its goals again.
 */
using Game.Events;
using Game.Goals;
using Game.Tests.Spider;

namespace Game.Tests.Events;

/// <summary>Where the holidays meet goals, analytics and their own lists.</summary>
public class HolidayAroundTests
{
    [Fact]
    public void A_daily_goal_deals_a_level_and_is_reached_by_it_alone()
    {
        using var game = new HolidayGame();
        KDRGoal goal = KDRGoalLibrary.ReadShipped().CreateGoalInstanceForName("WinHolidayLevel")!;
        goal.currentGoalState = KDRGoal.GoalState.InProgress;
        // Winning an ordinary random game comes first, to show that it leaves the goal in
        // progress.
        game.Logic.DealNewRandomGame();
        goal.ProcessGameWon(game.Logic);
        Assert.Equal(KDRGoal.GoalState.InProgress, goal.currentGoalState);

        game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false);
        game.Logic.DealGameForDealDescriptions(goal.GetRequiredDealDescriptions());
        goal.ProcessGameWon(game.Logic);
        Assert.Equal(KDRGoal.GoalState.Achieved, goal.currentGoalState);
        Assert.False(game.Holidays.IsSagaMapActive);

        Assert.True(goal.stats[0].RequirementsForAllowingGoalMet());
        game.Holidays.activeEvent!.SetEventProgress(50);
        Assert.False(goal.stats[0].RequirementsForAllowingGoalMet());
    }

    [Fact]
    public void The_goal_of_a_level_comes_once_in_a_holidays_week_also_after_a_restart()
    {
        using var game = new HolidayGame { KeepsGoals = true };
        game.Restart();
        KDRGoal given = Template();
        Assert.True(given.stats[0].RequirementsForAllowingGoalMet());
        KDRGoalsManager.instance!.goalLibrary.starterGoals.mediumGoals[0] = given;
        // Resetting puts the goal in play, which uses up this week's chance; its requirement fails
        // from here on until a new week.
        KDRGoalsManager.instance.ResetToStarterGoals();
        Assert.False(given.stats[0].RequirementsForAllowingGoalMet());

        game.Restart(game.Now.AddDays(1));
        // The restart must not forget the week's goal: a day later, slot 1 holds another one.
        Assert.NotEqual(given.name, KDRGoalsManager.instance.GetActiveGoalAtIndex(1)!.name);
        Assert.False(Template().stats[0].RequirementsForAllowingGoalMet());
        game.Now = game.Now.AddDays(7);
        game.Wait(2);
        Assert.True(Template().stats[0].RequirementsForAllowingGoalMet());

        // Goes through the current manager at each call, so a restart cannot leave the test
        // holding a goal from before.
        static KDRGoal Template() => Array.Find(KDRGoalsManager.instance!.goalLibrary.allGoals, goal => goal.name == "WinHolidayLevel")!;
    }

    [Fact]
    public void The_analytics_hear_of_a_level_only_while_it_is_played()
    {
        using var game = new HolidayGame();
        Dictionary<string, object?> columns = [];
        // No level is being played yet, so only columns with the prefix stat_ may appear; the
        // parameter_ columns come with the second call.
        game.Holidays.PopulatePlayerData(columns);
        Assert.All(columns.Keys, key => Assert.StartsWith("stat_", key));

        game.DealLevel().Play().SitOutTheShow().Holidays.PopulatePlayerData(columns);

        Assert.Equal(1, columns["parameter_objective_event_deal_number"]);
        Assert.Equal(49, columns["parameter_objective_event_deals_available"]);
        Assert.Equal("Week 9", columns["parameter_current_event_week"]);
        Assert.Equal(1, columns["stat_totalobjectivedealscompleted"]);
    }

    [Fact]
    public void A_replay_of_a_finished_level_is_an_ordinary_game()
    {
        using HolidayGame game = new HolidayGame().DealLevel().Play().SitOutTheShow();
        int seed = game.Logic.currDeal!.gameId;

        game.Restart().Logic.DealReplay();

        // The replay keeps the number of the level's deal, but its type is Random.
        Assert.Equal((KDRDealBase.Type.Random, seed), (game.Logic.currDeal!.type, game.Logic.currDeal.gameId));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Every_shipped_week_has_deals_of_its_own_and_changing_goals(int setIndex)
    {
        using var game = new HolidayGame();
        KDRHolidayEventsData data = game.Holidays.holidayEventsData;
        DealObjectiveSet<KDRHolidayEventDealObjective> set = data.eventObjectives[setIndex];
        List<KDRHolidayEventDealObjective> all = [.. set.tutorialDealObjectives, .. set.easyDealObjectives, .. set.allDealObjectives];

        // A year can touch 53 weeks, so the list needs that many full weeks; Chunk below relies on
        // this to cut it at week borders.
        Assert.Equal(53 * set.maxObjectivesPerWeek, set.allDealObjectives.Count);
        Assert.Distinct(all.Select(level => level.dealNumber));
        Assert.All(all, level => Assert.NotNull(data.GetObjectiveGoalFromGoalID(level.goalId)));
        Assert.All(set.allDealObjectives.Chunk(set.maxObjectivesPerWeek), week => Assert.True(week.DistinctBy(level => level.goalId).Count() >= 8));
    }

    [Theory]
    [InlineData("Tutorial")]
    [InlineData("All")]
    [InlineData("Easy")]
    public void A_list_without_levels_is_told_when_its_file_is_read_and_is_not_handed_out(string empty)
    {
        string[] lists = ["Tutorial", "All", "Easy"];
        Engine.Files.MemoryFiles files = PlayedGame.NewFiles();
        // The section under test keeps its header but gets a line that is no level, so its list
        // ends up empty. The same name serves, in lower case, as the header and, below, as part of
        // the expected error.
        files.AddContent("levels.txt", System.Text.Encoding.UTF8.GetBytes(
            "1\n" + string.Concat(lists.Select(list => $"[{list.ToLowerInvariant()}]\n{(list == empty ? "no level" : "4 5003 10 -1")}\n"))));
        using var program = new HeadlessGame(files: files);
        var data = new KDRHolidayEventsData { objectivesFilePaths = ["levels.txt"] };

        Assert.Equal(1, data.GetObjectiveTypeCount());

        // No list has been asked for yet, so the error must stem from reading the file.
        Assert.Contains($"Get{empty}DealObjectives() failed", Assert.Single(program.Log.Errors));
        Assert.Equal(lists.Select(list => list == empty),
            [data.GetTutorialDealObjectives(0) is null, data.GetAllDealObjectives(0) is null, data.GetEasyDealObjectives(0) is null]);
    }

    [Fact]
    public void Metadata_is_found_by_deal_and_set()
    {
        Engine.Files.MemoryFiles files = PlayedGame.NewFiles();
        files.AddContent("notes.txt", "101\tA\nx\tB\n7\n"u8.ToArray());
        using var program = new HeadlessGame(files: files);
        var data = new KDRHolidayEventsData { dealMetadataFilePaths = ["missing.txt", "notes.txt"] };

        data.LoadDealMetadata();

        // The missing file takes no number: notes.txt, second in the list, answers to type 0, and
        // type 1 has nothing. The key x, which is no number, does not stop the load, and 7, which
        // has no tab and text, counts as having no metadata.
        Assert.Equal("A", data.GetMetadata(101, type: 0));
        Assert.False(data.HasMetadata(7, type: 0) || data.HasMetadata(101, type: 1));
    }
}
