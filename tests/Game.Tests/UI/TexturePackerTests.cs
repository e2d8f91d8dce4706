/*
 * Exercises the packer from the bare placement of rectangles up to finished atlases of pictures
 * and texts. The placement tests compare exact positions for small inputs and check bounds and
 * overlaps for a larger random set. The atlas tests read pixels back to see that the contents
 * really arrived. The start-up check takes a callback for its answer and an optional attempt
 * function, which lets a test decide when it succeeds.
 */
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
        // Each text such as "5x3" becomes a vector, and the outcome is written as "8x4: 0,0". A
        // failed packing has size 0x0 and no rectangles, which leaves just "0x0:" and makes the
        // size comparison below pointless.
        IEnumerable<string[]> sides = sizes.Split(' ').Select(size => size.Split('x'));
        Vector2[] wanted = [.. sides.Select(side => new Vector2(int.Parse(side[0]), int.Parse(side[1])))];
        KDRTexturePackerResults results = KDRTexturePacker.PackRectangles(wanted, 4, 4, 1, maximum, normalize: false);
        string packed = $"{results.width}x{results.height}:" + string.Concat(results.packedRects.Select(rect => $" {rect.x},{rect.y}"));
        Assert.Equal(expected, packed);
        // Results keep the order of the input and do not turn a rectangle on its side.
        if (results.width > 0) Assert.Equal(wanted, results.packedRects.Select(rect => new Vector2(rect.width, rect.height)));
    }

    [Fact]
    public void Many_rectangles_never_overlap_or_leave_the_bin()
    {
        // The fixed seed asks for the same sizes in each run on one runtime. The upper limits are
        // exclusive, so sides reach 89 and 59.
        var random = new Random(5);
        Vector2[] sizes = [.. Enumerable.Range(0, 60).Select(_ => new Vector2(random.Next(1, 90), random.Next(1, 60)))];
        KDRTexturePackerResults results = KDRTexturePacker.PackRectangles(sizes, 4, 4, 1, 4096, normalize: false);
        Rect[] rects = [.. results.packedRects.Select(rect => (Rect)rect)];
        for (int i = 0; i < rects.Length; i++)
        {
            Assert.True(rects[i].Right <= results.width && rects[i].Top <= results.height);
            // Starting j below i compares each pair once and never a rectangle with itself.
            for (int j = 0; j < i; j++) Assert.False(rects[i].Overlaps(rects[j]), $"{rects[i]} and {rects[j]}");
        }
    }

    // the bin is 10 x 12 with 6 x 4 taken: a strip of 4 x 12 is free at the right, and one of 10 x 8 above
    [Theory]
    [InlineData(KDRTexturePacker.FreeRectChoiceHeuristic.RectBestShortSideFit, 3, 8, 0, 4)]
    [InlineData(KDRTexturePacker.FreeRectChoiceHeuristic.RectBestLongSideFit, 3, 8, 6, 0)]
    [InlineData(KDRTexturePacker.FreeRectChoiceHeuristic.RectBestLongSideFit, 4, 2, 0, 4)]
    [InlineData(KDRTexturePacker.FreeRectChoiceHeuristic.RectBestAreaFit, 3, 8, 6, 0)]
    [InlineData(KDRTexturePacker.FreeRectChoiceHeuristic.RectBottomLeftRule, 3, 8, 6, 0)]
    [InlineData(KDRTexturePacker.FreeRectChoiceHeuristic.RectContactPointRule, 3, 8, 0, 4)]
    public void Each_rule_has_its_own_best_place(KDRTexturePacker.FreeRectChoiceHeuristic rule, int width, int height, float x, float y)
    {
        // A 3 x 8 piece leaves 1 and 4 over in the strip, 7 and 0 in the upper space. The short
        // side favours the upper space (0 against 1), the long side the strip (4 against 7), and
        // so does the area (24 against 56). Its top would be at 8 or 12, so bottom-left takes the
        // strip. Above, it touches edges along 14 units, in the strip along 7. A 4 x 2 piece
        // leaves at most 6 above but 10 in the strip.
        var bin = new MaxRectsBin(10, 12);
        bin.Insert(6, 4);
        Assert.Equal(new KDRRect(x, y, width, height), bin.Insert(width, height, rule));
    }

    [Fact]
    public void Texts_are_drawn_into_an_atlas_under_their_own_names()
    {
        using var game = new HeadlessGame();
        var answers = new List<KDRNativeTextAtlas?>();
        string tooLong = new('W', 40);
        // "Ada" is asked for twice but stored once, so the atlas holds four texts, the empty one
        // included. An empty list and a logic without support both answer with null. No frame runs
        // before the answers are read.
        KDRNativeTextHandler.RenderTextToAtlas(["Ada", tooLong, "Ada", "<b>", ""], fontSize: 40, maxWidth: 300, answers.Add);
        KDRNativeTextHandler.RenderTextToAtlas([], 40, 300, answers.Add);
        KDRNativeTextHandler.Current.logic = new KDRUnsupportedTextRenderLogic();
        KDRNativeTextHandler.RenderTextToAtlas(["Ada"], 40, 300, answers.Add);

        Assert.Equal([false, true, true], answers.Select(answer => answer is null));
        using KDRNativeTextAtlas atlas = answers[0]!;
        Assert.Equal(4, atlas.Count);
        Assert.InRange(atlas[tooLong]!.Area.Width, 250, 300);
        Assert.All(["Ada", "<b>", tooLong], text => Assert.InRange(InkShare(atlas[text]!), 0.08, 0.5));

        // Averages the alpha byte over the sprite's area. A blank area would give 0 and a solid
        // block 1, both outside the accepted range.
        static double InkShare(Sprite sprite) => (
            from y in Enumerable.Range((int)sprite.Area.Y, (int)sprite.Area.Height)
            from x in Enumerable.Range((int)sprite.Area.X, (int)sprite.Area.Width)
            select sprite.Texture.Pixels![(y * sprite.Texture.Width + x) * 4 + 3] / 255.0).Average();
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
            // Places come back as shares of the atlas, so they are multiplied by its size after
            // packing, no longer the 1 x 1 it began with.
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
        KDRTexturePacker.PerformTexturePackerFunctionalityCheck(20, answers.Add);
        Assert.Equal([(true, 1)], answers.Select(answer => (answer.isFunctionalityAvailable, answer.numTries)));
    }

    [Theory]
    [InlineData(3, true, 3)]
    [InlineData(99, false, 20)]
    public void The_start_up_check_tries_once_in_each_frame_until_it_gives_up(int firstGoodTry, bool isAvailable, int tries)
    {
        using var game = new HeadlessGame();
        var answers = new List<KDRTexturePacker.TexturePackerFunctionalityCheckResults>();
        int attempts = 0;
        KDRTexturePacker.PerformTexturePackerFunctionalityCheck(20, answers.Add, () => ++attempts >= firstGoodTry);
        // The first attempt happens within the call itself; the others need frames to run. With 99
        // as the first good try, the limit of 20 ends it.
        Assert.Equal(1, attempts);
        game.Play(1);
        Assert.Equal([(isAvailable, tries)], answers.Select(answer => (answer.isFunctionalityAvailable, answer.numTries)));
    }
}
