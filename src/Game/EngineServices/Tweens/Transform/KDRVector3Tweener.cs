/*
 * Interpolates a vector and passes it on. SampleTween calls PerformTween, which takes the point
 * from ValueAt, stores it in value and then calls onTween. Subclasses change the path through
 * ValueAt, or apply value to a node after calling the base PerformTween.
 */
namespace Game.EngineServices;

/// <summary>Moves a vector in a straight line. Easings that overshoot carry it beyond its ends.</summary>
public class KDRVector3Tweener : KDRTweenerBase, KDRIValueTweener<Vector3>
{
    public KDRVector3Tweener(Vector3 from, Vector3 to, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
        : this(from, to, null, duration, delay, easing, onComplete, style, curve) { }

    public KDRVector3Tweener(Vector3 from, Vector3 to, Action<Vector3>? onTween, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null)
    {
        Init(from, to, duration, delay, easing, onComplete, style, curve);
        this.onTween = onTween;
    }

    /// <summary>
    /// The base ValueAt reads both ends anew at each step, so a change while running shows at the
    /// next one and can make value jump.
    /// </summary>
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }
    /// <summary>
    /// Holds the zero vector until the first PerformTween; Init leaves it as it was.
    /// </summary>
    public Vector3 value { get; private set; }

    /// <summary>Receives every new value.</summary>
    public Action<Vector3>? onTween { get; }

    public static KDRVector3Tweener GetPooledTween(Vector3 from, Vector3 to, Action<Vector3>? onTween, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRVector3Tweener(from, to, onTween, duration, delay, easing, onComplete, style, curve));

    /// <summary>Sets the tweener up anew, for the same receiver or node.</summary>
    public void Init(Vector3 from, Vector3 to, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
    {
        // Clears progress and flags and replaces the completion listener, while customEaseMethod
        // and the other listeners stay.
        Init(duration, delay, easing, onComplete, style, curve);
        (this.from, this.to) = (from, to);
    }

    protected override void PerformTween(float factor, bool isFinished)
    {
        value = ValueAt(factor);
        onTween?.Invoke(value);
    }

    /// <summary>
    /// Without the case for 1, rounding could miss the goal: from 100000000 to 1, the float sum
    /// would end at 0.
    /// </summary>
    protected virtual Vector3 ValueAt(float factor) => factor == 1 ? to : from + (to - from) * factor; // ends exactly on its goal
}
