namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private int numFramesBeforeMemoryCleanup;

    /// <summary>For a moment at which little moves.</summary>
    public virtual void ScheduleMemoryCleanup(int numFrames) => numFramesBeforeMemoryCleanup = numFrames;

    /// <summary>Pictures and sounds go with their last handle; what is left is the runtime's to collect, if it finds that worthwhile.</summary>
    protected virtual void PerformResourcesCleanup() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

    private void CountDownToMemoryCleanup()
    {
        if (numFramesBeforeMemoryCleanup > 0 && --numFramesBeforeMemoryCleanup == 0) PerformResourcesCleanup();
    }
}
