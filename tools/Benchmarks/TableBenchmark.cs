/*
 * Runs the real game without a window and times its frames in three states: during a deal, at
 * rest, and after a run is completed. Each round deals, measures, waits, measures, completes a run
 * by force and measures again, and only the last of the 20 rounds is reported. The resting table's
 * allocation is also checked against a limit. A loop that merely writes as many quads gives a
 * figure to hold the frame times against.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Machine;
using Game.App;
using Game.CardGame;
using Game.Spider;
using Game.UI;

namespace Benchmarks;

/// <summary>What a frame of the table costs while cards fly and while nothing happens, up to the finished list of triangles.
/// The graphics device is not part of it.</summary>
internal static class TableBenchmark
{
    public static void Run()
    {
        var display = new Display();
        using var program = new HeadlessGame(1920, 1080, display: display);
        SpiderGameLogic logic = GameScene.Build(program.Stage).gameLogic;
        program.RunFrame();
        for (int i = 0; i < 20; i++) // the first rounds are slow: the code is being compiled
        {
            KDRUIManager.instance!.DismissAllViewsImmediately(); // the rules are explained after the first deal
            logic.DealNewRandomGameWithSeed(i);
            // At 60 frames a second, 120 frames cover the first two seconds of the deal; the rest
            // must be played out before the table counts as resting.
            Frames deal = Measure(program, display, 120);
            program.Play(3); // the deal's last steps
            Frames rest = Measure(program, display, 120);
            CompleteRun(logic);
            Frames run = Measure(program, display, 90);
            if (i < 19) continue;
            Report("a deal", deal);
            Report("a completed run", run);
            Report("a resting table", rest);
            Limit.SteadyMemory.Compare(rest.Bytes, "a resting table");
            Console.WriteLine($"a bare loop over {run.Quads} quads: {MeasureBareLoop(run.Quads):0.000} ms a frame");
        }
    }

    private readonly record struct Frames(double Milliseconds, double Longest, double Bytes, int Quads);

    private static void Report(string what, Frames frames) => Console.WriteLine(
        $"{what}: {frames.Milliseconds:0.000} ms a frame, the longest {frames.Longest:0.00} ms, {frames.Bytes:0.##} bytes, {frames.Quads} quads");

    private static Frames Measure(HeadlessGame program, Display display, int count)
    {
        double total = 0, longest = 0;
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < count; i++)
        {
            // The clock moves by a fixed step before the timer starts, so a slow frame doesn't
            // change how far the animations get.
            program.Clock.Advance(1 / 60.0);
            long start = Stopwatch.GetTimestamp();
            program.Stage.RunFrame();
            double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            total += milliseconds;
            longest = Math.Max(longest, milliseconds);
        }
        // Time and bytes are means over all frames, but the quads are read once, after the last
        // frame.
        return new(total / count, longest, (double)(GC.GetAllocatedBytesForCurrentThread() - memory) / count, display.Quads);
    }

    /// <summary>An ace goes onto twelve cards that wait for it.</summary>
    private static void CompleteRun(SpiderGameLogic logic)
    {
        List<KDRCard> spades = [.. logic.playfield.deck.myCards.Take(SpiderRules.NUM_CARDS_IN_RUN)];
        // Going backwards places the first card of the deck last. The ace goes alone to tableau 1
        // and the other twelve to tableau 0, whatever stacks they came from.
        foreach (KDRCard card in Enumerable.Reverse(spades))
        {
            card.myStack!.RemoveAlways(card, handleCardVisibility: false);
            card.FlipToSide(KDRCard.Side.Front, animate: false);
            logic.tableaus[card.rank == KDRCard.Rank.Ace ? 1 : 0].AddAlways(card, handleCardVisibility: true);
        }
        // Moves one card from tableau 1 to tableau 0, at game time 0. The ace must then lie on
        // top, or the frames measured next would show no completed run.
        logic.HandleMoveMade(new(1, 0, 1, 0));
        if (logic.tableaus[0].GetTopCard() != spades[0]) throw new InvalidOperationException("The run is not complete");
    }

    private static double MeasureBareLoop(int quads)
    {
        // One list is cleared and filled again for each frame, so its creation is spread over 1000
        // frames.
        var list = new DrawList();
        var texture = new Texture(1, 1);
        const int frames = 1000;
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < frames; frame++)
        {
            list.Clear();
            for (int i = 0; i < quads; i++)
            {
                Span<Vertex> corners = list.AddQuad(texture, null, null, Matrix4x4.Identity);
                for (int corner = 0; corner < 4; corner++) corners[corner] = new(new(i, corner, 0), new(corner, i), 0xFFFFFFFF);
            }
        }
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }
}
