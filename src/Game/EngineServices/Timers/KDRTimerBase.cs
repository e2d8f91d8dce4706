namespace Game.EngineServices;

/// <summary>Counts real time, long frames in full, and calls back when it is done. The timer manager moves it from
/// <see cref="Start"/> on.</summary>
public abstract class KDRTimerBase(float targetTime, float startingTime, KDRTimerBase.OnTimerCompleteCallback? onComplete)
    : KDRIUpdatable
{
    public enum States { NotStarted, Running, Paused, Stop }

    public delegate void OnTimerCompleteCallback(KDRTimerBase timer);

    protected OnTimerCompleteCallback? delOnComplete { get; } = onComplete;

    /// <summary>In seconds.</summary>
    public float targetTime { get; set; } = targetTime;

    /// <summary>In seconds: what a countdown has left, what has passed for all others.</summary>
    public float time { get; set; } = startingTime;

    public States currentState { get; set; }

    /// <summary>Starts a new timer or goes on after a pause. One that has ended must be set to
    /// <see cref="States.NotStarted"/> first.</summary>
    public KDRTimerBase Start()
    {
        if (currentState == States.NotStarted) KDRTimerManager.instance!.StartTimer(this);
        Resume();
        return this;
    }

    public void Resume()
    {
        if (currentState == States.Paused) currentState = States.Running;
    }

    /// <summary>An ended timer stays ended.</summary>
    public void Pause()
    {
        if (currentState != States.Stop) currentState = States.Paused;
    }

    /// <summary>Ends the timer without a call.</summary>
    public void Stop() => currentState = States.Stop;

    public void StopAndCallCompleteDelegate()
    {
        currentState = States.Stop;
        delOnComplete?.Invoke(this);
    }

    public void SetTimerState(States state)
    {
        currentState = state;
        if (state == States.NotStarted) Rearm();
    }

    public virtual void SetTime(float seconds) => time = seconds;

    public virtual void SetTargetTime(float seconds) => targetTime = seconds;

    public abstract void DoUpdate(KDRTimeVals timeVals);

    /// <summary>A timer that has run out gets its full length back before it is started again.</summary>
    protected virtual void Rearm() { }
}
