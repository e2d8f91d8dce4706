/*
 * Lays a star and a centred, wrapping label in one row over a gold field; the two properties write
 * straight to those elements, so the layout is built once and only its content changes.
 */
namespace Game.UI;

/// <summary>Good news on a panel: a record, a reward.</summary>
public sealed class GoldBand : Box
{
    private readonly Icon icon;
    private readonly Label label;

    public GoldBand()
    {
        (MinHeight, Radius) = (Metrics.QuietButtonHeight, Metrics.ButtonCorner);
        this.Tone = Tones.GoldField;
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, Metrics.RowInset), Spacing = Metrics.IconGap,
            Children =
            [
                icon = new Icon { Art = "icons/star-full", Size = new(Metrics.ArrowIcon), Tone = Tones.GoldText },
                label = new Label { Style = Typography.StatValue, Tone = Tones.GoldText, Align = Anchor.Centre, Wraps = true },
            ],
        });
    }

    /// <summary>
    /// Replaces the star from the constructor, which stays if no art is set.
    /// </summary>
    public string Art { set => icon.Art = value; }

    public string Text { get => label.Text; set => label.Text = value; }
}
