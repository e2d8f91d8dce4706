using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Widgets;

/// <param name="Down">How far the shadow lies below the box.</param>
public readonly record struct Shadow(float Down, float Blur, Color Color);

/// <summary>A rectangle, round at its corners if wanted, with a border and a shadow. Its edges lie on whole pixels.</summary>
public class Box : Graphic
{
    private readonly SteadyScale scale;
    private float radius, borderWidth;
    private Color borderColor = Color.Black;
    private Corners roundedCorners = Corners.All;
    private Shadow shadow;

    public Box() => scale = new(this);

    /// <summary>More than half the height gives round ends.</summary>
    public float Radius { get => radius; set => Set(ref radius, value, Change.Look); }

    public Corners RoundedCorners { get => roundedCorners; set => Set(ref roundedCorners, value, Change.Look); }

    /// <summary>Inside the edge; at least one pixel unless it is 0.</summary>
    public float BorderWidth { get => borderWidth; set => Set(ref borderWidth, value, Change.Look); }

    public Color BorderColor { get => borderColor; set => Set(ref borderColor, value, Change.Look); }

    public Shadow Shadow { get => shadow; set => Set(ref shadow, value, Change.Look); }

    protected override void Draw(Painter painter, Color color)
    {
        PixelGrid grid = painter.Pixels;
        if (grid.Scale.X <= 0 || grid.Scale.Y <= 0) return;
        float pixels = scale.For(grid.Scale.Y, Math.Min(radius, Math.Min(Width, Height) / 2) + shadow.Blur);
        Rect area = SteadyScale.AreSame(pixels, grid.Scale.Y) ? grid.Snap(Rect) : Rect;
        Shapes shapes = Stage.Shared<Shapes>();
        if (shadow.Color.A > 0)
            shapes.Shadow(painter, area with { Y = area.Y - shadow.Down }, radius, shadow.Blur, shadow.Color.Fade(color.A), pixels);
        if (borderWidth > 0 && color.A * borderColor.A * painter.Opacity >= 1)
        {
            // inside a filled border, since under a line the fill would shine through at the corners
            shapes.Fill(painter, area, radius, borderColor, pixels, roundedCorners);
            float line = Shapes.LineWidth(borderWidth, pixels);
            shapes.Fill(painter, area.Grow(-line), Math.Max(0, radius - line), color, pixels, roundedCorners);
            return;
        }
        shapes.Fill(painter, area, radius, color, pixels, roundedCorners);
        if (borderWidth > 0) shapes.Frame(painter, area, radius, borderWidth, borderColor, pixels, roundedCorners);
    }
}
