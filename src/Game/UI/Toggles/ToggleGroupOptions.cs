namespace Game.UI;

/// <summary>How the options of a <see cref="KDRToggleGroup"/> look.</summary>
internal static class ToggleGroupOptions
{
    public static KDRToggle Segment(string text)
    {
        Label label = new() { Text = text, Style = Typography.SectionTitle, Align = Anchor.Centre, Anchor = Anchor.Fill, Margins = new(Metrics.SegmentPadding, 0) };
        return new()
        {
            MinWidth = Metrics.SegmentMinWidth, FlexibleWidth = 1, label = label, Children = [label],
            colorTargets = [new(label, on: Tones.OnAccent, off: Tones.TextSoft)],
        };
    }

    /// <summary>Tabs share the width evenly, so that nothing moves when the chosen one turns bold.</summary>
    public static KDRToggle Tab(string text)
    {
        Label label = new() { Text = text, Style = Typography.Tab, Align = Anchor.Centre, Anchor = Anchor.Fill, Margins = new(Metrics.IconGap, 0) };
        return new TabOption
        {
            PreferredWidth = 0, FlexibleWidth = 1, label = label, Children = [label],
            colorTargets = [new(label, on: Tones.Text, off: Tones.TextSoft)],
        };
    }

    private sealed class TabOption : KDRToggle
    {
        protected override void ShowValue(bool on)
        {
            base.ShowValue(on);
            if (label is not null) label.Style = on ? Typography.TabChosen : Typography.Tab;
        }
    }
}
