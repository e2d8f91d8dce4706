/*
 * Checks in which order tweens, sequences and queued steps report that they are over, and that
 * none reports twice. Sequence builds a controller whose tweens move nothing and only write to the
 * shared log, as do its cleanup and completion callbacks. Step then advances the tween manager,
 * and the tests compare the whole log, so a missing, doubled or misplaced report fails. The first
 * update after a start counts no time, which the step counts allow for.
 */
namespace Game.Tests.EngineServices;

public sealed class SequenceTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly KDRTweenManager tweens;
    private readonly KDRTimerManager timers;
    private readonly List<string> log = [];

    public SequenceTests()
    {
        tweens = game.Add(new KDRTweenManager());
        timers = game.Add(new KDRTimerManager());
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_sequence_ends_with_its_last_tween()
    {
        // The tweens run side by side, so the total is the longest length, 1, and not the sum of
        // 1.5. The second start must change nothing.
        KDRTweenSequenceController sequence = Sequence(0.5f, 1);
        Assert.Equal(1, sequence.CalculateTotalDuration());
        sequence.StartSequence();
        sequence.StartSequence();
        // Of these four steps only three count, which makes 0.75 s: enough for the tween of 0.5
        // but not for that of 1. The next step reaches 1.01 s.
        Step(0.25f, times: 4);
        Assert.Equal(["tween 0.5"], log);
        Step(0.26f, times: 2);
        Assert.Equal(["tween 0.5", "tween 1", "cleanup False False", "completed False False"], log);
        Assert.False(sequence.isPlaying);
    }

    /// <summary>
    /// The tween of length 0 is over at once, while the other has not yet counted any time. The
    /// sequence must not take that for its end.
    /// </summary>
    [Fact]
    public void A_first_tween_without_length_doesnt_end_those_that_wait_for_their_first_update()
    {
        Sequence(0, 1).StartSequence();
        Step(0.5f, times: 2);
        Assert.Equal(["tween 0"], log);
        Step(0.51f);
        Assert.Equal(["tween 0", "tween 1", "cleanup False False", "completed False False"], log);
    }

    [Fact]
    public void An_empty_sequence_ends_at_once()
    {
        KDRTweenSequenceController sequence = Sequence();
        sequence.onSequenceStarted += () => log.Add("started");
        sequence.StartSequence();
        Assert.Equal(["started", "cleanup False False", "completed False False"], log);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Ended_from_outside_it_reports_once_with_the_given_flags(bool cancel)
    {
        KDRTweenSequenceController sequence = Sequence(0.5f, 1);
        // Cancelling a sequence that hasn't started reports nothing, even with callOnComplete set.
        sequence.CancelSequence(isUndo: true, callOnComplete: true);
        Assert.Empty(log);

        sequence.StartSequence();
        Step(0.1f);
        if (cancel) sequence.CancelSequence(isUndo: true, callOnComplete: true);
        else sequence.EndTweeners(tweenValueToEnd: true, callOnComplete: true, isCancelled: true, isUndo: true);
        // Three more seconds would let any tween that was still running report a second time.
        Step(1, times: 3);
        // CancelSequence ends the tweens in the order they were added, EndTweeners from the last
        // to the first.
        string[] tweensEnded = cancel ? ["tween 0.5", "tween 1"] : ["tween 1", "tween 0.5"];
        Assert.Equal([.. tweensEnded, "cleanup True True", "completed True True"], log);
    }

    [Fact]
    public void Work_in_a_queue_cleans_up_and_completes_once()
    {
        Action? finish = null;
        var step = new KDRSequenceableAction(done => finish = done, cutShort => log.Add($"cleanup {cutShort}"), true, true);
        step.StartSequence(() => log.Add("completed"));
        finish!();
        Assert.Equal(["cleanup False", "completed"], log);

        log.Clear();
        step = new KDRSequenceableAction(done => finish = done, cutShort => log.Add($"cleanup {cutShort}"), true, true);
        step.StartSequence(() => log.Add("completed"));
        // After the cancel, both the late call of finish and the skip must be ignored, so the log
        // keeps one cleanup, marked as cut short, and one completion.
        step.CancelSequence(performCallback: true, immediate: true);
        finish();
        step.SkipSequence();
        Assert.Equal(["cleanup True", "completed"], log);
    }

    [Fact]
    public void A_pause_in_a_queue_takes_real_time()
    {
        var pause = new KDRSequencableTimer(1.5f, true, true);
        pause.StartSequence(() => log.Add("completed"));
        // The first number is game time, the second real time. With game time standing still, the
        // pause of 1.5 s is unfinished after 1 s and over after 2 s.
        timers.DoUpdate(new(0, 1));
        Assert.Empty(log);
        timers.DoUpdate(new(0, 1));
        Assert.Equal(["completed"], log);
    }

    /// <summary>
    /// One step ends before the delay of 0.5 s, so only the cleanup is reported, with no
    /// completion. Five steps leave the sequence running, and the removal cancels it. After twenty
    /// it has ended by itself, and the removal adds nothing.
    /// </summary>
    [Theory]
    [InlineData(1, "cleanup True False")] // it never began
    [InlineData(5, "tween 1|cleanup True False|completed True False")]
    [InlineData(20, "tween 1|cleanup False False|completed False False")]
    public void A_sequence_as_a_tweener_waits_for_its_delay_and_ends_with_it(int stepsUntilRemoved, string expected)
    {
        var tweener = new KDRSequenceTweener(Sequence(1), delay: 0.5f);
        tweener.Start();
        Step(0.2f, stepsUntilRemoved);
        tweener.Remove(tweenValueToEnd: false, callOnComplete: true);
        Step(0.2f, times: 20);
        Assert.Equal(expected, string.Join('|', log));
    }

    private KDRTweenSequenceController Sequence(params float[] durations)
    {
        var sequence = new KDRTweenSequenceController
        {
            onSequenceCleanup = (isCancelled, isUndo) => log.Add($"cleanup {isCancelled} {isUndo}"),
            onSequenceCompleted = (isCancelled, isUndo) => log.Add($"completed {isCancelled} {isUndo}"),
        };
        foreach (float duration in durations)
            sequence.AddTweener(new KDRGenericTweener((float _) => { }, duration, onComplete: () => log.Add($"tween {duration}")));
        return sequence;
    }

    /// <summary>
    /// Only the tween manager advances here. Whatever depends on timers has to update that manager
    /// itself.
    /// </summary>
    private void Step(float seconds, int times = 1)
    {
        for (int i = 0; i < times; i++) tweens.DoUpdate(new(seconds, seconds));
    }
}
