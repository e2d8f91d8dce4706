/*
 * Compares what the goal statistics report about a played game with values worked out separately.
 * The main test makes every move twice, on a bare SpiderBoard and in a PlayedGame, and lets the
 * Rules table compute each expected value from the board and the list of steps so far. Measure
 * gives a statistic its target, evaluates it against the running game and returns the tracked
 * value. The other tests wrap statistics in goals and check progress, saving and whether a win
 * achieves them.
 */
using System.Text;
using Engine.Files;
using Game.Goals;
using Game.Tests.Spider;
using static Game.Goals.KDRGoal;
using static Game.Tests.Goals.GoalMaking;

namespace Game.Tests.Goals;

public sealed class SpiderStatTests
{
    /// <summary>
    /// High enough that the measured statistics stay below it, which matters because a streak that
    /// has met its target is reported differently from one still open. FewestMovesFromDealToRun
    /// also builds its answer for no run on it.
    /// </summary>
    private const int FarTarget = 999;

    /// <summary>What each statistic must say, worked out from the bare board instead of the game's records.</summary>
    private static readonly (Func<KDRGoalStatInt> Make, Func<SpiderBoard, List<Step>, int> Expected)[] Rules =
    [
        (() => new SpiderGoalClearXColumns(), (board, _) => Columns(board).Count(column => column.Length == 0)),
        (() => new SpiderGoalStatRuns(), (board, _) => board.RunsCompleted),
        (() => new SpiderGoalStatLongestOrderedCardsInStack(), (board, _) => Chains(board).DefaultIfEmpty().Max()),
        (() => new SpiderGoalStatOrderXCardsOnPlayfield(), (board, _) => Chains(board).Where(length => length > 1).Sum()),
        (() => new SpiderGoalStatRevealXCards(), (_, steps) => steps.Sum(step => step.Turned)),
        (() => new SpiderGoalStatStockFlips(), (board, steps) => Math.Min(steps.Count(step => step.Move.IsDeal), board.Columns == 7 ? 3 : 5)),
        (() => new SpiderGoalStatCompleteXRunsBackToBack(), (_, steps) => LastStreak(steps, step => step.Runs)),
        (() => new SpiderGoalStatFlipXFaceDownCardsBackToBack(), (_, steps) => LastStreak(steps, step => step.Turned)),
        (() => new SpiderGoalStatMoveXCardStackToCompleteRun(),
            (_, steps) => steps is [.., { Runs: > 0 } last] ? last.Move.IsDeal ? 1 : last.Move.Cards : 0),
        (() => new SpiderGoalStatRunWithinMovesOfStockpile(), (_, steps) => FewestMovesFromDealToRun(steps)),
    ];

    /// <summary>
    /// Turned is the number of cards the move turned face up in the columns, and Runs the number of
    /// runs it completed; both are differences between the board before and after.
    /// </summary>
    private sealed record Step(SpiderMove Move, int Turned, int Runs);

