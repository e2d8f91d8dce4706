namespace Game.UI;

/// <summary>A large number with its meaning below.</summary>
public sealed class ValueCard : Box
{
    private readonly Label value, caption;

    public ValueCard()
    {
        (Radius, BorderWidth, FlexibleWidth, PreferredWidth) = (Metrics.GroupCorner, Metrics.LineWidth, 1, 0);
        this.Tone = Tones.Raised;
        this.BorderTone = Tones.Line;
        Add(new Column
        {
            Anchor = Anchor.Fill, Padding = new(Metrics.IconGap, Metrics.RowGap),
            Children =
            [
                value = new Label { Style = Typography.BigValue, Tone = Tones.Text, Align = Anchor.Centre },
                caption = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre },
            ],
        });
    }

    public string Value { get => value.Text; set => this.value.Text = value; }

    public string Caption { get => caption.Text; set => caption.Text = value; }
}
