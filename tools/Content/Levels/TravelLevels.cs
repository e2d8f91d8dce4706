/*
 * Picks winnable deals for one and two suits and writes the lists only after a real game has won
 * every level in them. Choose filters the deals by how a simulated player fares from the board
 * that TakeOver returns, and Prove replays the rest of each stored solution through CountFailures
 * and Wins. ProveShipped does the same with the lists on disk, and ReadTasks turns some of those
 * levels into tasks. Trials, proofs and tasks share TakeOver, so they begin at the same board.
 */
using System.Text;
using Content.Deals;
using Engine.Files;
using Game.CardGame;
using Game.Events;
using Game.Spider;
using static Game.Events.SpiderTravelEventsManager;

namespace Content.Levels;

/// <summary>The levels of journeys: winnable deals that are about equally long and equally hard from where the player takes over.</summary>
internal static class TravelLevels
{
    private const int Levels = 1000;
    /// <summary>
    /// Both bounds are inclusive and apply to the mean over the games that he wins, not over all.
    /// Trials plays 20 games, so a share of 0.9 asks for at least 18 wins.
    /// </summary>
    private const double FewestMoves = 20, MostMoves = 30, LeastShareWon = 0.9; // of the simulated player

    /// <summary>
    /// The time at which the proof starts the game; Wins needs an event to be active then.
    /// </summary>
    private static readonly DateTime DuringAJourney = new(2026, 3, 11, 12, 0, 0);
    /// <summary>
    /// The list for a number of suits sits at index suits - 1, so these must count up from 1
    /// without gaps.
    /// </summary>
    private static readonly int[] Suits = [1, 2];

    /// <summary>Writes the lists only when all their levels were won.</summary>
    public static int Write()
    {
        string[] lists = [.. Suits.Select(suits => new KDRTravelEventsObjectives(Choose(suits)).ToFileText())];
        if (Prove(lists) != 0) return 1;
        foreach (int suits in Suits) File.WriteAllText(PathOf(suits), lists[suits - 1]);
        return 0;
    }

    public static int ProveShipped() => Prove([.. Suits.Select(suits => File.ReadAllText(PathOf(suits)))]);

    /// <summary>
    /// Sum goes on to two suits even when one suit fails, so a single run reports the failures of
    /// both. The result becomes the exit code.
    /// </summary>
    private static int Prove(string[] lists) => Suits.Sum(suits => CountFailures(lists, suits)) == 0 ? 0 : 1;

    private static string PathOf(int suits) => $"content/{KDRTravelEventsObjectives.GetFileName(suits)}";

    /// <summary>From the end of the book, so that they are not the deals that players meet first elsewhere.</summary>
    private static List<KDRTravelEventDealObjective> Choose(int suits)
    {
        // AsOrdered keeps the reversed order while the trials run in parallel, so Take gets the
        // first deals that fit in that order, not those whose trials end first.
        List<KDRTravelEventDealObjective> chosen =
        [
            .. new WinnableDeals(SpiderRules.Spider, suits).Deals.Reverse().AsParallel().AsOrdered()
                .Select(deal => new KDRTravelEventDealObjective(deal.seed, KDRTravelEventsManager.SOLVE_THIS_DEAL_GOAL_ID, TravelSolution.Write(deal.moves)))
                .Where(Fits).Take(Levels),
        ];
        return chosen.Count == Levels ? chosen : throw new InvalidOperationException($"Only {chosen.Count} winnable deals with {suits} suits make a level");

        bool Fits(KDRTravelEventDealObjective level)
        {
            // Seeded with the deal's own number, so that the trials don't depend on which deals
            // were tried before.
            var trials = new Trials(TakeOver(level, suits).Start, Aim.Runs, level.dealNumber);
            return trials.ShareOf(SpiderRules.Spider.Foundations) >= LeastShareWon
                && trials.MeanMoves(SpiderRules.Spider.Foundations) is >= FewestMoves and <= MostMoves;
        }
    }

    /// <summary>What the simulated player has to do in some of the shipped levels.</summary>
    public static IEnumerable<LevelTask> ReadTasks(int count, int suits) =>
        KDRTravelEventsObjectives.FromFileText(File.ReadAllText(PathOf(suits))).objectives.Take(count)
            .Select(level => new LevelTask(TakeOver(new(level), suits).Start, Aim.Runs, SpiderRules.Spider.Foundations, MostMoves: double.PositiveInfinity));

    /// <summary>The cards that the player gets, and the rest of the solution.</summary>
    private static (SpiderBoard Start, List<SpiderMove> Left) TakeOver(KDRTravelEventDealObjective level, int suits)
    {
        SpiderBoard board = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(level.dealNumber, suits, isSpiderette: false));
        List<KDRMiniMoveData> moves = TravelSolution.Read(level.solutionStringValue);
        int skipped = TravelSolution.CountMovesToSkip(moves, PartialDealMinMaxRange.Shipped.For(level.dealNumber));
        // These moves must be played before the rest is checked, as the rest starts from the board
        // they leave. Of 40 moves with 12 to skip, 12 are played here and 28 are returned.
        foreach (SpiderMove move in TravelSolution.Check(board, moves[..skipped]) ?? []) board.Play(move);
        return (board, TravelSolution.Check(board, moves[skipped..]) ?? []);
    }

    private static int CountFailures(string[] lists, int suits)
    {
        MemoryFiles files = RealGame.NewFiles();
        foreach (int some in Suits) files.AddContent(KDRTravelEventsObjectives.GetFileName(some), Encoding.UTF8.GetBytes(lists[some - 1]));
        using var game = new RealGame(files, DuringAJourney);
        KDRTravelEventsObjectives set = gameInstance!.travelEventObjectives[suits - 1];
        game.Settings.numSuitsOptionDesired = suits;
        // The levels are played one after another in the same game, so Wins has to reset the
        // journey each time.
        List<KDRTravelEventDealObjective> lost = set.objectives.FindAll(level => !Wins(game, new(level), suits));
        foreach (KDRTravelEventDealObjective level in lost) Console.Error.WriteLine($"Not won with {suits} suits: {level} {game.Errors.LastOrDefault()}");
        Console.WriteLine($"{suits} suits: {set.objectives.Count} levels of journeys played, {lost.Count} not won");
        return lost.Count;
    }

    private static bool Wins(RealGame game, KDRTravelEventDealObjective level, int suits)
    {
        SpiderTravelEventsManager journeys = gameInstance!;
        // Back to zero, or the wins of earlier levels would spoil the test for exactly one below.
        journeys.activeEvent!.SetEventProgress(0);
        journeys.levels.UpdateActiveObjectiveType();
        journeys.levels.currentDealObjective = level;
        journeys.levels.RetrieveBackingGoal(level, updateStatValue: true);
        game.Logic.DealTravelEventGame();
        // Playing the moves is not enough: the journey must have counted one level, and the
        // current deal must be the one that was asked for.
        return game.Play(TakeOver(level, suits).Left) && journeys.LevelsWon == 1 && game.Logic.currDeal?.gameId == level.dealNumber;
    }
}