    /// <summary>
    /// Takes the first deal of the shipped list and follows its recorded solution except for the
    /// last move, so the game is never won. The deal order for the bare board comes from the same
    /// seed, suits and rules as the game's, otherwise the two would drift apart.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 2)]
    [InlineData(true, 2)]
    public void Each_statistic_follows_a_recorded_game_through_undo_and_a_restart(bool isSpiderette, int suits)
    {
        IFiles files = PlayedGame.NewFiles();
        SpiderRules rules = isSpiderette ? SpiderRules.Spiderette : SpiderRules.Spider;
        string shipped = Encoding.UTF8.GetString(files.ReadContent(SpiderWinnableDeal.GetFileName(rules, suits))!);
        SpiderWinnableDeal deal = SpiderWinnableDeal.TryParse(shipped.Split('\n')[0].Trim())!;
        SpiderBoard board = SpiderBoard.Deal(rules, SpiderDeal.CreateOrder(deal.seed, suits, isSpiderette));
        List<Step> steps = [];
        int undoneDeals = 0;
        PlayedGame game = new PlayedGame(files).Deal(deal.seed, suits, isSpiderette);

        foreach ((int index, SpiderMove move) in deal.moves.SkipLast(1).Index())
        {
            // The assignment has to copy the board, since the old one is still compared with the
            // new one below and serves as the expected state after the undo.
            SpiderBoard next = board;
            next.Play(move);
            // Every seventh move, every deal and every completed run is first played and undone.
            // Check then still sees the old board and steps, so the statistics must have gone back
            // completely; only the undone deals keep adding up, in undoneDeals.
            if (index % 7 == 0 || move.IsDeal || next.RunsCompleted > board.RunsCompleted)
            {
                game.Play(move).Logic.PerformUndo();
                undoneDeals += move.IsDeal ? 1 : 0;
                Check(game.Wait(1));
            }
            steps.Add(new(move, FaceDown(board) - FaceDown(next), next.RunsCompleted - board.RunsCompleted));
            board = next;
            Check(game.Play(move));
            // Three quarters through, at index 75 of 100 moves for instance, the game is saved and
            // opened anew from the same files, and the remaining moves go on from there.
            if (index != deal.moves.Count * 3 / 4) continue;
            game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
            game.Dispose();
            Check(game = new(files));
        }
        game.Dispose();

        void Check(PlayedGame played)
        {
            Assert.Equal(Rules.Select(rule => rule.Expected(board, steps)), Rules.Select(rule => Measure(rule.Make(), played, FarTarget)));
            Assert.Equal(undoneDeals, Measure(new KDRGoalStatUndoDraw(), played, FarTarget));
        }
    }

    /// <summary>
    /// With a far target only the streak at the end counts, and the two deals have left it at 0.
    /// With a target of 2 an earlier streak that reached it is found instead.
    /// </summary>
    [Fact]
    public void A_streak_that_has_reached_its_target_is_found_later_on()
    {
        using PlayedGame game = new PlayedGame().Deal(KnownGame.Seed).Play(KnownGame.Moves[..39]).Play(SpiderMove.Deal, SpiderMove.Deal);
        Assert.Equal(0, Measure(new SpiderGoalStatFlipXFaceDownCardsBackToBack(), game, FarTarget));
        Assert.InRange(Measure(new SpiderGoalStatFlipXFaceDownCardsBackToBack(), game, target: 2), 2, 30);
        Assert.Equal(3, Measure(new SpiderGoalStatStockStreak(), game, FarTarget));
        game.Logic.PerformUndo();
        Assert.Equal(2, Measure(new SpiderGoalStatStockStreak(), game, FarTarget));
    }

    /// <summary>
    /// Three moves give a progress of 3. The extra evaluation that no move triggered must not raise
    /// it, and the undo brings it down to 0 rather than to 2.
    /// </summary>
    [Fact]
    public void An_unbroken_streak_counts_moves_only_and_ends_with_an_undo()
    {
        using PlayedGame game = new PlayedGame().Deal(KnownGame.Seed);
        KDRGoal goal = InProgress(new KDRGoalStatUnbrokenStreakFromStackType
        {
            backingLogicalOp = AtLeast(9), cardStackType = KDRCardStack.StackType.TABLEAU, ignoreMaxValue = true, useStatProgress = true,
        });
        foreach (SpiderMove move in KnownGame.Moves[..3]) goal.ProcessCurrentGameState(game.Play(move).Logic, notTriggeredByMove: false);
        goal.ProcessCurrentGameState(game.Logic, notTriggeredByMove: true);
        Assert.Equal(3, goal.GetProgressCurValue());
        game.Logic.PerformUndo();
        goal.ProcessCurrentGameState(game.Logic, notTriggeredByMove: false);
        Assert.Equal(0, goal.GetProgressCurValue());
    }

