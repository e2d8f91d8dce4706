namespace Game.UI;

/// <summary>A value of the game over the table, with its name before it. The name ends and the value begins at a fixed
/// place, so that nothing moves while the value grows.</summary>
public sealed class HeaderValue : Row
{
    private readonly Label caption, value;

    public HeaderValue()
    {
        (PreferredWidth, FlexibleWidth) = (Metrics.HeaderValueWidth, 0);
        (Spacing, Align) = (Metrics.TextGap, Anchor.Left);
        caption = Add(new Label
        {
            Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft, Align = Anchor.Right, PreferredWidth = 0, FlexibleWidth = 1,
        });
        value = Add(new Label { Style = Typography.Value, Tone = Tones.OnFelt, PreferredWidth = 0, FlexibleWidth = 1 });
    }

    public string Caption { get => caption.Text; set => caption.Text = value; }

    public string Value { get => value.Text; set => this.value.Text = value; }
}
