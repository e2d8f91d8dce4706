/*
 * Runs the tweeners against real nodes, elements, materials and clips and checks the values they
 * write. Play starts a tween and Step moves the shared manager on, so every tween already running
 * advances as well; several tests rely on this to bring many tweens to the same moment. The
 * numbers follow from the ends of each tween, its easing and the share of its length that has
 * passed. Later tests cover lifetime: destroyed targets, pooled tweens that let go of theirs, and
 * restarts.
 */
using Engine.Widgets;

namespace Game.Tests.EngineServices;

/// <summary>What each kind of tween does to its target, a quarter of the way and at its end.</summary>
public sealed class TweenTargetTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly KDRTweenManager manager;

    public TweenTargetTests() => manager = game.Add(new KDRTweenManager());

    public void Dispose() => game.Dispose();

    [Fact]
    public void World_coordinates_and_overshooting_easings()
    {
        var parent = game.Add(new Node { LocalPosition = new(100, 0, 0), Scale = 2 });
        var child = parent.Add(new Node());
        var tween = new KDRPositionTweener(Vector3.Zero, new(10, 0, 0), child, true, 1, easing: TweenEasing.BackOut);
        Play(tween, 0.75f);
        // BackOut gives about 1.064 at three quarters, so the child passes its goal of 10 in world
        // units.
        Assert.Equal(10.64137f, child.WorldPosition.X, 0.0001f);
        Step(1);
        // The goal is at 10 in the world. Less the parent's 100 and divided by its scale of 2,
        // that is -45 locally.
        Assert.Equal(-45, child.LocalPosition.X, 0.0001f);
    }

    [Fact]
    public void Elements_move_and_grow_by_their_anchors()
    {
        var element = game.Add(new Element { Anchor = Anchor.TopLeft, Size = new(10, 10) });
        // The tween works in two dimensions, so the depth of 7 must survive it.
        element.LocalPosition = element.LocalPosition with { Z = 7 };
        Play(new KDRAnchoredPositionTweener(Vector2.Zero, new(8, -4), element, 1), 0.25f);
        // Played for 0 s, so that the first tween stays at its quarter for the checks below.
        Play(new KDRSizeDeltaTweener(new(10, 10), new(50, 20), element, 1), 0);
        Assert.Equal(new Vector2(2, -1), element.AnchoredPosition);
        Assert.Equal(7, element.LocalPosition.Z);
        Step(2);
        Assert.Equal(new Vector2(50, 20), element.Size);
    }

    /// <summary>
    /// From 350 to 10 degrees, each angle taken as a number passes 180 halfway. As quaternions the
    /// turn is only 20 degrees and passes 0.
    /// </summary>
    [Theory]
    [InlineData(false, 180)]
    [InlineData(true, 0)]
    public void A_rotation_turns_each_angle_or_takes_the_shortest_way(bool quaternions, float halfWay)
    {
        var node = game.Add(new Node());
        var tween = new KDRRotationTweener(new(0, 0, 350), new(0, 0, 10), node, false, 1);
        tween.SetQuaternionInterpolationEnabled(quaternions);
        Play(tween, 0.5f);
        Assert.Equal(halfWay, node.LocalEuler.Z, 0.01f);
        Assert.Equal(halfWay, tween.value.Z, 0.01f);
    }

    [Fact]
    public void A_move_along_a_height_curve_leaves_the_line_at_right_angles()
    {
        var node = game.Add(new Node());
        var hill = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 3), new CurveKey(1, 0));
        Play(new KDRPositionAlongCurveTweener(new(1, 0, 0), new(1, 8, 0), node, hill, false, 1), 0.5f);
        // Halfway along the line is (1, 4, 0), and the curve's height of 3 is added at right
        // angles to it, which gives x = 1 - 3 = -2. The curve is back at 0 at its end, so the node
        // lands on the goal.
        Assert.True(Vector3.Distance(new(-2, 4, 0), node.LocalPosition) < 0.0001f, $"{node.LocalPosition}");
        Step(1);
        Assert.True(Vector3.Distance(new(1, 8, 0), node.LocalPosition) < 0.0001f, $"{node.LocalPosition}");
    }

    [Fact]
    public void A_move_along_a_bent_path_stays_on_it()
    {
        var node = game.Add(new Node());
        // The easing is at about 1.09 halfway through, which would lead beyond the last point at x
        // = 2. The position must stay on the path, and at 0.9 s, still overshooting, it is exactly
        // the end.
        Play(new KDRBezierCurvePositionTweener(Vector3.Zero, new(1, 1, 0), new(2, 0, 0), node, true, 1, easing: TweenEasing.BackOut), 0.5f);
        Assert.InRange(node.WorldPosition.X, 1.8f, 2);
        Step(0.4f);
        Assert.Equal(new Vector3(2, 0, 0), node.WorldPosition);
    }

    [Fact]
    public void A_shake_ends_where_the_node_stood()
    {
        var node = game.Add(new Node { LocalPosition = new(1, 2, 3) });
        var tween = new KDRShakeTween(2, new(0.25f, 0, 0), node, 1);
        tween.Start();
        List<float> seen = [];
        for (int i = 0; i < 6; i++)
        {
            Step(0.25f);
            seen.Add(node.LocalPosition.X);
        }
        // The node swings 0.25 to either side of its x of 1. The last value shows that it returns
        // to the start instead of keeping the last offset.
        Assert.Equal([0.75f, 1.25f, 0.75f, 1.25f, 0.75f, 1], seen);
    }

    [Fact]
    public void A_bounce_squashes_and_ends_at_the_nodes_own_scale()
    {
        var node = game.Add(new Node { Scale = 2 });
        Play(new KDRBounceTweener(node, 1, easing: TweenEasing.Linear), 0.35f);
        // The keys multiply the node's own scale of 2: 0.9 gives 1.8 across and 1.2 gives 2.4
        // upwards. Depth is left alone.
        Assert.Equal(new Vector3(1.8f, 2.4f, 2), node.LocalScale);
        Step(1);
        Assert.Equal(new Vector3(2), node.LocalScale);
    }

    [Fact]
    public void A_spin_turns_on_through_all_angles()
    {
        var node = game.Add(new Node { LocalEuler = new(0, 20, 0) });
        var tween = new KDRSpinTween(1, node, true, false, false, false, 1);
        Play(tween, 0);
        for (int i = 1; i < 8; i++)
        {
            // One turn per second makes 45 degrees in each eighth, added to the 20 degrees the
            // node already had about Y.
            Step(0.125f);
            Quaternion expected = Angles.FromEuler(new(i * 45, 20, 0));
            // Compares rotations rather than angles, since several sets of angles describe the
            // same turn. The sign is dropped because a quaternion and its negative are the same
            // rotation.
            Assert.Equal(1, MathF.Abs(Quaternion.Dot(expected, node.LocalRotation)), 0.0001f);
        }
    }

    [Fact]
    public void Values_stay_between_their_ends()
    {
        var picture = game.Add(new Image());
        var material = new Material();
        // BackIn falls to about -0.06 at a quarter, which would make the opacity 1.06. It has to
        // be held at 1.
        Play(new KDRCanvasGroupAlphaTweener(1, 0, picture, 1, easing: TweenEasing.BackIn), 0.25f);
        Play(new KDRUIGraphicColorTweener(Color.White, Color.Black, picture, 1), 0);
        Play(new KDRLayoutElementTweener(0, 80, picture, KDRLayoutElementTweener.LayoutElementProperty.PreferredHeight, 1), 0);
        var mesh = new Mesh { Positions = new Vector3[4] };
        var label = game.Add(new Label());
        Play(new KDRVertexColorTweener(Color.White, Color.Black, mesh, 1), 0);
        Play(new KDRNumericLabelTweener(0, 100, label, value => $"{value:0} points", 1), 0);
        Assert.Equal("0 points", label.Text);
        Play(new KDRMaterialFloatValueTweener(0, 4, material, "_Amount", 1), 0);
        Play(new KDRMaterialColorNamedTweener(Color.Clear, Color.White, material, "_ColorAdd", 1), 0);
        Assert.Equal(1, picture.Opacity);
        // The tweens played for 0 s all stand at their start until now, so this one step brings
        // each of them to a quarter.
        Step(0.25f);
        Assert.Equal(new Color(0.75f, 0.75f, 0.75f), picture.Color);
        Assert.Equal(20, picture.PreferredHeight);
        Assert.All(mesh.Colors, color => Assert.Equal(new Color(0.75f, 0.75f, 0.75f), color));
        Assert.Equal("25 points", label.Text);
        Assert.Equal(1, material.GetNumber("_Amount"));
        Assert.Equal(0.25f, material.GetColor("_ColorAdd").A);
    }

    [Fact]
    public void A_tween_outlives_its_target()
    {
        var node = game.Add(new Node());
        bool completed = false;
        Play(KDRPositionTweener.GetPooledTween(Vector3.Zero, Vector3.One, node, false, 1, onComplete: () => completed = true), 0.5f);
        // The tween loses its node halfway. It must still run to its end and call back, because
        // other code may wait for that, and writing to the dead node must cause no error.
        node.DestroyNow();
        Step(1);
        Assert.True(completed);
        Assert.NoErrors(game.Log.Errors);
    }

    [Fact]
    public void A_clip_poses_named_nodes_in_step_with_its_tween()
    {
        Sprite dull = new(new Texture(1, 1)), bright = new(new Texture(1, 1));
        var star = new Image { Name = "Star" };
        var player = new ClipPlayer();
        var banner = game.Add(new Element { Children = [star, player] });
        // The slopes of 50 at both keys make this a straight line from 0 to 100 in two seconds,
        // hence 50 after one. The colour curve is straight in the same way and gives 0.5.
        var rise = new Curve(new CurveKey(0, 0, 0, 50), new CurveKey(2, 100, 50, 0));
        // The empty name means the element that holds the player, here the banner. The track for
        // "Missing" finds no node and must be passed over without harm to the others.
        var clip = new AnimationClip("Rise", 2,
            ClipTrack.Scale("", new Curve(new CurveKey(0, 1), new CurveKey(1, 2), new CurveKey(2, 1))),
            ClipTrack.AnchoredPosition("Star", new Curve(), rise),
            ClipTrack.Active("Star", 0.4f, 2),
            ClipTrack.Pictures("Star", (0, dull), (0.9f, bright)),
            ClipTrack.Color("Star", Color.White, Color.Black, new Curve(new CurveKey(0, 0, 0, 0.5f), new CurveKey(2, 1, 0.5f, 0))),
            ClipTrack.Opacity("Missing", rise));

        // With neither a clip nor a default the factory returns null and logs an error, so callers
        // have to expect null.
        Assert.Null(KDRClipAnimationTweener.GetPooledTween(player, null));
        Assert.Equal(["Failed to create animation tweener. No clip and no default clip on animation"], game.Log.Errors);

        player.DefaultClip = clip;
        Play(KDRClipAnimationTweener.GetPooledTween(player, null)!, 0);
        // At the start the star is hidden, as its active span begins only at 0.4 s, but it already
        // has its first picture. After 1 s it is past both 0.4 and 0.9.
        Assert.False(star.Active);
        Assert.Same(dull, star.Sprite);
        Step(1);
        Assert.True(star.Active);
        Assert.Equal(50, star.AnchoredPosition.Y, 0.0001f);
        Assert.Equal(2, banner.Scale);
        Assert.Same(bright, star.Sprite);
        Assert.Equal(0.5f, star.Color.R, 0.0001f);
    }

    [Fact]
    public void Sliders_tints_and_shaken_elements_are_let_go_after_their_end()
    {
        (var slider, var material) = (game.Add(new Slider()), new Material());
        Element element = game.Add(new Element { Anchor = Anchor.TopLeft, AnchoredPosition = new(10, 20) });
        var slide = KDRSliderValueTweener.GetPooledTween(0, 1, slider, 1);
        var tint = KDRMaterialColorTweener.GetPooledTween(Color.White, Color.Black, material, 1);
        var shake = KDRUIShakeTween.GetPooledTween(2, new Vector2(4, 0), element, 1);
        // These two are only started here. The steps inside Play move them together with the
        // shake, so all three are at a quarter below.
        slide.Start();
        tint.Start();
        Play(shake, 0.25f);
        Assert.Equal((0.25f, 0.75f, new Vector2(14, 20)), (slider.Value, material.Color.R, element.AnchoredPosition));

        Step(1);
        // One more update, without time, gives the manager a pass after the one that ended the
        // tweens. By then their targets must be gone, so that a pooled tween doesn't keep them
        // alive.
        Step(0);
        Assert.Equal((1f, 0f, new Vector2(10, 20)), (slider.Value, material.Color.R, element.AnchoredPosition));
        Assert.Equal((null, null, null), (slide.target, tint.target, shake.target));
    }

    [Fact]
    public void A_tween_that_is_reset_as_it_ends_runs_again_at_its_usual_speed()
    {
        var node = game.Add(new Node());
        int ends = 0;
        var tween = KDRPositionTweener.GetPooledTween(Vector3.Zero, Vector3.UnitX, node, false, 1, onComplete: () => ends++);
        // Half a second at four times the speed is worth 2 s, so the tween of 1 s ends within Play
        // and counts once.
        tween.SetSpeedMultiplier(4);
        Play(tween, 0.5f);
        manager.ResetTweener(tween);
        // The callback is removed before the second run, which is why ends stays at 1. Reaching
        // 0.5 after half a second shows that the reset also took back the speed.
        tween.ClearOnTweenCompleted();
        Step(0);
        Step(0.5f);
        Assert.Equal(0.5f, node.LocalPosition.X);
        Step(1);
        Assert.Equal((1f, 1), (node.LocalPosition.X, ends));
    }

    [Fact]
    public void Every_factory_passes_the_timing_on()
    {
        (Element element, Material material, Color color) = (game.Add(new Element()), new Material(), Color.White);
        (Vector3 point, Vector2 size) = (Vector3.One, Vector2.One);
        // Length 2 and delay 3 differ, so a factory that swapped or dropped one would be noticed.
        // None of the tweens is started, so a null target does no harm here.
        KDRTweenerBase[] made =
        [
            KDRVector3Tweener.GetPooledTween(point, point, null, 2, 3),
            KDRRotationTweener.GetPooledTween(point, point, element, false, 2, 3),
            KDRAnchoredPositionTweener.GetPooledTween(size, size, element, 2, 3),
            KDRSizeDeltaTweener.GetPooledTween(size, size, element, 2, 3),
            KDRBezierCurvePositionTweener.GetPooledTween(new(point, point), element, false, 2, 3),
            KDRPositionAlongCurveTweener.GetPooledTween(point, point, element, null, false, 2, 3),
            KDRColorTweener.GetPooledTween(color, color, 2, 3),
            KDRUIGraphicColorTweener.GetPooledTween(color, color, new Image(), 2, 3),
            KDRMaterialColorNamedTweener.GetPooledTween(color, color, material, "_ColorAdd", 2, 3),
            KDRMaterialFloatValueTweener.GetPooledTween(0, 1, material, "_Amount", 2, 3),
            KDRLayoutElementTweener.GetPooledTween(0, 1, element, default, 2, 3),
            KDRNumericLabelTweener.GetPooledTween(0, 1, new Label(), value => $"{value}", 2, 3),
            KDRAudioSourceVolumeTweener.GetPooledTween(0, 1, new(), 2, 3),
            KDRShakeTween.GetPooledTween(1, point, element, 2, 3),
            KDRBounceTweener.GetPooledTween(KDRBounceTweener.DEFAULT_KEYS_AND_VALUES, element, 2, 3),
            KDRSpinTween.GetPooledTween(1, element, false, false, true, false, 2, 3),
        ];
        Assert.All(made, tween => Assert.Equal((2, 3), (tween.duration, tween.delay)));
    }

    private void Play(KDRTweenerBase tween, float seconds)
    {
        tween.Start();
        // The first update after a start counts no time. Without this empty one, the seconds that
        // follow would be lost and the values would stay at the start.
        Step(0);
        Step(seconds);
    }

    private void Step(float seconds) => manager.DoUpdate(new(seconds, seconds));
}
