/*
 * Checks the timers that KDRTimerManager runs: countdown, count-up, interval and frame timers.
 * Each test starts timers with Count or its own callback, moves the manager on with Step and
 * compares the number of calls or the time shown. Step passes real time and leaves game time at 0,
 * so a timer that followed game time would never end here.
 */
namespace Game.Tests.EngineServices;

public sealed class TimerTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly KDRTimerManager manager;
    private int calls;

    public TimerTests() => manager = game.Add(new KDRTimerManager());

    public void Dispose() => game.Dispose();

    [Fact]
    public void Timers_count_real_time_and_call_once()
    {
        KDRCountdownTimer down = manager.StartCountdownTimer(1, Count);
        KDRCountupTimer up = manager.StartCountupTimer(2, Count);
        KDRCountupTimer clock = manager.StartCountupTimer(KDRCountupTimer.INFINITE_COUNT_UP_TIME, Count);
        manager.StartFrameTimer(3, Count);

        // At 0.9 s nothing is due. At 1.8 s the countdown of 1 is over, and the third update, at
        // 2.7 s, ends both the count-up of 2 and the timer of 3 frames. The endless clock never
        // calls but goes on to 12.7.
        Step(0.9f);
        Assert.Equal(0, calls);
        Step(0.9f);
        Assert.Equal(1, calls);
        Assert.Equal(0, down.time);
        Step(0.9f);
        Assert.Equal(3, calls);
        Assert.Equal(2, up.time);
        Step(10);
        Assert.Equal(3, calls);
        Assert.Equal(12.7f, clock.time, 0.0001f);
    }

    [Fact]
    public void A_clock_is_still_right_after_hours()
    {
        KDRCountupTimer clock = manager.StartCountupTimer(KDRCountupTimer.INFINITE_COUNT_UP_TIME, null);
        // This makes 864,000 small steps. Adding them up in a single float would gather far more
        // error than the tenth of a second allowed.
        Step(1 / 60f, times: 4 * 3600 * 60);
        Assert.Equal(4 * 3600, clock.time, 0.1f);
    }

    [Fact]
    public void An_interval_catches_up_without_drift()
    {
        KDRIntervalTimer timer = manager.StartIntervalTimer(0.1f, Count);
        // One long update makes up for the intervals at 0.1, 0.2 and 0.3 s and keeps the rest of
        // 0.05. At 0.39 s none is due; at 0.41 s the fourth is.
        Step(0.35f);
        Assert.Equal(3, calls);
        Step(0.04f);
        Assert.Equal(3, calls);
        Step(0.02f);
        Assert.Equal(4, calls);
        timer.Stop();
        Step(1);
        Assert.Equal(4, calls);
    }

    /// <summary>
    /// An interval of 0 fits into any update without end, so catching up needs a limit. The test
    /// asks for at least one call and at most 20.
    /// </summary>
    [Fact]
    public void An_interval_of_nothing_does_not_hang()
    {
        manager.StartIntervalTimer(0, Count);
        Step(0.1f);
        Assert.InRange(calls, 1, 20);
    }

    [Fact]
    public void A_paused_timer_keeps_its_time_and_an_ended_one_stays_ended()
    {
        KDRCountdownTimer timer = manager.StartCountdownTimer(1, Count);
        timer.Pause();
        Step(5);
        timer.Start();
        Step(0.6f);
        Assert.Equal(0.4f, timer.time, 0.0001f);
        Step(0.6f);
        Assert.Equal(1, calls);

        // Pausing and resuming a timer that has ended must not bring it back to life.
        timer.Pause();
        timer.Resume();
        Step(1, times: 2);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// The restart happens right after the update that ended the timer, or one or two updates
    /// later, since the manager may still hold it or have let it go. The state goes back to
    /// NotStarted before Start, and the full second counts again: no call after 0.6 s, the second
    /// one after 1.2 s.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void An_ended_timer_runs_again_in_full_length_whenever_it_is_restarted(int framesLater)
    {
        KDRCountdownTimer timer = manager.StartCountdownTimer(1, Count);
        Step(1.5f);
        for (int i = 0; i < framesLater; i++) Step(0.1f);
        timer.SetTimerState(KDRTimerBase.States.NotStarted);
        timer.Start();
        Step(0.6f);
        Assert.Equal(1, calls);
        Step(0.6f);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_callback_may_start_stop_and_fail()
    {
        // Declared before the first timer so that its callback can reach the second, which is
        // assigned only later but before any update runs.
        KDRCountdownTimer? second = null;
        manager.StartCountdownTimer(1, _ =>
        {
            second!.Stop();
            manager.StartCountdownTimer(0, Count);
            throw new InvalidOperationException("broken on purpose");
        });
        second = manager.StartCountdownTimer(1, _ => calls += 100);
        manager.StartCountdownTimer(1, _ => calls += 10);
        Step(1);
        // The stopped timer would have added 100. The third still adds its 10 although the first
        // callback threw, and the timer of length 0 started inside it waits for the next update,
        // even one of no length.
        Assert.Equal(10, calls);
        Assert.Single(game.Log.Errors, text => text.Contains("broken on purpose"));
        Step(0);
        Assert.Equal(11, calls);
    }

    [Fact]
    public void A_timer_that_counts_up_or_counts_frames_starts_over_too()
    {
        int frame = 0;
        List<int> countUpEnds = [], frameEnds = [];
        KDRTimerBase countUp = manager.StartCountupTimer(9, timer => Again(timer, countUpEnds));
        // The new target replaces the 9 given at the start, so the timer ends at updates 3 and 6.
        countUp.SetTargetTime(3);
        manager.StartFrameTimer(2, timer => Again(timer, frameEnds));
        for (frame = 1; frame <= 6; frame++) manager.DoUpdate(KDRTimeVals.ONE);
        Assert.Equal([3, 6], countUpEnds);
        Assert.Equal([2, 4, 6], frameEnds);

        // Restarts the timer from inside its own callback, while the manager is still updating it,
        // and notes the update in which that happened.
        void Again(KDRTimerBase timer, List<int> ends)
        {
            ends.Add(frame);
            timer.SetTimerState(KDRTimerBase.States.NotStarted);
            timer.Start();
        }
    }

    [Fact]
    public void A_mock_timer_moves_only_by_hand()
    {
        var timer = new KDRMockTimer(2) { currentState = KDRTimerBase.States.Running };
        timer.DoUpdate(KDRTimeVals.ONE);
        timer.AddTime(0.5f);
        Assert.Equal(2.5f, timer.time);
    }

    [Fact]
    public void Only_an_explicit_end_calls_back()
    {
        KDRCountdownTimer timer = manager.StartCountdownTimer(1, Count);
        timer.Stop();
        Step(2);
        Assert.Equal(0, calls);
        new KDRCountdownTimer(1, Count).StopAndCallCompleteDelegate();
        Assert.Equal(1, calls);
    }

    private void Count(KDRTimerBase timer) => calls++;

    private void Step(float realSeconds, int times = 1)
    {
        for (int i = 0; i < times; i++) manager.DoUpdate(new(0, realSeconds));
    }
}
