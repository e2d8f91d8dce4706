namespace Game.EngineServices;

public interface KDRITweener : KDRIUpdatable
{
    KDRTweenerBase.PlayStyle style { get; set; }
    KDRTweenerBase.TweenEasing easing { get; set; }
    Curve? animationCurve { get; set; }

    /// <summary>Seconds of game time before the motion begins.</summary>
    float delay { get; set; }

    /// <summary>Seconds of game time from start to end.</summary>
    float duration { get; set; }

    void SetOnTweenCompleted(KDRTweenerBase.OnTweenCompletedCallback? onComplete);
}

/// <summary>A tweener that moves one object, by which the manager can find it.</summary>
public interface KDRITargetTweener<T> : KDRITweener
{
    T? target { get; }
}

public interface KDRIValueTweener<T> : KDRITweener
{
    T from { get; set; }
    T to { get; set; }

    /// <summary>The value last applied.</summary>
    T value { get; }
}
