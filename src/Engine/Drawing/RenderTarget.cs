using System.Numerics;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>A texture that is drawn into. Its creator destroys it.</summary>
public sealed class RenderTarget(int width, int height, bool hasDepth = false) : Texture(width, height, false)
{
    private readonly DrawList list = new();

    public bool HasDepth => hasDepth;

    private static IGraphics Graphics => Stage.Current.Platform.Graphics;

    public void Clear(Color color)
    {
        list.Clear();
        list.Background = color;
        Graphics.Draw(list, this);
    }

    /// <summary>Draws a whole texture over what is there.</summary>
    /// <param name="area">In pixels, with the corner counted from the target's top-left one.</param>
    public void Draw(Texture picture, Rect area, Material? material = null)
    {
        Matrix4x4 view = Matrix4x4.CreateScale(2f / Width, -2f / Height, 0) * Matrix4x4.CreateTranslation(-1, 1, 0);
        uint white = Color.White.Packed;
        list.Clear();
        list.Background = null;
        Span<Vertex> corners = list.AddQuad(picture, material, null, view);
        corners[0] = new(new(area.Left, area.Top, 0), new(0, 0), white);
        corners[1] = new(new(area.Left, area.Bottom, 0), new(0, 1), white);
        corners[2] = new(new(area.Right, area.Top, 0), new(1, 0), white);
        corners[3] = new(new(area.Right, area.Bottom, 0), new(1, 1), white);
        Graphics.Draw(list, this);
    }

    /// <summary>All pixels as a new texture.</summary>
    public Texture Read() => new(Width, Height, Graphics.Read(this));
}
