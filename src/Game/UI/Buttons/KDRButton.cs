namespace Game.UI;

/// <summary>A button that looks like whatever it holds.</summary>
public class KDRButton : Button
{
    public Label? label { get; set; }
}

/// <summary>Calls back when it is pressed and once when it is let go, wherever that happens.</summary>
public sealed class KDRPressReleaseTMPButton : KDRTMPButton
{
    private bool isPressed;

    public KDREvent onPress { get; } = new();

    public KDREvent onRelease { get; } = new();

    protected override void OnPressed(PointerEvent pointer)
    {
        base.OnPressed(pointer);
        if (!InteractableInTree) return;
        isPressed = true;
        onPress.Trigger();
    }

    protected override void OnReleased(PointerEvent pointer)
    {
        base.OnReleased(pointer);
        Release();
    }

    protected override void OnExited(PointerEvent pointer)
    {
        base.OnExited(pointer);
        Release();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Release();
    }

    private void Release()
    {
        if (!isPressed) return;
        isPressed = false;
        onRelease.Trigger();
    }
}
