namespace Game.LevelMap;

/// <summary>A button on the map. It passes presses and drags on, so that the map can be dragged by it, and the map can take
/// the click away once the pointer has moved. Positions are screen points.</summary>
public class KDRWorldSpaceButton2D : Element
{
    private bool cancelButtonClick, triggeredPointerExit;

    public KDRWorldSpaceButton2D() => TakesInput = true;

    public event Action<Vector2>? onPointerDownEvent, onPointerUpEvent, onPointerClickEvent;
    public event Action<Vector2>? onPointerDragStarted, onPointerDrag, onPointerDragEnded;
    public event Action<Vector2>? onPointerDownWhileNotInteractable, onPointerUpWhileNotInteractable;
    public event Action? onPointerClickWhileNotInteractable;
    public event Action<bool>? onInteractiveStateChanged;

    public bool isInteractable { get; private set; } = true;

    /// <summary>A press that has left the button is no click, even when it comes back.</summary>
    public bool cancelOnPointerExit { get; set; }

    public ControlState currentButtonState { get; private set; }

    /// <summary>Pictures and texts that show the state, each with its colours.</summary>
    public List<(Graphic Target, StateColors Colors)> targets { get; } = [];

    protected override PointerInterest Interest => base.Interest | PointerInterest.Press | PointerInterest.Click | PointerInterest.Drag;

    public void SetInteractable(bool interactable)
    {
        isInteractable = interactable;
        onInteractiveStateChanged?.Invoke(interactable);
        triggeredPointerExit = false;
    }

    /// <summary>Holds until the next press.</summary>
    public void CancelButtonClick() => cancelButtonClick = true;

    /// <summary>A node never looks pressed: the press may be the start of a drag.</summary>
    public void SetButtonState(ControlState state)
    {
        if (state == ControlState.Pressed) return;
        currentButtonState = state;
        foreach ((Graphic target, StateColors colors) in targets) target.Tint = colors.For(state);
    }

    protected override void OnPressed(PointerEvent pointer)
    {
        if (IsInputBlocked(pointer)) return;
        (isInteractable ? onPointerDownEvent : onPointerDownWhileNotInteractable)?.Invoke(pointer.Position);
        cancelButtonClick = triggeredPointerExit = false;
    }

    protected override void OnReleased(PointerEvent pointer)
    {
        if (!IsInputBlocked(pointer)) (isInteractable ? onPointerUpEvent : onPointerUpWhileNotInteractable)?.Invoke(pointer.Position);
    }

    protected override void OnClicked(PointerEvent pointer)
    {
        if (IsInputBlocked(pointer)) return;
        if (!isInteractable) onPointerClickWhileNotInteractable?.Invoke();
        else if (!cancelButtonClick && !(cancelOnPointerExit && triggeredPointerExit)) onPointerClickEvent?.Invoke(pointer.Position);
        cancelButtonClick = triggeredPointerExit = false;
    }

    protected override void OnExited(PointerEvent pointer) => triggeredPointerExit |= !IsInputBlocked(pointer);

    protected override void OnDragBegan(PointerEvent pointer) => onPointerDragStarted?.Invoke(pointer.Position);

    protected override void OnDragged(PointerEvent pointer) => onPointerDrag?.Invoke(pointer.Position);

    protected override void OnDragEnded(PointerEvent pointer) => onPointerDragEnded?.Invoke(pointer.Position);

    private static bool IsInputBlocked(PointerEvent pointer) => !KDRUtil.GetSafeAreaRect().Contains(pointer.Position);
}
