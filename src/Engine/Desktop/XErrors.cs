using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>X11 ends the program at the first error that nobody takes, such as a missing graphics driver. While this lives, only what
/// was asked for fails, and the player can be told.</summary>
internal sealed unsafe partial class XErrors : IDisposable
{
    private readonly bool isX11 = SDL_GetCurrentVideoDriver() == "x11";
    private readonly nint before;

    public XErrors()
    {
        if (isX11) before = XSetErrorHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&Ignore);
    }

    public void Dispose()
    {
        if (isX11) XSetErrorHandler(before);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(nint handler);
}
