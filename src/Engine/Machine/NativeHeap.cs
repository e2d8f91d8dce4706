using System.Runtime.InteropServices;

namespace Engine.Machine;

/// <summary>The memory of the native libraries. Linux keeps what each thread has freed for that thread; with pictures drawn on many
/// of them, a game that runs for months would hold hundreds of megabytes.</summary>
public static unsafe class NativeHeap
{
    private static readonly nint Trim =
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out nint trim) ? trim : 0;

    /// <summary>Gives free pages back to the system, where it doesn't see to that itself.</summary>
    public static void GiveBack()
    {
        if (Trim != 0) ((delegate* unmanaged<nuint, int>)Trim)(0);
    }
}
