/*
 * Tests the Atlas that a HeadlessGame's stage shares, into which pictures are packed as sprites on
 * one page. They cover the packing itself, the change to a larger page when one is full, and the
 * gain: an interface drawn in a single call. Version tells whether sprites handed out before still
 * belong to the current page.
 */
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests.Art;

public class AtlasTests
{
    [Fact]
    public void Pictures_never_overlap_and_keep_their_pixels()
    {
        using var game = new HeadlessGame();
        var atlas = game.Stage.Shared<Atlas>();
        var random = new Random(7);
        var placed = new List<(Sprite Sprite, byte Shade)>();
        for (int i = 0; i < 200; i++)
        {
            int width = random.Next(1, 90), height = random.Next(1, 60);
            // Shades run from 1 to 200 here, so no two pictures share one and none is 0; an
            // overlap would show as a foreign shade.
            byte shade = (byte)(i % 250 + 1);
            placed.Add((atlas.Add(width, height, Enumerable.Repeat(shade, width * height * 4).ToArray())!, shade));
        }
        // Still the first page, so the areas of the earliest sprites can be looked up in it too.
        Assert.Equal(1, atlas.Version);
        foreach (var (sprite, shade) in placed)
            for (float y = sprite.Area.Bottom; y < sprite.Area.Top; y++)
                for (float x = sprite.Area.Left; x < sprite.Area.Right; x++)
                    Assert.Equal(shade, atlas.Page.Pixels![((int)y * atlas.Page.Width + (int)x) * 4]);
    }

    [Fact]
    public void A_full_atlas_starts_anew_on_a_larger_page()
    {
        using var game = new HeadlessGame();
        var atlas = game.Stage.Shared<Atlas>();
        byte[] pixels = new byte[500 * 500 * 4];
        Sprite first = atlas.Add(500, 500, pixels)!;
        while (atlas.Version == 1) atlas.Add(500, 500, pixels);

        Assert.NotSame(atlas.Page, first.Texture);
        Assert.False(first.Texture.Destroyed); // the picture of this frame may still use it
        game.RunFrame();
        Assert.True(first.Texture.Destroyed);
        Assert.Equal(2048, atlas.Page.Width);
        // Wider than even the enlarged page, so there is no sprite to give.
        Assert.Null(atlas.Add(5000, 10, new byte[5000 * 10 * 4]));
    }

    [Fact]
    public void An_interface_of_boxes_texts_and_plain_colours_is_one_draw_call()
    {
        using var game = new HeadlessGame();
        game.Add(new Canvas
        {
            Children =
            [
                new Image { Size = new(10, 10) },
                new Box { Size = new(400, 100), Radius = 30, Shadow = new(6, 14, Color.Black) },
                new Label { Text = "New Deal" },
            ],
        });
        game.RunFrame();
        Assert.Equal(1, game.Graphics.Shown!.Calls.Length);
    }
}
