/*
 * Covers the life of the daily goals: how slots are filled, skipped and renewed at midnight, how
 * progress turns into Achieved and at a win into Awarded, and what survives a restart or a merge
 * with another device. The tests work on GoalsGame.Goals, which is static and belongs to the
 * running game, so a GoalsGame or Traveller is made first. Goals made by WinGoals have numbers
 * from 101, 201 and 301 for the three slots, and Ids() reads them back in slot order. The clock is
 * moved by hand, and a Wait after it lets the game notice.
 */
using Engine.Files;
using Game.Goals;
using Game.Tests.Spider;
using static Game.Goals.KDRGoal;
using static Game.Tests.Goals.GoalMaking;
using static Game.Tests.Goals.GoalsGame;

namespace Game.Tests.Goals;

public class DailyGoalsTests
{
    [Theory]
    [InlineData(23.9, false)]
    [InlineData(24, true)]
    [InlineData(0, false)]
    [InlineData(-1, true)] // the clock is set back to yesterday
    public void Goals_are_renewed_when_the_day_changes_under_the_open_game(double hourOfToday, bool areRenewed)
    {
        using var game = new GoalsGame(WinGoals(each: 2, wins: 9));
        List<KDRGoal> before = GoalsGame.Goals.GetActiveGoals();
        // Adds the distance from now to the wanted hour, so the result doesn't depend on the time
        // at which the test begins. 23.9 and 0 stay within today, 24 is the first moment of
        // tomorrow and -1 is 23:00 yesterday.
        game.Program.Clock.Now += KDRDateTime.Today.AddHours(hourOfToday) - KDRDateTime.Now;
        game.Wait(1.2f);

        Assert.Equal(areRenewed ? 0 : 3, Ids().Intersect(before.Select(goal => goal.goalID)).Count());
        // A renewal keeps the replaced goal as the old one of its slot. Without a renewal there is
        // none, and null is expected.
        Assert.Equal(areRenewed ? before[2] : null, GoalsGame.Goals.GetOldGoalAtIndex(2));
        // Today is read again after the clock was moved, so the next renewal must follow the new
        // date, even if that lies a day back.
        Assert.Equal(KDRDateTime.Today.AddDays(1), GoalsGame.Goals.nextGoalRefreshTime);
    }

    /// <summary>
    /// The words are the five goals after the first one. Slot 1 gives two medium goals before it
    /// falls to easy, slot 2 three, and slot 0 has nothing easier to fall to.
    /// </summary>
    [Theory]
    [InlineData(0, "Easy Easy Easy Easy Easy")]
    [InlineData(1, "Medium Medium Easy Easy Easy")]
    [InlineData(2, "Medium Medium Medium Easy Easy")]
    public void Skipping_leads_to_easier_goals_for_the_rest_of_the_day_and_not_back_to_the_last_ones(int slot, string difficulties)
    {
        using var game = new GoalsGame(WinGoals(each: 6, wins: 9));
        KDRGoalsManager goals = GoalsGame.Goals;
        List<KDRGoal> had = [goals.GetActiveGoalAtIndex(slot)!];
        for (int skip = 0; skip < 5; skip++)
        {
            goals.SkipGoalAtIndex(slot);
            // The new goal is compared with up to four goals before it. At the fifth skip the list
            // holds five, so the very first one may come back.
            Assert.DoesNotContain(Ids()[slot], had.TakeLast(4).Select(goal => goal.goalID));
            Assert.Distinct(Ids());
            had.Add(goals.GetActiveGoalAtIndex(slot)!);
        }
        Assert.Equal(difficulties, string.Join(' ', had.Skip(1).Select(goal => goal.difficulty)));

        goals.RefreshGoalsIfNeeded(force: true);
        // The slot number doubles as the difficulty, so a forced renewal must undo the easing of
        // the skips.
        Assert.Equal((GoalDifficulty)slot, goals.GetActiveGoalAtIndex(slot)!.difficulty);
    }

