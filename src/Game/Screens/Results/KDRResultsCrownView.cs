namespace Game.Screens;

/// <summary>The crown of a daily challenge. It carries jewels when it was won on its own day, and finer ones after a perfect
/// game.</summary>
internal sealed class KDRResultsCrownView : Element
{
    private const float Jewel = 0.2f; // of the crown's size

    // the tips of the drawing, from its lower left corner
    private static readonly Vector2[] Tips = [new(0.14f, 0.69f), new(0.5f, 0.79f), new(0.86f, 0.69f)];

    private static readonly Tone OnTimeGem = ButtonLook.Red.Normal, PerfectGem = ButtonLook.Blue.Normal;

    private readonly Box[] allJewels;

    public KDRResultsCrownView()
    {
        Add(new Icon { Anchor = Anchor.Fill, Art = "icons/crown", Tone = ButtonLook.Gold.Text });
        Vector2 half = new(Jewel / 2);
        allJewels = [.. Tips.Select(tip =>
            Add(new Box { AnchorMin = tip - half, AnchorMax = tip + half, SizeDelta = Vector2.Zero, Radius = Metrics.Disc }))];
    }

    public void LoadCrownForResultsType(KDRResultIcons icon)
    {
        bool isPerfect = icon is KDRResultIcons.CrownPerfectLate or KDRResultIcons.CrownPerfectOnTime;
        foreach (Box jewel in allJewels)
        {
            jewel.Active = icon is KDRResultIcons.JeweledCrown or KDRResultIcons.CrownPerfectOnTime;
            jewel.Tone = isPerfect ? PerfectGem : OnTimeGem;
        }
        if (icon == KDRResultIcons.CrownPerfectLate) allJewels[1].Active = true; // a single one
    }
}
