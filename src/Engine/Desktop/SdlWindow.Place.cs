using System.Numerics;
using Engine.Machine;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>How large the window is, and what it goes back to.</summary>
public sealed unsafe partial class SdlWindow
{
    private const ulong RestMilliseconds = 300;

    // an upright window is never square: that would count as a wide one
    private const float WidestUpright = 0.95f;

    private Vector2 normalSize, newSize; // the new one may be that of a full screen of which the system hasn't told yet
    private ulong newSizeAt;
    private bool isMaximized, isTurned;
    private (Vector2 Size, bool IsMaximized)? beforeTurn;
    private Vector2? sizeToCome; // of a window that will fill the screen, but is still hidden

    public bool FullScreen
    {
        get => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            if (value) LimitShape(0, 0);
            bool maximizes = !value && isWayland && isMaximized; // straight out of the full screen it would take a wrong size, too
            if (maximizes) SDL_RestoreWindow(window);
            SDL_SetWindowFullscreen(window, value);
            SDL_SyncWindow(window);
            if (!maximizes) return;
            SDL_MaximizeWindow(window);
            SDL_SyncWindow(window);
        }
    }

    public WindowShape Shape
    {
        get;
        set
        {
            field = value;
            SDL_SyncWindow(window); // it may still be on its way out of a full screen
            LimitShape(0, 0); // or the old limit would hold back the turn
            if (FullScreen) return;
            if (value == WindowShape.Any ? isTurned : value != ShapeOf(Size)) Turn();
            if (value == WindowShape.Any) isTurned = false; // from here on it is the player's own
            LimitShape(value == WindowShape.Wide ? 1 : 0, value == WindowShape.Upright ? WidestUpright : 0);
        }
    }

    /// <summary>For the next start.</summary>
    internal WindowPlace Place
    {
        get
        {
            FollowPlace();
            return new(newSize)
            {
                IsFullScreen = FullScreen, IsMaximized = isMaximized, Filling = FullScreen || isMaximized ? Size : null,
                BeforeTurn = isTurned ? beforeTurn?.Size : null,
            };
        }
    }

    public void Resize(int width, int height)
    {
        sizeToCome = null;
        SDL_SetWindowSize(window, (int)MathF.Round(width / Density), (int)MathF.Round(height / Density));
        SDL_SyncWindow(window);
    }

    private static WindowShape ShapeOf(Vector2 size) => size.X >= size.Y ? WindowShape.Wide : WindowShape.Upright;

    /// <summary>Not on Wayland: there a maximised window would take a wrong size with it, for which some desktops end the
    /// program. <see cref="KeepShape"/> does the same.</summary>
    private void LimitShape(float narrowest, float widest)
    {
        if (!isWayland) SDL_SetWindowAspectRatio(window, narrowest, widest);
    }

    /// <summary>The player can't pull the window out of the chosen shape.</summary>
    private void KeepShape()
    {
        if (!isWayland || isMaximized || FullScreen || Shape == WindowShape.Any || Shape == ShapeOf(Size)) return;
        if (Shape == WindowShape.Wide) Resize((int)Size.X, (int)Size.X);
        else Resize((int)(Size.Y * WidestUpright), (int)Size.Y);
    }

    /// <summary>A new window fills the screen as the last one did. One of a wanted size isn't maximised.</summary>
    private SDL_WindowFlags FillLike(WindowPlace? last, bool hasWantedSize)
    {
        // a window of Windows that is made for the full screen can hang with its first picture: there the game switches it later
        bool isFullScreen = last is { IsFullScreen: true } && !OperatingSystem.IsWindows();
        isMaximized = last is { IsMaximized: true } && !hasWantedSize;
        SDL_WindowFlags filling = (isFullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0) | (isMaximized ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0);
        sizeToCome = filling == 0 ? null : last?.Filling;
        return filling;
    }

    private static Vector2 ComfortableSize()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) return new(1280, 800);
        float height = Math.Min(free.h * 0.85f, free.w * 0.95f / 1.6f);
        return new(height * 1.6f, height);
    }

    /// <summary>Pixels for each unit in which the system counts.</summary>
    private static float DensityOf(SDL_DisplayID display)
    {
        SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(display);
        return mode is null || mode->pixel_density <= 0 ? 1 : mode->pixel_density;
    }

    /// <summary>The display may be another one than the last time.</summary>
    private static bool FitsDisplay(Vector2 pixels)
    {
        SDL_Rect free;
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        float density = DensityOf(display);
        return SDL_GetDisplayUsableBounds(display, &free) && pixels.X <= free.w * density && pixels.Y <= free.h * density;
    }

    /// <summary>Once the window has kept a size for a moment, it is the one to come back to.</summary>
    private void FollowPlace()
    {
        ulong now = SDL_GetTicks();
        if (now - newSizeAt > RestMilliseconds) normalSize = newSize;
        SDL_WindowFlags flags = SDL_GetWindowFlags(window);
        bool isAway = (flags & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0;
        if (!isAway) isMaximized = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        (newSize, newSizeAt) = (isAway || isMaximized ? normalSize : Size, now);
    }

    /// <summary>Back to how it was before the last turn, or else with width and height swapped, as far as the display has room.</summary>
    private void Turn()
    {
        FollowPlace();
        if (ShapeOf(newSize) != ShapeOf(Size)) // only maximised it has the wrong shape
        {
            SDL_RestoreWindow(window);
            Resize((int)newSize.X, (int)newSize.Y);
            return;
        }
        (Vector2 Size, bool IsMaximized) now = (newSize, isMaximized), next = (new(now.Size.Y, now.Size.X), false);
        SDL_Rect free;
        if (beforeTurn is { } before && ShapeOf(before.Size) != ShapeOf(Size) && FitsDisplay(before.Size)) next = before;
        else if (SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free))
            next.Size *= Math.Min(1, 0.95f * Density * Math.Min(free.w / next.Size.X, free.h / next.Size.Y));
        SDL_RestoreWindow(window);
        Resize((int)next.Size.X, (int)next.Size.Y);
        normalSize = newSize = next.Size; // it has no time to rest when it is maximised at once
        if (next.IsMaximized) SDL_MaximizeWindow(window);
        (beforeTurn, isTurned) = (now, !isTurned);
    }
}
