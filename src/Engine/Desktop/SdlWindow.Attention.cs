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
        if (SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED) && !TryActivateOnX11()) SDL_RestoreWindow(window);
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8); // Windows would only let the task bar blink
        SDL_RaiseWindow(window);
    }

    /// <summary>Brings a minimised window back as a task bar does. The library would move it by its frame on some desktops, and forget
    /// on others that it was maximised.</summary>
    private bool TryActivateOnX11()
    {
        SDL_PropertiesID properties = SDL_GetWindowProperties(window);
        nint display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0) return false;
        const int ClientMessage = 33, Longs = 32, ByPlayer = 2;
        const nint ToDesktop = 1 << 19 | 1 << 20;
        var message = new XClientMessage
        {
            Type = ClientMessage, Format = Longs, Source = ByPlayer,
            Window = (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0),
            Name = XInternAtom(display, "_NET_ACTIVE_WINDOW", onlyIfExists: 0),
        };
        XMapWindow(display, message.Window); // is enough for the oldest desktops, which don't know the message
        XSendEvent(display, XDefaultRootWindow(display), propagate: 0, ToDesktop, message);
        return true;
    }

    // the library has these two, but its binding hasn't
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string message, nint image, nint actions, int actionCount);

    [LibraryImport("SDL3")]
    private static partial void SDL_RemoveNotification(uint id);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XMapWindow(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nuint window, int propagate, nint mask, in XClientMessage message);

    [StructLayout(LayoutKind.Sequential)]
    private struct XClientMessage
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window, Name;
        public int Format;
        public nint Source, Time, ActiveWindow, Unused1, Unused2;
    }
}
