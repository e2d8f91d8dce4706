using Engine.Desktop;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;

namespace Engine.Tests.Pictures;

/// <summary>A game of 200 x 100 pixels whose picture is drawn for real and read back.</summary>
public abstract class PictureTest : IDisposable
{
    protected HeadlessGame Game { get; } = new(200, 100, display: new OffscreenGraphics());

    public void Dispose()
    {
        Game.Dispose();
        Assert.NoErrors(Game.Log.Errors);
    }

    /// <summary>The colour that is shown now, counted from the lower-left corner.</summary>
    protected (int R, int G, int B, int A) At(int x, int y)
    {
        Game.RunFrame();
        return At(Game.Stage.Painter.TakePicture(), x, y);
    }

    protected static (int R, int G, int B, int A) At(Texture picture, int x, int y)
    {
        ReadOnlySpan<byte> pixel = picture.Pixels.AsSpan((y * picture.Width + x) * 4, 4);
        return (pixel[0], pixel[1], pixel[2], pixel[3]);
    }

    protected static Camera TableCamera() => new() { LocalPosition = new(0, 0, -10) };

    /// <summary>100 x 100 around the middle of the window, unless another area is given.</summary>
    protected static MeshNode Quad(Color color, Rect? area = null, float z = 0, Texture? texture = null)
    {
        Rect rect = area ?? new(-50, -50, 100, 100);
        return new MeshNode
        {
            LocalPosition = new(0, 0, z),
            Material = new Material { Texture = texture },
            Mesh = new Mesh
            {
                Positions = [new(rect.Left, rect.Bottom, 0), new(rect.Left, rect.Top, 0), new(rect.Right, rect.Bottom, 0), new(rect.Right, rect.Top, 0)],
                Coordinates = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)],
                Colors = [color, color, color, color],
                Triangles = [0, 1, 2, 3, 2, 1],
            },
        };
    }

    protected sealed class Patch(Color color) : Element
    {
        protected override void Draw(Painter painter) => painter.Quad(Rect, color);
    }
}
