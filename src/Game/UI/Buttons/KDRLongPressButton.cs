namespace Game.UI;

/// <summary>A <see cref="KDRButton"/> that tells a long press from a click.</summary>
public class KDRLongPressButton : KDRButton
{
    public KDRLongPressButton(float longPressTime = LongPress.UsualSeconds) => LongPress = new(longPressTime, onLongPress);

    public KDREvent onLongPress { get; } = new();
}
