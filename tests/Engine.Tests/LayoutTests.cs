using System.Numerics;
using Engine.Layout;
using Engine.Machine;

namespace Engine.Tests;

public class LayoutTests
{
    [Theory]
    [InlineData(1280, 800, 3276.8f, 2048, 0.390625f)]
    [InlineData(1080, 2340, 2048, 4437.33f, 0.52734f)]
    public void The_short_side_of_the_window_measures_2048_units(int width, int height, float unitsWide, float unitsHigh, float scale)
    {
        using var game = new HeadlessGame(width, height);
        var canvas = game.Add(new Canvas());
        Assert.Equal(unitsWide, canvas.Width, 1);
        Assert.Equal(unitsHigh, canvas.Height, 1);
        Assert.Equal(scale, canvas.PixelsPerUnit, 4);
    }

    [Fact]
    public void Anchors_keep_an_element_at_its_place_when_the_window_changes()
    {
        using var game = new HeadlessGame(1000, 1000);
        Element corner, strip;
        game.Add(new Canvas
        {
            Children =
            [
                corner = new Element { Anchor = Anchor.TopRight, Size = new(204.8f, 204.8f) },
                strip = new Element { Anchor = Anchor.FillBottom, Height = 2048 / 4f, OffsetMin = new(0, 0), OffsetMax = new(0, 512) },
            ],
        });
        Assert.Equal(new Vector2(900, 900), Round(corner.ScreenBox.Min));
        Assert.Equal(new Vector2(1000, 250), Round(strip.ScreenBox.Size));

        game.Resize(2000, 1000);
        Assert.Equal(new Vector2(1900, 900), Round(corner.ScreenBox.Min));
        Assert.Equal(new Vector2(2000, 250), Round(strip.ScreenBox.Size));
    }

    [Fact]
    public void A_column_places_children_downwards_and_sizes_are_right_at_once()
    {
        using var game = new HeadlessGame();
        Element first, second, third;
        var column = new Column
        {
            FitsHeight = true, Width = 300, Spacing = 10, Padding = new(20),
            Children = [first = new Element { Height = 50 }, second = new Element { Height = 70 }, third = new Element { Height = 30, Active = false }],
        };
        Assert.Equal(170, column.Height);
        Assert.Equal(260, first.Width);
        Assert.Equal(column.Rect.Top - 20, first.LocalPosition.Y + first.Rect.Top);
        Assert.Equal(column.Rect.Top - 80, second.LocalPosition.Y + second.Rect.Top);

        third.Active = true;
        Assert.Equal(210, column.Height);
        Assert.Equal(column.Rect.Bottom + 20, third.LocalPosition.Y + third.Rect.Bottom);
    }

    [Fact]
    public void Flexible_children_share_the_room_that_is_left_and_short_rows_squeeze()
    {
        using var game = new HeadlessGame();
        Element fixedOne, flexible;
        var row = new Row
        {
            Size = new(500, 100), Spacing = 20,
            Children = [fixedOne = new Element { PreferredWidth = 200, MinWidth = 100 }, flexible = new Element { FlexibleWidth = 1, MinWidth = 50 }],
        };
        Assert.Equal(200, fixedOne.Width);
        Assert.Equal(280, flexible.Width);

        row.Width = 220;
        Assert.Equal(150, fixedOne.Width);
        Assert.Equal(50, flexible.Width);
    }

    [Fact]
    public void A_group_can_count_the_scale_of_its_children()
    {
        using var game = new HeadlessGame();
        Element folded;
        var column = new Column
        {
            FitsHeight = true, Width = 100, CountsScale = true,
            Children = [folded = new Element { Height = 80 }, new Element { Height = 40 }],
        };
        folded.LocalScale = new(1, 0, 1);
        Assert.Equal(40, column.Height);
        folded.LocalScale = new(1, 0.5f, 1);
        Assert.Equal(80, column.Height);
    }

    private static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
}
