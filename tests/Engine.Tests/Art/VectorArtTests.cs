/*
 * Tests VectorArt, which reads an SVG and draws it at a wanted size, and the Icon that shows such
 * a drawing. Two tests look at pixels of the Picture directly, and one only at which files are
 * refused. The last runs a whole game with its files in memory and uses SizeInPixels to compare
 * the quad on the screen with its place in the atlas.
 */
using System.Text;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Files;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests.Art;

public class VectorArtTests
{
    /// <summary>
    /// The green path is 5 wide, but its group doubles it and moves it to 10 to 20. The half clear
    /// circle is seen alone at (25, 5), between the green and the yellow square. Both stops of the
    /// gradient are the same yellow, so the place within it doesn't matter.
    /// </summary>
    private const string Drawing = """
        <svg xmlns="http://www.w3.org/2000/svg" width="40" height="20" viewBox="0 0 40 20">
          <defs><radialGradient id="lamp" gradientUnits="userSpaceOnUse" cx="35" cy="5" r="100"><stop offset="0" stop-color="#FFFF00"/><stop offset="1" stop-color="#FFFF00"/></radialGradient></defs>
          <rect x="0" y="0" width="10" height="10" fill="#FF0000"/>
          <g transform="translate(10 0) scale(2)" fill="#00FF00"><path d="M0 0L5 0L5 5L0 5Z"/></g>
          <circle cx="25" cy="5" r="8" fill="#0000FF" opacity="0.5"/>
          <rect x="30" y="0" width="10" height="10" fill="url(#lamp)"/>
          <path d="M0 15L40 15" fill="none" stroke="#FF00FF" stroke-width="10"/>
        </svg>
        """;

    [Theory]
    [InlineData(2, 2, 0xFF0000FF)]
    [InlineData(15, 5, 0x00FF00FF)]
    [InlineData(25, 5, 0x0000FF80)]
    [InlineData(37, 5, 0xFFFF00FF)]
    [InlineData(20, 15, 0xFF00FFFF)]
    public void Shapes_take_their_place_colour_and_opacity(int x, int y, uint expected)
    {
        Assert.True(VectorArt.TryRead(Encoding.UTF8.GetBytes(Drawing), out VectorArt? art));
        foreach (int scale in (int[])[2, 40]) // a large one is drawn in parts
        {
            Picture picture = art.Draw(40 * scale, 20 * scale);
            // The drawing counts y from the top, the picture its rows from the bottom: at scale 2
            // the point (2, 2) lies in row 40 - 1 - 4 = 35, at column 4.
            int place = (picture.Height - 1 - y * scale) * picture.Width + x * scale;
            ReadOnlySpan<byte> pixel = picture.Pixels.AsSpan(place * 4, 4);
            Assert.Equal(expected, (uint)(pixel[0] << 24 | pixel[1] << 16 | pixel[2] << 8 | pixel[3]));
        }
    }

    [Fact]
    public void What_reaches_beyond_the_drawing_is_not_seen_in_its_border()
    {
        const string Wide = """<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"><circle cx="2" cy="2" r="9" fill="#FF0000"/></svg>""";
        Assert.True(VectorArt.TryRead(Encoding.UTF8.GetBytes(Wide), out VectorArt? art));
        Picture picture = art.Draw(4, 4, border: 1);
        // The circle would cover all 36 pixels, but only the 4 by 4 within the border may have any
        // opacity.
        Assert.Equal(4 * 4, Enumerable.Range(0, 6 * 6).Count(i => picture.Pixels[i * 4 + 3] > 0));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg'")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='0' height='5'/>")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='5' height='5'><rect width='wide'/></svg>")]
    [InlineData("<html/>")]
    public void Broken_drawings_are_refused(string file) => Assert.False(VectorArt.TryRead(Encoding.UTF8.GetBytes(file), out _));

    [Fact]
    public void An_icon_is_drawn_at_the_size_of_the_pixels_also_after_a_resize()
    {
        var files = new MemoryFiles();
        files.AddContent("art/icons/bar.svg", Encoding.UTF8.GetBytes(Drawing));
        using var game = new HeadlessGame(1024, 1024, files);
        game.Add(new Canvas { Children = [new Icon { Art = "icons/bar", Size = new(100, 100) }, new Icon { Art = "icons/missing", Size = new(10, 10) }] });
        game.RunFrame();
        // A unit is half a pixel here, so the icon has 50 by 50. The drawing is twice as wide as
        // high and gets 50 by 25, with a border of one pixel on each side.
        Assert.Equal((50 + 2, 25 + 2), SizeInPixels(game));

        game.Resize(2048, 2048);
        Assert.Equal((100 + 2, 50 + 2), SizeInPixels(game));
        Assert.Single(game.Log.Lines); // the missing one, once
    }

    /// <summary>Of the only quad, which has the same size in the texture and on the screen.</summary>
    private static (int, int) SizeInPixels(HeadlessGame game)
    {
        ReadOnlySpan<Vertex> corners = game.Graphics.Shown!.Vertices;
        // Four corners are one quad, so the missing icon draws nothing.
        Assert.Equal(4, corners.Length);
        Vertex low = corners[0], high = corners[3];
        int page = game.Stage.Painter.Atlas.Page.Width;
        var drawn = ((int)MathF.Round(high.Position.X - low.Position.X), (int)MathF.Round(high.Position.Y - low.Position.Y));
        var stored = ((int)MathF.Round((high.Coordinate.X - low.Coordinate.X) * page), (int)MathF.Round((high.Coordinate.Y - low.Coordinate.Y) * page));
        Assert.Equal(stored, drawn);
        return drawn;
    }
}