    [Fact]
    public void No_slot_stays_empty_when_the_library_has_run_out()
    {
        // One goal for four slots: a repeated goal is accepted where the alternative would be an
        // empty slot.
        using var game = new GoalsGame(WinGoals(each: 1, wins: 9).Take(1), hasExtraGoal: true);
        GoalsGame.Goals.SkipGoalAtIndex(2);
        GoalsGame.Goals.RefreshGoalsIfNeeded(force: true);
        Assert.Equal([101, 101, 101, 101], Ids());
        Assert.NoErrors(game.Errors);
    }

    /// <summary>
    /// Three goals of 100 and the bonus of 300 make 600, and the extra goal adds its own 100
    /// without a second bonus.
    /// </summary>
    [Theory]
    [InlineData(false, 600)]
    [InlineData(true, 700)]
    public void A_win_pays_each_goal_and_the_bonus_once(bool hasExtraGoal, int paid)
    {
        KDRGoal[] library = WinGoals(each: 2, wins: 1);
        foreach (KDRGoal goal in library) goal.xpAwarded = 100;
        using var game = new GoalsGame(library, hasExtraGoal: hasExtraGoal);
        game.PlayKnownGame();
        Assert.Equal((paid, 1), (GoalsGame.Goals.totalXPEarnedFromGoals, GoalsGame.Goals.numTimesBonusEarned));
        Assert.Equal(250 + paid, (int)Player.GetTotalPlayerExp());

        game.PlayKnownGame(); // dealt in the middle of the show
        // The second win adds 150 and nothing for goals that are already paid.
        Assert.Equal(250 + paid + 150, (int)Player.GetTotalPlayerExp());
        // The new deal cut the first show short, and its untold deltas must be gone. The next one
        // in the queue is that of the second win, with nothing behind it.
        Assert.Equal(150u, Player.DequeueProgressionDeltaQueue()!.expAdded);
        Assert.Null(Player.PeekProgressionDeltaQueue());
    }

    [Fact]
    public void A_goal_that_is_reached_in_play_is_told_and_waits_for_a_win_until_midnight()
    {
        using var game = new GoalsGame();
        game.PlayKnownGame(moves: 20);
        Assert.Equal(GoalState.Achieved, GoalsGame.Goals.GetActiveGoalAtIndex(0)!.currentGoalState);
        Assert.Equal(0ul, Player.GetTotalPlayerExp());

        game.Program.Clock.Now += TimeSpan.FromDays(1);
        // The win arrives after the day has changed. The goal was reached but not paid, so it must
        // stay Achieved among the old goals and earn nothing.
        game.Wait(11).Logic.OnGameWon();
        Assert.Equal(GoalState.Achieved, GoalsGame.Goals.GetOldGoalAtIndex(0)!.currentGoalState);
        Assert.Equal(0, GoalsGame.Goals.totalXPEarnedFromGoals);
    }

    [Fact]
    public void Watching_the_solution_of_a_game_in_play_takes_nothing_from_the_goals()
    {
        using var game = new GoalsGame(
        [
            Goal(101, new SpiderGoalStatRevealXCards { backingLogicalOp = AtLeast(999), isProgressive = true }),
            Goal(201, new KDRGoalStatWinStreak { backingLogicalOp = AtLeast(9), isProgressive = true }),
        ]);
        game.PlayKnownGame();
        int[] afterWin = Progress();
        game.PlayKnownGame(moves: 20);
        int[] before = Progress();
        // Makes sure there is something to lose: the 20 moves have turned over more cards, and the
        // streak stands at one. A replay that counted as play, or as a lost game, would show in
        // one of the two.
        Assert.Equal((true, 1), (before[0] > afterWin[0], before[1]));

        game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        game.Wait(10).Logic.StopReplay();
        game.Wait(1).Click("Yes");
        Assert.Equal(before, Progress());

        static int[] Progress()
        {
            // Evaluated first, because the values read below should tell the state of this moment
            // and not that of the last evaluation.
            GoalsGame.Goals.EvaluateGoals();
            return [.. GoalsGame.Goals.GetActiveGoals().Select(goal => goal.GetProgressCurValue())];
        }
    }

