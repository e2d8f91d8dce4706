using Engine.Drawing;
using Engine.Layout;

namespace Engine.Widgets;

/// <summary>Lets the content of the <see cref="ScrollView"/> around it fade out where it goes on beyond the edge.
/// Its colour is that of the ground behind the content.</summary>
public class ScrollFade : Graphic
{
    private ScrollView? view;

    public ScrollFade() => Anchor = Anchor.Fill;

    public float Length { get; set; } = 48;

    protected override void Enabled() => view = Parent?.FindAbove<ScrollView>();

    protected override void Draw(Painter painter, Color color)
    {
        if (view is null) return;
        Rect rect = Rect;
        float above = view.Offset.Y, below = view.Hidden.Y - above;
        Strip(painter, color, above, rect.Top, rect.Top - Length);
        Strip(painter, color, below, rect.Bottom, rect.Bottom + Length);
    }

    /// <summary>Less of the colour where little is hidden.</summary>
    private void Strip(Painter painter, Color color, float hidden, float edge, float inner)
    {
        if (hidden > 0.5f) EdgeShade.DrawStrip(painter, Rect, color.Fade(Math.Min(1, hidden / Length)), edge, inner);
    }
}