    [Fact]
    public void A_won_game_meets_exactly_the_statistics_that_ask_for_its_kind()
    {
        using var game = new PlayedGame();
        var moves = game.Logic.stats.GetRecord<KDRStatistics.AverageRecord>("averageMoves_spider_1_suit")!;
        // Four results are too few for the goal to be allowed, and the fifth makes it possible.
        // The average is then 2503 / 5 = 500.6, saved as a target of 501, so the goals below must
        // be made after these updates.
        for (int i = 0; i < 4; i++) moves.Update(500);
        Assert.False(new SpiderGoalStatAverageMovesSpider().RequirementsForAllowingGoalMet());
        moves.Update(503);
        Assert.True(new SpiderGoalStatAverageMovesSpider().RequirementsForAllowingGoalMet());

        KDRGoal average = InProgress(new SpiderGoalStatAverageMovesSpider()), reloaded = InProgress(new SpiderGoalStatAverageMovesSpider());
        KDRGoal[] met = [average, InProgress(new SpiderGoalStatWinDeal()), InProgress(new KDRGoalStatScore { backingLogicalOp = AtLeast(2000) })];
        KDRGoal[] unmet =
        [
            reloaded, InProgress(new SpiderGoalStatAverageScoreSpiderette()), InProgress(new SpiderGoalStatWinMultiSuitDeal()),
            InProgress(new SpiderGoalStatWinSpideretteDeal()), InProgress(new SpiderGoalStatNumberedDeal()), InProgress(new KDRGoalStatWinReplay()),
        ];
        // Taken before the win, then given the win's own number of moves as target, so that the
        // reloaded goal meets an exact tie.
        KDRDictionaryStorage saved = average.Saved();
        Assert.Equal(501, saved.GetFloat("STAT0.GoalAverageSpiderMoves", 0));
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves).Wait(2);
        saved.SetFloat("STAT0.GoalAverageSpiderMoves", game.Logic.gameWonResult!.moves); // as good isn't better
        reloaded.LoadMyData(saved);

