namespace Game.UI;

/// <summary>A picture, box or text that takes another colour when its toggle is on, and when that can't be used.</summary>
public sealed class KDRToggleColorTarget(Graphic graphic, Tone activeOnColor, Tone activeOffColor, Tone inactiveOnColor, Tone inactiveOffColor)
{
    private readonly Tone[] colors = [activeOnColor, activeOffColor, inactiveOnColor, inactiveOffColor];

    /// <summary>An active toggle can be used.</summary>
    public enum ColorState { ActiveOn, ActiveOff, InactiveOn, InactiveOff }

    public KDRToggleColorTarget(Graphic graphic, Tone on, Tone off) : this(graphic, on, off, on, off) { }

    public Graphic graphic { get; } = graphic;

    public void SetColorForState(bool interactable, bool on) => graphic.Tone = GetColorForState(interactable, on);

    public Tone GetColorForState(bool interactable, bool on) => colors[(int)(interactable
        ? on ? ColorState.ActiveOn : ColorState.ActiveOff
        : on ? ColorState.InactiveOn : ColorState.InactiveOff)];

    public Tone GetColor(ColorState state)
    {
        if (Enum.IsDefined(state)) return colors[(int)state];
        KDRLogger.LogErrorFormat("Unable to get the correct color for graphic. State {0} is unknown.", state);
        return colors[(int)ColorState.ActiveOn];
    }

    /// <summary>Is seen when the toggle shows its colours the next time.</summary>
    public bool UpdateColors(ColorState state, Tone color)
    {
        bool isKnown = Enum.IsDefined(state);
        if (isKnown) colors[(int)state] = color;
        else KDRLogger.LogErrorFormat("Unable to update colors for graphic. State {0} is unknown.", state);
        return isKnown;
    }
}
