/*
 * Computes a colour between two ends and keeps it in value, from which the subclasses of
 * ColorTargetTweener write it to a target.
 */
namespace Game.EngineServices;

/// <summary>Moves a colour. It never leaves the way between its ends, however the easing overshoots.</summary>
public class KDRColorTweener : KDRTweenerBase, KDRIValueTweener<Color>
{
    public KDRColorTweener(Color from, Color to, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    {
        // Init is given neither end, and both still hold their defaults while it runs.
        Init(duration, delay, easing, onComplete, style, curve);
        this.from = from;
        this.to = to;
    }

    public Color from { get; set; }
    public Color to { get; set; }
    /// <summary>
    /// Stays the default Color until the first PerformTween; the constructor doesn't set it to
    /// from.
    /// </summary>
    public Color value { get; private set; }

    public static KDRColorTweener GetPooledTween(Color from, Color to, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRColorTweener(from, to, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// A factor of 1.1 counts as 1 and gives to; -0.1 counts as 0 and gives from.
    /// </summary>
    protected override void PerformTween(float factor, bool isFinished) =>
        value = Color.Lerp(from, to, Math.Clamp(factor, 0, 1));
}
