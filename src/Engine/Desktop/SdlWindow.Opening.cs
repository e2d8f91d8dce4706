using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>What the library has to know before it makes a window.</summary>
public sealed unsafe partial class SdlWindow
{
    /// <param name="hasDisplay">False draws real pictures all the same.</param>
    private static void ChooseDriver(bool hasDisplay)
    {
        if (!hasDisplay) SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE); // the environment may name another
        else if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8); // Wayland can't do without it, and would complain on the console
    }

    private static void SetHints()
    {
        if (!OperatingSystem.IsMacOS()) // whose number pad has no Num Lock, and always writes
            SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "hide_numpad,french_numbers,latin_letters"u8); // the last two are the default
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8); // fingers come as fingers
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8); // and pens as a mouse, by default as both
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8); // the click that brings the window forward plays already
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8); // the desktop keeps its shadows and effects
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8); // fields show what an input method puts together
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
    }

    private static void AskForOpenGL()
    {
        Try(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3));
        Try(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3));
        Try(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE));
        Try(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG)); // macOS wants it
        Try(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24));

        // one use more than there are windows: the driver leaves things behind that run when their thread ends, and
        // by then it must not have been unloaded
        SDL_GL_LoadLibrary((byte*)null);
    }

    private static void Try(bool worked)
    {
        if (!worked) throw new NoDisplayException(SDL_GetError() ?? "OpenGL can't be set up");
    }

    private static NoDisplayException LacksOpenGL(string title, string? reason) =>
        new($"{title} can't start: it needs OpenGL 3.3. A newer graphics driver may help.\n{reason}");
}
