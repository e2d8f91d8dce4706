/*
 * Writes the interpolated vector to a node's position. The base class takes the point from ValueAt
 * and then calls Write, so subclasses bend the path by overriding ValueAt alone.
 */
namespace Game.EngineServices;

public class KDRPositionTweener(
    Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRTransformTweenerBase(from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve)
{
    public static KDRPositionTweener GetPooledTween(Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRPositionTweener(
            from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve));

    protected override void Write(Node node)
    {
        // Read at each write: switching it midway applies the same numbers in the other space, as
        // from and to are not converted.
        if (tweenInWorldSpace) node.WorldPosition = value;
        else node.LocalPosition = value;
    }
}
