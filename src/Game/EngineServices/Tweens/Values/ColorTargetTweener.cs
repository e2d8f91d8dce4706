namespace Game.EngineServices;

/// <summary>Moves a colour of a target. Without its target the tweener still runs to its end.</summary>
public abstract class ColorTargetTweener<T>(
    Color from, Color to, T target, float duration, float delay, TweenEasing easing,
    KDRTweenerBase.OnTweenCompletedCallback? onComplete, PlayStyle style, Curve? curve)
    : KDRColorTweener(from, to, duration, delay, easing, onComplete, style, curve), KDRITargetTweener<T> where T : class, ILiving
{
    public T? target { get; set; } = target;

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Live()) return;
        base.PerformTween(factor, isFinished);
        Write(target);
    }

    /// <summary>Gives the target the new value.</summary>
    protected abstract void Write(T target);

    protected override void CleanupTweenForReuse()
    {
        base.CleanupTweenForReuse();
        target = null;
    }
}
