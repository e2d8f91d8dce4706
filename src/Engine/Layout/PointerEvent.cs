using System.Numerics;

namespace Engine.Layout;

/// <summary>What a finger or the mouse does. Positions are pixels from the window's bottom-left corner.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Since the event before; for the wheel its notches.</summary>
    public Vector2 Movement { get; internal set; }

    public bool IsDragging { get; internal set; }
}

/// <summary>Which events an element wants. The topmost element is asked first, then its parents.</summary>
[Flags]
public enum PointerInterest
{
    None = 0,
    Press = 1,
    Click = 2,
    Drag = 4,
    Wheel = 8,
    Selection = 16,
}

/// <summary>The primary pointer in the current frame. There is at most one change between down and up in a frame.</summary>
public enum PointerPhase { None, Began, Held, Ended, Cancelled }
