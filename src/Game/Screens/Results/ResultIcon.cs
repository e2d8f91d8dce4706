/*
 * Shows on a round badge either a plain sign or the crown view, never both. Show picks the sign's
 * picture first, and whether there is one decides which of the two is switched on.
 */
namespace Game.Screens;

/// <summary>What the win has brought, on a golden disc at the panel's upper edge.</summary>
internal sealed class ResultIcon : Box
{
    private const float Disc = 200, Ring = 12, Art = 100;

    private readonly Icon sign;
    private readonly KDRResultsCrownView crownView;

    public ResultIcon()
    {
        IgnoresLayout = true;
        (Anchor, Pivot, Size, Radius) = (Anchor.Top, new(0.5f), new(Disc), Disc);
        this.Tone = ButtonLook.Gold.Normal;
        this.BorderTone = Tones.Surface;
        BorderWidth = Ring;
        sign = Add(new Icon { Art = "icons/star-full", Size = new(Art), Tone = ButtonLook.Gold.Text });
        crownView = Add(new KDRResultsCrownView { Size = new(Art), Active = false });
    }

    public void Show(KDRResultIcons icon)
    {
        // The four crown kinds have no picture here and get the empty name, which hands them to
        // the crown view below.
        sign.Art = icon switch
        {
            KDRResultIcons.Stars => "icons/star-full",
            KDRResultIcons.MultiplayerGameLost => "icons/person",
            KDRResultIcons.PuzzlePiece => "icons/puzzle",
            _ => "",
        };
        sign.Active = sign.Art.Length > 0;
        // A new kind without a case above would therefore appear as a crown.
        crownView.Active = !sign.Active;
        if (crownView.Active) crownView.LoadCrownForResultsType(icon);
    }
}
