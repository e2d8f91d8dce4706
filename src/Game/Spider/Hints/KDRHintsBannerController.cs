/*
 * Builds the strip once and hidden; SetHintText fills and places it, while SpiderHintManager
 * switches Active on and fades it in and out.
 */
using Game.UI;

namespace Game.Spider;

/// <summary>A strip with one line of text above the toolbar.</summary>
public sealed class KDRHintsBannerController : Element
{
    private const float ShareOfToolbar = 0.9f;

    private readonly Label hintLabel;

    public KDRHintsBannerController()
    {
        Anchor = Anchor.Bottom;
        Height = Metrics.ToastHeight;
        Active = false;
        Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.ToastCorner, Tone = Tones.ChromeSolid });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.IconGap,
            Children =
            [
                new Icon { Size = new(Metrics.Icon), Art = "icons/hint", Tone = Tones.Glow },
                hintLabel = new Label { Style = Typography.Body, Tone = Tones.OnFelt },
            ],
        });
    }

    public void SetHintText(string text)
    {
        hintLabel.Text = text;
        // The edges are read again for each text, so a changed toolbar counts from the next text
        // on. A toolbar 1000 wide gives a strip 900 wide.
        TableEdges edges = TableEdges.Current;
        Width = edges.ToolbarWidth * ShareOfToolbar;
        AnchoredPosition = new(0, edges.ToolbarHeight + Metrics.ToastAboveToolbar);
    }
}
