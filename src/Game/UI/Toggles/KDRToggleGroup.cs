namespace Game.UI;

/// <summary>Several options of which exactly one is chosen: segments on a track, or tabs over a line. The mark slides to
/// the chosen one.</summary>
public sealed class KDRToggleGroup : Element
{
    private readonly List<KDRToggle> activeToggles = [];
    private readonly ToggleGroupMark mark;
    private readonly Row row;
    private readonly bool asTabs;

    public KDRToggleGroup(bool asTabs = false)
    {
        this.asTabs = asTabs;
        PreferredHeight = asTabs ? Metrics.TabsHeight : Metrics.SegmentsHeight;
        mark = new(asTabs);
        Add(asTabs
            ? new Box { Anchor = Anchor.FillBottom, Height = Metrics.LineWidth, Tone = Tones.Line }
            : new Box { Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner, Tone = Tones.Sunk });
        Add(mark);
        row = Add(new Row { Anchor = Anchor.Fill, StretchesAcross = true, Padding = new(asTabs ? 0 : Metrics.SegmentsInset) });
    }

    /// <summary>With the index of the option that was chosen.</summary>
    public Action<int>? onSelectionChanged { get; set; }

    public bool IsInitialized() => activeToggles.Count > 0;

    public int GetActiveToggleSize() => activeToggles.Count;

    /// <summary>The caller gives them their texts and icons: see <see cref="KDRToggle.InitializeDynamicToggle"/>.</summary>
    public void PopulateDynamicTabs(int tabCount, int startingIndex) =>
        Populate([.. Enumerable.Range(0, tabCount).Select(index => $"TempName{index}")], startingIndex);

    /// <summary>Once in the life of the group, with at least two options.</summary>
    public void Populate(IReadOnlyList<string> options, int startingIndex)
    {
        if (IsInitialized())
        {
            KDRLogger.LogError("Trying to populate a KDRToggleGroup that has already been populated!");
            return;
        }
        if (options.Count < 2)
        {
            KDRLogger.LogError("Trying to populate a KDRToggleGroup with less than two options!");
            return;
        }
        foreach (string option in options)
            activeToggles.Add(row.Add(asTabs ? ToggleGroupOptions.Tab(option) : ToggleGroupOptions.Segment(option)));
        SetToggleActive(startingIndex);
        foreach (KDRToggle toggle in activeToggles) toggle.onToggleValueChanged = HandleToggleChanged;
    }

    /// <summary>Clamped to the options. Only a real change is reported.</summary>
    public void SetToggleActive(int index)
    {
        KDRToggle chosen = activeToggles[Math.Clamp(index, 0, activeToggles.Count - 1)];
        chosen.SetIsOn(true);
        Mark(chosen);
    }

    public KDRToggle? GetToggleAtIndex(int index)
    {
        if (index >= 0 && index < activeToggles.Count) return activeToggles[index];
        KDRLogger.LogErrorFormat("KDRToggleGroup - Unable to access toggle at index {0}", index);
        return null;
    }

    /// <summary>The chosen option takes no taps in any case.</summary>
    public void SetInteractable(bool interactable)
    {
        foreach (KDRToggle toggle in activeToggles) toggle.Interactable = interactable && !toggle.IsOn;
    }

    private void HandleToggleChanged(KDRToggle toggle, bool on)
    {
        if (!on) return;
        Mark(toggle);
        onSelectionChanged?.Invoke(activeToggles.IndexOf(toggle));
    }

    private void Mark(KDRToggle chosen)
    {
        foreach (KDRToggle toggle in activeToggles)
        {
            if (toggle != chosen) toggle.SetIsOn(false);
            toggle.Interactable = toggle != chosen;
        }
        mark.MoveTo(chosen);
    }
}
