using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Text;

namespace Engine.Widgets;

// letters are drawn at the size of the screen's pixels, but not at every size that an animation passes through
public partial class Label
{
    private const float LeastScale = 0.6f, MostScale = 1.6f;

    private TextMesh? mesh;
    private TextBlock? meshBlock;
    private float scaleBefore;
    private Action? drawAgain;

    /// <summary>Frees what was prepared for drawing; it is made again when it shows.</summary>
    public void DropMesh() => mesh = null;

    protected override void Draw(Painter painter, Color color)
    {
        if (!visible || text.Length == 0) return;
        PixelGrid grid = painter.Pixels;
        if (grid.Scale.Y <= 0 || grid.Scale.X <= 0) return;
        Rect place = Inner;
        TextMesh ready = Prepare(painter, grid.Scale.Y, place.Size);

        var corner = new Vector2(place.Left, place.Top);
        Vector2 unit = new(1 / ready.PixelsPerUnit);
        if (AreSame(ready.PixelsPerUnit, grid.Scale.Y)) corner = grid.Snap(corner);
        Texture page = painter.Atlas.Page;
        for (int i = 0; i < ready.Quads.Count; i++)
        {
            TextQuad quad = ready.Quads[i];
            Color own = quad.Color is { } other ? other with { A = other.A * color.A } : color;
            painter.Quad(new(corner + quad.Area.Min * unit, quad.Area.Size * unit), page, quad.Coordinates, own);
        }
    }

    private TextMesh Prepare(Painter painter, float scale, Vector2 size)
    {
        TextBlock shown = Block;
        float wanted = SettledScale(scale);
        if (mesh is not null && meshBlock == shown && mesh.IsFor(wanted)) return mesh;
        mesh ??= new(Stage.Shared<GlyphCache>(), painter);
        mesh.Build(shown, shownStyle, size, align, underlined, wanted);
        meshBlock = shown;
        return mesh;
    }

    /// <summary>While the scale changes from picture to picture, the letters stay as they were drawn and are only stretched.</summary>
    private float SettledScale(float scale)
    {
        float before = scaleBefore, drawn = mesh?.PixelsPerUnit ?? FindAbove<Canvas>()?.PixelsPerUnit ?? scale;
        scaleBefore = scale;
        if (AreSame(scale, drawn)) return drawn;
        if (AreSame(scale, before)) return scale;
        Stage.Post(drawAgain ??= () => Stage.Mark()); // the next picture shows whether it has come to rest
        return scale / drawn is >= LeastScale and <= MostScale ? drawn : scale;
    }

    private static bool AreSame(float scale, float other) => Math.Abs(scale - other) < 1e-4f * other;
}
