using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>A texture stretched over the element; plain colour without one.</summary>
public class RawImage : Graphic
{
    private Texture? texture;
    private Rect part = Rect.Unit;

    public Texture? Texture { get => texture; set => Set(ref texture, value, Change.Look); }

    /// <summary>What is shown of the texture: the whole of it runs from 0 to 1.</summary>
    public Rect Part { get => part; set => Set(ref part, value, Change.Look); }

    protected override void Draw(Painter painter, Color color) => painter.Quad(painter.Pixels.Snap(Rect), texture.OrNull(), part, color);
}
