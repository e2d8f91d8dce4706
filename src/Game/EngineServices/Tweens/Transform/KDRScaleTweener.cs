/*
 * Hands the interpolated vector to the node as its local scale; tweenInWorldSpace is accepted but
 * not read here.
 */
namespace Game.EngineServices;

/// <summary>Always writes the node's own scale, whatever its parents do.</summary>
public sealed class KDRScaleTweener(
    Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRTransformTweenerBase(from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve)
{
    /// <summary>
    /// The target and listeners are cleared when the manager drops the tweener, so use the
    /// constructor for one that is to run again.
    /// </summary>
    public static KDRScaleTweener GetPooledTween(Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRScaleTweener(
            from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// Overshoot arrives unclamped: from 0 to 1, BackIn passes through about -0.1, a negative
    /// scale.
    /// </summary>
    protected override void Write(Node node) => node.LocalScale = value;
}
