/*
 * Turns the number that FloatTweener computes into text with the caller's formatter and shows it
 * on a label.
 */
namespace Game.EngineServices;

/// <summary>Counts a number up or down on a label.</summary>
public sealed class KDRNumericLabelTweener(
    float from, float to, Label target, KDRNumericLabelTweener.ValueFormatter valueFormatter, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : FloatTweener<Label>(from, to, target, duration, delay, easing, onComplete, style, curve)
{
    /// <summary>The text that stands for a number.</summary>
    public delegate string ValueFormatter(float value);

    public static KDRNumericLabelTweener GetPooledTween(float from, float to, Label target, ValueFormatter valueFormatter,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRNumericLabelTweener(
            from, to, target, valueFormatter, duration, delay, easing, onComplete, style, curve));

    /// <summary>
    /// The formatter runs at each write, even when the text comes out the same, so keep it cheap.
    /// It gets fractions too: from 0 to 10, a factor of 0.25 passes 2.5, so rounding is the
    /// formatter's task.
    /// </summary>
    protected override void Write(Label target, float value) => target.Text = valueFormatter(value);
}
