/*
 * Builds the two kinds of option, segments and tabs, as toggles whose text changes its style and
 * tone with the value. Both return an Option, which swaps the style in ShowValue, while the tones
 * come from the colour targets that KDRToggle applies.
 */
namespace Game.UI;

/// <summary>How the options of a <see cref="KDRToggleGroup"/> look.</summary>
internal static class ToggleGroupOptions
{
    public static KDRToggle Segment(string text)
    {
        var option = new Option(Typography.SectionTitle, Typography.Segment)
        {
            label = Text(text, Typography.SectionTitle, Metrics.SegmentPadding), FlexibleWidth = 1,
        };
        option.Add(option.label);
        // Measured while the label is in the chosen style and already a child of the option.
        // Setting the plain style first would make the segment too narrow once it is chosen.
        option.MinWidth = Math.Max(Metrics.SegmentMinWidth, option.WishOn(0).Preferred); // keeps its width when it isn't bold
        option.label.Style = Typography.Segment;
        // The group makes the chosen option non-interactable, so its tone must hold for that state
        // too; this constructor uses the same pair for both.
        option.colorTargets = [new(option.label, on: Tones.OnAccent, off: Tones.TextSoft)];
        return option;
    }

    /// <summary>Tabs share the width evenly.</summary>
    public static KDRToggle Tab(string text)
    {
        var option = new Option(Typography.TabChosen, Typography.Tab)
        {
            label = new Label { Text = text, Style = Typography.Tab, Align = Anchor.Centre },
            targetIcon = new Icon { Size = new(Metrics.Icon), Active = false },
            PreferredWidth = 0, FlexibleWidth = 1,
        };
        option.Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.IconGap, 0), Spacing = Metrics.IconGap,
            Children = [option.targetIcon, option.label],
        });
        // The icon stays inactive until both icon names are set, when UpdateColorTargets gives it
        // its art and activates it.
        option.colorTargets = [new(option.label, on: Tones.Text, off: Tones.TextSoft), new(option.targetIcon, on: Tones.Text, off: Tones.TextSoft)];
        return option;
    }

    private static Label Text(string text, TextStyle style, float margin) =>
        new() { Text = text, Style = style, Align = Anchor.Centre, Anchor = Anchor.Fill, Margins = new(margin, 0) };

    private sealed class Option(TextStyle chosen, TextStyle other) : KDRToggle
    {
        protected override void ShowValue(bool on)
        {
            base.ShowValue(on);
            if (label is not null) label.Style = on ? chosen : other;
        }
    }
}
