/*
 * Adds one per running update, however long the frame, and ends on the update that reaches the
 * target.
 */
namespace Game.EngineServices;

/// <summary>Counts frames instead of seconds.</summary>
public sealed class KDRFrameTimer(int targetFrameCount, KDRTimerBase.OnTimerCompleteCallback? onComplete)
    : KDRTimerBase(0, 0, onComplete)
{
    private int currentFrameCount;

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentState != States.Running) return;
        // A target of 3 ends on the third update; 0 and 1 both end on the first.
        if (++currentFrameCount >= targetFrameCount) StopAndCallCompleteDelegate();
    }

    protected override void Rearm()
    {
        if (currentFrameCount >= targetFrameCount) currentFrameCount = 0;
    }
}
