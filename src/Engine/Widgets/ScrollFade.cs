using System.Numerics;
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

    /// <summary>Full colour at the edge, none at the inner side; less of it where little is hidden.</summary>
    private void Strip(Painter painter, Color color, float hidden, float edge, float inner)
    {
        if (hidden <= 0.5f) return;
        Color outside = color.Fade(painter.Opacity * Math.Min(1, hidden / Length)), inside = color.Fade(0);
        Rect rect = Rect;
        Sprite white = painter.Atlas.White;
        Vector2 plain = white.Coordinates.Min;
        painter.Quad(
            [
                new(new(rect.Left, edge, 0), plain, outside.Packed), new(new(rect.Left, inner, 0), plain, inside.Packed),
                new(new(rect.Right, edge, 0), plain, outside.Packed), new(new(rect.Right, inner, 0), plain, inside.Packed),
            ],
            white.Texture);
    }
}
