namespace Game.EngineServices;

/// <summary>Moves, sizes or turns a node. Without its node the tweener still runs to its end.</summary>
public abstract class KDRTransformTweenerBase(
    Vector3 from, Vector3 to, Node target, bool tweenInWorldSpace, float duration, float delay, TweenEasing easing,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete, PlayStyle style, Curve? curve)
    : KDRVector3Tweener(from, to, duration, delay, easing, onComplete, style, curve), KDRITargetTweener<Node>
{
    public Node? target { get; set; } = target;

    /// <summary>Values are the world's coordinates, not the parent's.</summary>
    public bool tweenInWorldSpace { get; set; } = tweenInWorldSpace;

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Live()) return;
        base.PerformTween(factor, isFinished);
        Write(target);
    }

    /// <summary>Gives the node the new value.</summary>
    protected abstract void Write(Node node);

    protected override void CleanupTweenForReuse()
    {
        base.CleanupTweenForReuse();
        target = null;
    }
}
