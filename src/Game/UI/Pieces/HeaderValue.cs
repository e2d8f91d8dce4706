namespace Game.UI;

/// <summary>A value of the game over the table, with its name before it. All figures are equally wide, so it only grows with
/// another one.</summary>
public sealed class HeaderValue : Row
{
    // brings the smaller letters down to the line of the larger ones
    private const float CaptionTop = 9;

    private readonly Label caption, value;

    public HeaderValue()
    {
        (Spacing, Align) = (Metrics.TextGap, Anchor.Centre);
        caption = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft, Margins = new(0, 0, 0, CaptionTop) });
        value = Add(new Label { Style = Typography.Value, Tone = Tones.OnFelt });
    }

    public string Caption { get => caption.Text; set => caption.Text = value; }

    public string Value { get => value.Text; set => this.value.Text = value; }
}
