/*
 * Tests that PictureFile gives back what it has written as PNG or JPEG, and refuses what is no
 * whole picture.
 */
using Engine.Drawing.Art;

namespace Engine.Tests.Art;

public class PictureFileTests
{
    /// <summary>
    /// The clear green keeps its colour at an opacity of 0, so multiplying colours by opacity on
    /// the way would be noticed.
    /// </summary>
    private static readonly byte[] Pixels = // bottom row first: red, clear green / half blue, white
    [
        255, 0, 0, 255, 0, 255, 0, 0,
        0, 0, 255, 128, 255, 255, 255, 255,
    ];

    [Fact]
    public void A_png_gives_back_the_same_pixels()
    {
        Assert.True(PictureFile.TryRead(PictureFile.ToPng(2, 2, Pixels), out Picture? read));
        Assert.Equal((2, 2), (read.Width, read.Height));
        Assert.Equal(Pixels, read.Pixels);
    }

    [Fact]
    public void A_jpeg_keeps_its_colours()
    {
        byte[] gold = [.. Enumerable.Range(0, 16 * 8).SelectMany(_ => new byte[] { 230, 180, 80, 255 })];
        Assert.True(PictureFile.TryRead(PictureFile.ToJpeg(16, 8, gold, 95), out Picture? read));
        Assert.Equal((16, 8), (read.Width, read.Height));
        // JPEG loses a little, so each byte may be off by 4; opacity is compared as well and must
        // stay near 255.
        for (int i = 0; i < gold.Length; i++) Assert.InRange(read.Pixels[i], gold[i] - 4, gold[i] + 4);
    }

    [Fact]
    public void Broken_files_are_no_pictures()
    {
        byte[] whole = PictureFile.ToPng(2, 2, Pixels);
        Assert.False(PictureFile.TryRead([], out _));
        Assert.False(PictureFile.TryRead("not a picture"u8, out _));
        // Half a file still begins with a valid PNG signature, so the refusal must come from what
        // follows.
        Assert.False(PictureFile.TryRead(whole.AsSpan(0, whole.Length / 2), out _));
    }
}
