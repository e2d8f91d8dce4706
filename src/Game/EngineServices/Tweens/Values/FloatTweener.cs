namespace Game.EngineServices;

/// <summary>Moves one number of a target. It never leaves the way between its ends, however the easing overshoots.</summary>
public abstract class FloatTweener<T> : TargetTweener<T>, KDRIValueTweener<float> where T : class, ILiving
{
    protected FloatTweener(float from, float to, T target, float duration, float delay,
        TweenEasing easing, OnTweenCompletedCallback? onComplete, PlayStyle style, Curve? curve) : base(target)
    {
        Init(duration, delay, easing, onComplete, style, curve);
        this.from = from;
        this.to = to;
    }

    public float from { get; set; }
    public float to { get; set; }
    public float value { get; private set; }

    protected override void Perform(T target, float factor, bool isFinished)
    {
        value = float.Lerp(from, to, Math.Clamp(factor, 0, 1));
        Write(target, value);
    }

    protected abstract void Write(T target, float value);
}
