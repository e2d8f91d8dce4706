/*
 * Uses the row's children as the dots: Show first adds or removes boxes at the end until their
 * number fits, then sets width and tone of each.
 */
namespace Game.UI;

/// <summary>One dot for each page; that of the shown page is long.</summary>
public sealed class PageDots : Row
{
    private const float Dot = 18, Long = 48;

    public PageDots() => (Spacing, Align, PreferredHeight) = (Dot, Anchor.Centre, Dot);

    public void Show(int page, int count)
    {
        while (Children.Count > count) Children[^1].DestroyNow();
        while (Children.Count < count) Add(new Box { Size = new(Dot), Radius = Dot });
        // For page 1 of 3 the widths become 18, 48, 18.
        for (int i = 0; i < count; i++)
        {
            var dot = (Box)Children[i];
            dot.Width = i == page ? Long : Dot;
            dot.Tone = i == page ? Tones.AccentText : Tones.TextSoft.Fade(0.5f);
        }
    }
}
