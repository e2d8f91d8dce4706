/*
 * Describes a single transition as an immutable value, and pairs two of them for showing and
 * dismissing a view. The shorter constructors all pass through the primary one and fill in what
 * their kind of transition doesn't need. KDRUIManagerBase reads the animation type to create a
 * position or a clip tweener, and hands the curve on only for the Curve style.
 */
namespace Game.UI;

/// <summary>How a view comes or goes: a move between two places of the canvas, or an animation clip.</summary>
public readonly record struct KDRPresentationParameter(
    KDRPresentationParameter.EasingStyle easingStyle,
    Curve? tweenCurve,
    TweenEasing tweenEasing,
    KDRPresentationParameter.AnimationType animationType,
    float tweenDuration,
    KDRAnchor fromDirection,
    KDRAnchor toDirection,
    AnimationClip? animClip)
{
    public const float DEFAULT_DURATION = 0.2f;
    public const KDRAnchor DEFAULT_FROM_DIRECTION = KDRAnchor.Bottom;
    public const KDRAnchor DEFAULT_TO_DIRECTION = KDRAnchor.Center;

    public enum EasingStyle
    {
        KDR,

        /// <summary>The motion also follows <see cref="tweenCurve"/>.</summary>
        Curve,
    }

    public enum AnimationType { Position, AnimationClip }

    public KDRPresentationParameter(float duration, TweenEasing easing, KDRAnchor from, KDRAnchor to)
        : this(EasingStyle.KDR, null, easing, AnimationType.Position, duration, from, to, null) { }

    /// <summary>
    /// CreateTweener uses neither duration nor directions for a clip, so the defaults merely
    /// complete the value.
    /// </summary>
    public KDRPresentationParameter(AnimationClip clip, TweenEasing easing)
        : this(EasingStyle.KDR, null, easing, AnimationType.AnimationClip,
            DEFAULT_DURATION, DEFAULT_FROM_DIRECTION, DEFAULT_TO_DIRECTION, clip)
    { }

    /// <summary>
    /// The easing is linear here, which leaves the shape of the motion to the curve.
    /// </summary>
    public KDRPresentationParameter(float duration, Curve curve, KDRAnchor from, KDRAnchor to)
        : this(EasingStyle.Curve, curve, TweenEasing.Linear, AnimationType.Position, duration, from, to, null) { }

    public KDRPresentationParameter(AnimationClip clip, Curve curve)
        : this(EasingStyle.Curve, curve, TweenEasing.Linear, AnimationType.AnimationClip,
            DEFAULT_DURATION, DEFAULT_FROM_DIRECTION, DEFAULT_TO_DIRECTION, clip)
    { }

    /// <summary>
    /// A clip's own length counts before tweenDuration: a clip of 0.5 seconds gives 0.5, not the
    /// default 0.2. Without a clip, tweenDuration is the answer for either type.
    /// </summary>
    public float GetDuration() => animationType == AnimationType.AnimationClip && animClip is not null ? animClip.Length : tweenDuration;
}

/// <summary>How a view is shown and how it is dismissed. Unless told otherwise it rises from below and sinks back.</summary>
public sealed class KDRPresentationParams
{
    /// <summary>
    /// A position move counts as sliding in ChooseEntrance, so a view with this default keeps its
    /// own entrance.
    /// </summary>
    public KDRPresentationParameter presentParameters { get; init; } =
        new(KDRPresentationParameter.DEFAULT_DURATION, TweenEasing.Linear, KDRAnchor.Bottom, KDRAnchor.Center);

    public KDRPresentationParameter dismissParameters { get; init; } =
        new(KDRPresentationParameter.DEFAULT_DURATION, TweenEasing.Linear, KDRAnchor.Center, KDRAnchor.Bottom);
}
