using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Widgets;

public enum ImageMode
{
    /// <summary>Stretched over the element.</summary>
    Simple,

    /// <summary>Stretched, but the sprite's border parts keep their size.</summary>
    Sliced,

    /// <summary>Repeated in its own size, from the lower-left corner.</summary>
    Tiled,

    /// <summary>As simple, but only the part from <see cref="Image.FillFrom"/> up to <see cref="Image.FillAmount"/>.</summary>
    Filled,
}

public enum Side { Left, Bottom, Right, Top }

/// <summary>Shows a sprite; plain colour without one.</summary>
public class Image : Graphic
{
    private Sprite? sprite;
    private ImageMode mode;
    private Side fillFrom;
    private float fillAmount = 1;
    private bool keepsAspect;

    public Sprite? Sprite { get => sprite; set => Set(ref sprite, value, Change.Size); }

    public ImageMode Mode { get => mode; set => Set(ref mode, value, Change.Size); }

    public Side FillFrom { get => fillFrom; set => Set(ref fillFrom, value, Change.Look); }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount { get => fillAmount; set => Set(ref fillAmount, Math.Clamp(value, 0, 1), Change.Look); }

    /// <summary>Shows the whole sprite as large as it fits, in the middle of the element.</summary>
    public bool KeepsAspect { get => keepsAspect; set => Set(ref keepsAspect, value, Change.Look); }

    /// <summary>Where the sprite is drawn, in the element's coordinates.</summary>
    public Rect Shown => keepsAspect && sprite is not null ? Rect.Fit(SpriteSize) : Rect;

    private Vector2 SpriteSize => sprite is null ? Vector2.Zero : sprite.Area.Size / sprite.PixelsPerUnit;

    public void TakeSpriteSize() => Size = SpriteSize;

    /// <summary>The size set by hand, else that of the sprite where it is shown as it is.</summary>
    protected override Wish Measure(int axis)
    {
        Wish set = base.Measure(axis);
        return set.Preferred > 0 || mode != ImageMode.Simple ? set : new(SpriteSize[axis]);
    }

    protected override void Draw(Painter painter, Color color)
    {
        Rect area = painter.Pixels.Snap(Shown);
        if (mode == ImageMode.Filled) DrawFilled(painter, area, color);
        else if (sprite is null || sprite.Texture.Destroyed) painter.Quad(area, color);
        else if (mode == ImageMode.Sliced) painter.Sprite(area, sprite, color, 1 / sprite.PixelsPerUnit);
        else if (mode == ImageMode.Tiled) DrawTiled(painter, sprite, color);
        else painter.Quad(area, sprite.Texture, sprite.Coordinates, color);
    }

    private void DrawFilled(Painter painter, Rect area, Color color)
    {
        if (fillAmount > 0) painter.Quad(Cut(area), sprite?.Texture.OrNull(), Cut(sprite?.Coordinates ?? Rect.Unit), color);
    }

    private Rect Cut(Rect whole) => fillFrom switch
    {
        Side.Left => whole with { Width = whole.Width * fillAmount },
        Side.Bottom => whole with { Height = whole.Height * fillAmount },
        Side.Right => Rect.FromEdges(whole.Right - whole.Width * fillAmount, whole.Bottom, whole.Right, whole.Top),
        _ => Rect.FromEdges(whole.Left, whole.Top - whole.Height * fillAmount, whole.Right, whole.Top),
    };

    private void DrawTiled(Painter painter, Sprite tile, Color color)
    {
        Rect area = Rect, coordinates = tile.Coordinates;
        Vector2 size = SpriteSize;
        for (float y = area.Bottom; y < area.Top; y += size.Y)
            for (float x = area.Left; x < area.Right; x += size.X)
            {
                // the last ones at the right and at the top are cut off
                Vector2 shown = Vector2.Min(size, area.Max - new Vector2(x, y));
                painter.Quad(new(new(x, y), shown), tile.Texture, new(coordinates.Min, coordinates.Size * shown / size), color);
            }
    }
}
