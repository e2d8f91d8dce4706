using System.Numerics;
using Engine.Drawing;
using Engine.Layout;

namespace Engine.Widgets;

/// <summary>Has its colour at its upper edge, and none at its lower one.</summary>
public class EdgeShade : Graphic
{
    protected override void Draw(Painter painter, Color color) => DrawStrip(painter, Rect, color, Rect.Top, Rect.Bottom);

    /// <summary>Across the rectangle: full colour at the height of the edge, none at the inner side.</summary>
    internal static void DrawStrip(Painter painter, Rect rect, Color color, float edge, float inner)
    {
        Color outside = color.Fade(painter.Opacity), inside = color.Fade(0);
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
