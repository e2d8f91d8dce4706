/*
 * Draws a border and a check disc over whatever element it is added to, filling that parent
 * without taking part in its layout. IsSpecial recolours both parts together.
 */
namespace Game.Customize;

/// <summary>The frame and the check mark around what is chosen. It is a child of that.</summary>
public sealed class KDRCustomizeSelector : Element
{
    private readonly Box border, disc;

    public KDRCustomizeSelector()
    {
        (Anchor, IgnoresLayout) = (Anchor.Fill, true);
        // The negative inset puts the frame outside the picture, and the radius grows by the same
        // amount, so both corners curve round the same centre.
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
                Size = new(Metrics.PictureCheck + 2 * Metrics.FocusRing), Radius = Metrics.PictureCheck, BorderTone = Tones.Surface, BorderWidth = Metrics.FocusRing,
                Children = [new Icon { Anchor = Anchor.Fill, Inset = new(2 * Metrics.FocusRing), Art = "icons/check", Tone = Tones.OnAccent }],
            },
        ];
        // Gives border and disc their first colour, so it has to follow the creation of both.
        IsSpecial = false;
    }

    public bool IsSpecial { set => border.BorderTone = disc.Tone = value ? ButtonLook.Gold.Pressed : ButtonLook.Green.Normal; }
}
