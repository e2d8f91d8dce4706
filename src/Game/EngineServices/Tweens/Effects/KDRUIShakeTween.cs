/*
 * Reuses the shake of the base class for an element by replacing only how its position is read and
 * written. The distance gets a depth of 0, so the shake stays in the plane.
 */
namespace Game.EngineServices;

/// <summary>Shakes an element relative to its anchors.</summary>
public sealed class KDRUIShakeTween(
    int shakeCount, Vector2 distance, Element target, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRShakeTween(shakeCount, new(distance, 0), target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRUIShakeTween GetPooledTween(int shakeCount, Vector2 distance, Element target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRUIShakeTween(shakeCount, distance, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The base constructor calls this to fetch the resting place, so it must not rely on state set
    /// in a constructor body here. The cast holds because the constructor takes only an Element.
    /// </summary>
    protected override Vector3 Read(Node node) => new(((Element)node).AnchoredPosition, 0);

    protected override void Write(Node node, Vector3 position) => ((Element)node).AnchoredPosition = new(position.X, position.Y);
}
