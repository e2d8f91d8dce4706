/*
 * Checks the size, modes, tint and pixel edges of Image, mostly by the vertices of the picture
 * that a headless game has shown. Bounds reduces these to one rectangle around the canvas centre.
 * At 2048 by 2048 one unit is one pixel, so expected numbers can be read straight from the sizes.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests;

public class ImageTests
{
    private static readonly Sprite Wide = new(new Texture(400, 100));

    [Fact]
    public void A_picture_that_keeps_its_aspect_fits_into_its_rectangle()
    {
        using var game = new HeadlessGame();
        var image = new Image { Sprite = Wide, KeepsAspect = true, Size = new(300, 200) };
        // The sprite is 4 to 1, so a width of 300 allows a height of 75, centred from -37.5 to
        // 37.5.
        Assert.Equal(new Rect(-150, -37.5f, 300, 75), image.Shown);

        image.TakeSpriteSize();
        Assert.Equal(new Vector2(400, 100), image.Size);
    }

    /// <summary>
    /// Tiled: 1000 / 400 = 2.5 needs three columns and 150 / 100 = 1.5 needs two rows, so six quads
    /// of six indices each, 36 in all. The last tiles must be cut, or the bounds would exceed the
    /// rectangle.
    /// </summary>
    [Theory]
    [InlineData(ImageMode.Simple, 1)]
    [InlineData(ImageMode.Tiled, 6)] // two and a half times the width, one and a half times the height
    [InlineData(ImageMode.Filled, 1)]
    public void Every_mode_covers_the_rectangle(ImageMode mode, int quads)
    {
        using var game = new HeadlessGame(2048, 2048);
        game.Add(new Canvas { Children = [new Image { Sprite = Wide, Mode = mode, Size = new(1000, 150) }] });
        game.RunFrame();
        DrawList shown = game.Graphics.Shown!;
        Assert.Equal(quads * 6, shown.Indices.Length);
        Assert.Equal(new Rect(-500, -75, 1000, 150), Bounds(shown));
    }

    /// <summary>
    /// A quarter is 100 of the width or 25 of the height. Y points up, so Top starts at 50 - 25 =
    /// 25.
    /// </summary>
    [Theory]
    [InlineData(Side.Left, -200, -50, 100, 100)]
    [InlineData(Side.Right, 100, -50, 100, 100)]
    [InlineData(Side.Bottom, -200, -50, 400, 25)]
    [InlineData(Side.Top, -200, 25, 400, 25)]
    public void A_quarter_is_filled_from_each_side(Side side, float x, float y, float width, float height)
    {
        using var game = new HeadlessGame(2048, 2048);
        game.Add(new Canvas
        {
            Children = [new Image { Sprite = Wide, Mode = ImageMode.Filled, FillFrom = side, FillAmount = 0.25f, Size = new(400, 100) }],
        });
        game.RunFrame();
        Assert.Equal(new Rect(x, y, width, height), Bounds(game.Graphics.Shown!));
    }

    [Fact]
    public void A_tint_fades_on_real_time_and_a_new_one_takes_over()
    {
        using var game = new HeadlessGame();
        var image = game.Add(new Image());
        image.FadeTint(Color.Black, 0.2f);
        game.RunFrame(0.1f);
        Assert.Equal(0.5f, image.Tint.R, 3);
        // The second fade starts from the 0.5 reached so far; half of its time later the tint is
        // halfway from there to white, 0.75.
        image.FadeTint(Color.White, 0.1f);
        game.RunFrame(0.05f);
        Assert.Equal(0.75f, image.Tint.R, 3);
        game.RunFrame(0.3f);
        Assert.Equal(Color.White, image.Tint);
    }

    [Fact]
    public void Lines_are_equally_thick_wherever_they_lie()
    {
        using var game = new HeadlessGame(1280, 800);
        var canvas = game.Add(new Canvas());
        // A step of 10.3 units is about 4.02 pixels, so each line starts at a slightly different
        // fraction of a pixel.
        for (int i = 0; i < 20; i++) canvas.Add(new Image { Size = new(100, 3), AnchoredPosition = new(0, i * 10.3f) }); // 1.17 pixels
        game.RunFrame();
        ReadOnlySpan<Vertex> corners = game.Graphics.Shown!.Vertices;
        // Each image has four corners in a row, of which the last lies above the first.
        for (int i = 0; i < 20; i++) Assert.Equal(1, corners[i * 4 + 3].Position.Y - corners[i * 4].Position.Y, 0.01f);
    }

    private static Rect Bounds(DrawList list)
    {
        // The extremes give way to the first vertex. The list must hold at least one, or the edges
        // stay reversed.
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vertex vertex in list.Vertices) (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        return Rect.FromEdges(min.X, min.Y, max.X, max.Y);
    }
}
