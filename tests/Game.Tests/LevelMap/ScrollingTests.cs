/*
 * Tests how the map moves under wheel, drag and fling, and what stays the same meanwhile.
 * ViewHeight is the measure of the position, and PlaceOf turns a node into window coordinates for
 * the pointer. Several tests choose their own frame lengths, because distances must not depend on
 * the display. The last two look at the cost and the life of the map: it stops drawing when left
 * alone, and it survives the screens that show it.
 */
using Game.EventArt;
using Game.LevelMap;
using Game.UI;

namespace Game.Tests.LevelMap;

public class ScrollingTests
{
    [Theory]
    [InlineData(EventKind.Holiday, 50)]
    [InlineData(EventKind.Travel, 30)]
    public void The_wheel_passes_every_level_with_a_few_elements_and_stops_at_both_ends(EventKind kind, int levels)
    {
        using MapGame game = new MapGame(level: 1, kind).Open();
        float bottom = game.Scroller.ViewHeight;
        HashSet<int> seen = [];
        game.Program.Move(100, 400);

        for (int turn = 0; turn < 25; turn++)
        {
            // Asks up to 60, beyond the last level of both maps, so a surplus node would show up.
            // The number on the button is compared as well, which finds an element that still
            // carries another level's number.
            seen.UnionWith(Enumerable.Range(1, 60).Where(level => game.Scroller.GetNodeForLevel(level)?.activeButton?.displayedLevelNumber == level));
            game.Program.Wheel(3).Play(0.1f);
        }

        Assert.Equal(Enumerable.Range(1, levels), seen.Order());
        Assert.InRange(game.PlaceOf(levels).Y, 100, 600);
        Assert.Null(game.Scroller.GetPathSegmentStartingAtLevel(levels));
        List<KDREventsHubSagaMapScrollerElement> all = [];
        game.Map.FindAll(all);
        // Counted at the upper end, after up to 50 levels have passed: the elements in the tree
        // must not grow with the distance scrolled.
        Assert.InRange(all.Count, 4, 8);

        // Far more than the way back, so that the lower end has to stop it, at exactly the height
        // where it began.
        game.Program.Wheel(-200).Play(1);
        Assert.Equal(bottom, game.Scroller.ViewHeight);
        Assert.InRange(game.PlaceOf(1).Y, 550, 700);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(50, 0)]
    [InlineData(20, 2)]
    public void The_view_is_where_it_was_after_the_window_has_been_upright(int level, int wheelTurns)
    {
        using MapGame game = new MapGame(level).Open();
        // In the third case the wheel takes the view away from level 20, so a map that merely
        // jumped back to its level would fail. Two seconds let the movement die out before the
        // height is read.
        game.Program.Move(100, 400).Wheel(wheelTurns).Play(2);
        (Vector2 size, float before) = (game.Program.Window.Size, game.Scroller.ViewHeight);

        game.Program.Resize(500, 900).Play(0.5f).Resize((int)size.X, (int)size.Y).Play(0.5f);

        Assert.Equal(before, game.Scroller.ViewHeight, tolerance: 1);
    }

    [Fact]
    public void A_click_names_the_level_and_a_drag_from_a_node_moves_the_map_instead()
    {
        using MapGame game = new MapGame(level: 20).Open();
        Vector2 start = game.PlaceOf(20);

        game.Program.Press(start.X, start.Y);
        for (int step = 1; step <= 10; step++) game.Program.Move(start.X, start.Y + 10 * step);
        // The pointer rests for 0.2 seconds before the release, so the map is not flung and the
        // node ends up the 100 pixels lower that it was dragged.
        game.Program.Play(0.2f).Release().Play(1);

        Assert.Empty(game.Clicked);
        Assert.InRange(game.PlaceOf(20).Y - start.Y, 98, 102);
        // The place is asked for again, since the drag has moved the nodes.
        game.Program.Click(game.PlaceOf(21).X, game.PlaceOf(21).Y);
        Assert.Equal([21], game.Clicked);
    }

    [Fact]
    public void A_flung_map_coasts_equally_far_on_every_display()
    {
        float[] distances = [Fling(1 / 30f), Fling(1 / 60f), Fling(1 / 144f)];

        Assert.InRange(distances[0], 300, 3000);
        Assert.All(distances, distance => Assert.Equal(distances[0], distance, tolerance: 1));

        static float Fling(float frameSeconds)
        {
            using MapGame game = new MapGame(level: 20).Open();
            game.Program.Press(100, 200).Move(100, 215).Move(100, 230).Release();
            // Taken after the release, so the drag itself does not count towards the distance.
            float start = game.Scroller.ViewHeight;
            for (float passed = 0; passed < 2; passed += frameSeconds) game.Program.RunFrame(frameSeconds);
            return game.Scroller.ViewHeight - start;
        }
    }

