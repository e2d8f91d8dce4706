namespace Game.UI;

/// <summary>A sheet of paper over the dimmed table: what lies on it stands in one column.</summary>
public class Panel : TextColumn
{
    public Panel()
    {
        BestWidth = Metrics.MenuWidth;
        Padding = new(Metrics.PanelPadding);
        Spacing = Metrics.RowGap;
        TakesInput = true;
        Add(new Box
        {
            Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.PanelCorner, Shadow = Shadows.Panel, Tone = Tones.Surface,
        });
    }
}
