namespace Game.UI;

/// <summary>Calls back when it is pressed and once when it is let go, wherever that happens.</summary>
public sealed class KDRPressReleaseTMPButton : KDRTMPButton
{
    public KDREvent onPress { get; } = new();

    public KDREvent onRelease { get; } = new();

    protected override void OnHoldBegan() => onPress.Trigger();

    protected override void OnHoldEnded() => onRelease.Trigger();
}