    [Theory]
    [InlineData(20)]
    [InlineData(40)]
    [InlineData(50)]
    public void A_map_that_is_flung_while_frames_are_slow_coasts_as_far_as_ever(float frameRate)
    {
        Assert.Equal(1, Fling(frameRate) / Fling(60), tolerance: 0.1f);

        static float Fling(float frameRate)
        {
            using MapGame game = new MapGame(level: 20).Open();
            // Window.Send takes heights from the bottom edge, unlike Press, so this is the same
            // place as the 200 below.
            float y = game.Program.Window.Size.Y - 200;
            game.Program.Press(100, 200);
            // A tenth of a second at 1000 pixels a second, whatever the rate: 2 steps of 50 pixels
            // at 20 frames, 5 steps of 20 at 50 frames.
            for (int frame = 0; frame < frameRate / 10; frame++) Send(InputKind.PointerMove, y -= 1000 / frameRate);
            float released = game.Scroller.ViewHeight;
            Send(InputKind.PointerUp, y);
            game.Program.Play(2);
            return game.Scroller.ViewHeight - released;

            void Send(InputKind kind, float height)
            {
                game.Program.Window.Send(new(kind) { Position = new(100, height) });
                // One frame per event, so that the map sees the movement as coarsely as a slow
                // display would deliver it.
                game.Program.RunFrame(1 / frameRate);
            }
        }
    }

    [Fact]
    public void A_journey_has_the_same_props_whenever_a_place_is_seen_again()
    {
        using MapGame game = new MapGame(level: 5, EventKind.Travel).Open();
        KDRSagaMapPropsZone[] before = PropsAt(5);

        game.Map.SetSagaMapToLevel(23); // six rows further: the same plan
        // Proves that level 5 really left the map; otherwise the comparison below would look at an
        // element that was never rebuilt.
        Assert.Null(game.Scroller.GetNodeForLevel(5));
        game.Map.SetSagaMapToLevel(5);

        // Without this, two empty lists would pass as the same props.
        Assert.Equal(Scenery.Columns, before.Length);
        Assert.Equal(before, PropsAt(5));
        Assert.Empty(before.Intersect(PropsAt(8)));

        // Nodes are indexed from 0 and levels from 1.
        KDRSagaMapPropsZone[] PropsAt(int level) => [.. game.Scroller.GetScrollerElementForNodeIndex(level - 1)!.propsGroup.zoneObjects];
    }

    [Theory]
    [InlineData(EventKind.Holiday)]
    [InlineData(EventKind.Travel)]
    public void A_map_that_is_left_alone_comes_to_rest_until_it_is_moved(EventKind kind)
    {
        using MapGame game = new MapGame(level: 7, kind).Open();
        game.Screen.SetPlayButtonEnabled(true, shouldGleam: true);
        game.Program.Stage.Painter.FinishPictures();
        Assert.Equal(30, FramesDrawn());

        // Fourteen seconds without input, in long frames to keep the test short.
        for (int i = 0; i < 70; i++) game.Program.RunFrame(0.2f);
        game.Program.Stage.Painter.FinishPictures();
        game.Program.Play(0.1f);
        Assert.Equal(0, FramesDrawn());

        game.Program.Move(100, 400).Wheel(1).Play(1);
        Assert.Equal(30, FramesDrawn());

        // Counts how many of 30 frames were really drawn, going by what RunFrame returns. The
        // stage is run directly here, so the clock has to be advanced by hand.
        int FramesDrawn() => Enumerable.Range(0, 30).Count(_ =>
        {
            game.Program.Clock.Advance(1 / 60f);
            return game.Program.Stage.RunFrame();
        });
    }

    [Fact]
    public void The_map_outlives_its_screens_also_when_one_opens_while_the_last_is_leaving()
    {
        using MapGame game = new MapGame(level: 7).Open();
        Node? owner = game.Program.Stage.Root.Children[^1];
        KDRUIManager ui = KDRUIManager.instance!;
        Assert.False(ui.IsHUDSetToShow || game.Table.Playfield.Active);

        // No frame runs between these two calls, so the new screen takes the map while the old one
        // is still on its way out.
        game.Screen.Dismiss();
        game.Open(seconds: 1);
        Assert.True(game.Map.ActiveInTree && game.Scroller.IsInteractable && !ui.IsHUDSetToShow);

        game.Program.Press(Key.Escape).Play(1);
        // The map goes back to the node it belonged to and is merely inactive, while its screen is
        // destroyed.
        Assert.Same(owner, game.Map.Parent);
        Assert.True(game.Screen.Destroyed && !game.Map.ActiveInTree && ui.IsHUDSetToShow && game.Table.Playfield.Active);
    }
}
