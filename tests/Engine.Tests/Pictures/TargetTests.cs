/*
 * Checks drawing into render targets and reading pictures back at another scale. The tests fill a
 * target by a direct copy or through a camera, then read it or show it on a quad in the window.
 * Targets are made by the tests, which destroy them at the end.
 */
using Engine.Drawing;
using Engine.Layout;

namespace Engine.Tests.Pictures;

/// <summary>Drawing into textures.</summary>
public sealed class TargetTests : PictureTest
{
    /// <summary>
    /// Rows start at the bottom, so the green pixel with alpha 51 comes first.
    /// </summary>
    private static readonly byte[] RedAboveFaintGreen = [0, 255, 0, 51, 255, 0, 0, 255];

    [Fact]
    public void Pictures_are_copied_into_rectangles_from_the_top_left()
    {
        var picture = new Texture(1, 2, RedAboveFaintGreen);
        var target = new RenderTarget(8, 8);
        target.Clear(Color.Clear);
        target.Draw(picture, new(3, 1, 1, 2), new Material { Shader = "atlas copy", Blends = false });
        Texture read = target.Read();
        // The rectangle starts one row below the top of 8, so red lands at y = 8 - 1 - 1 = 6.
        // Without blending the faint green keeps its alpha of 51.
        Assert.Equal((255, 0, 0, 255), At(read, 3, 6));
        Assert.Equal((0, 255, 0, 51), At(read, 3, 5));
        Assert.Equal((0, 0, 0, 0), At(read, 2, 6));
        Assert.Equal((0, 0, 0, 0), At(read, 3, 4));
        target.Destroy();
    }

    [Fact]
    public void What_was_drawn_into_a_target_looks_the_same_when_the_target_is_drawn()
    {
        Game.Add(TableCamera());
        MeshNode below = Game.Add(Quad(new(0, 0, 1), z: 9)), glass = Game.Add(Quad(new(1, 0, 0, 0.4f)));
        var direct = At(100, 50);

        var target = new RenderTarget(200, 100);
        glass.Layer = 5;
        Camera aside = Game.Add(new Camera { LocalPosition = new(0, 0, -10), Layers = 1 << 5 });
        aside.DrawInto(target);
        // Otherwise this camera would go on drawing; the next line needs the glass gone from the
        // window.
        aside.Active = false;
        Assert.Equal((0, 0, 255, 255), At(100, 50));

        Game.Add(Quad(Color.White, new(-100, -50, 200, 100), texture: target));
        Assert.Equal(direct, At(100, 50));
        Assert.Equal((0, 0, 0, 255), At(40, 50));
        target.Destroy();
    }

    [Fact]
    public void A_picture_of_the_window_can_be_twice_as_large()
    {
        Game.Add(new Canvas { Children = [new Element { Anchor = Anchor.Left, Size = new(2048), Clips = true, Children = [new Patch(Color.White) { Size = new(9000) }] }] });
        Texture picture = Game.RunFrame().Stage.Painter.TakePicture(scale: 2);
        Assert.Equal((400, 200), (picture.Width, picture.Height));
        // The 2048 units are the window's height, 100 pixels, or 200 at double scale. The clipping
        // edge must double too, so 199 is white and 200 black.
        Assert.Equal((255, 255, 255, 255), At(picture, 199, 199));
        Assert.Equal((0, 0, 0, 255), At(picture, 200, 199));
    }
}
