/*
 * Measures six pieces of the game's work and prints the mean time and allocation of each. The
 * first two use a bare board that MiddleOfGame plays forward from fixed seeds, the next three a
 * running HeadlessGame, and the last starts new games. The starts share one MemoryFiles with the
 * game before them, so they come last and find what it saved.
 */
using System.Diagnostics;
using Engine.Files;
using Engine.Machine;
using Game.App;
using Game.CardGame;
using Game.Foundation;
using Game.Spider;

namespace Benchmarks;

/// <summary>What the game's own work costs in the middle of a four-suit game: search, moves, saving, and a start.</summary>
internal static class SpiderBenchmark
{
    public static void Run()
    {
        SpiderBoard board = MiddleOfGame();
        var moves = new SpiderMove[SpiderHintSearch.MostMoves];
        Measure("one hint search", 1_000_000, () => SpiderHintSearch.FindUsefulMoves(in board, moves));
        // The search above has filled the array by now; read any earlier, this would be an empty
        // entry.
        SpiderMove move = moves[0];
        Measure("one move on a copied board", 1_000_000, () =>
        {
            SpiderBoard copy = board;
            copy.Play(move);
        });

        var files = new MemoryFiles(new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), AppContext.BaseDirectory));
        using (var program = new HeadlessGame(files: files))
        {
            SpiderGameManager manager = GameScene.Build(program.Stage);
            program.RunFrame();
            SpiderGameLogic logic = manager.gameLogic;
            manager.gameSettings.numSuitsOptionDesired = 4;
            manager.gameSettings.isAudioEnabled = false; // here the mixer has no thread of its own
            logic.DealNewRandomGameWithSeed(1);
            program.Play(3);
            manager.SetSavingIsAllowed(false); // it has its own figures below
            Measure("one move with its checks, and its undo", 1000, () => MoveAndUndo(logic, program));
            manager.SetSavingIsAllowed(true);
            logic.DealNewRandomGameWithSeed(1);
            program.Play(3);
            for (int i = 0; i < 150; i++) MoveAndUndo(logic, program); // as many records as a long game has
            var store = new KDRDictionaryStorage();
            Measure("all managers write their state", 2000, () =>
            {
                store.DeleteAll();
                manager.SaveMyData(store);
            });
            Measure("a whole save, enciphered", 500, () => manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true));
        }
        Measure("a start with a game in progress", 100, () =>
        {
            using var program = new HeadlessGame(files: files);
            GameScene.Build(program.Stage);
            program.RunFrame();
        });
    }

    private static SpiderBoard MiddleOfGame()
    {
        SpiderBoard board = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(1, 4, isSpiderette: false));
        Span<SpiderMove> moves = stackalloc SpiderMove[SpiderHintSearch.MostMoves];
        var random = new Random(1);
        // Deals when the search finds nothing, and otherwise one time in nine: Next(9) gives 0 to
        // 8, and only 0 refuses the move. The loop ends once 20 or fewer cards are in the stock.
        while (board.StockCount > 20)
            board.Play(SpiderHintSearch.FindUsefulMoves(in board, moves) > 0 && random.Next(9) > 0 ? moves[0] : SpiderMove.Deal);
        return board;
    }

    private static void MoveAndUndo(SpiderGameLogic logic, HeadlessGame program)
    {
        // The list must hold a move, or the index throws. The undo lets the next call start from
        // the same table, and the frame of 0.2 seconds is part of the measured time.
        KDRMoveData move = logic.hintManager.GetUsefulMovesList()[0];
        logic.HandleMoveMade(new(move.fromStackIdx, move.toStackIdx, move.numCards, logic.gameplayTime));
        logic.PerformUndo();
        program.RunFrame(0.2f);
    }

    private static void Measure(string what, int times, Action work)
    {
        // A tenth of the runs goes first, unmeasured, so 1000 times means 1100 calls. The bytes
        // are those of this thread alone, and whole-number division drops fractions: 999 bytes
        // over 1000 runs print as 0.
        for (int i = 0; i < times / 10; i++) work();
        long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < times; i++) work();
        double microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds / times;
        Console.WriteLine($"{what}: {microseconds:0.000} µs, {(GC.GetAllocatedBytesForCurrentThread() - memory) / times} bytes");
    }
}
