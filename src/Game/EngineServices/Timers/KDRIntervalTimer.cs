namespace Game.EngineServices;

/// <summary>Calls back at every interval, without drift, until it is stopped. A long frame brings a call for each
/// interval that it passes.</summary>
public sealed class KDRIntervalTimer(float intervalSeconds, KDRTimerBase.OnTimerCompleteCallback? onInterval)
    : KDRTimerBase(intervalSeconds, 0, onInterval)
{
    private const float ShortestInterval = 0.01f;

    private float nextIntervalTime = intervalSeconds;

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentState != States.Running) return;
        time += timeVals.deltaRealTime;
        while (time >= nextIntervalTime)
        {
            nextIntervalTime += Math.Max(targetTime, ShortestInterval);
            delOnComplete?.Invoke(this);
        }
    }
}
