namespace Game.EngineServices;

/// <summary>Moves one number of a target. It never leaves the way between its ends, however the easing overshoots.</summary>
public abstract class FloatTweener<T> : KDRTweenerBase, KDRITargetTweener<T>, KDRIValueTweener<float> where T : class, ILiving
{
    protected FloatTweener(float from, float to, T target, float duration, float delay,
        TweenEasing easing, OnTweenCompletedCallback? onComplete, PlayStyle style, Curve? curve)
    {
        Init(duration, delay, easing, onComplete, style, curve);
        this.from = from;
        this.to = to;
        this.target = target;
    }

    public T? target { get; set; }
    public float from { get; set; }
    public float to { get; set; }
    public float value { get; private set; }

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Live()) return;
        value = float.Lerp(from, to, Math.Clamp(factor, 0, 1));
        Write(target, value);
    }

    protected abstract void Write(T target, float value);
}
