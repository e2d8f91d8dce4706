namespace Game.EngineServices;

/// <summary>Turns a node, from and to given in degrees. Each angle runs through all values between its ends, unless
/// quaternion interpolation is on: then the node takes the shortest way.</summary>
public sealed class KDRRotationTweener(
    Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace, float duration, float delay = 0,
    TweenEasing easing = TweenEasing.Linear, KDRTweenerBase.OnTweenCompletedCallback? onComplete = null,
    PlayStyle style = PlayStyle.Once, Curve? curve = null)
    : KDRTransformTweenerBase(from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve)
{
    private bool useQuaternionInterpolation;
    private Quaternion fromQuaternion, toQuaternion, rotation;

    /// <summary>Keeps its target and listeners when it ends, so that it can be started again.</summary>
    public static KDRRotationTweener GetPooledTween(Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace,
        float duration, float delay = 0, TweenEasing easing = TweenEasing.Linear, OnTweenCompletedCallback? onComplete = null,
        PlayStyle style = PlayStyle.Once, Curve? curve = null) =>
        new(from, to, target, tweenInWorldSpace, duration, delay, easing, onComplete, style, curve);

    /// <summary>Takes the angles as they are now; nothing changes once the tweener has started.</summary>
    public void SetQuaternionInterpolationEnabled(bool enabled)
    {
        if (tweenStarted || enabled == useQuaternionInterpolation) return;
        useQuaternionInterpolation = enabled;
        fromQuaternion = Angles.FromEuler(from);
        toQuaternion = Angles.FromEuler(to);
    }

    protected override Vector3 ValueAt(float factor)
    {
        if (!useQuaternionInterpolation)
        {
            Vector3 degrees = base.ValueAt(factor);
            rotation = Angles.FromEuler(degrees);
            return degrees;
        }
        rotation = Quaternion.Lerp(fromQuaternion, toQuaternion, Math.Clamp(factor, 0, 1));
        return Angles.ToEuler(rotation);
    }

    protected override void Write(Node node)
    {
        if (tweenInWorldSpace) node.WorldRotation = rotation;
        else node.LocalRotation = rotation;
    }
}
