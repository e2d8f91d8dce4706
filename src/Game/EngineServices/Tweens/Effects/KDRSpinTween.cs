namespace Game.EngineServices;

/// <summary>Turns a node about its chosen axes, from angle 0 on; the other angles stay as they were.</summary>
public sealed class KDRSpinTween : TargetTweener<Node>
{
    private Vector3 angles;
    private Quaternion? written;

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
        // angles that are read back lose their meaning at a quarter turn about x: only when somebody else has turned the node
        if (RotationOf(target) != written) angles = ReadAngles(target);
        float angle = revolutions * 360 * factor % 360;
        angles = new(rotateX ? angle : angles.X, rotateY ? angle : angles.Y, rotateZ ? angle : angles.Z);
        if (tweenInWorldSpace) target.WorldEuler = angles;
        else target.LocalEuler = angles;
        written = RotationOf(target);
    }

    private Quaternion RotationOf(Node node) => tweenInWorldSpace ? node.WorldRotation : node.LocalRotation;

    /// <summary>Of the two ways to say a rotation, the one that goes on with a turn about x.</summary>
    private Vector3 ReadAngles(Node node)
    {
        Vector3 read = tweenInWorldSpace ? node.WorldEuler : node.LocalEuler;
        bool isOverTheTop = written is not null && MathF.Cos(float.DegreesToRadians(angles.X)) < 0;
        return isOverTheTop ? new(180 - read.X, read.Y + 180, read.Z + 180) : read;
    }
}
