/*
 * Tests the parts that sit on a level's node: the button, its unlock sparks, the ring of the
 * current level and the marker. Most start from an opened map at level 2, where 1 and 2 can be
 * played and 3 and 4 are locked. They act by a real click or by a direct call, play some time, and
 * look at the state that is left.
 */
using Engine.Drawing.Particles;
using Engine.Widgets;
using Game.EventArt;
using Game.LevelMap;

namespace Game.Tests.LevelMap;

public class NodeTests
{
    [Fact]
    public void A_node_that_is_switched_off_tells_of_a_click_without_taking_it()
    {
        using MapGame game = new MapGame(level: 2).Open();
        KDREventsHubSagaMapNodeButtonBase button = game.Button(2);
        // One list for the three events, so that their order is tested too.
        List<string> told = [];
        button.onPointerDownWhileNotInteractable += _ => told.Add("down");
        button.onPointerUpWhileNotInteractable += _ => told.Add("up");
        button.onPointerClickWhileNotInteractable += () => told.Add("click");
        Vector2 place = game.PlaceOf(2);

        button.SetInteractable(false);
        game.Program.Click(place.X, place.Y).Play(0.5f);
        Assert.Equal(["down", "up", "click"], told);
        Assert.Empty(game.Clicked);

        button.SetInteractable(true);
        game.Program.Click(place.X, place.Y).Play(0.5f);
        Assert.Equal([2], game.Clicked);
        // Still three: a button that is switched on reports through Clicked and no longer through
        // these events.
        Assert.Equal(3, told.Count);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, true)]
    public void A_locked_level_answers_a_click_with_a_shake(int level, bool shakes)
    {
        using MapGame game = new MapGame(level: 2).Open();
        (Vector2 place, Element body) = (game.PlaceOf(level), game.Button(level).body);

        // Looks in the middle of the shake, as 0.05 seconds is too short for it to end. Half a
        // second later the body has to be back at exactly 0, or repeated clicks would shift it.
        game.Program.Click(place.X, place.Y).Play(0.05f);
        Assert.Equal(shakes, body.AnchoredPosition.X != 0);

        game.Program.Play(0.5f);
        Assert.Equal(0, body.AnchoredPosition.X);
    }

    [Fact]
    public void A_node_shows_every_state_but_the_pressed_one()
    {
        using MapGame game = new MapGame(level: 2).Open();
        (KDRWorldSpaceButton2D button, var colors) = (game.Button(2), new StateColors());
        Label number = button.Find<Label>()!;
        button.targets.Add((number, colors));

        // Disabled comes first because the press must leave both the state and the tint as they
        // were; with Pressed alone there would be nothing to compare with.
        button.SetButtonState(ControlState.Disabled);
        button.SetButtonState(ControlState.Pressed);

        Assert.Equal((ControlState.Disabled, colors.Disabled), (button.currentButtonState, number.Tint));
    }

    [Fact]
    public void An_unlock_animation_sets_off_all_its_sparks()
    {
        using MapGame game = new MapGame(level: 2).Open();
        KDRSagaMapNodeUnlockAnimation animation = game.Button(2).Add(new KDRSagaMapNodeUnlockAnimation());
        // Bursts of different sizes show that both emitters fired, and each with its own count.
        // The sparks live for a second, so they are still there after the one frame that is run.
        Emitter[] sparks = [animation.Add(Burst(3)), animation.Add(Burst(5))];

        animation.PlayParticleBurst();
        game.Program.RunFrame();

        Assert.Equal([3, 5], sparks.Select(emitter => emitter.Count));

        static Emitter Burst(int count) => new() { Art = ["events/parts/sparkle"], Burst = count, Lifetime = new(1, 1) };
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_ring_goes_out_at_once_or_after_its_turn(bool atOnce, bool staysAWhile)
    {
        using MapGame game = new MapGame(level: 2).Open();
        CurrentLevelRing ring = game.Button(2).Find<CurrentLevelRing>()!;
        // Longer than the 13 seconds or so that the test plays, so the limiter stays out of it
        // throughout.
        game.Map.BlockFrameRateLimiter(seconds: 60);

        game.Button(2).ToggleHighestLevelEffect(showEffect: false, atOnce);
        game.Program.Play(1);
        Assert.Equal(staysAWhile, ring.Active);

        // Up to 12 more seconds in long frames, enough for the ring to finish its turn.
        for (int frame = 0; frame < 60; frame++) game.Program.RunFrame(0.2f);
        Assert.False(ring.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_marker_that_is_removed_has_gone_when_it_says_so(bool animate)
    {
        using MapGame game = new MapGame(level: 2).Open();
        KDREventsHubSagaMapLevelMarker marker = game.Scroller.levelMarker!;
        EventImage picture = marker.Find<EventImage>()!;
        List<bool> wasSeen = [IsSeen()];

        // Visibility is noted inside the callback, at the moment of completion. The expected pair
        // also proves that the callback came exactly once.
        game.Scroller.RemoveLevelMarker(animate, onComplete: () => wasSeen.Add(IsSeen()));
        game.Program.Play(1);

        Assert.Equal([true, false], wasSeen);

        // A picture shrunk to nothing counts as gone even while its node is active.
        bool IsSeen() => picture.ActiveInTree && picture.ScreenBox.Height > 1;
    }
}
