/*
 * Drives a complete headless game through many random deals and times each frame. Run calls
 * PlayDeal for seeds from 1 up; this passes each action to Do, which runs it within one frame and
 * then lets the game go on for some seconds. RunFrame keeps the slowest frames in a shared queue,
 * and Report prints memory and file sizes every 25 deals. The exit code is 1 if the game has
 * logged errors.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Engine.Files;
using Engine.Machine;
using Game.App;
using Game.CardGame;
using Game.Spider;
using Game.UI;

namespace Benchmarks;

/// <summary>Plays so many deals of all kinds, with undo, hints, screens and new window sizes, as fast as it can. Tells what
/// memory and files do meanwhile, and which frames took longest.</summary>
internal sealed class LongPlay : IDisposable
{
    public const string Argument = "play";

    private const int DealsPerReport = 25, LongestShown = 20;
    private static readonly string[] Screens = ["Settings", "Help", "Play"];

    private readonly string folder = Directory.CreateTempSubdirectory("spider-play").FullName;
    /// <summary>
    /// A fixed seed, so that each run draws the same sequence of random numbers.
    /// </summary>
    private readonly Random random = new(1);
    /// <summary>
    /// The smallest time comes out first, which makes the least of the kept frames cheap to find
    /// and to drop.
    /// </summary>
    private readonly PriorityQueue<string, double> longest = new();
    private readonly HeadlessGame program;
    private readonly SpiderGameManager manager;
    private int frames;

    private LongPlay()
    {
        program = new(files: new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), folder), display: new Display());
        manager = GameScene.Build(program.Stage);
        program.RunFrame();
    }

    public static int Run(string deals)
    {
        using var play = new LongPlay();
        for (int deal = 1; deal <= int.Parse(deals, CultureInfo.InvariantCulture); deal++)
        {
            play.PlayDeal(deal);
            if (deal % DealsPerReport == 0) play.Report(deal);
        }
        // The queue gives the shortest first, so the very longest frame is printed last.
        Console.WriteLine("longest frames:");
        while (play.longest.TryDequeue(out string? frame, out _)) Console.WriteLine(frame);
        foreach (string error in play.program.Log.Errors) Console.WriteLine(error);
        return play.program.Log.Errors.Any() ? 1 : 0;
    }

    public void Dispose()
    {
        // The program works with files in this folder, so it has to end before the folder is
        // deleted.
        program.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void PlayDeal(int seed)
    {
        SpiderGameLogic logic = manager.gameLogic;
        // The upper bound is exclusive: one to four suits. The next line chooses Spiderette in one
        // of three deals.
        manager.gameSettings.numSuitsOptionDesired = random.Next(1, 5);
        manager.gameSettings.selectedGameModeIsSpiderette = random.Next(3) == 0;
        Do("deal", () => logic.DealNewRandomGameWithSeed(seed), seconds: 3);
        // Between 15 and 49 rounds, fewer if the game leaves its normal state.
        for (int i = random.Next(15, 50); i > 0 && logic.gameState == KDRGameLogic.State.Normal; i--)
        {
            // With a useful move at hand it is made seven times out of eight; otherwise, and
            // whenever there is none, cards are dealt from the stock.
            if (logic.hintManager.GetUsefulMovesList() is [var move, ..] && random.Next(8) > 0)
                Do("move", () => logic.HandleMoveMade(new(move.fromStackIdx, move.toStackIdx, move.numCards, logic.gameplayTime)), 0.5f);
            else Do("stock", logic.PerformMiniDeal, 1);
            if (random.Next(5) == 0) Do("undo", logic.PerformUndo, 0.5f);
            if (random.Next(10) == 0) Do("hint", logic.PerformHints, 1.5f);
        }
        string screen = Screens[random.Next(Screens.Length)];
        if (program.FindShown(screen) is not null) Do(screen, () => program.Click(screen), 1);
        // Escape is pressed until no view is left, but ten times at most, so that a view that
        // stays open cannot hold up the run.
        for (int i = 0; i < 10 && KDRUIManager.instance!.IsViewDisplayed(); i++) Do("escape", () => program.Press(Key.Escape), 0.7f);
        if (seed % 7 == 0) Do("resize", () => program.Window.Resize(random.Next(500, 1900), random.Next(500, 1200)), 2);
    }

    private void Do(string what, Action action, float seconds)
    {
        RunFrame(what, action);
        // The action has had a frame of its own; 0.5 seconds add 30 more.
        for (int left = (int)(seconds * 60); left > 0; left--)
        {
            RunFrame(what);
            program.Stage.Painter.FinishPictures(); // at this pace other threads have no time to draw new cards
        }
    }

    private void RunFrame(string what, Action? action = null)
    {
        // Both are running totals, read before and after the frame; the difference is the frame's
        // own share.
        TimeSpan collecting = GC.GetTotalPauseDuration(), compiling = JitInfo.GetCompilationTime(currentThread: true);
        long start = Stopwatch.GetTimestamp();
        action?.Invoke();
        program.RunFrame();
        double spent = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        frames++;
        // Once 20 frames are kept, a faster one leaves here, before any text is built for it.
        if (longest.Count == LongestShown && longest.TryPeek(out _, out double shortest) && spent < shortest) return;
        collecting = GC.GetTotalPauseDuration() - collecting;
        compiling = JitInfo.GetCompilationTime(currentThread: true) - compiling;
        longest.Enqueue($"{spent:0.0} ms: {what}, frame {frames}; compiling took {compiling.TotalMilliseconds:0.0} ms,"
            + $" collecting garbage {collecting.TotalMilliseconds:0.0} ms", spent);
        // For a moment there are 21; the shortest goes.
        if (longest.Count > LongestShown) longest.Dequeue();
    }

    private void Report(int deals)
    {
        // The forced collection leaves only objects still in use, so growth from report to report
        // is memory that is being held. It runs between frames and is in none of their times.
        long heap = GC.GetTotalMemory(forceFullCollection: true) / 1024, files = new DirectoryInfo(folder).GetFiles().Sum(file => file.Length) / 1024;
        Console.WriteLine($"{deals} deals, {frames} frames: {heap} KB of objects, {Environment.WorkingSet / 1024 / 1024} MB in all, {files} KB of files");
    }
}
