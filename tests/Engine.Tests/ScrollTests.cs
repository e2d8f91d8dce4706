/*
 * Checks scroll views, their bars and the list that reuses its rows, driven by simulated input.
 * Add puts a view of 400 x 500 in the middle of the window, so it covers x = 824 to 1224 and y =
 * 774 to 1274, with y counted downwards in the game's pointer calls. The tests then drag, throw or
 * wheel, let time pass and compare Offset, in canvas units from the top, with Position, which runs
 * from 1 at the top to 0 at the end. Scroll events and clicks on rows are collected in two lists.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests;

public class ScrollTests : IDisposable
{
    private readonly HeadlessGame game = new(2048, 2048); // one unit is one pixel
    private readonly List<Vector2> events = [];
    private readonly List<string> clicks = [];

    /// <summary>
    /// xUnit makes an instance for each test and disposes of it afterwards, so no test sees
    /// another's game or lists.
    /// </summary>
    public void Dispose() => game.Dispose();

    /// <summary>
    /// The default of 10 rows makes a content of 1000 in a view of 500, so the farthest offset is
    /// 500.
    /// </summary>
    private ScrollView Add(ScrollMovement movement, int rows = 10)
    {
        var column = new Column();
        for (int i = 0; i < rows; i++)
        {
            string name = $"row {i}";
            column.Add(new Button { Name = name, Height = 100, Clicked = () => clicks.Add(name) });
        }
        var view = new ScrollView { Size = new(400, 500), Movement = movement, Scrolled = events.Add, Content = column };
        game.Add(new Canvas { Children = [view] });
        // Lays the content out, so that callers can ask for sizes and offsets at once.
        game.RunFrame();
        return view;
    }

    [Fact]
    public void A_drag_moves_the_content_and_not_the_button_under_it()
    {
        ScrollView view = Add(ScrollMovement.Clamped);
        Assert.Equal(new Vector2(400, 1000), view.Content!.Size);
        Assert.Equal(new Vector2(0, 1), view.Position);

        game.Press(1024, 1224).Move(1024, 1200).Move(1024, 1100);
        Assert.Equal(100, view.Offset.Y, 2); // from where it began to be a drag
        // 1 - 100 / 500 = 0.8.
        Assert.Equal(0.8f, view.Position.Y, 4);
        game.Play(0.5f).Release().Play(0.5f); // the hand rested before it let go
        Assert.Equal(100, view.Offset.Y, 2);
        Assert.Empty(clicks);

        // 250 below the top of the view plus an offset of 100 is 350 into the content, which is
        // row 3.
        game.Click(1024, 1024);
        Assert.Equal(["row 3"], clicks);
    }

    [Fact]
    public void It_goes_on_after_a_throw_until_it_is_held()
    {
        // 100 rows leave 9500 to scroll, so the throw cannot reach the end and stop there.
        ScrollView view = Add(ScrollMovement.Elastic, rows: 100);
        game.Press(1024, 1200);
        for (int y = 1190; y >= 1000; y -= 20) game.Move(1024, y);
        game.Release();
        float thrown = view.Offset.Y;
        game.Play(0.2f);
        Assert.True(view.IsMoving);
        Assert.InRange(view.Offset.Y, thrown + 100, thrown + 300);

        game.Press(1024, 1024);
        float held = view.Offset.Y;
        game.Play(0.5f);
        Assert.Equal(held, view.Offset.Y);
        Assert.False(view.IsMoving);
    }

    [Fact]
    public void A_press_that_stops_a_thrown_list_is_no_click()
    {
        ScrollView view = Add(ScrollMovement.Elastic, rows: 100);
        game.Press(1024, 1200);
        for (int y = 1190; y >= 1000; y -= 20) game.Move(1024, y);
        // The click comes while the list is still moving: its press stops the list and is used up
        // by that. Only the next click, on a resting list, reaches a row.
        game.Release().Click(1024, 1024);
        Assert.Empty(clicks);
        Assert.False(view.IsMoving);
        game.Click(1024, 1024);
        Assert.Single(clicks);
    }

    [Fact]
    public void Of_two_lists_the_one_that_moves_that_way_takes_the_drag()
    {
        var wide = new Row();
        for (int i = 0; i < 10; i++) wide.Add(new Element { Size = new(100, 300) });
        var inner = new ScrollView { Horizontal = true, Vertical = false, MinHeight = 300, Content = wide };
        var outer = new ScrollView { Size = new(400, 500), Content = new Column { Children = [inner, new Element { Height = 700 }] } };
        game.Add(new Canvas { Children = [outer] });

        // The press lies on the inner list, which covers the upper 300 of the outer one. The way
        // is mostly vertical, so the outer list has to take it.
        game.Press(1024, 900).Move(1024, 880).Move(1020, 840).Release().Play(0.1f);
        Assert.True(outer.Offset.Y > 30);
        Assert.Equal(0, inner.Offset.X);
        outer.Position = new(0, 1);
        // Mostly sideways now, so the inner list takes it. The wheel then turns over the inner
        // list, which cannot move vertically, and so has to reach the outer one; its offset is one
        // step, without the 10 pixels of the drag.
        game.Press(1024, 900).Move(1004, 900).Move(964, 890).Release().Wheel(-1).Play(0.5f);
        Assert.True(inner.Offset.X > 30);
        Assert.Equal(outer.WheelStep, outer.Offset.Y, 1f);
    }

    [Fact]
    public void An_elastic_content_can_be_pulled_and_springs_back_and_a_clamped_one_stops()
    {
        ScrollView view = Add(ScrollMovement.Elastic);
        game.Press(1024, 900).Move(1024, 920).Move(1024, 1000).Move(1024, 1080);
        // The pointer went 160 past the place where the drag began. The content follows, but less
        // than fully: an offset of -160 would mean no resistance.
        Assert.InRange(view.Offset.Y, -159, -80);
        game.Release().Press(1024, 1080);
        Assert.InRange(view.Offset.Y, -159, -60); // caught on its way back
        game.Release().Play(1);
        Assert.Equal(0, view.Offset.Y);
        Assert.False(view.IsMoving);

        view.Movement = ScrollMovement.Clamped;
        game.Press(1024, 900).Move(1024, 920).Move(1024, 1000);
        Assert.Equal(0, view.Offset.Y);
    }

    [Fact]
    public void Its_event_tells_real_changes_only()
    {
        ScrollView view = Add(ScrollMovement.Elastic);
        game.Play(0.1f);
        view.Position = new(0, 1);
        game.Play(0.1f);
        Assert.Empty(events);

        view.Position = new(0, 0.25f);
        // (1 - 0.25) * 500 = 375, without waiting for a frame.
        Assert.Equal(375, view.Offset.Y); // right at once
        game.Play(0.1f);
        view.Offset = new(0, 500);
        game.Play(0.1f);
        // The event carries the position, not the offset: the end at 500 arrives as 0. Setting the
        // position it already had, above, sent nothing.
        Assert.Equal([new(0, 0.25f), new(0, 0)], events);
    }

    [Fact]
    public void The_wheel_moves_what_lies_under_the_pointer_as_far_as_it_goes()
    {
        ScrollView view = Add(ScrollMovement.Elastic);
        // This place is outside the view, so the wheel must not move it.
        game.Move(100, 100).Wheel(-1).Play(0.5f);
        Assert.Equal(0, view.Offset.Y);
        game.Move(1024, 1024).Wheel(-1).Play(0.5f);
        Assert.Equal(view.WheelStep, view.Offset.Y, 2);
        game.Wheel(-1).Wheel(-1).Play(0.5f);
        // Three steps in all, but the wheel stops at the farthest offset, also in an elastic view.
        Assert.Equal(500, view.Offset.Y);
    }

    [Fact]
    public void It_moves_in_whole_pixels_and_loses_nothing_by_it()
    {
        ScrollView view = Add(ScrollMovement.Elastic, rows: 90);
        game.Resize(1280, 800).Move(640, 400);
        for (int i = 0; i < 20; i++)
        {
            game.Wheel(-0.07f);
            // 2048 units fill the window's height of 800 pixels, so one pixel is 2.56 units.
            float pixels = view.Offset.Y * 800 / 2048;
            Assert.Equal(MathF.Round(pixels), pixels, 0.001f);
        }
        game.Play(1);
        // 20 * 0.07 = 1.4 steps. The tolerance is about half a pixel, so what rounding cuts off in
        // one frame has to be carried on to the next.
        Assert.Equal(20 * 0.07f * view.WheelStep, view.Offset.Y, 1.3f);
    }

    [Fact]
    public void A_content_that_fits_stays_and_one_that_shrank_comes_back()
    {
        ScrollView view = Add(ScrollMovement.Elastic, rows: 4);
        game.Press(1024, 900).Move(1024, 950).Move(1024, 1000).Release().Wheel(-3).Play(0.2f);
        // 4 rows are 400 high in a view of 500: neither drag nor wheel may move them.
        Assert.Equal((new Vector2(0, 1), Vector2.Zero), (view.Position, view.Offset));

        for (int i = 0; i < 6; i++) view.Content!.Add(new Element { Height = 100 });
        view.Position = new(0, 0);
        Assert.Equal(500, view.Offset.Y);
        // Hiding three rows leaves 700, so the farthest offset falls to 200 and the view has to
        // come back from 500 by itself.
        for (int i = 9; i > 6; i--) view.Content!.Children[i].Active = false;
        game.RunFrame();
        Assert.Equal(200, view.Offset.Y);
    }

    [Fact]
    public void A_finger_on_the_bar_drags_the_content()
    {
        ScrollView view = Add(ScrollMovement.Elastic);
        ScrollBar bar = view.Add(new ScrollBar { Thumb = new Image(), Width = 20 });
        game.RunFrame();
        Vector2 place = bar.ScreenBox.Centre;
        foreach ((InputKind kind, float way) in ((InputKind, float)[])[(InputKind.PointerDown, 0), (InputKind.PointerMove, 10), (InputKind.PointerMove, 40)])
        {
            game.Window.Send(new(kind) { Position = place + new Vector2(0, way), IsTouch = true });
            game.RunFrame();
        }
        // The drag starts at 10, which leaves 30, and the content moves one to one with the
        // finger. Dragging the thumb would have doubled it to 60.
        Assert.Equal(30, view.Offset.Y, 1f);
    }

    [Fact]
    public void The_bar_shows_and_moves_the_part_that_is_seen()
    {
        ScrollView view = Add(ScrollMovement.Elastic);
        var thumb = new Image { Anchor = Anchor.Fill };
        ScrollBar bar = view.Add(new ScrollBar { Thumb = thumb, Width = 20 });
        game.Play(0.1f);
        // Half of the content is seen, so the thumb takes half of the bar's 500, the upper half
        // while the list is at its top. Replacing X leaves it out of the comparison.
        Assert.Equal(new Rect(-10, 0, 20, 250), thumb.BoxIn(bar) with { X = -10 });
        Assert.Equal(0, bar.Opacity);

        game.Move(1214, 800).Play(0.3f);
        Assert.Equal(1, bar.Opacity);
        game.Press(1214, 800).Move(1214, 850).Move(1214, 900).Release();
        // The thumb has 250 to travel for an offset of 500, so 100 pixels of the pointer move the
        // content by 200.
        Assert.Equal(200, view.Offset.Y, 2);
        game.Move(100, 100).Play(2);
        Assert.Equal(0, bar.Opacity);
    }

    [Fact]
    public void A_bar_may_show_itself_for_a_moment_when_it_comes()
    {
        ScrollBar bar = Add(ScrollMovement.Elastic).Add(new ScrollBar { Thumb = new Image(), Width = 20, ShowsAtFirst = true });
        game.Play(0.4f);
        Assert.Equal(1, bar.Opacity);
        game.Play(1);
        Assert.Equal(0, bar.Opacity);
    }

    [Fact]
    public void A_bar_may_stay_until_the_content_is_first_moved()
    {
        ScrollBar bar = Add(ScrollMovement.Elastic)
            .Add(new ScrollBar { Thumb = new Image(), Width = 20, ShowsAtFirst = true, SecondsAtFirst = float.PositiveInfinity });
        // With an endless first time the bar does not fade by itself, even after 10 seconds;
        // moving the content ends that, and it fades once the pointer has left.
        game.Play(10);
        Assert.Equal(1, bar.Opacity);
        game.Press(1214, 800).Move(1214, 850).Release().Move(100, 100).Play(2);
        Assert.Equal(0, bar.Opacity);
    }

    [Fact]
    public void A_list_of_a_thousand_rows_holds_only_those_that_are_seen()
    {
        int made = 0;
        var list = new ListView<Button>
        {
            Size = new(400, 500),
            MakeRow = () => { made++; return new Button(); },
            FillRow = (row, index) => (row.Name, row.Clicked) = ($"{index}", () => clicks.Add($"{index}")),
            HeightOf = index => index == 0 ? 60 : 90,
        };
        game.Add(new Canvas { Children = [list] });
        list.Load(1000);
        game.RunFrame();
        // The full height is known from HeightOf, though only a few rows exist.
        Assert.Equal(90 * 999 + 60, list.Content!.Height);
        game.Click(1024, 774 + 10).Click(1024, 774 + 70);
        Assert.Equal(["0", "1"], clicks);

        // Scrolls by 200 steps. A view of 500 touches at most 7 rows of 90, so a count of 6 to 8
        // shows that rows are used again.
        for (int i = 0; i < 40; i++) game.Wheel(-5).Wheel(0);
        Assert.InRange(made, 6, 8);
        list.ScrollTo(500);
        game.RunFrame();
        Assert.Equal(list.Rect.Top, list.RowAt(500)!.BoxIn(list).Top, 2);
        // Past the last index the list stops at its end, so a click 10 above the lower edge hits
        // row 999.
        list.ScrollTo(5000);
        game.RunFrame().Click(1024, 1264);
        Assert.Equal("999", clicks[^1]);

        list.Load(2);
        game.Play(1);
        // Rows no longer needed may stay as inactive children, so only the active ones are
        // counted. The two left are 150 high and fit, which brings the list back to its top.
        Assert.Equal(2, list.Content.Children.Count(row => row.Active));
        game.Click(1024, 780);
        Assert.Equal("0", clicks[^1]);
    }
}
