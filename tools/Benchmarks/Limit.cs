/*
 * Holds the upper bounds for the benchmarks' results. Benchmarks call Compare as often as they
 * like, and each limit keeps only its highest value and where that came from. PrintMeasured comes
 * last and sets these beside the bounds; a value that is over changes the printed word and nothing
 * else.
 */
namespace Benchmarks;

/// <summary>What something may cost at most, and the worst that was measured of it in this run.</summary>
internal sealed class Limit(string what, double atMost, string unit)
{
    public static readonly Limit Start = new("the start, with a year of history", 4, "times an empty window");
    public static readonly Limit SteadyMemory = new("a steady frame", 0, "bytes");
    public static readonly Limit SteadyDrawing = new("a steady frame, drawn", 1.5, "times a bare loop");
    public static readonly Limit Idle = new("an idle table or screen", 0.5, "% of one processor");
    public static readonly Limit LongestFrame = new("the longest frame of an opening or a win", 16, "ms");
    public static readonly Limit Save = new("a save with five years of history", 5, "ms on the main thread");

    /// <summary>
    /// Null until the first Compare, by which Print leaves out what this run did not measure.
    /// </summary>
    private (double Value, string Where)? worst;

    public void Compare(double measured, string where)
    {
        if (worst is null || measured > worst.Value.Value) worst = (measured, where);
    }

    public static void PrintMeasured()
    {
        Console.WriteLine();
        foreach (Limit limit in (Limit[])[Start, SteadyMemory, SteadyDrawing, Idle, LongestFrame, Save]) limit.Print();
    }

    private void Print()
    {
        if (worst is not var (value, where)) return;
        // The bound itself still holds: 1.5 passes for a bound of 1.5, 1.51 is over.
        Console.WriteLine($"{(value <= atMost ? "holds" : "OVER ")}  {what,-42} {value,6:0.##} of {atMost} {unit} ({where})");
    }
}
