/*
 * Checks the text the engine puts on the screen, once by its pixels and once by its vertices. The
 * first test draws a label on an offscreen display and reads the picture back row by row. The
 * second changes a panel's scale and watches the version of the atlas page, which rises when new
 * letters are made.
 */
using Engine.Desktop;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Engine.Text;
using Engine.Widgets;

namespace Engine.Tests.Text;

/// <summary>Where letters fall on the pixels.</summary>
public class TextPictureTests
{
    [Theory]
    [InlineData(800, 600)]
    [InlineData(1280, 800)]
    [InlineData(1920, 1080)]
    public void Letters_begin_and_end_on_whole_pixels_wherever_the_label_lies(int width, int height)
    {
        using var game = new HeadlessGame(width, height, display: new OffscreenGraphics());
        game.Add(new Canvas
        {
            Children =
            [
                new Image { Anchor = Anchor.Fill },
                new Label { AnchoredPosition = new(3.3f, 7.7f), Text = "HHHH", Style = new(44, 58, FontWeight.Bold), Color = Color.Black },
            ],
        });
        Texture picture = game.RunFrame().Stage.Painter.TakePicture();

        // a row of pixels is dark where the letters' stems are, and white above and below them: never half of both
        byte[] darkest = [.. Enumerable.Range(0, height).Select(y => Enumerable.Range(0, width).Min(x => picture.Pixels![(y * width + x) * 4]))];
        // Row 0 is the lowest of the picture, so the first row that isn't pure white is the bottom
        // of the letters and the last one their top.
        int bottom = Array.FindIndex(darkest, shade => shade < 255), top = Array.FindLastIndex(darkest, shade => shade < 255);
        Assert.InRange(top - bottom + 1, 9, 20);
        // An edge lying between two pixels would give a grey outer row, with a shade well above
        // 40.
        Assert.All(darkest[bottom..(top + 1)], shade => Assert.InRange(shade, 0, 40));
    }

    [Fact]
    public void An_animated_scale_makes_no_new_letters_until_it_rests()
    {
        using var game = new HeadlessGame(1024, 1024);
        Element panel = game.Add(new Canvas()).Add(new Element
        {
            Size = new(400, 400), Children = [new Label { Text = "Play" }, new Box { Size = new(100, 100), Radius = 20 }],
        });
        game.RunFrame();
        Texture page = game.Stage.Painter.Atlas.Page;
        int made = page.Version;
        // About 31 frames, each at another scale, must leave the page's version as it was.
        for (panel.Scale = 0.8f; panel.Scale < 1.2f; panel.Scale += 0.013f) game.RunFrame();
        Assert.Equal(made, page.Version);

        panel.Scale = 1.25f;
        game.Play(0.1f);
        Assert.True(page.Version > made);
        Vertex low = game.Graphics.Shown!.Vertices[0], high = game.Graphics.Shown.Vertices[3];
        // The first quad is as wide on the atlas page as on the screen, so it is drawn texel for
        // pixel and not stretched.
        Assert.Equal((high.Coordinate.X - low.Coordinate.X) * page.Width, high.Position.X - low.Position.X, 2);
    }
}
