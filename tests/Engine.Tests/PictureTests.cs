/*
 * Draws one red box with offscreen graphics in a window of 200 by 100 pixels, takes the picture
 * from the stage's painter and compares single pixels.
 */
using Engine.Desktop;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Tests;

/// <summary>Draws real pictures and reads them back.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly HeadlessGame game = new(200, 100, display: new OffscreenGraphics());

    public void Dispose() => game.Dispose();

    [Fact]
    public void Pure_red_is_drawn_and_read_back_as_pure_red()
    {
        game.Add(new Camera { LocalPosition = new(0, 0, -10) });
        game.Add(new Box(new(-50, 0, 50, 20), new(1, 0, 0)));
        Texture picture = game.RunFrame().Stage.Painter.TakePicture();
        Assert.Equal((200, 100), (picture.Width, picture.Height));
        // The world's origin lies at pixel (100, 50), so the box covers 50 to 99 across and 50 to
        // 69 up. Two pixels are read inside it, and two just beyond its right and lower edges.
        Assert.Equal((255, 0, 0, 255), At(picture, 51, 51));
        Assert.Equal((255, 0, 0, 255), At(picture, 99, 69));
        Assert.Equal((0, 0, 0, 255), At(picture, 101, 51));
        Assert.Equal((0, 0, 0, 255), At(picture, 51, 49));
    }

    /// <summary>Counted from the lower-left corner.</summary>
    private static (int R, int G, int B, int A) At(Texture picture, int x, int y)
    {
        // Four bytes a pixel, rows from the bottom up: (51, 51) starts at (51 * 200 + 51) * 4 =
        // 41004.
        int place = (y * picture.Width + x) * 4;
        byte[] pixels = picture.Pixels!;
        return (pixels[place], pixels[place + 1], pixels[place + 2], pixels[place + 3]);
    }

    private sealed class Box(Rect area, Color color) : Node
    {
        protected override void Draw(Painter painter) => painter.Quad(area, color);
    }
}
