namespace Game.EngineServices;

/// <summary>Turns a node about its chosen axes, from angle 0 on; the other angles stay as they were.</summary>
public sealed class KDRSpinTween : TargetTweener<Node>
{
    private Vector3? restingAngles;

    public KDRSpinTween(float revolutions, Node target, bool rotateX, bool rotateY, bool rotateZ, bool tweenInWorldSpace,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) : base(target)
    {
        Init(duration, delay, easing, onComplete, style, curve);
        this.revolutions = revolutions;
        this.rotateX = rotateX;
        this.rotateY = rotateY;
        this.rotateZ = rotateZ;
        this.tweenInWorldSpace = tweenInWorldSpace;
    }

    public float revolutions { get; set; }
    public bool rotateX { get; set; }
    public bool rotateY { get; set; }
    public bool rotateZ { get; set; }
    public bool tweenInWorldSpace { get; set; }

    public static KDRSpinTween GetPooledTween(float revolutions, Node target, bool rotateX, bool rotateY, bool rotateZ,
        bool tweenInWorldSpace, float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear,
        OnTweenCompletedCallback? onComplete = null, PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        PooledTweenerFetch(new KDRSpinTween(revolutions, target, rotateX, rotateY, rotateZ, tweenInWorldSpace,
            duration, delay, easing, onComplete, style, curve));

    protected override void Perform(Node target, float factor, bool isFinished)
    {
        // read once: angles read back in the middle of a turn about x would be another way to say the same rotation
        Vector3 resting = restingAngles ??= tweenInWorldSpace ? target.WorldEuler : target.LocalEuler;
        float angle = revolutions * 360 * factor % 360;
        var angles = new Vector3(rotateX ? angle : resting.X, rotateY ? angle : resting.Y, rotateZ ? angle : resting.Z);
        if (tweenInWorldSpace) target.WorldEuler = angles;
        else target.LocalEuler = angles;
    }
}
