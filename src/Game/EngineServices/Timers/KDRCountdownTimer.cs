/*
 * Takes real frame time off the seconds left, and at zero stops before it calls back.
 */
namespace Game.EngineServices;

public sealed class KDRCountdownTimer(float startingSeconds, KDRTimerBase.OnTimerCompleteCallback? onComplete)
    : KDRTimerBase(0, startingSeconds, onComplete)
{
    private float fullTime = startingSeconds;

    public override void SetTime(float seconds) => time = fullTime = seconds;

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentState != States.Running) return;
        time -= timeVals.deltaRealTime;
        if (time > 0) return;
        time = 0;
        StopAndCallCompleteDelegate();
    }

    protected override void Rearm()
    {
        // A countdown rearmed with 3 of 10 seconds left keeps the 3; only one that ran out gets 10
        // again.
        if (time <= 0) time = fullTime;
    }
}
