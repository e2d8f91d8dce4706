namespace Game.EngineServices;

/// <summary>Stands where a timer is expected, and moves only by hand.</summary>
public sealed class KDRMockTimer(float startingSeconds) : KDRTimerBase(-1, startingSeconds, null)
{
    public void AddTime(float seconds) => time += seconds;

    public override void DoUpdate(KDRTimeVals timeVals) { }
}
