using System.Runtime.InteropServices;
using Engine.Machine;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>How the program gets the player's attention.</summary>
public sealed unsafe partial class SdlWindow
{
    private readonly Dictionary<uint, string> notifications = []; // their data, by their ids

    /// <summary>Puts the window in front of the others, also when it is minimised. Callable from any thread.</summary>
    public static void AskToComeForward()
    {
        var wish = new SDL_Event { user = { type = (uint)SDL_EventType.SDL_EVENT_USER } };
        SDL_PushEvent(&wish);
    }

    public void ShowNotification(string title, string text, string data)
    {
        uint id = SDL_ShowNotification(title, text, image: 0, actions: 0, actionCount: 0);
        if (id != 0) notifications[id] = data; // not every desktop shows them
    }

    public void RemoveNotifications()
    {
        foreach (uint id in notifications.Keys) SDL_RemoveNotification(id);
        notifications.Clear();
    }

    private void OnNotificationClicked(uint id)
    {
        if (!notifications.Remove(id, out string? data)) return;
        inputs.Enqueue(new(InputKind.NotificationClicked) { Text = data });
        ComeForward();
    }

    private void ComeForward()
    {
        if (SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8); // Windows would only let the task bar blink
        SDL_RaiseWindow(window);
    }

    // the library has these two, but its binding hasn't
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string message, nint image, nint actions, int actionCount);

    [LibraryImport("SDL3")]
    private static partial void SDL_RemoveNotification(uint id);
}
