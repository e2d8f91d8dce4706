namespace Game.EngineServices;

/// <summary>Runs a factor from 0 to 1 on game time, shapes it, and hands it to the derived class, which applies it.
/// The tween manager moves it from <see cref="Start"/> on.</summary>
public abstract partial class KDRTweenerBase : KDRITweener
{
    public enum PlayStyle
    {
        Once,

        /// <summary>Again from the start, for ever or until <see cref="runtimeLimit"/>.</summary>
        Loop,

        /// <summary>There and back, for ever or until <see cref="runtimeLimit"/>.</summary>
        PingPong,

        /// <summary>There and back: ends where it began, after twice the duration.</summary>
        PingPongOnce,
    }

    public delegate void OnTweenBeganCallback();
    public delegate void OnTweenCompletedCallback();
    public delegate void OnTweenCleanupCallback(KDRTweenerBase tween);
    public delegate float DoCustomEaseDelType(float factor);

    private bool backwards;
    private bool wasFetchedFromPool;

    /// <summary>When the delay is over.</summary>
    public event OnTweenBeganCallback? onTweenBegan;

    public event OnTweenCompletedCallback? onTweenCompleted;

    /// <summary>When the manager drops the tweener, in the frame after its end.</summary>
    public event OnTweenCleanupCallback? onTweenCleanup;

    public virtual PlayStyle style { get; set; }
    public virtual TweenEasing easing { get; set; }

    /// <summary>Shapes the eased value once more, when set.</summary>
    public virtual Curve? animationCurve { get; set; }

    public virtual float delay { get; set; }
    public virtual float duration { get; set; }

    /// <summary>Takes the place of <see cref="easing"/>, when set.</summary>
    public DoCustomEaseDelType? customEaseMethod { get; set; }

    /// <summary>Seconds after which a looping tweener ends when it next comes back to its start.</summary>
    public float runtimeLimit { get; set; }

    /// <summary>Whether the frame rate must stay up while this tweener is managed.</summary>
    public bool blockFrameRateLimiter { get; set; }

    public float speedTimeScale { get; private set; } = 1;
    public bool tweenStarted { get; private set; }
    public bool tweenCompleted { get; private set; }

    /// <summary>The share of the way, before any shaping.</summary>
    public float tweenFactor { get => _tweenFactor; set => _tweenFactor = Math.Clamp(value, 0, 1); }

    /// <summary>What the factor gains in a second; negative while the tweener plays backwards.</summary>
    public float tweenAmountPerDelta => duration == 0 ? 0 : Direction / duration;

    /// <summary>From the start to the end, the wait for the first update included.</summary>
    public bool tweenRunning => !tweenCompleted
        && (tweenStarted || KDRTweenManager.instance is { } manager && manager.IsTweenerWaitingToStart(this));

    private int Direction => backwards ? -1 : 1;

    public void Init(float duration, float delay, TweenEasing easing, OnTweenCompletedCallback? onComplete,
        PlayStyle style, Curve? curve)
    {
        this.duration = duration;
        this.delay = delay;
        this.easing = easing;
        this.style = style;
        runtimeLimit = float.MaxValue;
        if (curve is { Keys.Count: > 0 }) animationCurve = curve;
        onTweenCompleted = onComplete;
        blockFrameRateLimiter = true;
        speedTimeScale = 1;
        tweenStarted = tweenCompleted = backwards = false;
        runtime = countdownDelayTime = _tweenFactor = 0;
    }

    public void Start() => KDRTweenManager.instance!.StartTween(this);

    public void Remove(bool tweenValueToEnd, bool callOnComplete) =>
        KDRTweenManager.instance?.RemoveTweener(this, tweenValueToEnd, callOnComplete);

    /// <summary>Back to the start, with its delay. A tweener that the manager has dropped must be started again.</summary>
    public void Reset()
    {
        tweenStarted = tweenCompleted = false;
        speedTimeScale = 1;
        _tweenFactor = backwards ? 1 : 0;
        SampleTween(_tweenFactor, isFinished: false);
    }

    /// <summary>Goes on from where the tweener stands, in the given direction.</summary>
    public void Play(bool forwards)
    {
        backwards = !forwards;
        tweenStarted = tweenCompleted = false;
        DoUpdate(KDRTimeVals.ZERO);
    }

    public void TogglePlayDirection()
    {
        backwards = !backwards && _tweenFactor > 0;
        tweenStarted = tweenCompleted = false;
    }

    public void SetSpeedMultiplier(float multiplier) => speedTimeScale = multiplier;

    public void SetOnTweenCompleted(OnTweenCompletedCallback? onComplete) => onTweenCompleted = onComplete;

    public void ClearOnTweenCompleted() => onTweenCompleted = null;

    /// <summary>Called by the manager when it has dropped the tweener.</summary>
    public virtual void TweenRemovedFromManager()
    {
        if (wasFetchedFromPool) CleanupTweenForReuse();
        else onTweenCleanup?.Invoke(this);
    }

    /// <summary>Marks a tweener that nobody keeps: it lets go of its target and listeners once it has ended.</summary>
    protected static T PooledTweenerFetch<T>(T tweener) where T : KDRTweenerBase
    {
        tweener.wasFetchedFromPool = true;
        return tweener;
    }

    protected virtual void CleanupTweenForReuse()
    {
        onTweenCleanup?.Invoke(this);
        tweenStarted = tweenCompleted = false;
        speedTimeScale = 1;
        animationCurve = null;
        customEaseMethod = null;
        onTweenBegan = null;
        onTweenCompleted = null;
        onTweenCleanup = null;
    }
}
