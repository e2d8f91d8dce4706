/*
 * Tests how a Box is drawn, by reading single pixels of a finished frame. Show puts the elements
 * on a canvas, runs one frame and takes the picture, and At reads a colour from it, with rows
 * counted from the bottom. xUnit creates the class anew for each test, so the tests don't share a
 * game.
 */
using Engine.Desktop;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests.Art;

public sealed class BoxTests : IDisposable
{
    // half a pixel for each unit
    private readonly HeadlessGame game = new(1024, 1024, display: new OffscreenGraphics());

    public void Dispose() => game.Dispose();

    [Fact]
    public void Edges_are_sharp_corners_round_and_the_border_lies_inside()
    {
        // At half a pixel per unit the left edge falls on 100.35 and is expected at 100, so the
        // box fills columns 100 to 199 and rows 100 to 149. The border of 4 units is 2 pixels
        // wide, and the radius of 40 is 20.
        Texture picture = Show(new Box
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(200.7f, 200), Size = new(200, 100),
            Color = new(1, 0, 0), Radius = 40, BorderWidth = 4, BorderColor = new(0, 0, 1), RoundedCorners = Corners.Top,
        });
        Assert.Equal(0x000000u, At(picture, 99, 125));
        Assert.Equal(0x0000FFu, At(picture, 100, 125));
        Assert.Equal(0x0000FFu, At(picture, 101, 125));
        Assert.Equal(0xFF0000u, At(picture, 102, 125));
        Assert.Equal(0x0000FFu, At(picture, 199, 125));
        Assert.Equal(0x000000u, At(picture, 200, 125));
        Assert.Equal(0x0000FFu, At(picture, 100, 100)); // square below
        Assert.Equal(0x000000u, At(picture, 101, 148)); // round above
        Assert.Equal(0x000000u, At(picture, 198, 148));
        Assert.Equal(0xFF0000u, At(picture, 112, 138));
    }

    [Fact]
    public void A_shadow_is_soft_and_lies_below_its_box()
    {
        Texture picture = Show(new Image { Anchor = Anchor.Fill }, new Box
        {
            Size = new(400, 400), Color = new(0, 1, 0), Radius = 20, Shadow = new(40, 80, Color.Black),
        });
        // The box ends at row 412, so this goes down from the row just below it. Blue is 0 in
        // black and 255 in the white behind, so it must rise with the distance.
        uint[] below = [.. Enumerable.Range(0, 72).Select(i => At(picture, 512, 411 - i) & 0xFF)];
        Assert.InRange(below[0], 0u, 60u);
        Assert.InRange(below[71], 252u, 255u);
        Assert.Equal(below.Order(), below);
        Assert.Equal(255u, At(picture, 512, 650) & 0xFF); // none above the box
        Assert.Equal(0x00FF00u, At(picture, 512, 512));
    }

    private Texture Show(params Element[] elements)
    {
        game.Add(new Canvas { Children = elements });
        return game.RunFrame().Stage.Painter.TakePicture();
    }

    private static uint At(Texture picture, int x, int y)
    {
        ReadOnlySpan<byte> pixel = picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3);
        return (uint)(pixel[0] << 16 | pixel[1] << 8 | pixel[2]);
    }
}
