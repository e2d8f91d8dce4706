/*
 * Builds and measures small layouts for a fixed time while background threads force garbage
 * collections. Every measured width goes into one set, and since the rows are alike, a second
 * value in it means that a layout went wrong. Run returns 0 when all agree and 1 otherwise.
 */
using System.Diagnostics;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;
using Engine.Widgets;

namespace Benchmarks;

/// <summary>Lays out new elements while other threads collect garbage. Native code that is built without the collector's setting in
/// Directory.Build.props crashes or hangs here.</summary>
internal static class CollectionStress
{
    public const string Argument = "stress";

    private const int Seconds = 70, Collectors = 2, Rows = 6, Layouts = 30;

    public static int Run()
    {
        using var game = new HeadlessGame();
        Canvas canvas = game.Add(new Canvas());
        // The collectors loop for ever; as background threads they don't keep the process alive
        // after Run.
        for (int i = 0; i < Collectors; i++) new Thread(Collect) { IsBackground = true }.Start();

        HashSet<float> widths = [];
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < Seconds;)
        {
            Column column = canvas.Add(new Column { Children = [.. Enumerable.Range(0, Rows).Select(_ => NewRow())] });
            for (int i = 0; i < Layouts; i++)
            {
                // Marks the size as changed before each measurement, so that the width is asked
                // for anew.
                game.Stage.Mark(Change.Size);
                widths.Add(column.WishOn(0).Preferred);
            }
            // Removed before the next column comes, so that the canvas doesn't fill up.
            column.DestroyNow();
        }
        Console.WriteLine($"{GC.CollectionCount(0)} collections; the layouts {(widths.Count == 1 ? "agree" : "DIFFER")}");
        return widths.Count == 1 ? 0 : 1;
    }

    private static Row NewRow() => new()
    {
        Children =
        [
            new Column { Children = [new Label { Text = "Level 12" }, new Element { Size = new(40) }, new Icon { Art = "icons/undo" }] },
            new Element { Size = new(30) },
        ],
    };

    private static void Collect()
    {
        while (true)
        {
            // Next(2) gives 0 or 1: the generation to collect here, the milliseconds of pause
            // below.
            GC.Collect(Random.Shared.Next(2), GCCollectionMode.Forced, blocking: true, compacting: true);
            Thread.Sleep(Random.Shared.Next(2));
        }
    }
}
