using System.Numerics;
using Engine.Machine;

namespace Engine.Layout;

// All that a second finger can do: where something can be zoomed, it doesn't drag with the first one but zooms.
public sealed partial class Pointer
{
    private Vector2? secondFinger;

    private void FollowSecondFinger(InputEvent input)
    {
        if (input is not { Pointer: 1, IsTouch: true }) return;
        Vector2? before = secondFinger;
        secondFinger = input.Kind is InputKind.PointerDown or InputKind.PointerMove ? input.Position : null;
        if (Enabled && before is { } from && secondFinger is { } to) Pinch(Vector2.Distance(to, now.Position) - Vector2.Distance(from, now.Position));
    }

    /// <summary>False when there is nothing to zoom, or only one finger.</summary>
    private bool TryPinch() =>
        secondFinger is { } other && Pinch(Vector2.Distance(other, now.Position) - Vector2.Distance(other, now.Position - now.Movement));

    private bool Pinch(float pixels)
    {
        if (!IsFinger || draggable?.Pinched is not { } zoom) return false; // the hand that holds a pen rests on the screen
        zoom(pixels);
        return true;
    }
}
