using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

public partial class Element
{
    private bool takesInput, interactable = true, blocksInput = true;

    /// <summary>Can be hit by the pointer, however transparent it is.</summary>
    public bool TakesInput { get => takesInput; set => Set(ref takesInput, value, Change.Look); }

    /// <summary>Off makes the widgets in this element and below it look and act disabled.</summary>
    public bool Interactable { get => interactable; set => Set(ref interactable, value, Change.Look); }

    /// <summary>Off lets the pointer pass through this element and all below it.</summary>
    public bool BlocksInput { get => blocksInput; set => Set(ref blocksInput, value, Change.Look); }

    public bool InteractableInTree => interactable && (Parent?.FindAbove<Element>()?.InteractableInTree ?? true);

    public Action<PointerEvent>? Pressed { get; set; }
    public Action<PointerEvent>? Released { get; set; }
    public Action? Clicked { get; set; }
    public Action<PointerEvent>? DragBegan { get; set; }
    public Action<PointerEvent>? Dragged { get; set; }
    public Action<PointerEvent>? DragEnded { get; set; }

    /// <summary>While it is held, a second finger has gone so many pixels away from the first one, or come nearer. Only for what can be
    /// dragged as well.</summary>
    public Action<float>? Pinched { get; set; }

    public Action<PointerEvent>? WheelTurned { get; set; }
    public Action<PointerEvent>? Entered { get; set; }
    public Action<PointerEvent>? Exited { get; set; }

    protected internal virtual PointerInterest Interest =>
        (Pressed is null && Released is null ? PointerInterest.None : PointerInterest.Press)
        | (Clicked is null ? PointerInterest.None : PointerInterest.Click)
        | (DragBegan is null && Dragged is null && DragEnded is null ? PointerInterest.None : PointerInterest.Drag)
        | (WheelTurned is null ? PointerInterest.None : PointerInterest.Wheel);

    protected internal virtual void OnPressed(PointerEvent pointer) => Pressed?.Invoke(pointer);
    protected internal virtual void OnReleased(PointerEvent pointer) => Released?.Invoke(pointer);
    protected internal virtual void OnClicked(PointerEvent pointer) => Clicked?.Invoke();
    protected internal virtual void OnDragBegan(PointerEvent pointer) => DragBegan?.Invoke(pointer);
    protected internal virtual void OnDragged(PointerEvent pointer) => Dragged?.Invoke(pointer);
    protected internal virtual void OnDragEnded(PointerEvent pointer) => DragEnded?.Invoke(pointer);
    protected internal virtual void OnWheel(PointerEvent pointer) => WheelTurned?.Invoke(pointer);

    /// <summary>Whether a drag in this direction is for the element. If not, one further up may take it.</summary>
    protected internal virtual bool TakesDrag(Vector2 direction) => true;

    /// <summary>The element or one below it was pressed; a drag of this element may follow. True keeps the press from
    /// what lies on the element.</summary>
    protected internal virtual bool OnHeld(PointerEvent pointer) => false;

    /// <summary>See <see cref="Pointer.Selected"/>.</summary>
    protected internal virtual void OnSelected() { }
    protected internal virtual void OnDeselected() { }
    protected internal virtual void OnEntered(PointerEvent pointer) => Entered?.Invoke(pointer);
    protected internal virtual void OnExited(PointerEvent pointer) => Exited?.Invoke(pointer);
}
