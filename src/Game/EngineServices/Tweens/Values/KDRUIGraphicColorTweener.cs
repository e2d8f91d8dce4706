/*
 * Computes a colour through ColorTargetTweener and assigns it to the Color of a Graphic.
 */
namespace Game.EngineServices;

/// <summary>Moves the colour of a picture, box or text.</summary>
public sealed class KDRUIGraphicColorTweener(
    Color from, Color to, Graphic target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : ColorTargetTweener<Graphic>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    public static KDRUIGraphicColorTweener GetPooledTween(Color from, Color to, Graphic target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRUIGraphicColorTweener(from, to, target, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The whole colour is assigned, so a change that other code makes to target.Color while the
    /// tween runs is overwritten at the next step.
    /// </summary>
    protected override void Write(Graphic target) => target.Color = value;
}
