/*
 * Keeps started timers in a waiting list until the next update, which first drops the stopped
 * ones, then takes in the waiting ones, then moves them all. Callbacks run inside that last loop,
 * so StartTimer must touch only timersToAdd: adding to managedTimers there would break the
 * enumeration.
 */
namespace Game.EngineServices;

/// <summary>Moves all timers on real time. A timer started from a callback gets its first update in the next frame.</summary>
public sealed class KDRTimerManager : KDRSingletonManagerBehaviour<KDRTimerManager>
{
    private readonly List<KDRTimerBase> managedTimers = [];
    private readonly List<KDRTimerBase> timersToAdd = [];

    public void StartTimer(KDRTimerBase? timer)
    {
        if (timer is not null && !timersToAdd.Contains(timer)) timersToAdd.Add(timer);
    }

    public KDRCountdownTimer StartCountdownTimer(float startingSeconds, KDRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KDRCountdownTimer(startingSeconds, onComplete));

    public KDRCountupTimer StartCountupTimer(float targetSeconds, KDRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KDRCountupTimer(targetSeconds, 0, onComplete));

    public KDRIntervalTimer StartIntervalTimer(float intervalSeconds, KDRTimerBase.OnTimerCompleteCallback? onInterval) =>
        Started(new KDRIntervalTimer(intervalSeconds, onInterval));

    public KDRFrameTimer StartFrameTimer(int frames, KDRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KDRFrameTimer(frames, onComplete));

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        managedTimers.RemoveAll(static timer => timer.currentState == KDRTimerBase.States.Stop);
        AdmitStarted();
        foreach (KDRTimerBase timer in managedTimers)
        {
            // A callback that throws is logged, and the remaining timers still move in this frame.
            try
            {
                timer.DoUpdate(timeVals);
            }
            catch (Exception error)
            {
                KDRLogger.LogException(error);
            }
        }
    }

    private void AdmitStarted()
    {
        foreach (KDRTimerBase timer in timersToAdd)
        {
            if (timer.currentState == KDRTimerBase.States.Stop) continue;
            // A timer that ended and was rearmed before this update is still listed; a second
            // entry would count each frame twice.
            if (!managedTimers.Contains(timer)) managedTimers.Add(timer);
            // One that was paused between Start and this point stays paused, and waits in the
            // list.
            if (timer.currentState == KDRTimerBase.States.NotStarted) timer.currentState = KDRTimerBase.States.Running;
        }
        timersToAdd.Clear();
    }

    private T Started<T>(T timer) where T : KDRTimerBase
    {
        StartTimer(timer);
        return timer;
    }
}
