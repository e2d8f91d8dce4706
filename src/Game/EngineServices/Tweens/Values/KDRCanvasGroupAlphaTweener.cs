/*
 * Puts the number that FloatTweener computes into an element's Opacity.
 */
namespace Game.EngineServices;

/// <summary>Fades an element with everything in it.</summary>
public sealed class KDRCanvasGroupAlphaTweener(
    float from, float to, Element target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : FloatTweener<Element>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    /// <summary>
    /// Builds a complete tweener on each call, with the target and both ends set, before
    /// PooledTweenerFetch gets it.
    /// </summary>
    public static KDRCanvasGroupAlphaTweener GetPooledTween(float from, float to, Element target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRCanvasGroupAlphaTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// Perform has clamped the factor: from 0 to 1, an overshooting 1.2 writes 1.
    /// </summary>
    protected override void Write(Element target, float value) => target.Opacity = value;
}
