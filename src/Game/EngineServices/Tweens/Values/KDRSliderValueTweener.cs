/*
 * Puts the number that FloatTweener computes into a slider's Value.
 */
namespace Game.EngineServices;

/// <summary>
/// The ends are written unscaled, so they are in the units of Slider.Value: from 20 to 60, a factor
/// of 0.5 writes 40.
/// </summary>
public sealed class KDRSliderValueTweener(
    float from, float to, Slider target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : FloatTweener<Slider>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRSliderValueTweener GetPooledTween(float from, float to, Slider target, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRSliderValueTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    protected override void Write(Slider target, float value) => target.Value = value;
}
