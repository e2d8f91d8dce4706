using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>A drawing, as large as fits into the element, and sharp at every size. White ones take the colour.</summary>
public class Icon : Graphic
{
    private readonly SteadyScale scale;
    private string art = "";

    public Icon() => scale = new(this);

    /// <summary>Such as "icons/undo"; nothing is drawn without one.</summary>
    public string Art { get => art; set => Set(ref art, value, Change.Size); }

    /// <summary>Below 1 for a blurred drawing: it is made in fewer pixels, and stretched.</summary>
    public float Sharpness { get; init; } = 1;

    private ArtLibrary Library => Stage.Shared<ArtLibrary>();

    protected override bool FitsContent(int axis) => base.FitsContent(axis) || !HasOwnSize(axis) && !Stretches(axis);

    protected override Wish Measure(int axis)
    {
        if (HasOwnSize(axis) || art.Length == 0 || Library.Find(art) is not { } drawing) return base.Measure(axis);
        return new(axis == 0 ? drawing.Width : drawing.Height);
    }

    protected override void Draw(Painter painter, Color color)
    {
        PixelGrid grid = painter.Pixels;
        if (art.Length == 0 || grid.Scale.X <= 0 || grid.Scale.Y <= 0 || Library.Find(art) is not { } drawing) return;
        float pixels = scale.For(grid.Scale.Y, Math.Max(Width, Height)) * Sharpness;
        if (!grid.IsUpright) pixels *= 2; // its pixels fall between the screen's, which would soften it
        Rect rect = Rect;
        float fit = Math.Min(rect.Width / drawing.Width, rect.Height / drawing.Height) * pixels;
        int width = (int)MathF.Round(drawing.Width * fit), height = (int)MathF.Round(drawing.Height * fit);
        if (width < 1 || height < 1 || Library.Get(art, width, height) is not { } sprite) return;

        Vector2 size = sprite.Area.Size / pixels, corner = rect.Centre - size / 2;
        if (SteadyScale.AreSame(pixels, grid.Scale.Y)) corner = grid.Snap(corner);
        painter.Quad(new(corner, size), sprite.Texture, sprite.Coordinates, color);
    }
}
