/*
 * Carries a 2D anchor offset through the 3D vector tween: the constructor adds Z = 0 to both ends,
 * the base classes interpolate, and Write drops Z again.
 */
namespace Game.EngineServices;

/// <summary>Moves an element relative to its anchors.</summary>
public sealed class KDRAnchoredPositionTweener(
    Vector2 from, Vector2 to, Element target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRTransformTweenerBase(new(from, 0), new(to, 0), target, false, duration, delay, easing, onComplete, style, curve)
{
    public static KDRAnchoredPositionTweener GetPooledTween(Vector2 from, Vector2 to, Element target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRAnchoredPositionTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The constructor takes only an Element, but target can later be set to another Node; one that
    /// is no Element makes this cast throw.
    /// </summary>
    protected override void Write(Node node) => ((Element)node).AnchoredPosition = new(value.X, value.Y);
}
