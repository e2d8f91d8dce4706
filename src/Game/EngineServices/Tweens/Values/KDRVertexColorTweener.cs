/*
 * Computes a colour through ColorTargetTweener and fills a mesh with it.
 */
namespace Game.EngineServices;

/// <summary>Moves the colour of all corners of a mesh.</summary>
public sealed class KDRVertexColorTweener(
    Color from, Color to, Mesh target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : ColorTargetTweener<Mesh>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRVertexColorTweener GetPooledTween(Color from, Color to, Mesh target, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRVertexColorTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The single colour in value goes to the whole mesh at each step, so corners that differed
    /// before the tween don't keep their own colours.
    /// </summary>
    protected override void Write(Mesh target) => target.Fill(value);
}
