namespace Game.EngineServices;

/// <summary>Moves a node to and fro about the place where it stands, and leaves it there in the end.</summary>
public class KDRShakeTween : TargetTweener<Node>
{
    private readonly int shakeCount;
    private readonly Vector3 startingPoint, distance;

    /// <param name="shakeCount">How often the node goes there and back.</param>
    /// <param name="distance">From the middle to either end.</param>
    public KDRShakeTween(int shakeCount, Vector3 distance, Node target, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) : base(target)
    {
        Init(duration, delay, easing, onComplete, style, curve);
        this.shakeCount = shakeCount;
        this.distance = distance;
        startingPoint = Read(target);
    }

    public static KDRShakeTween GetPooledTween(int shakeCount, Vector3 distance, Node target, float duration, float delay = 0,
        TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRShakeTween(shakeCount, distance, target, duration, delay, easing, onComplete, style, curve));

    protected override void Perform(Node target, float factor, bool isFinished)
    {
        float halfWays = shakeCount * 2 * factor;
        float wave = 1 - MathF.Abs(halfWays - 2 * MathF.Floor(halfWays / 2) - 1); // 0 at one end, 1 at the other
        Write(target, isFinished ? startingPoint : startingPoint + distance * (2 * wave - 1));
    }

    protected virtual Vector3 Read(Node node) => node.LocalPosition;

    protected virtual void Write(Node node, Vector3 position) => node.LocalPosition = position;
}
