namespace Game.UI;

/// <summary>The top of a screen: its title in the middle, which makes room for the button at the right.</summary>
public sealed class ScreenHeader : Element
{
    public ScreenHeader()
    {
        (Anchor, Height) = (Anchor.FillTop, Metrics.ScreenHeaderHeight);
        titleLabel = Add(new Label { Anchor = Anchor.Fill, Style = Typography.ScreenTitle, Tone = Tones.Text, Align = Anchor.Centre });
        doneButton = Add(new KDRTMPButton
        {
            Anchor = Anchor.Right, AnchoredPosition = new(-Metrics.ScreenMargin, 0), Look = ButtonLook.Green,
            FitsWidth = true, Height = Metrics.QuietButtonHeight,
        });
        Add(new Box { Anchor = Anchor.FillBottom, Height = Metrics.LineWidth, Tone = Tones.Line });
    }

    public Label titleLabel { get; }

    public KDRTMPButton doneButton { get; }

    protected override void LateUpdate(float seconds) =>
        titleLabel.Margins = new(doneButton.Active ? doneButton.Width + 2 * Metrics.ScreenMargin : Metrics.ScreenMargin, 0);
}
