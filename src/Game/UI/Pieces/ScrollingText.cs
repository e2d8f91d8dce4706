namespace Game.UI;

/// <summary>A long text: as high as it needs as long as there is room, and scrolled beyond that.</summary>
public sealed class ScrollingText : ScrollView
{
    private const float LeastHeight = 300;

    private readonly Label label;

    public ScrollingText()
    {
        Content = new Column
        {
            Padding = new(0, 0, 2 * Metrics.ScrollBar, 0),
            Children = [label = new Label { Style = Typography.Body, Tone = Tones.Text, Wraps = true }],
        };
        Add(new ScrollFade { Tone = Tones.Surface });
        Add(new ThemedScrollBar());
    }

    public string Text { get => label.Text; set => label.Text = value; }

    protected override Wish Measure(int axis)
    {
        float wanted = Content!.WishOn(axis).Preferred;
        return axis == 0 ? new(0, wanted) : new(Math.Min(wanted, LeastHeight), wanted);
    }
}
