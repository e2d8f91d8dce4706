/*
 * Plays one seeded game on a headless program up to 10 and then 500 moves, and at each point
 * compares the time of a move with the time of judging it. The goal templates are fetched first,
 * then the goals manager is destroyed and the game is dealt. Only the three dearest goals are
 * summed and printed.
 */
using System.Diagnostics;
using Engine.Machine;
using Game.App;
using Game.CardGame;
using Game.Goals;
using Game.Spider;

namespace Benchmarks;

/// <summary>Judging a move must not cost more than making it, however long the game has become.</summary>
internal static class GoalsBenchmark
{
    private const int Times = 20_000;

    public static void Run()
    {
        using var program = new HeadlessGame();
        SpiderGameManager manager = GameScene.Build(program.Stage);
        KDRGoal[] goals = KDRGoalsManager.instance!.goalLibrary.GetGoalsForFilter(goal => !goal.onlyEvaluateOnGameOver);
        KDRGoalsManager.instance.DestroyNow();
        program.RunFrame();
        SpiderGameLogic logic = manager.gameLogic;
        manager.gameSettings.numSuitsOptionDesired = 1;
        logic.DealNewRandomGameWithSeed(8);
        program.Play(3);

        foreach (int moves in (int[])[10, 500])
        {
            while (logic.totalMovesMadeNoUndos < moves) MoveACard(logic);
            program.Play(1);
            var costs = goals.Select(template => (template.name, Cost: Judging(template, logic))).OrderByDescending(one => one.Cost).Take(3).ToList();
            // 20,000 / 100 makes 200 rounds. Each makes a move and takes it back, so the table
            // stays as it was; half of a round counts as one move.
            double move = Microseconds(Times / 100, () =>
            {
                MoveACard(logic);
                logic.PerformUndo();
            }) / 2;
            Console.WriteLine($"after {moves} moves: one move {move:0.0} µs, judging it by the three dearest goals {costs.Sum(one => one.Cost):0.0} µs ({costs[0].name} first)");
        }
    }

    /// <summary>
    /// Takes the first legal move of a single card between two different tableaus, and throws if
    /// there is none.
    /// </summary>
    private static void MoveACard(SpiderGameLogic logic)
    {
        IEnumerable<KDRMoveData> moves =
            from source in logic.tableaus from target in logic.tableaus where source != target select new KDRMoveData(source, target, 1, logic.gameplayTime);
        logic.HandleMoveMade(moves.First(logic.CanMoveBeMade));
    }

    private static double Judging(KDRGoal template, SpiderGameLogic logic)
    {
        // Created once, outside the timed work, so only the evaluation of its stats is measured.
        KDRGoal goal = KDRGoalLibrary.CreateRuntimeGoalFromTemplate(template);
        return Microseconds(Times, () => goal.stats.ForEach(stat => stat.Evaluate(logic)));
    }

    private static double Microseconds(int times, Action work)
    {
        // An untimed round of the same length lets the code be compiled first.
        for (int i = 0; i < times; i++) work();
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < times; i++) work();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds / times;
    }
}
