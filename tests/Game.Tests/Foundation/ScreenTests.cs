/*
 * Checks the conversions between canvas, window and world, and the helpers that depend on the
 * window: tablet detection, the safe area, alignment and scrolling. Several tests run in windows
 * of different shape, because the scale between canvas units and pixels may change with it.
 * Positions are compared through Near, which allows for rounding.
 */
using Engine.Widgets;

namespace Game.Tests.Foundation;

public class ScreenTests
{
    public static readonly TheoryData<int, int> Windows = new() { { 1280, 800 }, { 600, 1100 }, { 2560, 1440 } };

    /// <summary>
    /// Pixels divided by dots per inch give the size: 1536 by 2048 at 264 is about 5.8 by 7.8
    /// inches, 1080 by 1920 at 320 only 3.4 by 6. The fallback turns the last window from 13.3 by
    /// 8.3 inches into 5.3 by 3.3.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 320, false)]
    [InlineData(1536, 2048, 264, true)]
    [InlineData(1280, 800, 96, true)]
    [InlineData(1280, 800, 0, false)] // then 240 dots to the inch count
    public void Tablets_are_large(int width, int height, float dpi, bool expected)
    {
        using var game = new HeadlessGame(width, height);
        game.Window.DotsPerInch = dpi;
        Assert.Equal(expected, KDRUtil.IsDeviceTablet());
    }

    [Theory]
    [MemberData(nameof(Windows))]
    public void Points_come_back_from_the_world(int width, int height)
    {
        using var game = new HeadlessGame(width, height);
        var point = new Vector2(300, -120);
        Near(point, KDRCoordinatesUtil.WorldPointToCanvasPoint(KDRCoordinatesUtil.CanvasPointToWorldPoint(point)));

        var canvas = game.Add(new Canvas());
        // The canvas's full size must land on the window's far corner, which ties canvas units to
        // pixels.
        Near(new(width, height), KDRCoordinatesUtil.CanvasPointToScreenPoint(canvas.Size));
        var card = canvas.Add(new Element { Size = new(100, 50), AnchoredPosition = new(300, 120) });
        Rect area = card.GetCanvasSpaceRect();
        // The card was placed at y 120 and is found at -120: canvas space counts y the other way
        // from AnchoredPosition.
        Near(point, area.Centre);
        Near(new(100, 50), area.Size);
    }

    [Theory]
    [MemberData(nameof(Windows))]
    public void The_safe_area_is_the_same_place_everywhere(int width, int height)
    {
        using var game = new HeadlessGame(width, height);
        var canvas = game.Add(new Canvas());
        var screen = canvas.Add(new Element { Anchor = Anchor.Fill, Size = canvas.Size });
        Assert.False(KDRUtil.DeviceHasSafeArea());

        // Four different insets reveal a mix-up of sides. In a window of 1280 by 800 the area runs
        // from (10, 20) to (1250, 760).
        game.Window.SafeInsets = new(10, 20, 30, 40);
        Assert.True(KDRUtil.DeviceHasSafeArea());
        KDRUtil.UpdateFullscreenRectTransformToSafeAreaSize(screen);
        Near(new(10, 20), screen.ScreenBox.Min);
        Near(new(width - 30, height - 40), screen.ScreenBox.Max);
        // The fitted element now serves as the measure for the same area in pixels, in canvas
        // units and in the world.
        Near(screen.ScreenBox.Size, KDRUtil.GetSafeAreaRect().Size);
        Near(screen.Size, KDRUtil.GetSafeAreaInUISpace().Size);
        Near(new(screen.WorldPosition.X, screen.WorldPosition.Y), KDRUtil.GetSafeAreaInWorldSpace().Centre);
    }

    [Fact]
    public void Elements_are_aligned_by_their_corners()
    {
        using var game = new HeadlessGame();
        var canvas = game.Add(new Canvas());
        var panel = canvas.Add(new Element { Size = new(400, 300), AnchoredPosition = new(-200, 100) });
        var bubble = canvas.Add(new Element { Size = new(100, 50) });
        Rect before = bubble.ScreenBox;
        bubble.SetPivotAndKeepPosition(PivotPreset.BottomLeft.ToPivot());
        // A new pivot alone would shift the element, so its corner on the screen must stay where
        // it was.
        Near(before.Min, bubble.ScreenBox.Min);

        bubble.WorldPosition += bubble.AlignToContainer(panel, PivotPreset.TopRight, PivotPreset.BottomRight);
        Near(new(panel.ScreenBox.Right, panel.ScreenBox.Bottom), bubble.ScreenBox.Max);
    }

    [Fact]
    public void A_list_scrolls_to_an_item_as_far_as_it_reaches()
    {
        using var game = new HeadlessGame();
        var view = game.Add(new Canvas()).Add(new ScrollView { Size = new(300, 400) });
        var column = new Column();
        view.Content = column;
        var items = new Element[10];
        for (int i = 0; i < items.Length; i++)
            items[i] = column.Add(new Element { PreferredWidth = 300, PreferredHeight = 100 });
        game.RunFrame();

        // The view shows 0 to 400 and item 5 begins at 500; scrolled to 300 it shows up to 700, so
        // the item comes into sight.
        Assert.False(view.isItemVisible(items[5]));
        Assert.Equal(300, view.AutoPositionToItem(items[3]).Y, 0.01);
        Assert.True(view.isItemVisible(items[5]));
        // The item's middle, 350, less half the view, 200.
        Assert.Equal(150, view.AutoPositionToItem(items[3], centre: true).Y, 0.01);
        // Item 9 begins at 900, but 1000 of content in a view of 400 ends at 600. Centring item 0
        // would ask for -150, which is held at 0.
        Assert.Equal(600, view.AutoPositionToItem(items[9]).Y, 0.01);
        Assert.Equal(0, view.AutoPositionToItem(items[0], centre: true).Y, 0.01);
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");
}
