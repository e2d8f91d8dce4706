/*
 * Checks what nodes do over time and in space: the order of their hooks, errors inside hooks and
 * listeners, rotation, change of parent, and routines. Recorders write each hook into one shared
 * list, so the list shows the order across nodes as well as within one. Time moves only when a
 * test runs a frame, so whatever waits for a frame can be checked before and after it.
 */
using System.Numerics;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Tests;

public class NodeTests
{
    private sealed class Recorder(string name, List<string> log) : Node
    {
        protected override void Created() => log.Add($"{name} created");
        protected override void Enabled() => log.Add($"{name} enabled");
        protected override void Disabled() => log.Add($"{name} disabled");
        protected override void Started() => log.Add($"{name} started");
        protected override void Update(float seconds) => log.Add($"{name} update");
        protected override void LateUpdate(float seconds) => log.Add($"{name} late");
        protected override void Destroying() => log.Add($"{name} destroyed");
    }

    [Fact]
    public void Hooks_run_in_order_and_follow_the_parents()
    {
        using var game = new HeadlessGame();
        var log = new List<string>();
        var parent = new Recorder("a", log) { Children = [new Recorder("b", log)] };
        Assert.Empty(log);

        game.Add(parent);
        game.RunFrame();
        // Each phase goes through the whole tree, parent first, before the next phase begins.
        Assert.Equal(["a created", "b created", "a enabled", "b enabled", "a started", "b started", "a update", "b update", "a late", "b late"], log);

        log.Clear();
        parent.Active = false;
        game.RunFrame();
        Assert.Equal(["a disabled", "b disabled"], log);

        log.Clear();
        parent.Active = true;
        parent.Destroy();
        // Destroy only marks the node: it lives on to the end of the next frame, which still
        // updates it.
        Assert.True(parent.Live());
        game.RunFrame();
        // Started is not called a second time. At the end both are disabled parent first, but
        // destroyed child first, so a parent outlives its children.
        Assert.Equal(["a enabled", "b enabled", "a update", "b update", "a late", "b late", "a disabled", "b disabled", "b destroyed", "a destroyed"], log);
        Assert.False(parent.Live());
        Assert.Null(parent.OrNull());
    }

    [Fact]
    public void An_exception_in_a_hook_is_logged_and_the_frame_goes_on()
    {
        using var game = new HeadlessGame();
        var log = new List<string>();
        game.Add(new Failing());
        game.Add(new Recorder("b", log));
        game.RunFrame();
        Assert.Contains("b update", log);
        Assert.Single(game.Log.Errors, text => text.Contains("broken on purpose"));
    }

    private sealed class Failing : Node
    {
        protected override void Update(float seconds) => throw new InvalidOperationException("broken on purpose");
    }

    [Fact]
    public void A_listener_that_fails_keeps_the_news_from_nobody()
    {
        using var game = new HeadlessGame();
        var log = new List<string>();
        game.Stage.PausedChanged += _ => throw new InvalidOperationException("broken on purpose");
        game.Stage.PausedChanged += isPaused => log.Add($"paused {isPaused}");
        // Both events wait for the same frame and must be told one by one, not merged into their
        // end state. The listener that fails was added first and throws for each, which makes two
        // errors.
        game.Window.Send(new(InputKind.Minimised));
        game.Window.Send(new(InputKind.Restored));
        game.RunFrame();
        Assert.Equal(["paused True", "paused False"], log);
        Assert.Equal(2, game.Log.Errors.Count());
    }

    [Fact]
    public void Angles_turn_about_z_then_x_then_y()
    {
        using var game = new HeadlessGame();
        var node = new Node { LocalEuler = new(30, 90, 0) };
        // Z turns nothing here. 30 degrees about x take the up vector to (0, 0.866, 0.5), then 90
        // about y take its z to x: (0.5, 0.866, 0). In another order the result would differ.
        Vector3 turned = node.ToWorld(Vector3.UnitY);
        Assert.Equal(0.5f, turned.X, 4);
        Assert.Equal(0.866f, turned.Y, 3);
        Assert.Equal(0f, turned.Z, 4);

        // Angles are read back between 0 and 360: -22.5 becomes 337.5, 540 becomes 180 and 1080
        // becomes 0.
        node.LocalEuler = new(-22.5f, 540, 1080);
        Vector3 read = node.LocalEuler;
        Assert.Equal(337.5f, read.X, 2);
        Assert.Equal(180f, read.Y, 2);
        Assert.Equal(0f, read.Z, 2);
    }

    [Fact]
    public void A_new_parent_can_keep_the_world_place()
    {
        using var game = new HeadlessGame();
        var far = new Node { LocalPosition = new(100, 50, 5), LocalScale = new(2), LocalEuler = new(0, 0, 90) };
        var child = new Node { LocalPosition = new(7, 8, 9), Scale = 3 };
        // The parent is moved, turned and twice as large, so the local place, rotation and scale
        // must all change; the scale becomes 1.5 to stay 3 in the world.
        child.SetParent(far, keepWorldPlace: true);
        Assert.True(Vector3.Distance(child.WorldPosition, new(7, 8, 9)) < 0.001f, $"{child.WorldPosition}");
        Assert.True(Vector3.Distance(child.WorldScale, new(3)) < 0.001f);

        child.SetParent(null);
        // Without keepWorldPlace the local values stay, and the child moves to where the new
        // parent takes them.
        child.SetParent(far);
        Assert.True(Vector3.Distance(child.ToWorld(Vector3.Zero), far.ToWorld(child.LocalPosition)) < 0.001f);
    }

    [Fact]
    public void Routines_wait_and_end_with_their_node()
    {
        using var game = new HeadlessGame();
        var node = game.Add(new Node());
        var log = new List<string>();
        Routine routine = node.Run(Steps());
        // Run goes up to the first yield at once, without waiting for a frame.
        Assert.Equal(["now"], log);
        game.RunFrame();
        Assert.Equal(["now", "next frame"], log);
        // After 0.4 seconds the wait of 0.5 is not over; the next 0.2 bring it to 0.6.
        game.RunFrame(0.4f);
        Assert.Equal(2, log.Count);
        game.RunFrame(0.2f);
        Assert.Equal("half a second later", log[^1]);
        // The routine waits for the next frame, which would add "never" if the node were still
        // there.
        node.DestroyNow();
        game.RunFrame().RunFrame();
        Assert.True(routine.Ended);
        Assert.DoesNotContain("never", log);

        IEnumerator<Wait?> Steps()
        {
            log.Add("now");
            yield return null;
            log.Add("next frame");
            yield return Wait.ForSeconds(0.5);
            log.Add("half a second later");
            yield return null;
            log.Add("never");
        }
    }
}
