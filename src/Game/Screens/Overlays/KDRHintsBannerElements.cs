/*
 * Builds the banner for one layout: a rounded box at the bottom edge, holding a row with an icon
 * and a label. The controller writes the text into the label and then calls FitToText, which
 * measures the row and sets the width of the box.
 */
namespace Game.Screens;

public sealed class KDRHintsBannerElements : KDRMultiLayoutElementBase
{
    /// <summary>
    /// Kept because FitToText measures the whole row, not the label alone.
    /// </summary>
    private readonly Row row;

    public KDRHintsBannerElements() => Add(hintBanner = new Box
    {
        Anchor = Anchor.Bottom, Height = Metrics.ToastHeight,
        Radius = Metrics.ToastCorner, Tone = Tones.ChromeSolid, Shadow = Shadows.Toast,
        Children =
        [
            row = new Row
            {
                Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.IconGap,
                Children =
                [
                    new Icon { Size = new(Metrics.Icon), Art = "icons/hint", Tone = Tones.Glow },
                    hintLabel = new Label { Style = Typography.Body, Tone = Tones.OnFelt },
                ],
            },
        ],
    });

    public Box hintBanner { get; }
    public Label hintLabel { get; }

    /// <summary>As wide as the text, where there is room for it.</summary>
    public void FitToText(float mostWidth) => hintBanner.Width = Math.Min(row.WishOn(0).Preferred, mostWidth);
}
