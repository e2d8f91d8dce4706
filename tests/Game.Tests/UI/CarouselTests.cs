/*
 * Drives a KDRCarouselScroller with seven cells by jumps, wheel, drags and throws. The test class
 * is itself the delegate: the carousel asks it for the number, size and views of the cells, and
 * reports distances through DecorateCellView. The tests then read two records, the last distance
 * told for each cell and the list of cells on which the carousel came to rest.
 */
using Game.UI;

namespace Game.Tests.UI;

public sealed class CarouselTests : IDisposable, KDRICarouselScrollerDelegate
{
    /// <summary>
    /// A cell of 256 units covers 100 pixels, so drags given in cells are multiplied by CellPixels
    /// for the pointer.
    /// </summary>
    private const float CellSize = 256, CellPixels = 100; // in a window of 800 pixels

    private readonly UIGame game = new();
    private readonly KDRCarouselScroller carousel;
    /// <summary>
    /// Entries stay when a cell leaves the view, so only the distances of cells now in view are up
    /// to date.
    /// </summary>
    private readonly Dictionary<int, float> distances = [];
    private readonly List<int> rests = [];

    public CarouselTests()
    {
        // Four cells fit in the width, so a distance of 1 is two cells from the middle.
        carousel = game.UI.overlayCanvas.Add(new KDRCarouselScroller { Size = new(4 * CellSize, 300), carouselDelegate = this, scrollerSnapped = rests.Add });
        game.Game.RunFrame();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void It_is_endless_and_tells_each_cell_how_far_it_is_from_the_middle()
    {
        // Cells 5 and 6 stand to the left of cell 0, at -2 and -1, and give 1 and 0.5. Cells 3 and
        // 4 are out of view and must not be reported.
        Assert.Equal([(0, 0), (1, 0.5f), (2, 1), (5, 1), (6, 0.5f)], distances.OrderBy(cell => cell.Key).Select(cell => (cell.Key, MathF.Round(cell.Value, 3))));
        carousel.JumpToDataIndex(5, seconds: 0.2f);
        game.Game.Play(0.3f);
        // From 0 to cell 5 it is five steps forwards but two backwards, hence -2.
        Assert.Equal((-2f, 0f), (carousel.Position, MathF.Round(distances[5], 3))); // the shorter way
        for (int notch = 0; notch < 30; notch++) game.Game.Move(640, 400).Wheel(-1);
        game.Game.Play(0.4f);
        Assert.Equal([5, 0], rests);
        // After all that scrolling there are still no more than six views, because GetCellView
        // hands the unused ones back.
        Assert.InRange(carousel.Children.Count, 5, 6);
    }

    /// <summary>
    /// Dragging to the left moves forwards: -1.7 cells lead to 1.7 and so to cell 2, while 0.8
    /// leads to -0.8, rounded to -1, which is cell 6 of seven.
    /// </summary>
    [Theory]
    [InlineData(-0.4f, 0)]
    [InlineData(-1.7f, 2)]
    [InlineData(0.8f, 6)]
    public void After_a_drag_it_comes_to_rest_on_the_nearest_cell_and_takes_no_click(float cells, int expected)
    {
        // A click would put -1 into the list and spoil the comparison.
        carousel.onPointerClickAction = _ => rests.Add(-1);
        game.Game.Press(640, 400).Move(640 + cells * CellPixels, 400).Play(0.3f).Release().Play(0.4f);
        Assert.Equal([expected], rests);
        Assert.Equal(0, distances[expected], tolerance: 0.001f);
    }

    [Fact]
    public void A_throw_goes_as_far_in_few_pictures_as_in_many()
    {
        // The whole drag arrives in one long frame. Its 0.9 cells alone would end on cell 1; the
        // throw has to carry it on to cell 2.
        game.Game.Press(640, 400).Window.Send(new(InputKind.PointerMove) { Position = new(640 - 0.9f * CellPixels, 400) });
        game.Game.RunFrame(0.1f).Release().Play(0.4f);
        Assert.Equal([2], rests);
    }

    [Fact]
    public void A_vertical_one_runs_downwards_and_follows_only_that_way_of_a_drag()
    {
        // Both carousels would report to the same records, so the first has to go.
        carousel.DestroyNow();
        KDRCarouselScroller column = game.UI.overlayCanvas.Add(new KDRCarouselScroller
        {
            IsVertical = true, Size = new(300, 4 * CellSize), carouselDelegate = this, scrollerSnapped = rests.Add,
        });
        // The pointer goes three cells sideways and 1.2 cells along the column; only the 1.2 may
        // count, which ends on cell 1.
        game.Game.RunFrame().Press(640, 400).Move(640 + 3 * CellPixels, 400 - 1.2f * CellPixels).Play(0.3f).Release().Play(0.4f);

        Assert.Equal([1], rests);
        Assert.Equal((0f, 0.5f), (MathF.Round(distances[1], 3), MathF.Round(distances[2], 3)));
        Vector2 next = column.Children.OfType<KDRCarouselScrollerCellView>().Single(cell => cell is { Active: true, dataIndex: 2 }).ScreenBox.Centre;
        Assert.True(Vector2.Distance(new(640, 400 - CellPixels), next) < 1, $"{next}");
    }

    int KDRICarouselScrollerDelegate.GetNumberOfCells() => 7;

    float KDRICarouselScrollerDelegate.GetCellViewSize() => CellSize;

    KDRCarouselScrollerCellView KDRICarouselScrollerDelegate.GetCellView(KDRCarouselScrollerCellView? unused, int dataIndex) => unused ?? new();

    void KDRICarouselScrollerDelegate.DecorateCellView(
        KDRCarouselScroller scroller, KDRCarouselScrollerCellView cellView, float distance, int dataIndex, int cellIndex) => distances[dataIndex] = distance;
}
