/*
 * Builds each point along the X axis first, with the distance covered as X and the height as Y,
 * then turns it towards the goal and adds from. The height is in position units and does not grow
 * with the distance, so it must be 0 at factor 1 for the node to end on the goal.
 */
namespace Game.EngineServices;

/// <summary>Moves a node along a straight line and lifts it off that line, at right angles, by the height that a curve
/// gives for the share of the way.</summary>
public sealed class KDRPositionAlongCurveTweener(
    Vector3 from, Vector3 to, Node target, Curve? positionCurve, bool tweenInWorldSpace, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRPositionTweener(from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve)
{
    private static readonly Curve Straight = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));

    private readonly Curve positionCurve = positionCurve ?? Straight;

    public static KDRPositionAlongCurveTweener GetPooledTween(Vector3 from, Vector3 to, Node target, Curve? positionCurve,
        bool tweenInWorldSpace, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRPositionAlongCurveTweener(
            from, to, target, positionCurve, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve));

    protected override Vector3 ValueAt(float factor)
    {
        Vector3 way = to - from;
        float length = way.Length();
        // With a way of (10, 0, 0), factor 0.5 and height 2 give (5, 2, 0). Overshoot stops at the
        // line's ends, but the height is read at the unclamped factor.
        var offset = new Vector3(Math.Clamp(factor, 0, 1) * length, positionCurve.Evaluate(factor), 0);
        // A way without length has no direction to turn to, so the lift stays on Y.
        return from + (length == 0 ? offset : Vector3.Transform(offset, Angles.Between(Vector3.UnitX, way)));
    }
}
