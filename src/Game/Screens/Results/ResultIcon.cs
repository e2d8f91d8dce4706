namespace Game.Screens;

/// <summary>What the win has brought, on a golden disc at the panel's upper edge.</summary>
internal sealed class ResultIcon : Box
{
    private const float Disc = 200, Ring = 12, Art = 100;

    private readonly Icon stars;
    private readonly KDRResultsCrownView crownView;

    public ResultIcon()
    {
        IgnoresLayout = true;
        (Anchor, Pivot, Size, Radius) = (Anchor.Top, new(0.5f), new(Disc), Disc);
        this.Tone = ButtonLook.Gold.Normal;
        this.BorderTone = Tones.Surface;
        BorderWidth = Ring;
        stars = Add(new Icon { Art = "icons/star-full", Size = new(Art), Tone = ButtonLook.Gold.Text });
        crownView = Add(new KDRResultsCrownView { Size = new(Art), Active = false });
    }

    public void Show(KDRResultIcons icon)
    {
        stars.Active = icon == KDRResultIcons.Stars;
        crownView.Active = !stars.Active;
        if (crownView.Active) crownView.LoadCrownForResultsType(icon);
    }
}
