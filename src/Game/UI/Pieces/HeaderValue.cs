namespace Game.UI;

/// <summary>A value of the game over the table, with its name before it.</summary>
public sealed class HeaderValue : Row
{
    private readonly Label caption, value;

    public HeaderValue()
    {
        (Spacing, Align) = (Metrics.TextGap, Anchor.Left);
        caption = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft });
        value = Add(new Label { Style = Typography.Value, Tone = Tones.OnFelt });
    }

    public string Caption { get => caption.Text; set => caption.Text = value; }

    public string Value { get => value.Text; set => this.value.Text = value; }
}
