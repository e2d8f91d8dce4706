/*
 * Measures for one second how bright each part of the window is and counts how often it flashes.
 * The test starts a dance, plays up to the chosen moment and collects one array of brightness for
 * each frame. CountFlashes then gets the history of a single part, and the parts above the limit
 * are counted against the size of the window.
 */
using Game.Tests.Spider;
using Game.Winning;
using static Game.Winning.KDRWinningAnimationModel3D;

namespace Game.Tests.Winning;

public class FlickerTests
{
    private const int FramesInSecond = 60, MostFlashes = 3;
    private const float ClearChange = 64, MostOfWindow = 0.25f; // of 255, and a share

    /// <summary>Light that flashes more often over more of the window can harm people. These three did.</summary>
    [Theory]
    [InlineData("globe", 4)]
    [InlineData("rings", 6.5f)]
    [InlineData("zig-zag", 4)]
    public void A_dance_of_many_cards_flashes_over_less_than_a_quarter_of_the_window(string dance, float from)
    {
        using TableGame game = new TableGame(640, 480, display: FrameWatch.CreateDisplay()).WinAtOnce();
        game.Begin(dance switch
        {
            "globe" => new KDRWinningAnimationModel3D(
                File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content/animations/models/globe.txt")), BeginType.DEAL, PerformanceType.FASTSPIN),
            "rings" => new PartingRings(),
            _ => new KDRWinningAnimationFallZigZag(),
        });
        game.Program.Play(from);

        var watch = new FrameWatch(game.Program);
        List<float[]> light = [];
        for (int frame = 0; frame < FramesInSecond; frame++) light.Add(watch.MeasureLight());
        int parts = light[0].Length;
        int flashing = Enumerable.Range(0, parts).Count(part => CountFlashes(light.Select(frame => frame[part])) > MostFlashes);
        // A window of 640 by 480 has 40 * 30 = 1200 parts, so fewer than 300 of them may flash.
        Assert.True(flashing < MostOfWindow * parts, $"{flashing} of {parts}");
    }

    /// <summary>How often a part has become clearly brighter and dark again.</summary>
    private static int CountFlashes(IEnumerable<float> light)
    {
        (int turns, float lowest, float highest) = (0, float.MaxValue, float.MinValue);
        foreach (float now in light)
        {
            (lowest, highest) = (Math.Min(lowest, now), Math.Max(highest, now));
            bool isRising = turns % 2 == 0;
            // Waits for a rise and a fall in turn, measured from the extreme since the last turn,
            // so slow changes add up too. The values 10, 80, 10 make two turns, which is one
            // flash; a rise without a fall is dropped by the division below.
            if (isRising ? now - lowest < ClearChange : highest - now < ClearChange) continue;
            (lowest, highest) = (now, now);
            turns++;
        }
        return turns / 2;
    }

    private sealed class PartingRings : KDRWinningAnimationOutsideCylinder
    {
        public PartingRings() => endType = EndType.VERTICALSPLIT;
    }
}
