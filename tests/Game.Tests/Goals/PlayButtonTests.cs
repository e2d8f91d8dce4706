/*
 * Checks that goals and the kinds of game fit together: a goal's Play button has to deal a game in
 * which it can be reached, and short event levels must neither give away goals for quick wins nor
 * break a row of wins. Traveller supplies a player with the events running. The tests put the goal
 * they want into the first starter list and reset to the starters, which makes it the active goal
 * at index 0, while CanReach judges the deal that follows.
 */
using Game.Events;
using Game.Goals;
using Game.Tests.Events;

namespace Game.Tests.Goals;

/// <summary>A goal's own Play button, and the wins that reach goals.</summary>
public class PlayButtonTests
{
    [Theory]
    [InlineData("ordinary")]
    [InlineData("challenge")]
    [InlineData("holiday")]
    [InlineData("journey")]
    [InlineData("Spiderette")]
    public void Whatever_was_played_last_a_goals_play_button_deals_a_game_that_can_reach_it(string lastGame)
    {
        using var player = new Traveller();
        KDRGoalsManager goals = GoalsGame.Goals;
        KDRStarterGoalLibrary starters = goals.goalLibrary.starterGoals;
        KDRGoal[] all = [.. goals.goalLibrary.allGoals, .. starters.easyGoals!, .. starters.mediumGoals!, .. starters.hardGoals!];
        int deals = 0;
        player.Logic.onNewDeal.Subscribe((_, _) => deals++);

        foreach (KDRGoal template in all.Where(goal => goal.name != "WinWeeklyLevel")) // the weekly event takes the holidays' place
        {
            player.Manager.gameSettings.selectedGameModeIsSpiderette = lastGame == "Spiderette";
            // Deals the kind of game that was played last, as its type and settings could
            // otherwise carry over into the goal's game.
            Deal(player, lastGame);
            starters.easyGoals[0] = template;
            // The reset makes the active goals out of the starter lists, so the template must be
            // in its list before this call and the goal read after it.
            goals.ResetToStarterGoals();
            KDRGoal goal = goals.GetActiveGoalAtIndex(0)!;
            // Noted before the button's deal, which may arrive only some frames later. Waiting for
            // a higher count keeps CanReach from judging the previous game.
            int dealt = deals;
            goals.DealGameForGoalAtIndex(0);
            player.Program.WaitUntil(() => deals > dealt);
            Assert.True(CanReach(goal, player.Logic), $"{goal.name} is no goal for a {player.Logic.currDeal!.type} game");
        }
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void A_level_that_is_won_after_a_few_moves_reaches_no_goal_for_few_moves_or_seconds()
    {
        using var player = new Traveller();
        // Averages of 5000 make the goals that ask for a better one than usual easy to beat, so
        // only the rule about levels can hold them back.
        foreach (string record in new[] { "averageMoves_spider_1_suit", "avgTime_spider_1_suit" })
            for (int game = 0; game < 5; game++) player.Logic.stats.GetRecord<KDRStatistics.AverageRecord>(record)!.Update(5000);
        KDRGoalLibrary library = KDRGoalLibrary.ReadShipped();
        string[] names = ["WinInFewMoves", "WinInFewerMoves", "WinInTime", "WinQuickly", "BeatAverageMovesSpider", "BeatAverageTimeSpider", "WinAGame"];
        KDRGoal[] goals = Array.ConvertAll(names, name => library.CreateGoalInstanceForName(name)!);

        player.DealLevel().WinLevel();
        foreach (KDRGoal goal in goals)
        {
            goal.currentGoalState = KDRGoal.GoalState.InProgress;
            goal.ProcessGameWon(player.Logic);
        }

        // The plain goal shows that the win was heard at all. Without it an ignored win would pass
        // the test as well.
        Assert.Equal(["WinAGame"], goals.Where(goal => goal.currentGoalState == KDRGoal.GoalState.Achieved).Select(goal => goal.name));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void A_row_of_wins_outlasts_a_level_that_is_left_untouched(int movesMade, int winsInARow)
    {
        using var player = new Traveller();
        KDRGoalsManager goals = GoalsGame.Goals;
        goals.goalLibrary.starterGoals.easyGoals[0] = Array.Find(goals.goalLibrary.allGoals, goal => goal.name == "WinInARow");
        goals.ResetToStarterGoals();
        player.DealLevel().WinLevel().WatchTheShow().DealLevel(levelsWon: 1);
        // With movesMade 0 nothing is played and the new deal leaves an untouched level, so the
        // win before it still stands. A single move turns the same step into a loss.
        player.Play(player.MovesLeft().Take(movesMade)).Logic.DealNewRandomGame();
        Assert.Equal(winsInARow, goals.GetActiveGoalAtIndex(0)!.GetProgressCurValue());
    }

    private static void Deal(Traveller player, string game)
    {
        if (game == "holiday") player.Logic.DealHolidayEventGame();
        else if (game == "journey") player.Logic.DealTravelEventGame();
        else if (game != "challenge") player.Logic.DealNewRandomGame();
        else
        {
            player.Logic.DealDailyChallenge(KDRDateTime.Today);
            // The challenge may not be there when the call returns, so frames run until the
            // current deal is the daily one.
            player.Program.WaitUntil(() => player.Logic.currDeal?.type == KDRDealBase.Type.Daily);
        }
    }

    /// <summary>Short levels are only for the goals that ask for them, and a win has to count.</summary>
    private static bool CanReach(KDRGoal goal, SpiderGameLogic game)
    {
        SpiderDeal deal = game.currDeal!;
        // Works both ways: a level is wrong for an ordinary goal, and an ordinary game is wrong
        // for a goal that asks for levels.
        if (deal.IsEventLevel != goal.stats.Exists(stat => stat is WinEventGameStat)) return false;
        if (goal is SpiderGoal { validForOnlySpiderette: true } && !deal.isSpiderette || goal is SpiderGoal { validForOnlySpider: true } && deal.isSpiderette) return false;
        // Each statistic must agree, and kinds that are not listed accept any deal. For counters
        // the single bar matters: it runs the evaluation first and then always reads the total, so
        // a win that was tracked as 1 counts even when the goal needs more wins and the evaluation
        // says no.
        return goal.stats.TrueForAll(stat => stat switch
        {
            WonDealStat or WinEventGameStat => stat.EvaluateGameWin(game),
            WinCounterStat wins => wins.EvaluateGameWin(game) | wins.GetTotalTrackedValues() == 1,
            Game.Daily.KDRGoalStatEarnTrophy => deal.type == KDRDealBase.Type.Daily && deal.date.Month == KDRDateTime.Today.Month,
            KDRGoalStatWinReplay => deal.isDealReplay,
            _ => true,
        });
    }
}
