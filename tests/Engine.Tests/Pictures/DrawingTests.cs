/*
 * Builds small scenes of quads and canvases, then reads single pixels of the finished picture
 * through the base class. The tests never run a frame themselves: they change something and ask At
 * or Middle again, and the answer must already show the change. Pixels count from the lower-left
 * corner, and a canvas has 2048 units for the 100 pixels of the window's height.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Widgets;

namespace Engine.Tests.Pictures;

/// <summary>Colours, order, clipping and blending, as they reach the window.</summary>
public sealed class DrawingTests : PictureTest
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Fact]
    public void Pure_red_is_drawn_and_read_back_as_pure_red()
    {
        Game.Add(TableCamera());
        Game.Add(Quad(Red, new(-50, 0, 50, 20)));
        Assert.Equal((255, 0, 0, 255), At(51, 51));
        Assert.Equal((255, 0, 0, 255), At(99, 69));
        Assert.Equal((0, 0, 0, 255), At(101, 51));
        Assert.Equal((0, 0, 0, 255), At(51, 49));
    }

    [Fact]
    public void Whole_places_lie_between_pixels_in_windows_of_any_size()
    {
        Camera camera = Game.Add(TableCamera());
        Game.Add(Quad(Red, new(-50, 0, 50, 20)));
        // Half of 203 by 101 is 101.5 by 50.5. The origin must go to the whole pixel (101, 50), or
        // the edges of the box would fall within pixels and blur.
        Game.Resize(203, 101);
        Assert.Equal((0, 0, 0, 255), At(50, 55));
        Assert.Equal((255, 0, 0, 255), At(51, 50));
        Assert.Equal((255, 0, 0, 255), At(100, 69));
        Assert.Equal((0, 0, 0, 255), At(101, 55));
        Assert.True(Vector3.Distance(new(51, 50, 10), camera.WorldToScreen(new(-50, 0, 0))) < 0.001f);
        Assert.True(Vector3.Distance(new(-50, 0, 0), camera.ScreenToWorld(new(51, 50, 10))) < 0.001f);
    }

    [Fact]
    public void Near_things_cover_far_ones_and_draw_order_and_tie_decide_first()
    {
        // The nearer quad is added first, so it can only win by its depth, even with a difference
        // as small as 0.05.
        var near = Quad(Red, z: 3 - 0.05f);
        var far = Quad(Green, z: 3);
        Game.Add(TableCamera());
        Game.Add(near);
        Game.Add(far);
        Assert.Equal(Red, Middle());

        // At equal depth the one added later lies on top, until Tie decides otherwise. DrawOrder
        // in turn goes before Tie.
        far.LocalPosition = near.LocalPosition;
        Assert.Equal(Green, Middle());
        near.Tie = 1;
        Assert.Equal(Red, Middle());
        far.DrawOrder = 1;
        Assert.Equal(Green, Middle());
        // Behind the camera it is not seen at all, whatever its order.
        far.LocalPosition = new(0, 0, -5000);
        Assert.Equal(Red, Middle());
    }

    [Fact]
    public void Canvases_and_cameras_lie_over_each_other_by_order()
    {
        Canvas canvas = Game.Add(new Canvas { Children = [new Patch(Green) { Anchor = Anchor.Fill }] });
        Camera camera = Game.Add(TableCamera());
        Game.Add(Quad(Red));
        canvas.Order = 1;
        Assert.Equal(Green, Middle());
        camera.Order = 2;
        Assert.Equal(Red, Middle());
        // The quad is not on the layers the camera now draws. The camera still comes last, but it
        // must leave the canvas below it visible.
        camera.Layers = 2;
        Assert.Equal(Green, Middle());
    }

    [Fact]
    public void Nothing_is_seen_outside_an_element_that_clips()
    {
        Game.Add(new Canvas
        {
            Children = [new Element { Anchor = Anchor.BottomLeft, Size = new(1024, 512), Clips = true, Children = [new Patch(Blue) { Size = new(9000) }] }],
        });
        // 1024 by 512 units are 50 by 25 pixels, so the last pixel inside is (49, 24).
        Assert.Equal((0, 0, 255, 255), At(49, 24));
        Assert.Equal((0, 0, 0, 255), At(50, 24));
        Assert.Equal((0, 0, 0, 255), At(49, 25));
    }

    [Fact]
    public void What_clips_cuts_at_the_pixels_to_which_a_box_of_the_same_size_is_drawn()
    {
        // Half a pixel in units, 10.24. The box thus ends at 50.5 pixels, where clipping and
        // drawing could round to different sides.
        float half = 0.5f / (100 / Canvas.ShortSide);
        Game.Add(new Canvas
        {
            Children =
            [
                new Element
                {
                    Anchor = Anchor.BottomLeft, Size = new(1024 + half, 1024 + half), Clips = true,
                    Children = [new Box { Anchor = Anchor.Fill, Color = Red, BorderWidth = 21, BorderColor = Blue }],
                },
            ],
        });
        // The border is about one pixel wide, and pixel 50 is its outermost. If clipping rounded
        // down, the blue edge would be cut off.
        Assert.Equal((0, 0, 255, 255), At(50, 25));
        Assert.Equal((0, 0, 255, 255), At(25, 50));
        Assert.Equal((0, 0, 0, 255), At(51, 25));
    }

    [Fact]
    public void Half_transparent_white_over_red_is_pink_and_keeps_the_window_solid()
    {
        Game.Add(new Canvas { Children = [new Patch(Red) { Anchor = Anchor.Fill }, new Patch(Color.White) { Anchor = Anchor.Fill, Opacity = 0.5f }] });
        // Half of white adds 127.5 to green and blue, rounded to 128. Alpha stays 255, so the
        // window does not become see-through.
        Assert.Equal((255, 128, 128, 255), At(100, 50));
    }

    [Fact]
    public void The_colour_of_transparent_pixels_never_shows_at_an_edge()
    {
        // the left pixel is white, the right one black but transparent: between them white fades out
        var texture = new Texture(2, 1, [255, 255, 255, 255, 0, 0, 0, 0]);
        Game.Add(TableCamera());
        // A white ground behind the texture makes any trace of the hidden black show as grey.
        // Halfway across, black mixed in without regard to its alpha would give about 191 instead
        // of 255.
        Game.Add(Quad(Color.White, z: 5));
        Game.Add(Quad(Color.White, texture: texture));
        for (int x = 51; x < 150; x += 7) Assert.Equal((255, 255, 255, 255), At(x, 50));
    }

    [Fact]
    public void A_changed_part_of_a_texture_reaches_the_picture()
    {
        // Pixelated keeps the four pixels from blending, so each quarter of the picture shows
        // exactly one of them.
        var texture = new Texture(2, 2, [.. Enumerable.Repeat((byte)255, 16)]) { Pixelated = true };
        Game.Add(TableCamera());
        Game.Add(Quad(Color.White, texture: texture));
        Assert.Equal((255, 255, 255, 255), At(125, 25));
        // The part is changed after the texture has been drawn once, so the new bytes must also
        // reach the copy used for drawing, and no neighbour may change.
        texture.Write(1, 0, 1, 1, [0, 0, 255, 255]);
        Assert.Equal((0, 0, 255, 255), At(125, 25)); // right below: row 0 is the bottom one
        Assert.Equal((255, 255, 255, 255), At(125, 75));
        Assert.Equal((255, 255, 255, 255), At(75, 25));
    }

    /// <summary>
    /// Turns the bytes back into a Color, so it can be compared with the constants above; their
    /// channels are 0 or 1 and come back exactly.
    /// </summary>
    private Color Middle() => At(100, 50) is var (r, g, b, a) ? Color.FromBytes((byte)r, (byte)g, (byte)b, (byte)a) : default;
}
