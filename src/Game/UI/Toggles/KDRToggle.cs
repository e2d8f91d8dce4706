namespace Game.UI;

/// <summary>Something that is on or off and shows it in its colours: the options of a
/// <see cref="KDRToggleGroup"/>, the days of a calendar.</summary>
public class KDRToggle : Toggle
{
    public KDRToggle() => Changed = on => onToggleValueChanged?.Invoke(this, on);

    public Action<KDRToggle, bool>? onToggleValueChanged { get; set; }

    public Label? label { get; set; }

    public IReadOnlyList<KDRToggleColorTarget> colorTargets { get; set; } = [];

    public void SetIsOn(bool on)
    {
        IsOn = on;
        UpdateColorTargets();
    }

    public void UpdateColorTargets()
    {
        foreach (KDRToggleColorTarget target in colorTargets) target.SetColorForState(InteractableInTree, IsOn);
    }

    protected override void ShowValue(bool on)
    {
        base.ShowValue(on);
        UpdateColorTargets();
    }

    protected override void ShowState(ControlState state, bool instantly) => UpdateColorTargets();
}

/// <summary>A picture, box or text that takes another colour when its toggle is on, and when that can't be used.</summary>
public sealed record KDRToggleColorTarget(
    Graphic graphic, Tone activeOnColor, Tone activeOffColor, Tone inactiveOnColor, Tone inactiveOffColor)
{
    public KDRToggleColorTarget(Graphic graphic, Tone on, Tone off) : this(graphic, on, off, on, off) { }

    public void SetColorForState(bool interactable, bool on) => graphic.Tone = GetColorForState(interactable, on);

    public Tone GetColorForState(bool interactable, bool on) =>
        interactable ? on ? activeOnColor : activeOffColor : on ? inactiveOnColor : inactiveOffColor;
}
