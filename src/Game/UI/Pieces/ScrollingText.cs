/*
 * Puts a wrapping label into a padded column, the content that the base class measures and
 * scrolls; the padding keeps the text off the scrollbar.
 */
namespace Game.UI;

/// <summary>A long text on a panel.</summary>
public sealed class ScrollingText : FittingScrollView
{
    public ScrollingText() : base(new Column { Padding = new(0, 0, Metrics.ScrollBar * 2 + Metrics.TextFromScrollBar, 0) }) =>
        Label = Content!.Add(new Label { Style = Typography.Body, Tone = Tones.Text, Wraps = true });

    public Label Label { get; }

    public string Text { get => Label.Text; set => Label.Text = value; }
}
