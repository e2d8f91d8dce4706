/*
 * Records ten given frame times in a KDRFrameTimeReport and checks the summary that it shows after
 * Stop.
 */
using Engine.Widgets;
using Game.UI;

namespace Game.Tests.UI;

public class FrameTimeReportTests
{
    [Fact]
    public void Slow_frames_are_counted_by_their_budget()
    {
        using var game = new UIGame();
        var report = game.UI.overlayCanvas.Add(new KDRFrameTimeReport());
        report.ShowGatheringUI();
        game.Game.RunFrame().Click("Record");
        game.UI.overlayCanvas.Add(new Image { Anchor = Anchor.Fill, TakesInput = true }); // the report comes over it by itself
        // Seven frames of 16 ms keep the budget; those of 34, 40 and 90 ms miss it. The sum is 276
        // ms, which gives the average of 27.6 and 30 percent missed.
        foreach (float seconds in (float[])[0.016f, 0.016f, 0.016f, 0.016f, 0.016f, 0.016f, 0.016f, 0.034f, 0.04f, 0.09f])
            report.RecordUpdate(new(seconds, seconds));
        game.Game.Click("Stop").Play(0.1f);
        Label summary = report.Find<Panel>()!.Find<Label>()!;
        Assert.StartsWith("NONE", summary.Text);
        Assert.Contains("Min: 16.0, Avg: 27.6, Max: 90.0", summary.Text);
        // A total of 10 also shows that the frames run by the clicks themselves are not counted.
        Assert.Contains("Missed: 3, Total: 10, Percent: 30.0", summary.Text);
        Assert.Contains("G: 7", summary.Text);
        game.Game.Click("Close");
        Assert.False(report.Active);
    }
}
