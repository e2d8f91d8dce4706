using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing.Art;

[Flags]
public enum Corners { None = 0, BottomLeft = 1, BottomRight = 2, TopLeft = 4, TopRight = 8, Bottom = 3, Top = 12, Left = 5, Right = 10, All = 15 }

/// <summary>Draws rounded rectangles, frames and soft shadows of any size. Areas are in the coordinates of the node that
/// draws; corners are made for the given pixels per unit.</summary>
public sealed class Shapes
{
    private readonly AtlasCache<CornerShape, CornerPicture> corners;

    public Shapes()
    {
        var atlas = Stage.Current.Shared<Atlas>();
        corners = new(atlas, shape => shape.Draw(atlas));
    }

    public void Fill(Painter painter, Rect area, float radius, Color color, float pixels, Corners rounded = Corners.All) =>
        Draw(painter, area, CornerShape.Filled(Fitting(area, radius) * pixels), color, pixels, rounded);

    /// <summary>A line along the inner side of the edge.</summary>
    public void Frame(Painter painter, Rect area, float radius, float width, Color color, float pixels, Corners rounded = Corners.All) =>
        Draw(painter, area, CornerShape.Framed(Fitting(area, radius) * pixels, LineWidth(width, pixels) * pixels), color, pixels, rounded);

    /// <param name="blur">Half of it lies outside the area.</param>
    public void Shadow(Painter painter, Rect area, float radius, float blur, Color color, float pixels) =>
        Draw(painter, area, CornerShape.Blurred(Fitting(area, radius) * pixels, blur * pixels), color, pixels, Corners.All);

    /// <summary>Lines are whole pixels wide, at least one.</summary>
    public static float LineWidth(float width, float pixels) => Math.Max(1, MathF.Round(width * pixels)) / pixels;

    private static float Fitting(Rect area, float radius) => Math.Min(radius, Math.Min(area.Width, area.Height) / 2);

    /// <summary>Four mirrored corners, and between them their innermost row and column stretched.</summary>
    private void Draw(Painter painter, Rect area, in CornerShape shape, Color color, float pixels, Corners rounded)
    {
        if (color.A <= 0 || area.Width <= 0 || area.Height <= 0) return;
        CornerPicture round = corners.Get(shape), square = rounded == Corners.All ? round : corners.Get(shape with { IsSquare = true });
        Rect outer = area.Grow(round.Outside / pixels);
        float width = Math.Min(round.Size / pixels, outer.Width / 2), height = Math.Min(round.Size / pixels, outer.Height / 2);
        ReadOnlySpan<float> x = [outer.Left, outer.Left + width, outer.Right - width, outer.Right];
        ReadOnlySpan<float> y = [outer.Bottom, outer.Bottom + height, outer.Top - height, outer.Top];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                if (x[column] >= x[column + 1] || y[row] >= y[row + 1] || shape.Line > 0 && row == 1 && column == 1) continue;
                var corner = (Corners)(1 << (row / 2 * 2 + column / 2));
                CornerPicture picture = (rounded & corner) != 0 ? round : square;
                painter.Quad(Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]), picture.Sprite.Texture,
                    picture.Part(column, row, width * pixels, height * pixels), color);
            }
    }
}
