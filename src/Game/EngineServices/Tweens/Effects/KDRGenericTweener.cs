/*
 * Runs a caller's function as a tween: the base class supplies the factor, and PerformTween passes
 * it on. The constructors all end in the public Init, which can also set up an existing tweener
 * with new values.
 */
namespace Game.EngineServices;

/// <summary>Hands the shaped factor to a function. Without one it is a delay on game time.</summary>
public sealed class KDRGenericTweener : KDRTweenerBase
{
    public delegate void PerformTweenFunction(float tweenFactor, bool isFinished);

    private PerformTweenFunction? tweenUpdateFunction;

    public KDRGenericTweener(PerformTweenFunction? tweenUpdateFunction, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        Init(tweenUpdateFunction, duration, delay, easing, onComplete, style, curve);

    /// <summary>
    /// The function is not told of the end, as the wrapper drops isFinished.
    /// </summary>
    public KDRGenericTweener(Action<float> tweenUpdateFunction, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null)
        : this((factor, _) => tweenUpdateFunction(factor), duration, delay, easing, onComplete, style, curve) { }

    /// <summary>
    /// The cast picks the overload, since a bare null would fit both function types. With a
    /// duration of 0, the delay is the whole wait before onComplete.
    /// </summary>
    public KDRGenericTweener(float delay, OnTweenCompletedCallback? onComplete)
        : this((PerformTweenFunction?)null, 0, delay, onComplete: onComplete) { }

    /// <summary>Sets the tweener up anew.</summary>
    public void Init(PerformTweenFunction? tweenUpdateFunction, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    {
        Init(duration, delay, easing, onComplete, style, curve);
        this.tweenUpdateFunction = tweenUpdateFunction;
    }

    protected override void PerformTween(float factor, bool isFinished) => tweenUpdateFunction?.Invoke(factor, isFinished);
}
