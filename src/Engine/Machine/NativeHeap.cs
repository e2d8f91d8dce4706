using System.Runtime.InteropServices;

namespace Engine.Machine;

/// <summary>The memory of the native libraries. Linux keeps ever larger freed blocks for each thread; with pictures drawn on many
/// of them, a game that runs for months would hold hundreds of megabytes.</summary>
public static class NativeHeap
{
    private const int TrimThreshold = -1, MapThreshold = -3; // options of mallopt
    private const int LargeBytes = 1 << 20;

    /// <summary>From now on large blocks go back to the system when they are freed. For the whole process.</summary>
    public static unsafe void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint address)) return;
        var setOption = (delegate* unmanaged<int, int, int>)address;
        setOption(MapThreshold, LargeBytes);
        setOption(TrimThreshold, 2 * LargeBytes);
    }
}
