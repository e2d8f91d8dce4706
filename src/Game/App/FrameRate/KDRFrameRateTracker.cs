/*
 * Counts frames and their real time until at least a second has gathered, then publishes the rate
 * and starts again.
 */
namespace Game.App;

/// <summary>Measures the frames a second, once a second.</summary>
public class KDRFrameRateTracker : KDRIUpdatable
{
    private int fpsFrameCount;
    private float fpsDeltaTime;

    public float fps { get; private set; }

    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        fpsFrameCount++;
        fpsDeltaTime += timeVals.deltaRealTime;
        if (fpsDeltaTime < 1) return;
        // Divides by the time really gathered: 60 frames in 1.2 seconds give 50. Until the first
        // result, fps is 0.
        fps = fpsFrameCount / fpsDeltaTime;
        (fpsFrameCount, fpsDeltaTime) = (0, 0);
    }
}
