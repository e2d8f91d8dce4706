namespace Game.UI;

/// <summary>A <see cref="KDRTMPButton"/> that tells a long press from a click.</summary>
public class KDRLongPressTMPButton : KDRTMPButton
{
    public KDRLongPressTMPButton(float longPressTime = LongPress.UsualSeconds) => LongPress = new(longPressTime, onLongPress);

    public KDREvent onLongPress { get; } = new();

    protected override bool EveryExitEndsHold => false;
}
