namespace Game.UI;

/// <summary>A check box with its text; a tap on either of them counts.</summary>
public sealed class CheckBoxRow : Element
{
    private readonly Label label;

    public CheckBoxRow()
    {
        MinHeight = Metrics.QuietButtonHeight;
        TakesInput = true;
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Spacing = Metrics.IconGap,
            Children = [box = new CheckBox(), label = new Label { Style = Typography.RowValue, Tone = Tones.Text, Wraps = true }],
        });
        Clicked = () => box.IsOn = !box.IsOn;
    }

    public CheckBox box { get; }

    public string Text { get => label.Text; set => label.Text = value; }
}
