/*
 * Drives the tween manager by hand in fixed time steps and checks what tweens write to their
 * target and when their callbacks run. xUnit builds the class anew for each test, so no tween
 * outlives its test. The tests start tweens, let Step pass time, then read the node, the traces
 * left by callbacks or the error log. Many expected numbers rest on one rule: the first update
 * after Start shows time zero, so n updates cover n - 1 steps.
 */
namespace Game.Tests.EngineServices;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly KDRTweenManager manager;
    private readonly Node node;

    public TweenTests()
    {
        manager = game.Add(new KDRTweenManager());
        node = game.Add(new Node());
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_position_runs_along_its_easing_and_ends_one_update_after_its_goal()
    {
        int completed = 0;
        var tween = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), node, false, 0.5f, easing: TweenEasing.QuadOut, onComplete: () => completed++);
        tween.Start();
        Assert.True(tween.tweenRunning);
        // QuadOut is 1 - (1 - t)², so a quarter of the way gives 0.4375 and x = 4.375. Steps of
        // 0.125 are exact in binary, so no tolerance is needed. The fifth update reaches 10; the
        // sixth completes.
        foreach (float x in (ReadOnlySpan<float>)[0, 4.375f, 7.5f, 9.375f, 10])
        {
            Step(0.125f);
            Assert.Equal(x, node.LocalPosition.X);
            Assert.Equal(0, completed);
        }
        Step(0.125f);
        Assert.Equal(1, completed);
        Assert.False(tween.tweenRunning);
    }

    /// <summary>
    /// BackOut mirrors BackIn: 0.817410 is 1 - 0.182590. The enum number 25 must give the values of
    /// Linear.
    /// </summary>
    [Theory]
    [InlineData(TweenEasing.Linear, 0.25f, 0.75f)]
    [InlineData(TweenEasing.BackIn, -0.064137f, 0.182590f)]
    [InlineData(TweenEasing.BackOut, 0.817410f, 1.064137f)]
    [InlineData(TweenEasing.ElasticOut, 0.911612f, 1.005524f)]
    [InlineData(TweenEasing.CubeInOut, 0.0625f, 0.9375f)]
    [InlineData(TweenEasing.QuarticOut, 0.683594f, 0.996094f)]
    [InlineData(TweenEasing.ExpoInOut, 0.015625f, 0.984375f)]
    [InlineData(TweenEasing.IOSEaseInOut, 0.146447f, 0.853553f)]
    [InlineData((TweenEasing)25, 0.25f, 0.75f)]
    public void Easings_have_known_values(TweenEasing easing, float atQuarter, float atThreeQuarters)
    {
        Assert.Equal(atQuarter, KDRTweenerBase.EaseValue(easing, 0.25f), 0.000001f);
        Assert.Equal(atThreeQuarters, KDRTweenerBase.EaseValue(easing, 0.75f), 0.000001f);
    }

    [Fact]
    public void Every_easing_ends_exactly_on_its_goal()
    {
        foreach (TweenEasing easing in Enum.GetValues<TweenEasing>())
        {
            Assert.Equal(1, KDRTweenerBase.EaseValue(easing, 1));
            Assert.Equal(0, KDRTweenerBase.EaseValue(easing, 0), 0.001f);
        }
    }

    [Fact]
    public void A_delay_leaves_the_target_alone_and_its_last_frame_counts_in_part()
    {
        node.LocalPosition = new(7, 0, 0);
        bool began = false;
        var tween = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), node, false, 1, delay: 0.5f);
        tween.onTweenBegan += () => began = true;
        tween.Start();
        // Three updates make only 0.4 seconds, less than the delay, so the node keeps its 7. The
        // fourth makes 0.6, and the 0.1 beyond the delay is already played: x = 1.
        Step(0.2f, times: 3);
        Assert.False(began);
        Assert.Equal(7, node.LocalPosition.X);
        Step(0.2f);
        Assert.True(began);
        Assert.Equal(1, node.LocalPosition.X, 0.0001f);
    }

    [Fact]
    public void Play_styles_run_there_and_back_until_their_limit()
    {
        // With steps of 0.4 in a duration of 1, time 1.2 folds back to 0.8 in a ping-pong and
        // wraps to 0.2 in a loop. A PingPong limited to 1 still plays its way back to 0.
        Assert.Equal([0, 0.4f, 0.8f, 0.8f, 0.4f, 0], Follow(PlayStyle.PingPongOnce, float.MaxValue));
        Assert.Equal([0, 0.4f, 0.8f, 0.2f, 0.6f, 1, 1], Follow(PlayStyle.Loop, runtimeLimit: 2));
        Assert.Equal([0, 0.4f, 0.8f, 0.8f, 0.4f, 0], Follow(PlayStyle.PingPong, runtimeLimit: 1));

        List<float> Follow(PlayStyle style, float runtimeLimit)
        {
            List<float> values = [];
            bool ended = false;
            var tween = new KDRGenericTweener((factor, isFinished) => ended |= Add(factor, isFinished), 1, style: style) { runtimeLimit = runtimeLimit };
            tween.Start();
            // Drops whatever the callback reported during Start, so that the list holds only
            // values from updates.
            values.Clear();
            while (!ended) Step(0.4f);
            return values;

            bool Add(float factor, bool isFinished)
            {
                values.Add(MathF.Round(factor, 4));
                return isFinished;
            }
        }
    }

    [Fact]
    public void Played_backwards_it_ends_at_its_start()
    {
        var tween = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), node, false, 1);
        tween.Start();
        // Two updates reach only x = 5, so the tween is still running when it turns; 0.25 seconds
        // backwards then give 2.5.
        Step(0.5f, times: 2);
        tween.Play(forwards: false);
        Step(0.25f);
        Assert.Equal(2.5f, node.LocalPosition.X, 0.0001f);
        Step(0.5f, times: 2);
        Assert.Equal(0, node.LocalPosition.X);
        Assert.True(tween.tweenCompleted);
    }

    [Fact]
    public void Callbacks_may_start_end_and_remove_tweens()
    {
        var log = new List<string>();
        KDRGenericTweener first = null!, second = null!, third = null!, fourth = null!;
        // The lambdas capture variables, so first can name tweens created after it. It ends
        // second, whose callback tries to end first while that is still completing, yet each name
        // may be logged only once. third goes without its callback; fourth starts inside a
        // callback and removes itself in its own.
        first = Delay("first", () =>
        {
            second.Remove(tweenValueToEnd: true, callOnComplete: true);
            third.Remove(tweenValueToEnd: false, callOnComplete: false);
            fourth = Delay("fourth", () => fourth.Remove(true, true));
        });
        second = Delay("second", () => first.Remove(true, true));
        third = Delay("third", () => { });
        first.onTweenCleanup += _ => second.Remove(true, true);
        second.onTweenCleanup += _ => log.Add("second dropped");
        Step(0.1f, times: 6);
        Assert.Equal(["first", "second", "second dropped", "fourth"], log);
        Assert.NoErrors(game.Log.Errors);

        KDRGenericTweener Delay(string name, Action then)
        {
            var tween = new KDRGenericTweener(0.1f, () =>
            {
                log.Add(name);
                then();
            });
            tween.Start();
            return tween;
        }
    }

    [Fact]
    public void A_failing_callback_is_logged_once_and_the_others_go_on()
    {
        new KDRGenericTweener(0, () => throw new InvalidOperationException("broken on purpose")).Start();
        new KDRPositionTweener(Vector3.Zero, Vector3.One, node, false, 1).Start();
        // The position reaches 0.5 although the other tween throws, and the third update shows
        // that the failing callback is not called again.
        Step(0.5f, times: 2);
        Assert.Single(game.Log.Errors, text => text.StartsWith("Exception during tween's DoUpdate function: ") && text.Contains("broken on purpose"));
        Assert.Equal(0.5f, node.LocalPosition.X);
        Step(0.5f);
        Assert.Single(game.Log.Errors);
    }

    [Fact]
    public void The_tweens_of_a_target_are_found_and_removed_also_while_they_wait()
    {
        var moving = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), node, false, 1);
        moving.Start();
        Step(0.1f);
        var waiting = KDRScaleTweener.GetPooledTween(Vector3.One, new(2), node, false, 1, delay: 1);
        waiting.Start();
        Assert.Equal([moving, waiting], manager.GetTweenersForTarget(node));
        Assert.True(manager.AreBlockFrameRateTweenersActive());

        // Both values jump to their end before another update, even the scale, whose delay has not
        // passed.
        manager.RemoveTweenersForTarget(node, tweenValueToEnd: true, callOnComplete: false);
        Assert.Equal(10, node.LocalPosition.X);
        Assert.Equal(2, node.Scale);
        Step(0.1f);
        Assert.False(manager.HasTweenersForTarget(node));
        Assert.False(manager.AreBlockFrameRateTweenersActive());
    }

    [Fact]
    public void An_ended_tween_that_was_reset_runs_again()
    {
        int completed = 0;
        var tween = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), node, false, 0, onComplete: () => completed++);
        tween.Start();
        Step(0.1f);
        Assert.Equal(1, completed);
        tween.Reset();
        tween.Start();
        // The extra updates prove that completion is reported once per run.
        Step(0.1f, times: 3);
        Assert.Equal(2, completed);
    }

    [Fact]
    public void A_tweener_that_is_removed_restarted_and_removed_within_a_frame_stays_removed()
    {
        bool completed = false;
        var tween = new KDRPositionTweener(Vector3.Zero, Vector3.One, node, false, 1, onComplete: () => completed = true);
        tween.Start();
        Step(0.1f);
        // No update runs between these calls. If the restart left the tween registered, the four
        // long updates below would move the node and complete the tween.
        tween.Remove(false, false);
        tween.Reset();
        tween.Start();
        tween.Remove(false, false);
        Step(1, times: 4);
        Assert.Equal((false, Vector3.Zero), (completed, node.LocalPosition));
    }

    [Fact]
    public void Ending_the_movements_of_an_element_leaves_its_fade_alone()
    {
        Element element = game.Add(new Element());
        new KDRPositionTweener(Vector3.Zero, Vector3.One, element, false, 1).Start();
        var fade = new KDRCanvasGroupAlphaTweener(0, 1, element, 1);
        fade.Start();
        manager.RemoveTweenersForTarget(element, tweenValueToEnd: true, callOnComplete: false);
        Assert.False(manager.HasTweenersForTarget(element));
        // The fade is found under the type argument Element; the calls without one pass over it.
        Assert.Equal([fade], manager.GetTweenersForTarget<Element>(element));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_spin_keeps_what_somebody_else_turns_meanwhile(bool aboutX)
    {
        new KDRSpinTween(1, node, aboutX, false, !aboutX, false, 1).Start();
        Step(0.2f, times: 3);
        // 0.4 seconds have turned the node by 144 of 360 degrees. The same angle is written with
        // 30 about Y, a foreign turn that the next step, to 216, must keep.
        node.LocalEuler = Angles(144);
        Step(0.2f);
        // A quaternion and its negative are the same rotation, hence the absolute dot product
        // against 1.
        Assert.Equal(1, Math.Abs(Quaternion.Dot(new Node { LocalEuler = Angles(216) }.LocalRotation, node.LocalRotation)), 4);

        Vector3 Angles(float spun) => aboutX ? new(spun, 30, 0) : new(0, 30, spun);
    }

    [Fact]
    public void A_tweener_can_turn_round_on_its_way()
    {
        var tween = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), node, false, 1);
        tween.Start();
        Step(0.125f, times: 5);
        float turningPoint = node.LocalPosition.X;
        Assert.InRange(turningPoint, 1, 9);
        tween.TogglePlayDirection();
        Step(0.125f, times: 12);
        Assert.Equal(0, node.LocalPosition.X);
    }

    private void Step(float seconds, int times = 1)
    {
        for (int i = 0; i < times; i++) manager.DoUpdate(new(seconds, seconds));
    }
}
