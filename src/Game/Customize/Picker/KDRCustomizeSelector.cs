namespace Game.Customize;

/// <summary>The frame and the check mark around what is chosen. It is a child of that.</summary>
public sealed class KDRCustomizeSelector : Element
{
    private readonly Box border, disc;

    public KDRCustomizeSelector()
    {
        (Anchor, IgnoresLayout) = (Anchor.Fill, true);
        Children =
        [
            border = new Box
            {
                Anchor = Anchor.Fill, Inset = new(-2 * Metrics.PictureFrame), Radius = Metrics.PictureCorner + 2 * Metrics.PictureFrame,
                Tone = Tones.Clear, BorderWidth = Metrics.PictureFrame,
            },
            disc = new Box
            {
                Anchor = Anchor.BottomRight, AnchoredPosition = new(Metrics.PictureCheck / 3, -Metrics.PictureCheck / 3),
                Size = new(Metrics.CheckBox), Radius = Metrics.CheckBox,
                Children = [new Icon { Anchor = Anchor.Fill, Inset = new(Metrics.PictureFrame), Art = "icons/check", Tone = Tones.OnAccent }],
            },
        ];
        IsSpecial = false;
    }

    public bool IsSpecial { set => border.BorderTone = disc.Tone = value ? ButtonLook.Gold.Pressed : ButtonLook.Green.Normal; }
}