    [Fact]
    public void The_next_start_has_the_same_goals_as_far_as_they_still_exist()
    {
        // Both games get the same files, which is how the second one knows the goals and their
        // progress.
        MemoryFiles files = PlayedGame.NewFiles();
        int[] ids;
        using (var game = new GoalsGame(WinGoals(each: 5, wins: 2), files))
        {
            game.PlayKnownGame();
            ids = Ids();
        }
        using var next = new GoalsGame(WinGoals(each: 5, wins: 2).Where(goal => goal.goalID != ids[1]), files);
        Assert.Equal([ids[0], ids[2]], [Ids()[0], Ids()[2]]);
        Assert.NotEqual(ids[1], Ids()[1]);
        next.PlayKnownGame();
        // The goals need two wins. Slots 0 and 2 bring one along from the first start and are paid
        // now, while the goal that replaced the missing one in slot 1 has seen a single win.
        Assert.Equal([GoalState.Awarded, GoalState.InProgress, GoalState.Awarded], GoalsGame.Goals.GetActiveGoals().Select(goal => goal.currentGoalState));
    }

    [Fact]
    public void The_level_that_a_goal_asks_for_stays_when_the_player_rises_and_starts_again()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // Makes a new goal at each call, so the second game can know the wanted level from the
        // files alone and not from an object left in memory.
        KDRGoal[] Library() => [Goal(101, new KDRGoalStatLevel { numberOfLevelsToEarn = 2 })];
        using (var game = new GoalsGame(Library(), files)) Player.AddExpToPlayer(1500); // one win short of level 3
        using var next = new GoalsGame(Library(), files);
        // Two levels from level 1 make level 3 the target. Were it worked out again at the
        // restart, level 2 plus 2 would give 4, and the one win below would not be enough.
        Assert.Equal(2u, Player.GetPlayerLevel());
        next.PlayKnownGame();
        Assert.Equal(GoalState.Awarded, GoalsGame.Goals.GetActiveGoalAtIndex(0)!.currentGoalState);
    }

    [Fact]
    public void A_goal_that_has_lost_its_level_asks_for_a_new_one()
    {
        using var game = new GoalsGame();
        Player.AddExpToPlayer(400);
        KDRGoal goal = InProgress(new KDRGoalStatLevel { numberOfLevelsToEarn = 2 });
        // Loading from an empty storage leaves the goal without its level. The win must not pay it
        // for that, but set a new target: 400 experience make level 2, and two more make 4.
        goal.LoadMyData(new KDRDictionaryStorage());
        goal.ProcessGameWon(game.Logic);
        Assert.Equal((GoalState.InProgress, 4), (goal.currentGoalState, goal.GetGoalStatOfType<KDRGoalStatLevel>()!.levelGoal));
    }

    [Fact]
    public void The_cards_of_the_first_row_reach_no_goal_that_is_due_before_it()
    {
        KDRGoal[] all;
        // A game made without a library of its own brings the real goals along. It is closed again
        // at once, as it serves to fetch them.
        using (new GoalsGame()) all = GoalsGame.Goals.goalLibrary.allGoals;
        KDRGoal?[] slot = [Array.Find(all, goal => goal.name == "OrderTheTableBeforeDealing")];
        slot[0]!.stats[0].ImportStatValueFromDealObjective(2); // one card that falls on the next higher one
        using var game = new GoalsGame(all, starters: new(slot, slot, slot));

        for (int seed = 1; seed <= 5; seed++)
        {
            game.Logic.DealNewRandomGameWithSeed(seed);
            // The row may by chance lay a card on the next higher one, but the goal is due before
            // dealing, so it has to stay open. Five seeds give that chance more than one try.
            game.Wait(3).Logic.PerformMiniDeal();
            Assert.Equal(GoalState.InProgress, GoalsGame.Goals.GetActiveGoalAtIndex(0)!.currentGoalState);
        }
        // The counterpart: the first move of the known game makes such a pair in time, which shows
        // that the goal can be reached at all.
        game.PlayKnownGame(moves: 1);
        Assert.Equal(GoalState.Achieved, GoalsGame.Goals.GetActiveGoalAtIndex(0)!.currentGoalState);
    }

    [Theory]
    [InlineData("SolveAChallenge", KDRDealBase.Type.Daily)]
    [InlineData("WinSpiderette", KDRDealBase.Type.Random)]
    public void A_goals_play_button_leaves_the_map_for_its_deal(string name, KDRDealBase.Type type)
    {
        using var player = new Events.Traveller();
        KDRGoalsManager goals = GoalsGame.Goals;
        // Put into the list before the reset, which fills the slots from it. The tutorial is then
        // marked as seen, so that it doesn't come between the test and the play button.
        goals.goalLibrary.starterGoals.easyGoals[0] = Array.Find(goals.goalLibrary.allGoals, goal => goal.name == name);
        goals.ResetToStarterGoals();
        goals.OnGoalsTutorialWasShown();
        player.Journeys.ShowSagaMap(shouldUnlockNextLevel: false);
        player.Wait(3).UI.OnGoalsButtonPressed();
        player.Wait(4).Click("Play goal 1").WaitUntil(() => goals.IsGoalsDealInProgress() && player.Logic.currDeal?.type == type).Wait(3);

        Assert.Equal(name == "WinSpiderette", player.Logic.currDeal!.isSpiderette);
        Assert.False(player.UI.IsViewDisplayed());
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void Every_goal_of_the_game_can_be_read_and_deals_a_game()
    {
        KDRGoal[] all;
        using (new GoalsGame()) all = GoalsGame.Goals.goalLibrary.allGoals;
        Assert.Distinct(all.Select(goal => goal.goalID));

        // One array serves all three slots. Its element is exchanged in the loop and the reset
        // deals it out, so each goal of the game gets its turn without a new start.
        KDRGoal[] slot = [all[0]];
        using var game = new GoalsGame(all, starters: new(slot, slot, slot));
        foreach (KDRGoal template in all)
        {
            slot[0] = template;
            GoalsGame.Goals.ResetToStarterGoals();
            KDRGoal goal = GoalsGame.Goals.GetActiveGoalAtIndex(0)!;
            // Braces or an underscore would mean a placeholder that was not filled in or a text
            // key that was not found. An empty text fails as well.
            Assert.Matches("^[^{}_]+$", goal.GetGoalDisplayDescription());
            // The comparison goes by the order of the enum, so a deal type that is added after
            // WeeklyEvent is left out here too.
            if (goal.GetRequiredDealDescriptions().Any(deal => deal.dealType is KDRDealBase.Type.Daily or >= KDRDealBase.Type.WeeklyEvent))
                continue; // dealt by their own screens

            int dealt = game.Logic.stats.numGamesEverStarted;
            GoalsGame.Goals.DealGameForGoalAtIndex(0);
            Assert.True(game.Logic.stats.numGamesEverStarted == dealt + 1, goal.name);
        }
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData("[A, B, U, C]", "1 3")]
    [InlineData("[U, A]", null)]
    [InlineData("[A, null]", null)]
    [InlineData("[A,", null)]
    public void The_solution_of_an_objective_is_read_without_what_was_taken_back(string moves, string? columns)
    {
        using var program = new HeadlessGame();
        // Each capital becomes a move from the column of its place in the alphabet, A from 1 and C
        // from 3, and U is marked as an undo. Other characters pass unchanged, which lets null and
        // broken brackets through. In the first case U takes back B, so 1 and 3 remain.
        string json = string.Concat(moves.Select(letter => letter is >= 'A' and <= 'Z'
            ? $$"""{"f":{{letter - 'A' + 1}},"o":0,"c":1,"t":0,"u":"{{(letter == 'U' ? 't' : 'f')}}","s":"1.00"}"""
            : $"{letter}"));
        List<KDRMoveData>? solution = new KDRObjectiveGoal().ParseSolutionFromMetadata(json, dealSeed: 1);
        Assert.Equal(columns, solution is null ? null : string.Join(' ', solution.Select(move => move.fromStackIdx)));
        // A solution that can't be read gives null and an entry in the log, and a good one leaves
        // the log without errors.
        Assert.Equal(columns is null, program.Log.Errors.Any());
    }

    [Fact]
    public void Starter_goals_come_in_their_order_without_easing_and_again_after_a_reset()
    {
        KDRGoal[] all = WinGoals(each: 5, wins: 1);
        var starters = new KDRStarterGoalLibrary([all[0], all[1]], [all[5], null], [all[10], all[11]]);
        // The starters are taken out of the library, so a goal that comes from a roll can't be
        // mistaken for one from the lists.
        using var game = new GoalsGame(all.Except([all[0], all[1], all[5], all[10], all[11]]), starters: starters);
        KDRGoalsManager goals = GoalsGame.Goals;
        Assert.Equal([101, 201, 301], Ids());
        goals.SkipGoalAtIndex(2);
        goals.SkipGoalAtIndex(1); // the gap in its list is filled by a roll
        // 302 is the second of its list, although a skip in this slot would otherwise lead to a
        // medium goal. The gap is rolled at the difficulty of its own list and reported once.
        Assert.Equal((302, GoalDifficulty.Medium), (Ids()[2], goals.GetActiveGoalAtIndex(1)!.difficulty));
        Assert.Contains("Starter Goal is missing for Medium Goals at Element 1", Assert.Single(game.Errors));

        goals.OnGoalsTutorialWasShown();
        // Sets the switches away from their first values, as the reset below would otherwise have
        // nothing to prove.
        goals.SetGoalAnimationsEnabled(false);
        game.PlayKnownGame();
        Assert.Equal(3, goals.numTotalGoalsWon);
        goals.ResetToFTUE();
        Assert.Equal([101, 201, 301], Ids());
        Assert.Equal((0, 0, 0, 0), (goals.numTotalGoalsWon, goals.numTotalGoalsSkipped, goals.numTimesBonusEarned, goals.totalXPEarnedFromGoals));
        Assert.Equal((false, false, true), (goals.hasEverSkippedGoal, goals.hasEverShownGoalsTutorial, goals.goalAnimationsEnabled));
    }

    [Fact]
    public void Only_goals_of_Spiderette_are_exchanged_when_it_goes()
    {
        KDRGoal?[] small = [new SpiderGoal { name = "Small", goalID = 7, validForOnlySpiderette = true, stats = [new SpiderGoalStatWinDeal()] }];
        KDRGoal?[] large = [new SpiderGoal { name = "Large", goalID = 8, validForOnlySpider = true, stats = [new SpiderGoalStatWinDeal()] }];
        using var game = new GoalsGame(WinGoals(each: 1, wins: 9), starters: new(small, large, large));
        ((SpiderGoalsManager)GoalsGame.Goals).RerollAllSpideretteGoals();
        // Slot 0 held the one goal of Spiderette, and its list has no second entry, so the library
        // fills it with 101. The exchange counts as a skip.
        Assert.Equal([101, 8, 8], Ids());
        Assert.Equal(1, GoalsGame.Goals.numTotalGoalsSkipped);
    }

    [Fact]
    public void Another_device_brings_along_that_the_tutorial_was_seen_and_nothing_else()
    {
        using var game = new GoalsGame();
        KDRDictionaryStorage there = GoalsGame.Goals.Saved();
        there.SetBool("HasEverShownGoalsTutorial", true);
        there.SetInt("numEasyGoalsWon", 5);
        GoalsGame.Goals.MergeNewDataFromCloud(there, null);
        // Hands the same data over as the second argument, beside an empty storage. Neither call
        // may clear the flag again or bring in the five wins.
        GoalsGame.Goals.MergeNewDataFromCloud(new KDRDictionaryStorage(), there);
        Assert.Equal((true, 0), (GoalsGame.Goals.hasEverShownGoalsTutorial, GoalsGame.Goals.numTotalGoalsWon));
    }

    private static int[] Ids() => [.. GoalsGame.Goals.GetActiveGoals().Select(goal => goal.goalID)];
}
