/*
 * Checks the parts that lower, measure and report the frame rate, partly alone with hand-made time
 * steps and partly inside a started program. The limiter sets the stage's rate according to how
 * long nothing has happened, the tracker counts frames per second, and the reporter gathers slow
 * frames into slices. Tests that need a program share the field of that name, which xUnit makes
 * anew for each test case.
 */
using System.Text.RegularExpressions;
using Game.UI;

namespace Game.Tests.App;

public sealed class FrameRateTests : IDisposable
{
    private readonly StartedProgram program = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void A_longer_rest_leads_down_the_steps_unless_the_limiter_is_paused()
    {
        using var game = new HeadlessGame();
        var told = new List<string>();
        KDRFrameRateLimiter.OnFrameRateLimiterStarted.Subscribe(() => told.Add("lower"));
        KDRFrameRateLimiter.OnFrameRateLimiterStopped.Subscribe(() => told.Add("full"));
        // Each step is a time of rest and the rate from then on. After 1 and 2 s the rate is 30,
        // after 3 s it is 20, after 4 s it is 10.
        var limiter = new KDRFrameRateLimiter([new(0, 60), new(0, 30), new(3, 20), new(4, 10)]);
        Assert.Equal([30, 30, 20, 10, 10], RatesAfterSeconds(5));

        limiter.ResetAndPause();
        Assert.Equal([60, 60], RatesAfterSeconds(2));
        limiter.Resume();
        Assert.Equal([30], RatesAfterSeconds(1));
        // One message comes for each step down, to 30, 20 and 10, then one for the pause and one
        // for the first step after Resume.
        Assert.Equal(["lower", "lower", "lower", "full", "lower"], told);

        int[] RatesAfterSeconds(int seconds) => [.. Enumerable.Range(0, seconds).Select(_ =>
        {
            limiter.DoUpdate(KDRTimeVals.ONE);
            return game.Stage.TargetFrameRate;
        })];
    }

    /// <summary>
    /// The limits 10 and 60 are accepted; 9 and 61 lie just outside and leave the rate at 30. The
    /// parameter arrives after a second, and the run lasts four.
    /// </summary>
    [Theory]
    [InlineData("9", 30)]
    [InlineData("10", 10)]
    [InlineData("60", 60)]
    [InlineData("61", 30)]
    public void The_idle_rate_follows_its_parameter_also_when_that_comes_late(string parameter, int rate) =>
        Assert.Equal(rate, program.Start(new() { ["minFpsTarget"] = parameter, ["SettingsDelaySeconds"] = "1" }, 4).Stage.TargetFrameRate);

    [Fact]
    public void A_running_game_keeps_the_rate_at_which_its_limiter_was_paused()
    {
        HeadlessGame game = program.Start(seconds: 4);
        program.Manager.ResetAndPauseFrameRateLimiter();
        Assert.Equal(60, game.Play(2).Stage.TargetFrameRate);
        program.Manager.ResumeFrameRateLimiter();
        Assert.Equal(30, game.Play(1).Stage.TargetFrameRate);
        program.Manager.PauseFrameRateLimiter();
        // Lifts the rate from 30 to 60. As the limiter is paused, the 0.1 s never runs out.
        program.Manager.ResetFrameRateLimiterTimer(0.1f);
        Assert.Equal(60, game.Play(2).Stage.TargetFrameRate);
    }

