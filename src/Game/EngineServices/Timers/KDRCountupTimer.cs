namespace Game.EngineServices;

public sealed class KDRCountupTimer(float targetSeconds, float startingSeconds, KDRTimerBase.OnTimerCompleteCallback? onComplete)
    : KDRTimerBase(targetSeconds, startingSeconds, onComplete)
{
    /// <summary>The target of a timer that only counts.</summary>
    public const float INFINITE_COUNT_UP_TIME = -1;

    private readonly float startingTime = startingSeconds;
    private double rest; // what the time has no digits for: in an hour of short frames that makes seconds

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentState != States.Running) return;
        double exactTime = time + rest + timeVals.deltaRealTime;
        time = (float)exactTime;
        rest = exactTime - time;
        if (targetTime == INFINITE_COUNT_UP_TIME || time < targetTime) return;
        time = targetTime;
        StopAndCallCompleteDelegate();
    }

    protected override void Rearm()
    {
        if (targetTime != INFINITE_COUNT_UP_TIME && time >= targetTime) time = startingTime;
    }
}
