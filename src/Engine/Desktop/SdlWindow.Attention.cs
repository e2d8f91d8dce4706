using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>How the program gets the player's attention.</summary>
public sealed unsafe partial class SdlWindow
{
    private readonly List<uint> notifications = [];

    /// <summary>Puts the window in front of the others, also when it is minimised. Callable from any thread.</summary>
    public static void AskToComeForward()
    {
        var wish = new SDL_Event { user = { type = (uint)SDL_EventType.SDL_EVENT_USER } };
        SDL_PushEvent(&wish);
    }

    public void ShowNotification(string title, string text)
    {
        uint id = SDL_ShowNotification(title, text, image: 0, actions: 0, actionCount: 0);
        if (id != 0) notifications.Add(id); // not every desktop shows them
    }

    public void RemoveNotifications()
    {
        foreach (uint id in notifications) SDL_RemoveNotification(id);
        notifications.Clear();
    }

    private void ComeForward()
    {
        if (SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    // the library has these two, but its binding hasn't
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string message, nint image, nint actions, int actionCount);

    [LibraryImport("SDL3")]
    private static partial void SDL_RemoveNotification(uint id);
}
