namespace Game.UI;

/// <summary>A <see cref="KDRButton"/> that can also be held.</summary>
public class KDRLongPressButton : KDRButton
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

    protected override void OnExited(PointerEvent pointer)
    {
        base.OnExited(pointer);
        LongPress.CancelTimer();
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
