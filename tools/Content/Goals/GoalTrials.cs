/*
 * Prints a row for each goal and a column for one, two and four suits. Run takes the goals out of
 * one real game and has Describe work on them in parallel; a cell holds the middle result, which
 * Middle picks from the trials that CountGames plays. Each trial has a game of its own, whose
 * library offers nothing but the goal in question, so trials share only the goals and the
 * solutions read from the books.
 */
using Content.Deals;
using Game.CardGame;
using Game.Goals;
using Game.Spider;

namespace Content.Goals;

/// <summary>Tries each daily goal in the real game, and tells how many games it takes two players who don't aim at it: one follows
/// the hints and never takes a move back, the other plays the solutions of winnable deals. People lie between them.</summary>
internal static class GoalTrials
{
    private const int Trials = 3, MostGames = 8;
    private const float SecondsPerMove = 3;

    private static readonly int[] Suits = [1, 2, 4];

    /// <summary>
    /// Looked up by what a dealt game has, not by the column it is tried for, so three suits are
    /// here too.
    /// </summary>
    private static readonly Dictionary<(SpiderRules, int), IReadOnlyList<SpiderWinnableDeal>> Solutions =
        (from rules in (SpiderRules[])[SpiderRules.Spider, SpiderRules.Spiderette] from suits in Enumerable.Range(1, 4) select (rules, suits))
        .ToDictionary(book => book, book => new WinnableDeals(book.rules, book.suits).Deals);

    /// <param name="part">Of the names of the goals to try.</param>
    public static void Run(string part = "")
    {
        KDRGoal[] goals;
        // An empty part is contained in every name and so lets all goals through. The game is
        // closed again before the trials begin; only its goals are kept.
        using (new RealGame(RealGame.NewFiles())) goals = KDRGoalsManager.instance!.goalLibrary.GetGoalsForFilter(goal => goal.name.Contains(part, StringComparison.Ordinal));

        Console.WriteLine($"Games until the goal is reached, by hints / by solutions: the middle one of {Trials} trials, - for more than {MostGames}");
        Console.WriteLine($"{"",-46}{string.Concat(Suits.Select(suits => $"{$"{suits} suits",10}"))}");
        foreach (string line in goals.AsParallel().AsOrdered().WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(Describe)) Console.WriteLine(line);
    }

    /// <summary>
    /// The solutions are tried only where the hints gave an answer; a goal that isn't offered with
    /// these suits leaves its cell blank.
    /// </summary>
    private static string Describe(KDRGoal goal) => $"{goal.difficulty,-8}{goal.name,-38}" + string.Concat(Suits.Select(suits =>
        $"{(Middle(goal, suits, knowsSolutions: false) is { } byHints ? $"{byHints} / {Middle(goal, suits, knowsSolutions: true)}" : ""),10}"));

    /// <summary>
    /// A trial's number is its seed, so a run can be repeated. Whether a goal is offered doesn't
    /// depend on the random numbers, so a null in the middle means that all trials gave null.
    /// </summary>
    private static string? Middle(KDRGoal goal, int suits, bool knowsSolutions) =>
        Enumerable.Range(0, Trials).Select(trial => CountGames(goal, suits, knowsSolutions, new(trial))).Order().ElementAt(Trials / 2) switch
        {
            null => null,
            > MostGames => "-",
            var games => $"{games}",
        };

    /// <summary>Null when a new player with so many suits is never given the goal.</summary>
    private static int? CountGames(KDRGoal template, int suits, bool knowsSolutions, Random random)
    {
        KDRGoal[] only = [template];
        using var game = new RealGame(RealGame.NewFiles(), prepare: manager =>
        {
            // The manager that is there has to go first, so that the one with the single goal is
            // the instance used below.
            KDRGoalsManager.instance!.DestroyNow();
            manager.Add(new SpiderGoalsManager { goalLibrary = new() { allGoals = only, starterGoals = new(only, only, only) } });
        });
        game.Settings.numSuitsOptionDesired = suits;
        if (!KDRGoalLibrary.CanBeOffered(template, gamesWon: int.MaxValue, experience: 0, null)) return null;

        KDRGoalsManager goals = KDRGoalsManager.instance!;
        goals.SetGoalAnimationsEnabled(false);
        int games = 0;
        // Reached in the third game, the goal ends the loop with 3, as the state is looked at
        // before counting. Still open after eight games, it counts on to 9 without dealing, which
        // Middle shows as "-".
        while (goals.GetActiveGoalAtIndex(0)!.currentGoalState == KDRGoal.GoalState.InProgress && ++games <= MostGames)
        {
            goals.DealGameForGoalAtIndex(0);
            SpiderDeal deal = game.Logic.currDeal!;
            SpiderRules rules = game.Logic.Rules;
            // Only a random deal can be swapped for another. Any other kind is played as dealt, by
            // hints, even for the player who knows solutions.
            if (deal.type == KDRDealBase.Type.Random)
            {
                IReadOnlyList<SpiderWinnableDeal> book = Solutions[(rules, deal.numSuits)];
                // Drawn for both players, so the book must have a deal even when only hints are
                // followed.
                SpiderWinnableDeal known = book[random.Next(book.Count)];
                int layout = deal.isSpiderette ? SpiderRules.SPIDERETTE_LAYOUT_ID : SpiderRules.SPIDER_LAYOUT_ID;
                int seed = knowsSolutions ? known.seed : random.Next();
                // The new deal is also stored in the variable, because the hint player below sets
                // up his own board from its cards.
                game.Logic.DealGame(deal = SpiderDeal.CreateRandomDealWithNumSuits(seed, deal.numSuits, layout), isReplay: false);
                if (knowsSolutions)
                {
                    game.Play(known.moves, SecondsPerMove);
                    continue;
                }
            }
            game.Play(new HintPlayer(isRestricted: true).MovesFor(SpiderBoard.Deal(rules, deal.cardOrderList), random), SecondsPerMove);
        }
        return games;
    }
}