    [Fact]
    public void Play_that_becomes_slow_is_reported_once_a_day()
    {
        var settings = new Dictionary<string, string>
        {
            ["bad_ad_tracking"] = "true", ["bad_ad_grace_period"] = "0", ["bad_ad_rolling_window_time"] = "1", ["EventAnalyticsKey"] = "key",
        };
        // The count runs on over the starts: 0.025 s a frame is no reason for a report, 0.05 s
        // gives one, the same day adds none, and the next day brings the second.
        Assert.Equal([0, 1, 1, 2], new[] { (14, 0.025f), (14, 0.05f), (14, 0.05f), (15, 0.05f) }.Select(run => ReportsAfter(run.Item1, run.Item2)));

        int ReportsAfter(int day, float slowFrame)
        {
            HeadlessGame game = program.Start(settings, day: day);
            program.Manager.gameLogic.playerLogicState.gameInProgress = true;
            for (int i = 0; i < 3 && KDRUIManager.instance!.IsViewDisplayed(); i++) game.Press(Key.Escape).Play(1);
            game.Play(6); // until the toast of the day's goals has gone
            // Holds the full rate for longer than the frames below last, so that the idle rate
            // plays no part.
            program.Manager.ResetFrameRateLimiterTimer(100);
            // A hundred good frames come first, so the play becomes slow rather than being slow
            // from the start.
            for (int i = 0; i < 300; i++) program.Manager.frameRateLimiter.DoUpdate(new(0, i < 100 ? 1 / 60f : slowFrame));
            program.Manager.gameLogic.playerLogicState.gameInProgress = false;
            return Regex.Count(program.Events(), "BadAd");
        }
    }

    [Fact]
    public void The_tracker_measures_anew_each_second()
    {
        var tracker = new KDRFrameRateTracker();
        for (int i = 0; i < 8; i++) tracker.DoUpdate(new(0, 0.125f));
        Assert.Equal(8, tracker.fps);
        // Two of these frames fill a second, which gives 2; the third belongs to the next second
        // and changes nothing yet.
        for (int i = 0; i < 3; i++) tracker.DoUpdate(new(0, 0.5f));
        Assert.Equal(2, tracker.fps);
    }

    /// <summary>
    /// The start itself waits 120 frames. After 118 of them 2 are left, so the 5 asked for are
    /// longer; after 120 nothing is left.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 120)] // the wait of the start isn't cut short
    [InlineData(118, 5, 5)]
    [InlineData(120, 0, 0)]
    public void After_a_pause_the_report_waits_for_the_longer_of_its_two_waits(int framesBefore, int asked, int waited)
    {
        program.Start(new() { ["SendPerformanceEvents"] = "true" });
        KDRPerformanceReporter reporter = KDRPerformanceReporter.instance;
        reporter.Initialize();
        CountSlowFrames(framesBefore);
        reporter.Pause();
        // Frames during the pause count neither as slow nor towards a wait, or the result below
        // would not be 3.
        CountSlowFrames(200);
        reporter.Resume(asked);
        reporter.Resume(1000); // not paused: changes nothing
        CountSlowFrames(waited + 3);

        var save = new KDRDictionaryStorage();
        reporter.SaveMyData(save);
        Assert.Equal(3, save.GetInt("MissedFrameCount", -1));

        void CountSlowFrames(int count)
        {
            for (int i = 0; i < count; i++) reporter.CountFrame(new(0.2f, 0.2f));
        }
    }

    [Fact]
    public void Slow_frames_are_reported_by_the_slice_and_the_rest_by_the_next_run()
    {
        program.Start(new() { ["SendPerformanceEvents"] = "true", ["PerformanceSliceTimeSecs"] = "6", ["WarehouseKey"] = "key" });
        KDRPerformanceReporter reporter = KDRPerformanceReporter.instance;
        reporter.Initialize();
        // After the 120 ignored frames, six of 1 s fill a slice of 6 s, and two are left over for
        // the next run. Of the warnings at 0, 60 and 120 only the last falls into the slice.
        for (int i = 0; i < 120 + 6 + 2; i++) // the first ones don't count
        {
            if (i % 60 == 0) reporter.CountLowMemoryWarning();
            reporter.CountFrame(new(0.2f, 1));
        }

        var save = new KDRDictionaryStorage();
        reporter.SaveMyData(save);
        // Stands for the next run: a new reporter gets the two frames from the save and reports
        // them with its first frame, which itself takes no time.
        reporter = new();
        reporter.LoadMyData(save);
        reporter.Initialize();
        reporter.CountFrame(KDRTimeVals.ZERO);

        KDRAnalyticsManager.instance!.SendExpensiveEventsImmediate();
        Assert.Equal(["6", "2"], Reported("MissedFrames"));
        Assert.Equal(["1", "0"], Reported("LowMemoryWarnings"));

        IEnumerable<string> Reported(string name) => Regex.Matches(program.Events("warehouse"), name + @""":""(\d+)").Select(match => match.Groups[1].Value);
    }
}
