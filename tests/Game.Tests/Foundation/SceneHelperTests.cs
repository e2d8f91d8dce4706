/*
 * Checks the helpers that work on a scene: quad meshes, boxes, places of elements, sideways
 * scrolling, the node tree and image export. The tests share one pattern: they build a small
 * scene, call a helper, and compare positions, children or file bytes, sometimes along with the
 * error log.
 */
using Engine.Widgets;

namespace Game.Tests.Foundation;

public sealed class SceneHelperTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no scene or error log passes from one to the
    /// next.
    /// </summary>
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_quad_lies_around_the_origin_and_refuses_a_set_of_coordinates_that_it_lacks()
    {
        Mesh quad = KDRUtil.CreateSimpleQuadMesh(2, 3);
        // Index 1 is refused with an error and changes nothing, while index 2 lands in the first
        // entry of MoreCoordinates.
        KDRUtil.SetQuadMeshUVs(quad, new(0, 0, 5, 5), 1);
        KDRUtil.SetQuadMeshUVs(quad, new(0, 0, 7, 7), 2);

        // Half of 2 by 3 lies on either side of the origin. In the order of the corners y changes
        // before x, and the coordinates must follow the same order.
        Assert.Equal<Vector3>([new(-1, -1.5f, 0), new(-1, 1.5f, 0), new(1, -1.5f, 0), new(1, 1.5f, 0)], quad.Positions);
        Assert.Equal<Vector2>([new(0, 0), new(0, 1), new(1, 0), new(1, 1)], quad.Coordinates);
        Assert.Equal(new Vector2(7, 7), quad.MoreCoordinates[0]![3]);
        Assert.Equal(["Unsupported uvIndex supplied to SetQuadMeshUVs(): 1"], game.Log.Errors);
    }

    [Fact]
    public void A_box_grows_until_the_origin_is_its_middle()
    {
        var box = new Bounds(new(1, -3, 0), new(2, 1, 4));
        box.ExpandToZeroCenter();
        // On each axis the larger distance from zero counts for both sides: 2 for x, 3 for y
        // because of the -3, and 4 for z.
        Assert.Equal((new Vector3(-2, -3, -4), new Vector3(2, 3, 4)), (box.Min, box.Max));
    }

    [Theory]
    [InlineData(PivotPreset.TopLeft, 250, -145)]
    [InlineData(PivotPreset.MiddleRight, 350, -120)]
    [InlineData(PivotPreset.BottomCenter, 300, -95)]
    public void A_point_of_an_element_is_found_and_put_on_a_place(PivotPreset preset, float x, float y)
    {
        Element card = game.Add(new Canvas()).Add(new Element { Size = new(100, 50), AnchoredPosition = new(300, 120) });
        // The card's middle is (300, -120), with the sign of y turned. TopLeft takes half the size
        // off both, which gives (250, -145); BottomCenter adds 25 to y only.
        Assert.InRange(Vector2.Distance(new(x, y), card.GetCanvasSpacePivotPoint(preset)), 0, 0.01f);

        // AlignToPoint returns the way to go, and the caller has to add it to the position.
        card.WorldPosition += card.AlignToPoint(Vector3.Zero, preset);
        Assert.InRange(card.GetCanvasSpacePivotPoint(preset).Length(), 0, 0.01f);
    }

    [Fact]
    public void A_row_scrolls_sideways_to_an_item_and_to_its_ends()
    {
        var row = new Row();
        ScrollView view = game.Add(new Canvas()).Add(new ScrollView { Size = new(400, 100), Horizontal = true, Vertical = false, Content = row });
        Element[] items = [.. Enumerable.Range(0, 10).Select(_ => row.Add(new Element { PreferredWidth = 100, PreferredHeight = 100 }))];
        // The frame lays the row out, so that the items have their places before anything scrolls.
        game.RunFrame();

        (Action Scroll, float Offset)[] steps =
        [
            (() => view.AutoPositionToItem(items[3]), 300),
            (() => view.AutoPositionToItem(items[3], centre: true, offset: new(20, 0)), 170),
            (view.ResetToRight, 600), (view.ResetToLeft, 0), (view.ResetToEnd, 600), (view.ResetToBeginning, 0),
        ];
        // Item 3 begins at 300. Centred it needs 300 + 50 - 200 = 150, and the extra offset makes
        // 170. Ten items of 100 in a view of 400 leave 600 as the farthest offset.
        foreach ((Action scroll, float offset) in steps)
        {
            scroll();
            Assert.Equal(offset, view.Offset.X, 0.01);
        }

        Assert.False(view.isItemVisible(game.Add(new Element())));
        Assert.Contains("not a child of the scroll rect", Assert.Single(game.Log.Errors));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Children_go_at_once_or_with_the_frame(bool immediately)
    {
        Node table = game.Add(new Node { Name = "Table", Children = [new Node { Name = "Stock", Active = false }, new Node()] });
        Node stock = table.Children[0];
        Assert.EndsWith("/Table/Stock", KDRUtil.GetFullPath(stock));
        Assert.Contains(stock, KDRUtil.GetAllSceneObjects());
        Assert.DoesNotContain(stock, KDRUtil.GetAllSceneObjects(withInactive: false));

        table.DestroyAllChildren(immediately);
        // Without the flag both children stay in the list until the frame has run, so code in
        // between still sees them.
        Assert.Equal(immediately ? 0 : 2, table.Children.Count);
        game.RunFrame();
        Assert.Empty(table.Children);
    }

    [Fact]
    public void An_exr_file_has_its_top_row_first_in_linear_light()
    {
        // The format decides the extension: the name ends in .png, but the file is written as
        // pic.exr.
        KDRUtil.SaveOutImage("pic.png", KDRUtil.KDRImageFormats.EXR, new Texture(1, 2, [255, 0, 0, 255, 0, 128, 255, 128]));
        byte[] file = game.Files.Read("pic.exr")!;
        Assert.Equal([0x76, 0x2F, 0x31, 0x01], file[..4]);

        // a row is its number, its length, and alpha, blue, green and red; where each begins stands before the first
        const int RowLength = 16;
        // A row has 4 bytes for its number, 4 for its length and 4 values of 2 bytes. The
        // texture's second pixel comes first, with its colours made linear and multiplied by
        // alpha: green 128 is 0.216 in linear light, times 0.502 gives 0.11, and blue 1 becomes
        // 0.5.
        float[][] expected = [[0.5f, 0.5f, 0.11f, 0], [1, 0, 0, 1]];
        for (int y = 0; y < 2; y++)
        {
            // The two rows fill the last 32 bytes and the table of 8-byte offsets the 16 before
            // them, so its entries begin 48 and 40 bytes from the end.
            int start = (int)BitConverter.ToInt64(file, file.Length - 2 * RowLength - (2 - y) * sizeof(long));
            Assert.Equal(y, BitConverter.ToInt32(file, start));
            Assert.Equal(expected[y], file[(start + 8)..(start + RowLength)].Chunk(2).Select(value => MathF.Round((float)BitConverter.ToHalf(value), 2)));
        }
    }
}
