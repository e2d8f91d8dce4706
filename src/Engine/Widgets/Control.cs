using Engine.Layout;

namespace Engine.Widgets;

/// <summary>An element that the player operates and that shows whether it is under the pointer, pressed, selected or
/// disabled. A disabled one keeps its clicks from what lies behind.</summary>
public abstract class Control : Element
{
    private bool over, down, selected;
    private ControlState? shown;
    private StateColors colors = new();

    protected Control() => TakesInput = true;

    /// <summary>Its tint follows the state.</summary>
    public Graphic? Target { get; set; }

    public StateColors Colors
    {
        get => colors;
        set
        {
            colors = value;
            if (shown is { } state) ShowState(state, instantly: false);
        }
    }

    public ControlState State =>
        !InteractableInTree ? ControlState.Disabled
        : over ? down ? ControlState.Pressed : ControlState.Highlighted
        : selected ? ControlState.Selected : ControlState.Normal;

    protected internal override PointerInterest Interest =>
        base.Interest | PointerInterest.Press | PointerInterest.Click | (InteractableInTree ? PointerInterest.Selection : 0);

    /// <summary>Called when the state has changed. Override it to show the state on more than the target.</summary>
    protected virtual void ShowState(ControlState state, bool instantly) =>
        Target?.FadeTint(colors.For(state), instantly ? 0 : colors.FadeSeconds);

    protected internal override void OnPressed(PointerEvent pointer)
    {
        if (!InteractableInTree) return;
        down = true;
        base.OnPressed(pointer);
    }

    protected internal override void OnReleased(PointerEvent pointer)
    {
        if (!down) return;
        down = false;
        base.OnReleased(pointer);
    }

    protected internal override void OnClicked(PointerEvent pointer)
    {
        if (InteractableInTree) base.OnClicked(pointer);
    }

    protected internal override void OnEntered(PointerEvent pointer)
    {
        over = true;
        base.OnEntered(pointer);
    }

    protected internal override void OnExited(PointerEvent pointer)
    {
        over = false;
        base.OnExited(pointer);
    }

    protected internal override void OnSelected() => selected = true;

    protected internal override void OnDeselected() => selected = false;

    protected override void LateUpdate(float seconds)
    {
        ControlState state = State;
        if (state == shown) return;
        bool first = shown is null;
        shown = state;
        ShowState(state, instantly: first);
    }

    protected override void Disabled()
    {
        over = down = false;
        shown = null;
        if (selected) Stage.Pointer.Select(null);
    }
}
