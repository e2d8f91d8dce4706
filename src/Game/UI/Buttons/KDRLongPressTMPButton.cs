namespace Game.UI;

/// <summary>A <see cref="KDRTMPButton"/> that can also be held.</summary>
public class KDRLongPressTMPButton : KDRTMPButton
{
    public LongPress LongPress { get; } = new();

    public KDREvent onLongPress => LongPress.onLongPress;

    protected override void OnPressed(PointerEvent pointer)
    {
        if (LongPress.timedOut) return;
        base.OnPressed(pointer);
        if (InteractableInTree) LongPress.Begin();
    }

    protected override void OnReleased(PointerEvent pointer)
    {
        base.OnReleased(pointer);
        LongPress.CancelTimer();
    }

    /// <summary>A button that moves away under a resting pointer is still held.</summary>
    protected override void OnExited(PointerEvent pointer)
    {
        base.OnExited(pointer);
        if (pointer.Movement != Vector2.Zero) LongPress.CancelTimer();
    }

    protected override void Disabled()
    {
        base.Disabled();
        LongPress.CancelTimer();
    }

    protected override void OnClicked(PointerEvent pointer)
    {
        if (!LongPress.TakesClick) base.OnClicked(pointer);
    }
}
