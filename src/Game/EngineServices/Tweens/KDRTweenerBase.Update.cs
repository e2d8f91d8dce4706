namespace Game.EngineServices;

public abstract partial class KDRTweenerBase
{
    // shorter ones show their end value for one frame
    private const float ShortestDuration = 0.0001f;

    private float runtime;
    private float countdownDelayTime;
    private float _tweenFactor;

    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        float seconds = timeVals.deltaGameTime * speedTimeScale;
        runtime += seconds;
        if (tweenCompleted) return;

        bool begins = false;
        if (!tweenStarted)
        {
            tweenStarted = true;
            countdownDelayTime = 0;
            seconds = 0; // the frame in which it starts shows the start value
            begins = delay <= 0;
        }
        if (countdownDelayTime < delay)
        {
            countdownDelayTime += seconds;
            if (countdownDelayTime < delay) return;
            seconds = countdownDelayTime - delay;
            begins = true;
        }
        if (begins)
        {
            onTweenBegan?.Invoke();
            if (tweenCompleted) return;
        }
        _tweenFactor += duration < ShortestDuration ? Direction : seconds * tweenAmountPerDelta;
        FollowStyle();
    }

    /// <summary>Applies the value that belongs to a factor.</summary>
    public void SampleTween(float factor, bool isFinished)
    {
        factor = Math.Clamp(factor, 0, 1);
        float shaped = customEaseMethod?.Invoke(factor) ?? EaseValue(easing, factor);
        if (animationCurve is not null) shaped = animationCurve.Evaluate(shaped);
        PerformTween(shaped, isFinished);
    }

    /// <summary>Ends the tweener where it stands or, with <paramref name="tweenValueToEnd"/>, at the end of its way.</summary>
    public void EndTween(bool tweenValueToEnd, bool callOnComplete)
    {
        if (tweenCompleted) return;
        tweenFactor = _tweenFactor;
        bool endsAtStart = backwards || style is PlayStyle.PingPong or PlayStyle.PingPongOnce;
        if (tweenValueToEnd) SampleTween(endsAtStart ? 0 : 1, isFinished: true);
        tweenCompleted = true;
        if (callOnComplete) onTweenCompleted?.Invoke();
    }

    /// <param name="factor">Beyond 0 to 1 where the easing overshoots.</param>
    /// <param name="isFinished">The last call: the tweener has run out or was told to jump to its end.</param>
    protected abstract void PerformTween(float factor, bool isFinished);

    private void FollowStyle()
    {
        bool cameBack = false;
        switch (style)
        {
            case PlayStyle.Loop when _tweenFactor is > 1 or < 0:
                _tweenFactor -= MathF.Floor(_tweenFactor);
                cameBack = true;
                break;
            case PlayStyle.PingPong or PlayStyle.PingPongOnce when _tweenFactor > 1:
                _tweenFactor = MathF.Floor(_tweenFactor) - _tweenFactor + 1;
                backwards = !backwards;
                break;
            case PlayStyle.PingPong when _tweenFactor < 0:
                _tweenFactor = -_tweenFactor - MathF.Floor(-_tweenFactor);
                backwards = !backwards;
                cameBack = true;
                break;
        }

        bool endsHere = style is PlayStyle.Once or PlayStyle.PingPongOnce && (duration == 0 || _tweenFactor is > 1 or < 0);
        if (endsHere || cameBack && runtime >= runtimeLimit) EndTween(tweenValueToEnd: true, callOnComplete: true);
        else SampleTween(_tweenFactor, isFinished: false);
    }
}
