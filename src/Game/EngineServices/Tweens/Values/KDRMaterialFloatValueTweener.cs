/*
 * Computes a number through FloatTweener and stores it in a material under propertyName, as
 * KDRMaterialColorNamedTweener does with a colour.
 */
namespace Game.EngineServices;

/// <summary>Moves a number that a material's shader reads.</summary>
public sealed class KDRMaterialFloatValueTweener(
    float from, float to, Material target, string propertyName, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : FloatTweener<Material>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRMaterialFloatValueTweener GetPooledTween(float from, float to, Material target, string propertyName,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRMaterialFloatValueTweener(
            from, to, target, propertyName, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The parameter value hides the property of the same name and holds the same clamped number:
    /// from 2 to 6, a factor of 0.5 sets 4.
    /// </summary>
    protected override void Write(Material target, float value) => target.Set(propertyName, value);
}
