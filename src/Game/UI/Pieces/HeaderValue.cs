namespace Game.UI;

/// <summary>A value of the game over the table, with its name before it, in the middle of a place of fixed width.</summary>
public sealed class HeaderValue : Row
{
    // room for three figures: with fewer of them nothing moves when another one comes
    private const float LeastValueWidth = 88;

    private readonly Label caption, value;

    public HeaderValue()
    {
        (PreferredWidth, Spacing, Align) = (Metrics.HeaderValueWidth, Metrics.TextGap, Anchor.Centre);
        caption = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft });
        value = Add(new Label { Style = Typography.Value, Tone = Tones.OnFelt, MinWidth = LeastValueWidth });
    }

    public string Caption { get => caption.Text; set => caption.Text = value; }

    public string Value { get => value.Text; set => this.value.Text = value; }
}
