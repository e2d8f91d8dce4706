using System.Numerics;

namespace Engine.Machine;

public enum InputKind
{
    PointerDown, PointerMove, PointerUp, PointerCancel, Wheel,
    KeyDown, KeyUp, Text,
    FocusLost, FocusGained, Minimised, Restored, Quit,

    /// <summary>Letters that an input method still puts together, in place of those it told of before; none when it gives them up or
    /// writes them.</summary>
    Composing,

    /// <summary>The system lost the window's picture.</summary>
    Exposed,

    /// <summary>The event's text is the data with which the note was shown.</summary>
    NotificationClicked,
}

public enum Key
{
    None, Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>One thing that happened to the window. A window, a test and an input script all fill the same queue.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>Physical pixels from the bottom-left corner; for the wheel its notches (right, up).</summary>
    public Vector2 Position { get; init; }

    /// <summary>0 is the mouse or a pen or, while neither is down, the first finger. The others do nothing alone;
    /// 1 can zoom together with the first finger.</summary>
    public int Pointer { get; init; }

    /// <summary>A finger, which is nowhere once it is lifted.</summary>
    public bool IsTouch { get; init; }

    public Key Key { get; init; }

    public bool Control { get; init; }

    public bool Shift { get; init; }

    public string? Text { get; init; }
}
