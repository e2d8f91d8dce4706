namespace Game.Screens;

/// <summary>One tab of a header.</summary>
/// <param name="buttonName">By which it is found.</param>
public sealed record KDRPlayMenuButtonHeaderData(string buttonName, string mainText, bool initiallySelected = false);

/// <summary>A row of tabs on a screen, of which one is selected.</summary>
public sealed class KDRPlayMenuHeaderElements : Column
{
    private readonly KDRToggleGroup tabs = new(asTabs: true);
    private readonly KDRPlayMenuButtonHeaderData[] buttonsData;

    public KDRPlayMenuHeaderElements(IEnumerable<KDRPlayMenuButtonHeaderData> buttons, string attachLocation)
    {
        (buttonsData, this.attachLocation) = ([.. buttons], attachLocation);
        Add(tabs).Populate([.. buttonsData.Select(data => data.mainText)], Array.FindIndex(buttonsData, data => data.initiallySelected));
        tabs.onSelectionChanged = OnSelectionChanged;
    }

    public string attachLocation { get; }

    /// <summary>The player has chosen another tab.</summary>
    public Action<KDRPlayMenuButtonHeaderData>? onButtonClick { get; set; }

    /// <summary>Null, and an error in the log, for a name that no tab has.</summary>
    public KDRToggle? GetSpecificButton(string name) => Find(name) is { } index ? tabs.GetToggleAtIndex(index) : null;

    /// <summary>Nobody is told.</summary>
    public void SetButtonSelected(string name)
    {
        if (Find(name) is not { } index) return;
        tabs.onSelectionChanged = null;
        tabs.SetToggleActive(index);
        tabs.onSelectionChanged = OnSelectionChanged;
    }

    public void SetButtonBadgeShowing(string name, bool showing)
    {
        if (GetSpecificButton(name)?.label is not { } label) return;
        if (showing) KDRBadge.Attach(label, useDefaultText: false)!.SetPosition(label, Anchor.TopRight, PivotPreset.MiddleLeft);
        else KDRBadge.Remove(label);
    }

    private void OnSelectionChanged(int index) => onButtonClick?.Invoke(buttonsData[index]);

    private int? Find(string name)
    {
        int index = Array.FindIndex(buttonsData, data => data.buttonName == name);
        if (index >= 0) return index;
        KDRLogger.LogError($"Could not find KDRPlayMenuHeaderButton with name: {name}");
        return null;
    }
}
