/*
 * Builds the tweens for the banner's intro and for its completion, and leaves it to the banner to
 * play them. Timing turns a duration, a delay and a curve into a tween that starts at an offset
 * plus its own delay, and EndOf tells when a tween is over. Steps are chained by giving the end of
 * one as the offset of the next, so a longer step moves those that hang on it. The rise of the
 * intro is not chained to the flight before it: it has its own fixed start.
 */
namespace Game.Goals;

/// <summary>The two movements of the objective's banner. All parts of one start together and wait for their own delay.</summary>
public sealed record KDRObjectiveHeaderAnimations
{
    private const float DimAfterRise = 0.5f, SparkSeconds = 1, CardOut = 0.2f;

    public Timing objectiveTransitionIn { get; init; } = new(1.5f, 0.05f, TweenEasing.CubeOut);

    /// <summary>Its delay counts from the start of the intro.</summary>
    public Timing objectiveRiseAnim { get; init; } = new(1, 2.5f, TweenEasing.IOSEaseInOut);

    public Timing objectiveCompleteAnim { get; init; } = new(1.5f, 0.05f, TweenEasing.IOSEaseInOut);
    public Timing completedMessage { get; init; } = new(0.4f, 0, TweenEasing.CubeOut);
    public Timing checkMark { get; init; } = new(0.3f, 0, TweenEasing.BackOut);
    public Timing gleamAnimation { get; init; } = new(0.5f, 0.1f, TweenEasing.Linear);

    /// <summary>One way of the pulse.</summary>
    public Timing objectiveContainerScaleUpTiming { get; init; } = new(0.15f, 0, TweenEasing.QuadOut);

    public float objectiveContainerScaleUp { get; init; } = 1.06f;
    public float extraDelayAtEnd { get; init; } = 1;
    /// <summary>
    /// At 4, the 4.4 seconds of the default intro pass in 1.1.
    /// </summary>
    public float fastForwardTimeScale { get; init; } = 4;

    /// <summary>
    /// Read anew at each call, so a tween that uses it follows a window that is resized while it
    /// plays.
    /// </summary>
    internal static float OffScreen => KDRUIManager.instance!.GetCanvasSize().X;

    /// <summary>From the left to the middle of the window, then up into the header.</summary>
    public List<KDRTweenerBase> CreateIntro(KDRObjectiveHeaderElements banner, KDRBackgroundDimmer? dimmer)
    {
        // Share 0 is one window's width to the left, share 1 the resting place. By default the
        // flight lasts from 0.05 to 1.55 seconds and its gleam until 2.15, which leaves a short
        // rest before the rise at 2.5.
        KDRTweenerBase flyIn = objectiveTransitionIn.Tween(0, share => banner.objectiveContainer.AnchoredPosition = new((share - 1) * OffScreen, 0));
        // Runs Pose backwards, from card to strip. Pose places the bar while the flight places the
        // container, so the two don't overwrite each other.
        KDRTweenerBase rise = objectiveRiseAnim.Tween(0, share => banner.Pose(1 - share));
        KDRTweenerBase secondGleam = Gleam(banner, EndOf(rise));
        flyIn.onTweenBegan += () => UISounds.Play(hooks => hooks.weeklyEventObjectiveHeaderIntroIn);
        rise.onTweenBegan += () => UISounds.Play(hooks => hooks.weeklyEventObjectiveHeaderIntroUp);
        return
        [
            flyIn, Gleam(banner, EndOf(flyIn)), rise,
            new KDRGenericTweener(EndOf(rise) + DimAfterRise, () => dimmer?.Clear()), secondGleam, Pulse(banner, EndOf(secondGleam)),
        ];
    }

    /// <summary>Down to the middle of the window, where the message joins it.</summary>
    public List<KDRTweenerBase> CreateCompletion(KDRObjectiveHeaderElements banner, KDRBackgroundDimmer? dimmer)
    {
        Element message = banner.objectiveCompleteContainer;
        KDRTweenerBase pulse = Pulse(banner, 0);
        // By default the pulse ends at 0.3 seconds, the descent lasts from 0.35 to 1.85, the
        // message is in at 2.25, the gleam ends at 2.85 and the second pulse at 3.15.
        KDRTweenerBase comeDown = objectiveCompleteAnim.Tween(EndOf(pulse), banner.Pose);
        KDRTweenerBase slideIn = completedMessage.Tween(EndOf(comeDown), share => message.AnchoredPosition = new((share - 1) * message.Width, 0));
        KDRTweenerBase check = checkMark.Tween(EndOf(comeDown), banner.PoseCheck);
        KDRTweenerBase gleam = Gleam(banner, EndOf(slideIn)), secondPulse = Pulse(banner, EndOf(gleam));
        // 3.15 and the extra second make 4.15. The fade is placed backwards from there and starts
        // at 3.95, so that it finishes exactly at the end.
        float end = EndOf(secondPulse) + extraDelayAtEnd;
        var fadeOut = new KDRGenericTweener(share => banner.objectiveContainer.Opacity = 1 - share, CardOut, end - CardOut);
        comeDown.onTweenBegan += () => dimmer?.Dim();
        slideIn.onTweenBegan += () => message.Active = true;
        fadeOut.onTweenBegan += banner.HideCount;
        secondPulse.onTweenBegan += () => KDRObjectiveHeaderElements.achievedObjectiveParticles.Play(Metrics.QuestionWidth, SparkSeconds);
        return [pulse, comeDown, slideIn, check, gleam, secondPulse, fadeOut];
    }

    private KDRTweenerBase Gleam(KDRObjectiveHeaderElements banner, float offset)
    {
        PassingLight gleam = banner.objectiveGleamContainer;
        // Runs from minus one window's width to plus one and passes 0 halfway: a share of 0.25
        // gives minus half a width. The light is switched on when the sweep begins, and the
        // banner's reset switches it off.
        KDRTweenerBase sweep = gleamAnimation.Tween(offset, share => gleam.Shift = (2 * share - 1) * OffScreen);
        sweep.onTweenBegan += () => gleam.Active = true;
        return sweep;
    }

    private KDRTweenerBase Pulse(KDRObjectiveHeaderElements banner, float offset) => objectiveContainerScaleUpTiming.Tween(
        offset, share => banner.objectiveHeaderBarContainer.Scale = float.Lerp(1, objectiveContainerScaleUp, share), PlayStyle.PingPongOnce);

    /// <summary>
    /// A ping-pong takes its duration twice, there and back: a pulse of 0.15 seconds that starts at
    /// 2.85 ends at 3.15. The tween's delay already contains the offset, so the result counts from
    /// the start of the sequence.
    /// </summary>
    private static float EndOf(KDRTweenerBase part) => part.delay + part.duration * (part.style == PlayStyle.PingPongOnce ? 2 : 1);

    /// <summary>In seconds.</summary>
    public readonly record struct Timing(float Duration, float Delay, TweenEasing Curve)
    {
        public KDRTweenerBase Tween(float offset, Action<float> pose, PlayStyle style = PlayStyle.Once) =>
            new KDRGenericTweener(pose, Duration, offset + Delay, Curve, style: style);
    }
}
