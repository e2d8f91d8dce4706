using Engine.Machine;

namespace Engine.Scene;

/// <summary>Keys of the current frame. Whoever has the focus gets typed text and keys first.</summary>
public sealed class Keyboard
{
    private readonly HashSet<Key> wentDown = [];
    private readonly HashSet<Key> held = [];

    /// <summary>Takes keys and text, and hears when the window is left; true keeps keys from everybody else.</summary>
    public Func<InputEvent, bool>? Focus { get; set; }

    /// <summary>In this frame, and nobody with the focus took it.</summary>
    public bool WentDown(Key key) => wentDown.Contains(key);

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>Together with the key that was last pressed: Ctrl, or Command on a Mac.</summary>
    public bool IsControlHeld { get; private set; }

    internal void NextFrame() => wentDown.Clear();

    /// <summary>True when the event must wait for the next frame: the key before it may change what this one means.</summary>
    internal bool MustWait(InputEvent input) => input.Kind == InputKind.KeyDown && wentDown.Count > 0 && !held.Contains(input.Key);

    /// <summary>Until it is let go.</summary>
    internal void Ignore(Key key) => held.Add(key);

    internal void Handle(InputEvent input)
    {
        if (input.Kind == InputKind.KeyUp) held.Remove(input.Key);
        if (Focus?.Invoke(input) == true || input.Kind != InputKind.KeyDown) return;
        IsControlHeld = input.Control;
        if (held.Add(input.Key)) wentDown.Add(input.Key); // a held key repeats itself
    }
}
