/*
 * Draws the label's laid-out text as quads from the atlas page. Draw asks Prepare for a mesh, then
 * places its quads from the top left corner inside the margins. Prepare keeps the mesh between
 * draws and builds it again only for another block or scale.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Text;

namespace Engine.Widgets;

public partial class Label
{
    private TextMesh? mesh;
    /// <summary>
    /// Setters that go through SetText drop the fitter, so the next Block is a new one and the mesh
    /// no longer matches.
    /// </summary>
    private TextBlock? meshBlock;
    private SteadyScale? steadyScale;

    protected override void Draw(Painter painter, Color color)
    {
        if (!visible || text.Length == 0) return;
        PixelGrid grid = painter.Pixels;
        if (grid.Scale.Y <= 0 || grid.Scale.X <= 0) return;
        Rect place = Inner;
        TextMesh ready = Prepare(painter, grid.Scale.Y, place.Size);

        var corner = new Vector2(place.Left, place.Top);
        // Quads are measured in the mesh's pixels: at 2 pixels per unit, one 10 wide covers 5
        // units.
        Vector2 unit = new(1 / ready.PixelsPerUnit);
        if (SteadyScale.AreSame(ready.PixelsPerUnit, grid.Scale.Y)) corner = grid.Snap(corner);
        Texture page = painter.Atlas.Page;
        for (int i = 0; i < ready.Quads.Count; i++)
        {
            TextQuad quad = ready.Quads[i];
            // A quad's own colour still fades with the label: alpha 0.5 under 0.5 gives 0.25.
            Color own = quad.Color is { } other ? other with { A = other.A * color.A } : color;
            painter.Quad(new(corner + quad.Area.Min * unit, quad.Area.Size * unit), page, quad.Coordinates, own);
        }
    }

    private TextMesh Prepare(Painter painter, float scale, Vector2 size)
    {
        TextBlock shown = Block;
        float wanted = (steadyScale ??= new(this)).For(scale, shown.LargestSize);
        if (mesh is not null && meshBlock == shown && mesh.IsFor(wanted)) return mesh;
        mesh ??= new(Stage.Shared<GlyphCache>(), Stage.Shared<ArtLibrary>(), painter);
        mesh.Build(shown, shownStyle, size, align, underlined, wanted);
        meshBlock = shown;
        return mesh;
    }
}
