namespace Game.UI;

/// <summary>Something that is on or off and shows it in its colours: the options of a
/// <see cref="KDRToggleGroup"/>, the days of a calendar.</summary>
public class KDRToggle : Toggle
{
    public KDRToggle() => Changed = on => onToggleValueChanged?.Invoke(this, on);

    public Action<KDRToggle, bool>? onToggleValueChanged { get; set; }

    public Label? label { get; set; }

    /// <summary>Shows <see cref="iconOn"/> or <see cref="iconOff"/>, when there are both.</summary>
    public Icon? targetIcon { get; set; }

    public string iconOn { get; set; } = "";

    public string iconOff { get; set; } = "";

    public IReadOnlyList<KDRToggleColorTarget> colorTargets { get; set; } = [];

    public void InitializeDynamicToggle(string optionText, string iconOn, string iconOff)
    {
        label?.Text = optionText;
        (this.iconOn, this.iconOff) = (iconOn, iconOff);
        UpdateColorTargets();
    }

    public void SetIsOn(bool on)
    {
        IsOn = on;
        UpdateColorTargets();
    }

    public void UpdateColorTargets()
    {
        if (targetIcon is not null && iconOn.Length > 0 && iconOff.Length > 0) (targetIcon.Art, targetIcon.Active) = (IsOn ? iconOn : iconOff, true);
        foreach (KDRToggleColorTarget target in colorTargets) target.SetColorForState(InteractableInTree, IsOn);
    }

    protected override void ShowValue(bool on)
    {
        base.ShowValue(on);
        UpdateColorTargets();
    }

    protected override void ShowState(ControlState state, bool instantly) => UpdateColorTargets();
}
