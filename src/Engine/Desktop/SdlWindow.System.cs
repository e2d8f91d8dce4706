using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing.Art;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>What the system does with the window.</summary>
public sealed unsafe partial class SdlWindow
{
    private const double LatePictureSeconds = 0.02;
    private const int LatePicturesInARow = 10;

    private GCHandle self;
    private int latePictures;

    /// <summary>Shows the last picture again: when the window appears, and while the player drags its edge on systems that hold
    /// the program meanwhile.</summary>
    public Action? Redraw { get; set; }

    /// <summary>Shown in the window's title and among the running programs.</summary>
    public void SetIcon(Picture icon)
    {
        byte[] rows = [.. icon.Pixels];
        Pixels.FlipRows(rows, icon.Width * 4);
        fixed (byte* first = rows)
        {
            SDL_Surface* surface = SDL_CreateSurfaceFrom(
                icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)first, icon.Width * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Ends the game as if the player had closed the window. Callable from any thread.</summary>
    public static void AskToQuit()
    {
        var quit = new SDL_Event { quit = { type = SDL_EventType.SDL_EVENT_QUIT } };
        SDL_PushEvent(&quit);
    }

    /// <summary>Until an enlarged window has its next picture it shows the last one, and black beside it.</summary>
    private void KeepPictureWhileGrowing()
    {
        SDL_PropertiesID properties = SDL_GetWindowProperties(window);
        nint display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0) return; // only X11 would show what lies behind the window, often white
        const nuint BackgroundPixel = 1 << 1, BitGravity = 1 << 4;
        var attributes = new XWindowAttributes { BitGravity = 1 }; // the picture keeps to the upper left corner
        XChangeWindowAttributes(display, (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0),
            BackgroundPixel | BitGravity, &attributes);
    }

    /// <summary>When the display has grown while a full screen was minimised, the library takes the old size for that of the window on
    /// X11: the picture would lie in a corner, and clicks would miss what is seen.</summary>
    private void FillChangedDisplay()
    {
        SDL_PropertiesID properties = SDL_GetWindowProperties(window);
        nint display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0 || !FullScreen) return;
        nuint own = (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        if (XGetGeometry(display, own, out _, out _, out _, out uint width, out uint height, out _, out _) == 0 || Size == new Vector2(width, height)) return;
        FullScreen = false;
        FullScreen = true;
    }

    private void WatchEdges()
    {
        if (OperatingSystem.IsLinux()) return; // there the program goes on
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
    }

    private void StopWatching()
    {
        if (!self.IsAllocated) return;
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint owner, SDL_Event* next)
    {
        if (next->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && GCHandle.FromIntPtr(owner).Target is SdlWindow held)
            held.Redraw?.Invoke();
        return true;
    }

    /// <summary>Displays whose rate is a multiple of 60 set the pace; others just show each picture whole.</summary>
    private void FollowDisplay()
    {
        SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        float rate = mode is null ? 0 : mode->refresh_rate;
        int every = Math.Max(1, (int)MathF.Round(rate / 60));
        bool fits = MathF.Abs(rate / every - 60) < 0.6f;
        PacedByDisplay = SDL_GL_SetSwapInterval(fits ? every : 1) && fits;
    }

    /// <summary>A display can become slower without a word: a laptop's on battery, or when the driver follows another one. Of 240 pictures
    /// a second every fourth is ours; of 60, that would leave 15.</summary>
    /// <param name="seconds">From a frame's beginning until its picture was shown.</param>
    internal void FollowPace(double seconds)
    {
        latePictures = seconds > LatePictureSeconds ? latePictures + 1 : 0;
        if (latePictures == LatePicturesInARow) SDL_GL_SetSwapInterval(1);
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeWindowAttributes(nint display, nuint window, nuint changed, XWindowAttributes* attributes);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetGeometry(nint display, nuint window, out nuint root, out int x, out int y, out uint width, out uint height,
        out uint border, out uint depth);

    /// <summary>The first fields; only those that are named as changed are read.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct XWindowAttributes
    {
        public nuint BackgroundPixmap, BackgroundPixel, BorderPixmap, BorderPixel;
        public int BitGravity;
    }
}
