/*
 * Scales a node along a keyed table while the tween runs. The constructor keeps the table and the
 * node's present scale; each Perform turns the factor into a table scale with ScaleAt and
 * multiplies the starting scale by it. The table needs at least one entry, with keys in rising
 * order.
 */
namespace Game.EngineServices;

/// <summary>Squashes and stretches a node through a table of scales, each a factor of the scale it had.</summary>
public sealed class KDRBounceTweener : TargetTweener<Node>
{
    /// <summary>
    /// The first entry is not 1, so the node jumps to the squashed shape at the first sample; the
    /// last one is, which brings it back to its own scale.
    /// </summary>
    public static readonly (float key, Vector3 scale)[] DEFAULT_KEYS_AND_VALUES =
    [
        (0, new(1.2f, 0.9f, 1)),
        (0.35f, new(0.9f, 1.2f, 1)),
        (0.7f, new(1.1f, 0.933f, 1)),
        (0.9f, new(0.933f, 1.1f, 1)),
        (1, Vector3.One),
    ];

    private readonly (float key, Vector3 scale)[] bounceValues;
    private readonly Vector3 startingScale;

    public KDRBounceTweener((float key, Vector3 scale)[] bounceValues, Node target, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) : base(target)
    {
        Init(duration, delay, easing, onComplete, style, curve);
        this.bounceValues = bounceValues;
        // Read when the tweener is made, not when its delay is over, so a scale set in between is
        // overwritten.
        startingScale = target.LocalScale;
    }

    public KDRBounceTweener(Node target, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null)
        : this(DEFAULT_KEYS_AND_VALUES, target, duration, delay, easing, onComplete, style, curve) { }

    public static KDRBounceTweener GetPooledTween((float key, Vector3 scale)[] bounceValues, Node target, float duration,
        float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRBounceTweener(bounceValues, target, duration, delay, easing, onComplete, style, curve));

    protected override void Perform(Node target, float factor, bool isFinished) =>
        target.LocalScale = ScaleAt(factor) * startingScale;

    private Vector3 ScaleAt(float factor)
    {
        if (factor <= bounceValues[0].key) return bounceValues[0].scale;
        for (int i = 1; i < bounceValues.Length; i++)
        {
            var (key, scale) = bounceValues[i];
            if (key < factor) continue;
            var (previousKey, previousScale) = bounceValues[i - 1];
            // For factor 0.175 the default table gives keys 0 and 0.35, a fraction of 0.5. Here
            // previousKey is below factor and key is not, so the divisor is above zero even if two
            // keys are equal.
            return Vector3.Lerp(previousScale, scale, SineInOut((factor - previousKey) / (key - previousKey)));
        }
        return bounceValues[^1].scale;
    }
}
