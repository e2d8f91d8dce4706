/*
 * Computes a colour through ColorTargetTweener and assigns it to a material's Color, so it needs
 * no property name as KDRMaterialColorNamedTweener does.
 */
namespace Game.EngineServices;

/// <summary>Tints everything that uses the material.</summary>
public sealed class KDRMaterialColorTweener(
    Color from, Color to, Material target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRMaterialTweenerBase(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRMaterialColorTweener GetPooledTween(Color from, Color to, Material target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRMaterialColorTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// value already holds the colour of this step, since the base computes it before Write; a
    /// target that is no longer live isn't reached.
    /// </summary>
    protected override void Write(Material target) => target.Color = value;
}
