/*
 * Checks the layout of canvases, rows, columns, grids and aspect fitters by exact numbers. Most
 * trees are never added to the game and no frame is run for them: reading a size or place is
 * enough to get the result for the current properties, also right after a change. Boxes are read
 * with BoxIn relative to a container, whose origin lies at its pivot, or as ScreenBox in pixels.
 * Small subclasses with their own Measure stand in for text, for a row with a fixed wish and for
 * counting.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests;

public class LayoutTests
{
    /// <summary>
    /// The scale is the short side divided by 2048, whichever side that is: 800 / 2048 = 0.390625,
    /// and 1280 / 0.390625 = 3276.8 units across.
    /// </summary>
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
        // At 1000 / 2048 pixels a unit, 204.8 units are 100 pixels and 512 units are 250.
        Assert.Equal(new Vector2(900, 900), Round(corner.ScreenBox.Min));
        Assert.Equal(new Vector2(1000, 250), Round(strip.ScreenBox.Size));

        // The short side is still 1000, so the scale stays; the corner moves with the right edge
        // and the strip gets wider.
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
        // 20 + 50 + 10 + 70 + 20. The inactive third child takes neither height nor spacing; once
        // active it adds 10 + 30.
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
        // The fixed child gets its preferred 200, and the flexible one all that is left: 500 - 20
        // - 200 = 280.
        Assert.Equal(200, fixedOne.Width);
        Assert.Equal(280, flexible.Width);

        // Without the spacing 200 is left, less than the 200 + 50 wished for. Both get their
        // minimum, 100 and 50, and the last 50 goes to the child that prefers more than its
        // minimum.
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
        // Heights count times their scale: 80 * 0 + 40 here, 80 * 0.5 + 40 = 80 below. There the
        // folded child fills the upper half of a column that reaches from -40 to 40.
        Assert.Equal(40, column.Height);
        folded.LocalScale = new(1, 0.5f, 1);
        Assert.Equal(80, column.Height);
        Assert.Equal(new Rect(-50, 0, 100, 40), folded.BoxIn(column));
    }

    /// <summary>Stands for a text: the narrower, the higher.</summary>
    private sealed class Wrapping(float area) : Element
    {
        /// <summary>
        /// The height is worked out from Width, so widths must be settled before heights are
        /// measured. An area of 6000 wishes to be 300 wide, and at a width of 60 it is 100 high.
        /// </summary>
        protected override Wish Measure(int axis) => axis == 0 ? new(10, area / 20) : new(area / Width);
    }

    [Fact]
    public void Heights_follow_widths_through_nested_groups()
    {
        using var game = new HeadlessGame();
        Element text, side;
        Column inner;
        var outer = new Column
        {
            Width = 400, FitsHeight = true, Padding = new(20, 10),
            Children =
            [
                new Row
                {
                    Spacing = 10,
                    Children =
                    [
                        side = new Element { Size = new(50, 30) },
                        inner = new Column { FlexibleWidth = 1, Padding = new(5), Children = [text = new Wrapping(6000)] },
                    ],
                },
            ],
        };
        Assert.Equal(290, text.Width); // 400 less the paddings, the side and the spacing
        Assert.Equal(6000f / 290 + 10, inner.Height, 3);
        Assert.Equal(inner.Height + 20, outer.Height, 3);

        // Both changes must reach the text two groups down: 200 - 40 - 80 - 10 - 10 = 60 wide, so
        // 100 high, and with the paddings of 10 and 20 the outer column is 130.
        outer.Width = 200;
        side.Width = 80;
        Assert.Equal(60, text.Width);
        Assert.Equal(130, outer.Height, 3);
    }

    [Fact]
    public void A_plain_element_gives_way_as_far_as_the_children_that_fill_it()
    {
        using var game = new HeadlessGame();
        Element button;
        var row = new Row
        {
            Size = new(500, 100),
            Children =
            [
                button = new Element
                {
                    Children = [new Row { Anchor = Anchor.Fill, Padding = new(20, 0), Children = [new Element { MinWidth = 100, PreferredWidth = 400 }] }],
                },
                new Element { Width = 300 },
            ],
        };
        // The inner row needs at least 100 + 40 and prefers 400 + 40. Beside the 300 of its
        // neighbour 200 is left, which lies between the two, so the button shrinks to it.
        Assert.Equal(200, button.Width);
    }

    [Fact]
    public void A_plain_element_grows_with_the_children_that_fill_it()
    {
        using var game = new HeadlessGame();
        Element text;
        var button = new Element
        {
            FitsWidth = true, FitsHeight = true, MinHeight = 100,
            Children =
            [
                new Element { Anchor = Anchor.Fill },
                text = new Element { Anchor = Anchor.Fill, Inset = new(48, 10), PreferredWidth = 210, PreferredHeight = 60 },
            ],
        };
        // The text and its insets need 210 + 96 = 306 by 60 + 20 = 80, but MinHeight lifts the
        // height to 100. The text then fills what the insets leave, 210 by 80.
        Assert.Equal(new Vector2(306, 100), button.Size);
        Assert.Equal(new Rect(-105, -40, 210, 80), text.BoxIn(button));
        text.PreferredWidth = 300;
        Assert.Equal(396, button.Width);
    }

    /// <summary>
    /// The child leaves 200 by 80 units free, and the alignment gives the part of them that lies
    /// left of it and below it. The second child ignores the layout, so it takes neither room nor
    /// spacing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0.5f, 0.5f, 100, 40)]
    [InlineData(1, 1, 200, 80)]
    public void Children_gather_where_a_row_aligns_them(float x, float y, float left, float bottom)
    {
        using var game = new HeadlessGame();
        var child = new Element { Size = new(90, 20) };
        var row = new Row
        {
            Size = new(300, 100), Pivot = Vector2.Zero, Align = Anchor.At(x, y), Spacing = 10,
            Children = [child, new Element { IgnoresLayout = true, Size = new(500, 500) }],
        };
        // The place must follow the new width: with the old 90, the child aligned to the right
        // would start at 210 instead of 200.
        child.Width = 100;
        Assert.Equal(new Rect(left, bottom, 100, 20), child.BoxIn(row));
    }

    [Fact]
    public void A_row_that_wishes_a_width_of_its_own_gathers_its_children_as_told()
    {
        using var game = new HeadlessGame();
        var child = new Element { Size = new(100, 20) };
        var row = new WideRow { Width = 300, Align = Anchor.Centre, Children = [child] };
        Assert.Equal(row.Rect.Centre.X, child.BoxIn(row).Centre.X);
    }

    /// <summary>
    /// Answers 300 for its width without asking its children. The row must still align by what the
    /// children really take, 100 here; if it took the 300 for their width, it would find no room
    /// left and place the child off centre.
    /// </summary>
    private sealed class WideRow : Row
    {
        protected override Wish Measure(int axis) => axis == 0 ? new(300) : base.Measure(axis);
    }

    [Fact]
    public void Only_a_change_of_size_is_measured_again()
    {
        using var game = new HeadlessGame();
        var child = new CountingImage();
        game.Add(new Canvas { Children = [new Row { Children = [child] }] });
        game.RunFrame();
        // The first frame has measured everything, so from here the counter moves only if a change
        // asks for a new layout. Opacity and scale must not, a minimum width must.
        int before = child.Measurements;
        (child.Opacity, child.Scale) = (0.5f, 2);
        game.RunFrame();
        Assert.Equal(before, child.Measurements);
        child.MinWidth = 50;
        game.RunFrame();
        Assert.NotEqual(before, child.Measurements);
    }

    private sealed class CountingImage : Image
    {
        public int Measurements { get; private set; }

        protected override Wish Measure(int axis)
        {
            Measurements++;
            return base.Measure(axis);
        }
    }

    [Fact]
    public void Children_that_stretched_elsewhere_are_placed_like_all_others()
    {
        using var game = new HeadlessGame();
        Element stretched;
        var column = new Column
        {
            Size = new(300, 200), Pivot = Vector2.Zero,
            Children = [stretched = new Element { Anchor = Anchor.Fill, Inset = new(20), MinHeight = 50 }, new Element { FlexibleHeight = 1 }],
        };
        // In a column the anchor and the inset no longer count. The child gets the full width and
        // its minimum height at the top, and the flexible one takes the 150 below.
        Assert.Equal(new Rect(0, 150, 300, 50), stretched.BoxIn(column));
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit_or_as_it_is_told()
    {
        using var game = new HeadlessGame();
        var grid = new Grid { Width = 350, FitsHeight = true, Cell = new(100, 50), Spacing = new(10, 20), Align = Anchor.Top };
        for (int i = 0; i < 7; i++) grid.Add(new Element());
        // Three columns need 3 * 100 + 2 * 10 = 320 of the 350, a fourth would need 430. Seven
        // children fill three rows: 3 * 50 + 2 * 20 = 190.
        Assert.Equal(190, grid.Height); // three columns, three rows
        // The seventh child starts the third row. The 320 wide block is centred, so it begins at
        // -160, and the row ends at the bottom, -95.
        Assert.Equal(new Rect(-160, -95, 100, 50), ((Element)grid.Children[6]).BoxIn(grid));
        grid.Columns = 2;
        // Two columns make four rows: 4 * 50 + 3 * 20.
        Assert.Equal(260, grid.Height);
    }

    /// <summary>
    /// With an aspect of 2 in a box of 300 by 100, the height limits what fits inside, 200 by 100,
    /// and the width decides what covers, 300 by 150.
    /// </summary>
    [Theory]
    [InlineData(false, -100, -50, 200, 100)]
    [InlineData(true, -150, -75, 300, 150)]
    public void A_fixed_aspect_fits_inside_or_covers(bool covers, float x, float y, float width, float height)
    {
        using var game = new HeadlessGame();
        var child = new Element();
        var fitter = new AspectFitter { Size = new(300, 100), Aspect = 2, Covers = covers, Children = [child] };
        Assert.Equal(new Rect(x, y, width, height), child.BoxIn(fitter));
    }

    /// <summary>
    /// Units times the scale rarely give whole pixels exactly in floats, so places are compared to
    /// the nearest pixel.
    /// </summary>
    private static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
}
