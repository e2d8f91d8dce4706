using System.Numerics;
using Engine.Layout;

namespace Engine.Widgets;

/// <summary>A value from 0 to 1 that is set by pressing and dragging. Without input it serves as a progress bar.</summary>
public class Slider : Control
{
    private float value;
    private Element? fill, knob;
    private float grip; // from the knob's middle to the pointer

    /// <summary>Clamped; only a change calls <see cref="Changed"/>.</summary>
    public float Value
    {
        get => value;
        set
        {
            float clamped = Math.Clamp(value, 0, 1);
            if (clamped == this.value) return;
            SetSilently(clamped);
            Changed?.Invoke(clamped);
        }
    }

    public Action<float>? Changed { get; set; }

    /// <summary>Covers its parent from the left up to the value.</summary>
    public Element? Fill { get => fill; set => Adopt(ref fill, value); }

    /// <summary>Stands at the value. Its parent is as long as the way of its middle.</summary>
    public Element? Knob { get => knob; set => Adopt(ref knob, value); }

    protected internal override PointerInterest Interest => base.Interest | PointerInterest.Drag;

    public void SetSilently(float newValue)
    {
        value = Math.Clamp(newValue, 0, 1);
        ShowValue(value);
    }

    protected virtual void ShowValue(float shown)
    {
        if (fill is not null) fill.AnchorMax = fill.AnchorMax with { X = shown };
        if (knob is null) return;
        knob.AnchorMin = knob.AnchorMin with { X = shown };
        knob.AnchorMax = knob.AnchorMax with { X = shown };
    }

    protected internal override void OnPressed(PointerEvent pointer)
    {
        grip = knob is not null && knob.ContainsScreenPoint(pointer.Position) ? knob.ScreenToLocal(pointer.Position).X - knob.Rect.Centre.X : 0;
        if (InteractableInTree) Follow(pointer);
        base.OnPressed(pointer);
    }

    protected internal override void OnDragged(PointerEvent pointer)
    {
        if (InteractableInTree) Follow(pointer);
        base.OnDragged(pointer);
    }

    private void Follow(PointerEvent pointer)
    {
        Element way = (knob ?? fill)?.Parent as Element ?? this;
        Vector2 point = way.ScreenToLocal(pointer.Position);
        if (way.Width > 0) Value = (point.X - grip - way.Rect.Left) / way.Width;
    }

    private void Adopt(ref Element? part, Element? element)
    {
        part = element;
        ShowValue(value);
    }
}
