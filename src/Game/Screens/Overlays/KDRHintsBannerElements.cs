namespace Game.Screens;

public sealed class KDRHintsBannerElements : KDRMultiLayoutElementBase
{
    public KDRHintsBannerElements() => Add(hintBanner = new Box
    {
        Anchor = Anchor.Bottom, FitsWidth = true, Height = Metrics.ToastHeight, TakesInput = true,
        Radius = Metrics.ToastCorner, Tone = Tones.ChromeSolid, Shadow = Shadows.Toast,
        Children =
        [
            new Row
            {
                Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.IconGap,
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
}
