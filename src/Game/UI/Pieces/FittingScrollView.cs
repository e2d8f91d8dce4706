namespace Game.UI;

/// <summary>On a panel: as high as its content as long as there is room, and scrolled beyond that.</summary>
public class FittingScrollView : ScrollView
{
    private const float LeastHeight = 300;

    public FittingScrollView(Element content)
    {
        Content = content;
        Add(new ScrollFade { Tone = Tones.Surface });
        Add(new KDRFadingScrollbar { ShowsAtFirst = true, SecondsAtFirst = float.PositiveInfinity }); // a panel looks whole without it
    }

    protected override Wish Measure(int axis)
    {
        float wanted = Content!.WishOn(axis).Preferred;
        return axis == 0 ? new(0, wanted) : new(Math.Min(wanted, LeastHeight), wanted);
    }
}
