namespace Game.UI;

/// <summary>On a panel: as high as its content as long as there is room, and scrolled beyond that.</summary>
public class FittingScrollView : ScrollView
{
    private const float LeastHeight = 300;

    /// <param name="barStays">A panel looks whole without its bar, so it is seen until the content is moved.</param>
    public FittingScrollView(Element content, bool barStays = true)
    {
        Content = content;
        Add(new ScrollFade { Tone = Tones.Surface });
        Add(new KDRFadingScrollbar { ShowsAtFirst = barStays, SecondsAtFirst = float.PositiveInfinity });
    }

    protected override Wish Measure(int axis)
    {
        float wanted = Content!.WishOn(axis).Preferred;
        return axis == 0 ? new(0, wanted) : new(Math.Min(wanted, LeastHeight), wanted);
    }
}
