/*
 * Measures three kinds of widget work in one HeadlessGame: scrolling, changing a layout, and
 * particles. Each case puts its widgets on the same canvas and passes Measure an action that
 * changes something before every frame. The lists are destroyed before the next widgets are added,
 * or their cost would count there too.
 */
using System.Diagnostics;
using Engine.Drawing.Particles;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Benchmarks;

/// <summary>What a frame costs while lists scroll, a layout changes and particles fly. Nothing is drawn.</summary>
internal static class WidgetBenchmark
{
    private const int Frames = 2000;

    public static void Run()
    {
        using var game = new HeadlessGame();
        Canvas canvas = game.Add(new Canvas());

        var list = new ListView<Button>
        {
            Anchor = Anchor.Fill, HeightOf = _ => 128, MakeRow = NewRow, FillRow = (row, index) => row.Find<Label>()!.Text = $"Row {index}",
        };
        list.Load(1000);
        canvas.Add(list);
        // The offset moves 50 units a frame and reaches 99,950 in the last, within the 128,000
        // units that 1,000 rows of 128 take up.
        Measure(game, "List of 1,000 rows, scrolling", frame => list.Offset = new(0, frame * 50 % 100_000));
        list.DestroyNow();

        var column = new Column();
        for (int i = 0; i < 100; i++) column.Add(NewRow());
        var view = new ScrollView { Anchor = Anchor.Fill, Content = column };
        canvas.Add(view);
        Measure(game, "100 rows in a column, scrolling", frame => view.Offset = new(0, frame % 5000));
        // The spacing switches between 0 and 1, so every frame has a new layout to work out.
        Measure(game, "100 rows in a column, layout changes", frame => column.Spacing = frame % 2);
        view.DestroyNow();

        // 500 a second that live for 2 seconds level off at 1,000; simulating 2 seconds first gets
        // there before the measurement.
        Emitter emitter = canvas.Add(new Emitter { PerSecond = 500, Lifetime = new(2) });
        emitter.Simulate(2);
        Measure(game, "1,000 particles", _ => { });
    }

    private static Button NewRow()
    {
        var row = new Button { MinHeight = 128 };
        row.Target = row.Add(new Box { Anchor = Anchor.Fill, Radius = 36 });
        row.Add(new Row
        {
            Anchor = Anchor.Fill, Padding = new(40, 0), Spacing = 24, Align = Anchor.Left,
            Children = [new Image { Size = new(60) }, new Label { Text = "Row", FlexibleWidth = 1 }, new Label { Text = "12,345" }],
        });
        return row;
    }

    private static void Measure(HeadlessGame game, string what, Action<int> change)
    {
        // This unmeasured pass goes through the same frame numbers as the measured one, so rows
        // and layouts have been visited once before the timer starts.
        for (int i = 0; i < Frames; i++) Frame(i);
        long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Frames; i++) Frame(i);
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
        Console.WriteLine($"{what}: {milliseconds:0.000} ms and {(GC.GetAllocatedBytesForCurrentThread() - memory) / Frames} bytes a frame");

        void Frame(int i)
        {
            change(i);
            game.RunFrame();
        }
    }
}
