using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing.Art;
using Engine.Machine;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>What the system does with the window.</summary>
public sealed unsafe partial class SdlWindow
{
    // an upright window is never square: that would count as a wide one
    private const float WidestUpright = 0.95f;

    private GCHandle self;

    public WindowShape Shape
    {
        get;
        set
        {
            field = value;
            SDL_SyncWindow(window); // it may still be on its way out of a full screen
            SDL_SetWindowAspectRatio(window, 0, 0); // or the old limit would hold back the turn
            if (FullScreen) return;
            Vector2 size = Size;
            bool isWide = size.X >= size.Y;
            if (value == (isWide ? WindowShape.Upright : WindowShape.Wide)) Turn(size);
            SDL_SetWindowAspectRatio(window, value == WindowShape.Wide ? 1 : 0, value == WindowShape.Upright ? WidestUpright : 0);
        }
    }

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

    private static Vector2 ComfortableSize()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) return new(1280, 800);
        float height = Math.Min(free.h * 0.85f, free.w * 0.95f / 1.6f);
        return new(height * 1.6f, height);
    }

    /// <summary>The display may be another one than the last time.</summary>
    private static bool FitsDisplay(Vector2 pixels)
    {
        SDL_Rect free;
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(display);
        float density = mode is null ? 1 : mode->pixel_density;
        return SDL_GetDisplayUsableBounds(display, &free) && pixels.X <= free.w * density && pixels.Y <= free.h * density;
    }

    /// <summary>Swaps width and height, as far as the display has room.</summary>
    private void Turn(Vector2 size)
    {
        SDL_Rect free;
        float scale = 1;
        if (SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free))
            scale = Math.Min(1, 0.95f * Density * Math.Min(free.w / size.Y, free.h / size.X));
        SDL_RestoreWindow(window);
        Resize((int)(size.Y * scale), (int)(size.X * scale));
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
}
