using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>The system's windows as a whole.</summary>
internal static class SdlVideo
{
    /// <param name="visible">False draws real pictures that no display shows.</param>
    public static void Start(bool visible)
    {
        if (!visible) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8); // fingers come as fingers
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplayException($"No display was found: {SDL_GetError()}");
    }
}
