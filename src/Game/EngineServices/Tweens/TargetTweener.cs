namespace Game.EngineServices;

/// <summary>Moves one object. When that is gone, the tweener still runs to its end.</summary>
public abstract class TargetTweener<T>(T target) : KDRTweenerBase, KDRITargetTweener<T> where T : class, ILiving
{
    public T? target { get; set; } = target;

    protected sealed override void PerformTween(float factor, bool isFinished)
    {
        if (target.Live()) Perform(target, factor, isFinished);
    }

    protected abstract void Perform(T target, float factor, bool isFinished);

    protected override void CleanupTweenForReuse()
    {
        base.CleanupTweenForReuse();
        target = null;
    }
}
