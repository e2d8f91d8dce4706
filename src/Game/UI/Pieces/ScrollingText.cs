namespace Game.UI;

/// <summary>A long text on a panel.</summary>
public sealed class ScrollingText : FittingScrollView
{
    private readonly Label label;

    public ScrollingText() : base(new Column { Padding = new(0, 0, 2 * Metrics.ScrollBar, 0) }) =>
        label = Content!.Add(new Label { Style = Typography.Body, Tone = Tones.Text, Wraps = true });

    public string Text { get => label.Text; set => label.Text = value; }
}