        foreach (KDRGoal goal in met.Concat(unmet)) goal.ProcessGameWon(game.Logic);
        Assert.All(met, goal => Assert.Equal(GoalState.Achieved, goal.currentGoalState));
        Assert.All(unmet, goal => Assert.Equal(GoalState.InProgress, goal.currentGoalState));
    }

    /// <summary>
    /// The deal is requested by one goal and judged by another that only loaded the first one's
    /// saved data. It passes only if the save carries enough to recognise the deal; no move is
    /// played, as the win is reported directly.
    /// </summary>
    [Fact]
    public void A_goals_own_deal_meets_it_also_after_a_restart()
    {
        using var game = new PlayedGame();
        game.Settings.selectedGameModeIsSpiderette = true;
        KDRGoalStatBase[] stats =
            [new SpiderGoalStatWinMultiSuitSpideretteDeal(), new SpiderGoalStatWinSpideretteDeal(), new SpiderGoalStatWinMultiSuitDeal(), new SpiderGoalStatNumberedDeal()];
        foreach (KDRGoalStatBase stat in stats)
        {
            KDRGoal before = InProgress(stat), goal = InProgress(stat);
            goal.LoadMyData(before.Saved());
            game.Logic.DealGameForDealDescriptions(before.GetRequiredDealDescriptions());
            goal.ProcessGameWon(game.Wait(3).Logic);
            Assert.Equal(GoalState.Achieved, goal.currentGoalState);
        }
    }

    /// <summary>
    /// Five results are entered per record, enough for an average goal to be allowed elsewhere, so
    /// the refusal here isn't for want of results. Times are described in minutes and seconds
    /// without hours: 3605 seconds become 60:05.
    /// </summary>
    [Fact]
    public void An_average_for_either_game_can_be_named_saved_and_beaten_but_is_never_offered()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        files.AddContent("averages.json", """[{"stats": [{"kind": "AverageMoves"}, {"kind": "AverageScore"}, {"kind": "AverageTime"}]}]"""u8.ToArray());
        using var game = new PlayedGame(files);
        foreach ((string name, int value) in new[] { ("averageMoves", 500), ("averageScore", 10), ("avgTime", 3605) })
            for (int i = 0; i < 5; i++) game.Logic.stats.GetRecord<KDRStatistics.AverageRecord>($"{name}_spider_1_suit")!.Update(value);

        KDRGoal goal = InProgress(GoalFiles.ReadObjectives("averages.json")[0]);
        List<string> described = [];
        goal.stats.ForEach(stat => stat.GetDescriptionFormatParams(described));
        Assert.Equal(["500", "10", "60:05"], described);
        Assert.Equal(3605, goal.Saved().GetFloat("STAT2.GoalAverageTime", 0));
        Assert.DoesNotContain(goal.stats, stat => stat.RequirementsForAllowingGoalMet());
        goal.ProcessGameWon(game.Deal(KnownGame.Seed).Play(KnownGame.Moves).Wait(2).Logic);
        Assert.Equal(GoalState.Achieved, goal.currentGoalState);
    }

    /// <summary>
    /// The suit is set on the first goal alone, so the reloaded one can know it only from the saved
    /// data. One move is counted before saving and one after loading, which gives 2; with a suit
    /// that isn't in the deal both moves are ignored.
    /// </summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void A_streak_into_columns_counts_only_cards_of_its_suit_and_is_saved(bool isSuitOfDeal, int streak)
    {
        using PlayedGame game = new PlayedGame().Deal(KnownGame.Seed);
        var template = new KDRGoalStatUnbrokenStreakToStackType { backingLogicalOp = AtLeast(9), cardStackType = KDRCardStack.StackType.TABLEAU, useStatProgress = true };
        KDRCard.Suit dealt = game.Logic.tableaus[0].GetTopCard()!.suit;
        KDRGoal goal = InProgress(template), reloaded = InProgress(template);
        goal.GetGoalStatOfType<UnbrokenStreakStat>()!.suitToMatch = isSuitOfDeal ? dealt : KDRCard.Suit.Diamonds;

        goal.ProcessCurrentGameState(game.Play(KnownGame.Moves[0]).Logic, notTriggeredByMove: false);
        reloaded.LoadMyData(goal.Saved());
        reloaded.ProcessCurrentGameState(game.Play(KnownGame.Moves[1]).Logic, notTriggeredByMove: false);
        Assert.Equal(streak, reloaded.GetProgressCurValue());
    }

    private static int Measure(KDRGoalStatInt stat, PlayedGame game, int target)
    {
        stat.backingLogicalOp = AtLeast(target);
        stat.Evaluate(game.Logic);
        return stat.GetTotalTrackedValues();
    }

    private static IEnumerable<BoardCard[]> Columns(SpiderBoard board) => Enumerable.Range(0, board.Columns).Select(i => board.Column(i).ToArray());

    /// <summary>
    /// Cards in the stock are left out, so the drop over one move is what that move turned over.
    /// </summary>
    private static int FaceDown(SpiderBoard board) => Columns(board).Sum(column => column.Count(card => card.IsFaceDown));

    // within a chain, rank plus place stays the same
    private static IEnumerable<int> Chains(SpiderBoard board) => Columns(board).SelectMany(column =>
    {
        // Ranks 9, 8, 7, 5 at places 0 to 3 give the sums 9, 9, 9, 8, hence chains of 3 and 1.
        // Face-down cards are dropped before places are given, and suits aren't compared.
        int[] sums = [.. column.Where(card => !card.IsFaceDown).Select((card, place) => (int)card.Rank + place)];
        return Enumerable.Range(0, sums.Length).Where(i => i == 0 || sums[i] != sums[i - 1]).Select(i => sums.Skip(i).TakeWhile(sum => sum == sums[i]).Count());
    });

    /// <summary>
    /// Adds up the counts from the last step backwards until one is zero: 1, 0, 2, 1 gives 3, and a
    /// last step of zero gives 0.
    /// </summary>
    private static int LastStreak(List<Step> steps, Func<Step, int> count) => steps.Select(count).Reverse().TakeWhile(n => n > 0).Sum();

    /// <summary>
    /// A deal at index 10 and a run at index 14 give 4. The deal is noted before the run is
    /// checked, so a run completed by the deal itself gives 0. Runs before the first deal don't
    /// count, and without any match the answer is 1000.
    /// </summary>
    private static int FewestMovesFromDealToRun(List<Step> steps)
    {
        int fewest = FarTarget + 1, lastDeal = -1;
        foreach ((int index, Step step) in steps.Index())
        {
            if (step.Move.IsDeal) lastDeal = index;
            if (step.Runs > 0 && lastDeal >= 0) fewest = Math.Min(fewest, index - lastDeal);
        }
        return fewest;
    }
}
