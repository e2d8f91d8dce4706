namespace Game.UI;

/// <summary>Knows for how long it is held: each hold ends once, when the button is let go, left or hidden.</summary>
public abstract class HoldableButton : Button
{
    private bool isHeld;

    protected virtual bool CanBeHeld => InteractableInTree;

    /// <summary>Off keeps the hold when it is the button that moves away, under a resting pointer.</summary>
    protected virtual bool EveryExitEndsHold => true;

    /// <summary>Null for a button on which a long press is a click like any other.</summary>
    protected LongPress? LongPress { get; init; }

    protected virtual void OnHoldBegan() => LongPress?.Begin();

    protected virtual void OnHoldEnded() => LongPress?.CancelTimer();

    protected override void OnPressed(PointerEvent pointer)
    {
        base.OnPressed(pointer);
        isHeld = CanBeHeld;
        if (isHeld) OnHoldBegan();
    }

    protected override void OnReleased(PointerEvent pointer)
    {
        base.OnReleased(pointer);
        EndHold();
    }

    protected override void OnExited(PointerEvent pointer)
    {
        base.OnExited(pointer);
        if (EveryExitEndsHold || pointer.Movement != Vector2.Zero) EndHold();
    }

    protected override void OnClicked(PointerEvent pointer)
    {
        if (LongPress is not { TakesClick: true }) base.OnClicked(pointer);
    }

    protected override void Disabled()
    {
        base.Disabled();
        EndHold();
    }

    private void EndHold()
    {
        if (!isHeld) return;
        isHeld = false;
        OnHoldEnded();
    }
}
