/*
 * Turns recorded frames into two coloured texts: a summary and the list of single times. Of sorts
 * each frame into one of three kinds by comparing its time with its own budget, and the kind is
 * the index into both the counts and the colours.
 */
using System.Globalization;
using System.Text;

namespace Game.UI;

/// <summary>What a recording of frames says, as texts with colours: a frame is slow from twice its budget on, and very
/// slow from five times.</summary>
internal sealed record FrameTimeStatistics(string Summary, string Times)
{
    private const float Slow = 2, VerySlow = 5;

    private static readonly string[] Colors = ["#2A7A50", "#C58A5A", "#B5333A"];

    public static FrameTimeStatistics Of(IReadOnlyList<KDRFrameTimeReport.FrameRecord> frames)
    {
        var times = new StringBuilder(frames.Count * 30);
        var counts = new int[3];
        foreach (KDRFrameTimeReport.FrameRecord frame in frames)
        {
            // Checks the higher limit first. With a budget of 0.0166 s, a frame of 0.04 s is above
            // 0.0332 and gets kind 1; one of 0.09 s is above 0.083 and gets kind 2.
            int kind = frame.actualDelta > VerySlow * frame.targetDelta ? 2 : frame.actualDelta > Slow * frame.targetDelta ? 1 : 0;
            counts[kind]++;
            times.Append(CultureInfo.InvariantCulture, $"<color={Colors[kind]}>{frame.actualDelta * 1000:F1}</color> ");
        }
        // Has to come before the summary: Min and Average throw on an empty sequence, and the
        // percentage would divide by zero.
        if (frames.Count == 0) return new("No frame was recorded", "");

        int missed = counts[1] + counts[2];
        float[] milliseconds = [.. frames.Select(frame => frame.actualDelta * 1000)];
        string summary = string.Create(CultureInfo.InvariantCulture, $"""
            Min: {milliseconds.Min():F1}, Avg: {milliseconds.Average():F1}, Max: {milliseconds.Max():F1}
            Missed: {missed}, Total: {frames.Count}, Percent: {100f * missed / frames.Count:F1}
            <color={Colors[0]}>G: {counts[0]}</color> <color={Colors[1]}>W: {counts[1]}</color> <color={Colors[2]}>B: {counts[2]}</color>
            """);
        return new(summary, times.ToString());
    }
}
