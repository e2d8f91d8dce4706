/*
 * Tests the way from a won level to the next, and the other animations that end in a callback.
 * Most begin with OpenAfterWin, which leaves the transition running with the pointer switched off;
 * the tests then play time and check that path, marker and button reach their final state and that
 * the pointer comes back. Interrupted and impossible animations have to complete too, since
 * whoever waits for the callback would otherwise be stuck.
 */
using Game.EventArt;
using Game.LevelMap;
using Game.UI;
using NodeState = Game.LevelMap.KDREventsHubSagaMapNodeButtonBase.NodeState;
using NodeType = Game.LevelMap.KDREventsHubSagaMapNodeButtonBase.NodeType;

namespace Game.Tests.LevelMap;

public class TransitionTests
{
    /// <summary>
    /// The levels won lie just before a badge (13), a decoration (17) and the last level (50), so
    /// that these kinds of button are opened as well.
    /// </summary>
    [Theory]
    [InlineData(EventKind.Holiday, 1, NodeType.Normal)]
    [InlineData(EventKind.Holiday, 12, NodeType.Badge)]
    [InlineData(EventKind.Holiday, 16, NodeType.Decoration)]
    [InlineData(EventKind.Holiday, 49, NodeType.Badge)]
    [InlineData(EventKind.Travel, 7, NodeType.Normal)]
    public void After_a_win_the_path_fills_the_marker_walks_and_the_next_level_opens(EventKind kind, int won, NodeType next)
    {
        using MapGame game = new MapGame(won, kind).OpenAfterWin();
        // Early enough that the path is still empty and the next level locked.
        game.Program.Play(0.3f);
        Assert.Equal((NodeState.Achieved, NodeState.Locked, 0), Seen());
        Assert.False(game.Program.Stage.Pointer.Enabled);

        game.Program.Play(5);

        Assert.Equal((NodeState.Achieved, NodeState.Unlocked, 1), Seen());
        // After 49 there is no level 51 to ask for, so the expected value stands in for it.
        Assert.Equal((next, NodeState.Locked), (game.Button(won + 1).type, won < 49 ? game.Button(won + 2).currentState : NodeState.Locked));
        Assert.Equal(game.Scroller.GetNodeForLevel(won + 1)!.GetMarkerPosition(), game.Scroller.levelMarker!.AnchoredPosition);
        Assert.Equal(1, game.Scroller.levelMarker.Scale);
        Assert.InRange(game.PlaceOf(won + 1).Y, 150, 650);
        Assert.True(game.Program.Stage.Pointer.Enabled);

        (NodeState, NodeState, float) Seen() =>
            (game.Button(won).currentState, game.Button(won + 1).currentState, game.Scroller.GetPathSegmentStartingAtLevel(won)!.Filled);
    }

    [Fact]
    public void The_player_can_go_on_as_soon_as_the_marker_has_landed()
    {
        using MapGame game = new MapGame(level: 6).OpenAfterWin();

        // If the pointer never comes back, the loop ends with frames at 91, which the range below
        // rejects.
        int frames = 0;
        while (!game.Program.Stage.Pointer.Enabled && frames++ < 90) game.Program.RunFrame();

        Assert.InRange(frames, 50, 90);
        // The pointer returns before the button has opened: the marker is in place, but level 7 is
        // still locked and opens within the next second.
        Assert.Equal((game.Scroller.GetNodeForLevel(7)!.GetMarkerPosition(), NodeState.Locked), (game.Scroller.levelMarker!.AnchoredPosition, game.Button(7).currentState));
        game.Program.Play(1);
        Assert.Equal(NodeState.Unlocked, game.Button(7).currentState);
    }

    [Fact]
    public void A_map_comes_and_goes_as_one_picture_whose_layers_never_shine_through()
    {
        using MapGame game = new MapGame(level: 6).Open(seconds: 0.1f);
        // The background has to be opaque already while the screen is still appearing; if it faded
        // by itself, the layers behind it would show.
        Assert.Equal(1, Seen(game.Map.background)[0].Opacity);

        game.Program.Play(1);
        game.Screen.Dismiss();
        game.Program.Play(0.1f);

        // While leaving, the screen paints nothing of its own. A single half transparent item on
        // the overlay canvas stands for the whole of it.
        Assert.Empty(Seen(game.Screen));
        Assert.InRange(Assert.Single(Seen(KDRUIManager.instance!.overlayCanvas)).Opacity, 0.1f, 0.9f);

        List<PaintItem> Seen(Node below) =>
            [.. game.Program.Stage.Painter.Collect().ToArray().Where(item => item is { Opacity: > 0, TakesInput: false } && IsIn(item.Node, below))];

        // Climbs through the parents until it meets the node or runs out of them.
        static bool IsIn(Node? node, Node below) => node is not null && (node == below || IsIn(node.Parent, below));
    }

