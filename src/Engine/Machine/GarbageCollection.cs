using System.Runtime;

namespace Engine.Machine;

/// <summary>Collects garbage while the picture stands still. Left to itself the runtime would do it when most is allocated: in the
/// frame in which a screen opens.</summary>
internal sealed class GarbageCollection
{
    private const int StillFrames = 4, WorthwhileBytes = 1 << 20;

    private long allocatedAtLastCollection;
    private int framesWithoutPicture;

    public GarbageCollection()
    {
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        NativeHeap.KeepSmall();
    }

    public void AfterFrame(bool drew)
    {
        framesWithoutPicture = drew ? 0 : framesWithoutPicture + 1;
        if (framesWithoutPicture < StillFrames || GC.GetTotalAllocatedBytes() - allocatedAtLastCollection < WorthwhileBytes) return;
        GC.Collect(generation: 1);
        allocatedAtLastCollection = GC.GetTotalAllocatedBytes();
    }
}
