using System.Numerics;
using Engine.Layout;

namespace Engine.Machine;

/// <summary>The window and its input. All sizes are physical pixels.</summary>
public interface IWindow : IDisposable
{
    /// <summary>The size of the drawable area, read anew at each call; never zero.</summary>
    Vector2 Size { get; }

    float DotsPerInch { get; }

    /// <summary>Pixels at the left, bottom, right and top that a notch or a system bar covers.</summary>
    Insets SafeInsets { get; }

    /// <summary>Ends the hold of <see cref="Shape"/>, which has to be set again afterwards.</summary>
    bool FullScreen { get; set; }

    void Resize(int width, int height);

    /// <summary>The window turns if it has another shape, and keeps this one while the player resizes it.</summary>
    WindowShape Shape { get; set; }

    /// <summary>Puts an event into the queue, as if the player had caused it.</summary>
    void Send(InputEvent input);

    /// <summary>Takes the oldest waiting event; false when there is none.</summary>
    bool TryRead(out InputEvent input);

    /// <summary>Shows what was drawn since the last call.</summary>
    void Present();

    /// <summary>Sleeps until an event arrives or the time is over.</summary>
    void WaitForInput(double seconds);

    /// <summary>Text events are sent only while this is on. When it goes off, an input method forgets what it was putting together.</summary>
    bool TextInput { get; set; }

    /// <summary>The field that the player writes in, in screen points, and how far its caret is from its left edge. An input
    /// method shows its list there.</summary>
    (Rect Field, float Caret) TextPlace { get; set; }

    /// <summary>The text that the player copied last, in this program or another; empty without one.</summary>
    string Clipboard { get; set; }

    /// <summary>Hands an http, https or mailto address to the system; false when it was refused.</summary>
    bool OpenAddress(string address);

    /// <summary>Shows the system's dialog for choosing a picture file. The task ends with its path, or with null when the player
    /// chose none; it fails where there is no such dialog.</summary>
    Task<string?> AskForPicture(string title) => Task.FromException<string?>(new NotSupportedException("Nobody sits at this window"));

    /// <summary>Has the desktop show a note, if it can.</summary>
    /// <param name="data">Comes back with <see cref="InputKind.NotificationClicked"/>.</param>
    void ShowNotification(string title, string text, string data);

    void RemoveNotifications();
}

public enum WindowShape { Any, Upright, Wide }

public readonly record struct Insets(float Left, float Bottom, float Right, float Top);
