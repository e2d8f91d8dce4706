/*
 * Computes a colour through ColorTargetTweener and stores it in a material under propertyName, so
 * the caller chooses which shader input moves.
 */
namespace Game.EngineServices;

/// <summary>Moves a colour that a material's shader reads.</summary>
public sealed class KDRMaterialColorNamedTweener(
    Color from, Color to, Material target, string propertyName, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRMaterialTweenerBase(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRMaterialColorNamedTweener GetPooledTween(Color from, Color to, Material target, string propertyName,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRMaterialColorNamedTweener(
            from, to, target, propertyName, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// ColorTargetTweener calls this just after the base has renewed value, and only while the
    /// target is live. propertyName is the captured constructor parameter and stays the same for
    /// the tweener's life.
    /// </summary>
    protected override void Write(Material target) => target.Set(propertyName, value);
}