    [Theory]
    [InlineData("press")]
    [InlineData("jump")]
    [InlineData("hide")]
    [InlineData("close")]
    [InlineData("resize")]
    public void The_transition_ends_whatever_interrupts_its_scroll(string what)
    {
        using MapGame game = new MapGame(level: 6).OpenAfterWin();
        float start = game.Scroller.ViewHeight;
        // Runs until the scroll has begun, for 60 frames at most. The check after it makes sure
        // that there is something to interrupt.
        for (int frame = 0; frame < 60 && game.Scroller.ViewHeight == start; frame++) game.Program.RunFrame();
        Assert.NotEqual(start, game.Scroller.ViewHeight);

        if (what == "press") game.Scroller.OnPointerDown(new(100, 400));
        if (what == "jump") game.Map.SetSagaMapToLevel(40);
        if (what == "hide") game.Screen.HideTemporarily();
        if (what == "close") KDRUIManager.instance!.DismissAllViewsImmediately();
        if (what == "resize") game.Program.Resize(600, 1000);
        game.Program.Play(3);

        // Both have to be reset however the scroll ended: with the pointer left off, the player
        // could do nothing more.
        Assert.False(game.Map.isUnlockNextLevelTransitionInProgress);
        Assert.True(game.Program.Stage.Pointer.Enabled);
    }

    [Fact]
    public void What_is_missing_completes_at_once()
    {
        // The map is configured but not opened and has no blocker, so there is nothing to animate.
        using var game = new MapGame(level: 6);
        int completed = 0;

        game.Map.UnblockLevel(() => completed++);
        new KDREventsHubSagaMapLevelNode().PlayUnlockAnimation(() => completed++);
        new KDREventsHubSagaMapProceduralVerticalScroller(game.Map.sagaMapConfigData!, null).PlayUnblockAnimation(() => completed++);

        // No frame has run, so the three callbacks must have come within the calls themselves.
        Assert.Equal(3, completed);
    }

    [Fact]
    public void A_won_badge_lands_on_the_button_of_the_book_and_leaves_a_mark()
    {
        using MapGame game = new MapGame(level: 14).Open();
        EventTheme theme = EventThemes.Holiday(9);
        Element button = game.Screen.currentlyDisplayedElement.rewardsButton;
        List<string> heard = [];

        new BadgeEarnedAnimation(theme.BadgeFace(), theme.Frame(2), "2026", false).Play(game.Screen, () => heard.Add("landed"), () => heard.Add("done"));
        // The badge lands between 2.5 and 2.65 seconds, when its icon is over the button, and is
        // done by 2.95. A change to the animation's timing has to move these steps too.
        game.Program.Play(2.5f);
        Assert.Empty(heard);
        game.Program.Play(0.15f);
        Assert.True(button.ScreenBox.Contains(game.Screen.Find<Game.Events.KDREventHubBadgeWidget>()!.icon.ScreenBox.Centre));
        game.Program.Play(0.3f);

        Assert.Equal(["landed", "done"], heard);
        Assert.NotNull(button.Find<KDRBadge>());
        // Opening the book takes the mark away again.
        game.Program.Click("Badges");
        Assert.Null(button.Find<KDRBadge>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_last_badge_the_map_stays_dark_for_the_book_that_follows(bool isEventCompleted)
    {
        using MapGame game = new MapGame(level: 14).Open();
        // Pictures and callbacks may be null; the animation still has to run through.
        new BadgeEarnedAnimation(null, null, "2026", isEventCompleted).Play(game.Screen, onLanded: null, onComplete: null);
        game.Program.Play(2.8f); // the badge has almost faded
        // At 2.8 seconds the dimmer has mostly cleared after an ordinary badge, but is still more
        // than half opaque when the event is completed.
        Assert.Equal(isEventCompleted, game.Screen.Find<Game.Events.KDREventHubBadgeWidget>()!.badgeEarnedDimmerImage.Opacity > 0.5f);
    }
}
