/*
 * Uses the eased factor as the position on a Bezier curve and leaves timing, the check for a live
 * target and writing to the base classes. The curve's points for 0 and 1 go to the base as from
 * and to, but ValueAt is overridden and reads neither. Setting those, or calling Init with other
 * ends, therefore leaves the path as it is.
 */
namespace Game.EngineServices;

/// <summary>Moves a node along a curve. It never leaves the curve, however the easing overshoots.</summary>
public sealed class KDRBezierCurvePositionTweener(
    KDRBezierCurve bezierCurve, Node target, bool tweenInWorldSpace, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRPositionTweener(
        bezierCurve[0], bezierCurve[1], target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve)
{
    public KDRBezierCurvePositionTweener(Vector3 start, Vector3 control, Vector3 end, Node target, bool tweenInWorldSpace,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null)
        : this(new KDRBezierCurve(start, control, end), target, tweenInWorldSpace,
            duration, delay, easing, onComplete, style, curve)
    { }

    public KDRBezierCurvePositionTweener(Vector3 start, Vector3 controlA, Vector3 controlB, Vector3 end, Node target,
        bool tweenInWorldSpace, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
        : this(new KDRBezierCurve(start, controlA, controlB, end), target, tweenInWorldSpace,
            duration, delay, easing, onComplete, style, curve)
    { }

    /// <summary>
    /// Set only at construction, so another curve needs another tweener. The initializer reads the
    /// constructor parameter, ValueAt reads this property.
    /// </summary>
    public KDRBezierCurve bezierCurve { get; } = bezierCurve;

    public static KDRBezierCurvePositionTweener GetPooledTween(KDRBezierCurve bezierCurve, Node target,
        bool tweenInWorldSpace, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRBezierCurvePositionTweener(
            bezierCurve, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The base method's special case for factor 1 does not apply here, so the end point is
    /// whatever the curve yields for 1.
    /// </summary>
    protected override Vector3 ValueAt(float factor) => bezierCurve[factor];
}
