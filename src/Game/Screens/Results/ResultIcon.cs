namespace Game.Screens;

public enum KDRResultIcons
{
    Stars = 0,
}

/// <summary>What the win has brought, on a golden disc at the panel's upper edge.</summary>
internal sealed class ResultIcon : Box
{
    private const float Disc = 200, Ring = 12, Art = 100;

    private readonly Icon icon;

    public ResultIcon()
    {
        IgnoresLayout = true;
        (Anchor, Pivot, Size, Radius) = (Anchor.Top, new(0.5f), new(Disc), Disc);
        this.Tone = ButtonLook.Gold.Normal;
        this.BorderTone = Tones.Surface;
        BorderWidth = Ring;
        icon = Add(new Icon { Size = new(Art), Tone = ButtonLook.Gold.Text });
    }

    public void Show(KDRResultIcons result) => icon.Art = "icons/star-full";
}
