namespace Game.UI;

/// <summary>A value of the game over the table, with its name before it, in the middle of a place of fixed width.</summary>
public sealed class HeaderValue : Row
{
    // while the figures have room, nothing moves when another one comes
    private const float ThreeFigures = 88, FourFiguresWithMark = 130;

    // brings the smaller letters down to the line of the larger ones
    private const float CaptionTop = 9;

    private readonly Label caption, value;

    public HeaderValue()
    {
        (Spacing, Align) = (Metrics.TextGap, Anchor.Centre);
        caption = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft, Margins = new(0, 0, 0, CaptionTop) });
        value = Add(new Label { Style = Typography.Value, Tone = Tones.OnFelt, MinWidth = ThreeFigures });
    }

    /// <summary>Values such as "1,020" or "10:00" come in most games.</summary>
    public bool HasFourFigures { init => this.value.MinWidth = value ? FourFiguresWithMark : ThreeFigures; }

    public string Caption { get => caption.Text; set => caption.Text = value; }

    public string Value { get => value.Text; set => this.value.Text = value; }

    /// <summary>Wider where texts are enlarged.</summary>
    protected override Wish Measure(int axis) =>
        axis == 0 ? new(Metrics.HeaderValueWidth * Stage.Shared<Fonts>().Enlargement) : base.Measure(axis);
}
