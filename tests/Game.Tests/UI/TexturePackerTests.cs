using Game.UI;

namespace Game.Tests.UI;

public class TexturePackerTests
{
    [Theory]
    [InlineData("10x10 10x10 10x10", 4096, "32x16: 0,0 11,0 22,0")] // the last one does without its padding
    [InlineData("5x3", 4096, "8x4: 0,0")]
    [InlineData("5000x10", 4096, "0x0:")]
    [InlineData("4000x4000 4000x3000", 4096, "0x0:")] // would need 4096 x 8192
    public void Rectangles_get_a_place_in_the_smallest_bin_that_holds_them(string sizes, int maximum, string expected)
    {
        IEnumerable<string[]> sides = sizes.Split(' ').Select(size => size.Split('x'));
        Vector2[] wanted = [.. sides.Select(side => new Vector2(int.Parse(side[0]), int.Parse(side[1])))];
        KDRTexturePackerResults results = KDRTexturePacker.PackRectangles(wanted, 4, 4, 1, maximum, normalize: false);
        string packed = $"{results.width}x{results.height}:" + string.Concat(results.packedRects.Select(rect => $" {rect.x},{rect.y}"));
        Assert.Equal(expected, packed);
        if (results.width > 0) Assert.Equal(wanted, results.packedRects.Select(rect => new Vector2(rect.width, rect.height)));
    }

    [Fact]
    public void Many_rectangles_never_overlap_or_leave_the_bin()
    {
        var random = new Random(5);
        Vector2[] sizes = [.. Enumerable.Range(0, 60).Select(_ => new Vector2(random.Next(1, 90), random.Next(1, 60)))];
        KDRTexturePackerResults results = KDRTexturePacker.PackRectangles(sizes, 4, 4, 1, 4096, normalize: false);
        Rect[] rects = [.. results.packedRects.Select(rect => (Rect)rect)];
        for (int i = 0; i < rects.Length; i++)
        {
            Assert.True(rects[i].Right <= results.width && rects[i].Top <= results.height);
            for (int j = 0; j < i; j++) Assert.False(rects[i].Overlaps(rects[j]), $"{rects[i]} and {rects[j]}");
        }
    }

    [Fact]
    public void Pictures_are_copied_to_their_places()
    {
        using var game = new HeadlessGame();
        Texture red = new(2, 1, [255, 0, 0, 255, 255, 0, 0, 128]), blue = new(1, 2, [0, 0, 255, 255, 0, 0, 99, 255]), atlas = new(1, 1);
        KDRTexturePackerResults results = KDRTexturePacker.PackTextures(atlas, [red, blue], makeReadonly: false);
        Assert.Equal(128, Pixel(0, 1, 0).A);
        Assert.Equal(99, Pixel(1, 0, 1).B);

        (byte R, byte G, byte B, byte A) Pixel(int picture, int x, int y)
        {
            int column = (int)(results[picture].x * atlas.Width) + x, row = (int)(results[picture].y * atlas.Height) + y;
            ReadOnlySpan<byte> pixel = atlas.Pixels.AsSpan((row * atlas.Width + column) * 4, 4);
            return (pixel[0], pixel[1], pixel[2], pixel[3]);
        }
    }

    [Fact]
    public void The_start_up_check_succeeds_at_the_first_try()
    {
        using var game = new HeadlessGame();
        var answers = new List<KDRTexturePacker.TexturePackerFunctionalityCheckResults>();
        KDRTexturePacker.PerformTexturePackerFunctionalityCheck(answers.Add);
        Assert.Equal([(true, 1)], answers.Select(answer => (answer.isFunctionalityAvailable, answer.numTries)));
    }
}
