/*
 * Counts the levels of one list that the real game doesn't accept as won. CountFailures looks up
 * the solution of each level's deal in the book of winnable deals, and Wins makes that level the
 * current one, deals it and plays the moves. The lists come as texts and are put into the game's
 * files in memory, so they can be proved before they are written to disk.
 */
using System.Text;
using Content.Deals;
using Engine.Files;
using Game.Events;
using Game.Spider;

namespace Content.Levels;

/// <summary>Plays levels in the real game, with their objectives, along the known solutions of their deals.</summary>
internal static class LevelProof
{
    public const int FewestMoves = 4; // a level that wins itself is none

    private const int LevelsInOneRun = 200;

    /// <param name="lists">The files of both numbers of suits.</param>
    public static int CountFailures(string[] lists, int suits)
    {
        var set = new KDRHolidayEventsObjectives();
        set.Read(lists[suits - 1]);
        List<KDRHolidayEventDealObjective> levels = [.. set.tutorialDealObjectives, .. set.easyDealObjectives, .. set.allDealObjectives];
        // A seed may stand in the book only once, or this throws.
        var solutions = new WinnableDeals(SpiderRules.Spider, suits).Deals.ToDictionary(deal => deal.seed, deal => deal.moves);
        int failures = 0, played = 0;
        foreach (KDRHolidayEventDealObjective[] some in levels.Chunk(LevelsInOneRun))
        {
            // Each group of levels gets fresh files and a new game, so nothing carries over from
            // one group to the next.
            MemoryFiles files = RealGame.NewFiles();
            for (int i = 0; i < lists.Length; i++) files.AddContent(SpiderHolidayEventsManager.GetLevelsFile(i + 1), Encoding.UTF8.GetBytes(lists[i]));
            using var game = new RealGame(files);
            game.Settings.numSuitsOptionDesired = suits;
            foreach (KDRHolidayEventDealObjective level in some)
            {
                // A level whose deal has no solution in the book counts as a failure as well.
                if (solutions.TryGetValue(level.dealNumber, out var moves) && Wins(game, level, moves)) continue;
                Console.Error.WriteLine($"Not won with {suits} suits: {level} {game.Errors.LastOrDefault()}");
                failures++;
            }
            Console.WriteLine($"{suits} suits: {played += some.Length} of {levels.Count} levels played, {failures} not won");
        }
        return failures;
    }

    private static bool Wins(RealGame game, KDRHolidayEventDealObjective level, IEnumerable<SpiderMove> moves)
    {
        SpiderHolidayEventsManager holidays = SpiderHolidayEventsManager.gameInstance!;
        // Progress goes back to zero before each level, so that exactly one level won afterwards
        // means this one.
        holidays.activeEvent!.SetEventProgress(0);
        holidays.levels.UpdateActiveObjectiveType();
        // The level has to be in place, and its goal fetched, before the game is dealt, because
        // the deal is made for the current objective.
        holidays.levels.currentDealObjective = level;
        holidays.levels.RetrieveBackingGoal(level, updateStatValue: true);
        game.Logic.DealHolidayEventGame();
        // Playing the moves is not enough: the event must have counted the level, and the deal
        // must be the one asked for. Without a result the comparison with null is false, so the
        // level fails.
        return game.Play(moves) && holidays.LevelsWon == 1 && game.Logic.currDeal?.gameId == level.dealNumber
            && game.Logic.gameWonResult?.moves >= FewestMoves;
    }
}
