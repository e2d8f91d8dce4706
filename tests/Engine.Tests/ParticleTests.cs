/*
 * Runs emitters in a headless game and checks them by their particle counts and by the vertices of
 * the last frame shown. Time comes from the tests: RunFrame makes a single step, Play lets a
 * stretch of time pass, and Simulate moves an effect ahead before it is shown. The constructor
 * makes a new game with two small pictures for every test, and Dispose ends it.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Files;
using Engine.Layout;
using Engine.Machine;

namespace Engine.Tests;

public class ParticleTests : IDisposable
{
    private readonly HeadlessGame game; // one unit is one pixel

    public ParticleTests()
    {
        var files = new MemoryFiles();
        files.AddContent("art/round.svg", """<svg viewBox="0 0 10 10"><circle cx="5" cy="5" r="5" fill="#fff"/></svg>"""u8.ToArray());
        files.AddContent("art/square.svg", """<svg viewBox="0 0 20 10"><rect width="20" height="10" fill="#fff"/></svg>"""u8.ToArray());
        game = new(2048, 2048, files);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_emitter_that_waits_is_alive_and_bursts_late_unless_it_is_stopped()
    {
        Emitter late = game.Add(new Emitter { Delay = 1, Burst = 5 }), stopped = game.Add(new Emitter { Delay = 1, Burst = 5 });
        late.Play();
        stopped.Play();
        game.Play(0.9f);
        // An emitter still in its delay counts as alive with no particles, so nobody takes it for
        // finished before its burst.
        Assert.Equal((0, true), (late.Count, late.IsAlive));
        stopped.Stop();
        game.Play(0.2f);
        Assert.Equal((5, 0), (late.Count, stopped.Count));
    }

    [Fact]
    public void A_burst_flies_falls_and_ends_in_one_draw_call_without_memory()
    {
        var emitter = game.Add(new Canvas()).Add(new Emitter { Art = ["round", "square"], Lifetime = new(1, 2), Random = new(1), Spin = new(90) });
        Assert.False(emitter.IsAlive);

        emitter.Emit(1);
        // Measured with one particle as the base. A frame with 125 must take just as many bytes,
        // so no particle may cost memory of its own.
        long forOne = BytesOfAFrame();
        emitter.Emit(124);
        game.RunFrame();
        Assert.Equal(125, emitter.Count);
        // Particles with different pictures must still share one call.
        Assert.Equal(1, game.Graphics.Shown!.Calls.Length);
        Assert.Equal(forOne, BytesOfAFrame());

        game.Play(1);
        // Lifetimes lie between one and two seconds, so by now some have ended and some have not;
        // after another second none can be left.
        Assert.InRange(emitter.Count, 20, 100);
        game.Play(1);
        Assert.False(emitter.IsAlive);
    }

    /// <summary>
    /// Without drag: 200 * 0.5 = 100 across and 160 * 0.5² / 2 = 20 down. With a drag of 2 the
    /// speed fades: 200 * (1 - 1/e) / 2 = 63.2.
    /// </summary>
    [Theory]
    [InlineData(0, 100, -20)]   // half a second of 200 a second, and of falling at 160
    [InlineData(2, 63.2f, -14.7f)]
    public void Speed_gravity_and_drag_take_a_particle_where_physics_would(float drag, float x, float y)
    {
        var emitter = new Emitter { Direction = new(0), Speed = new(200), Gravity = 160, Drag = drag, Size = new(10) };
        game.Add(new Canvas { Children = [emitter] });
        emitter.Emit(1);
        // The half second is one single step, so the path must be right for long frames too, not
        // just as a sum of many short ones.
        game.RunFrame(0.5f);
        Vector2 middle = Middle();
        Assert.Equal(x, middle.X, 0.1f);
        Assert.Equal(y, middle.Y, 0.1f);
    }

    [Fact]
    public void An_effect_starts_ahead_of_its_time_and_stops_with_or_without_its_parts()
    {
        var part = new Emitter { PerSecond = 10, Lifetime = new(0.45f) };
        var effect = game.Add(new Emitter { Burst = 3, Lifetime = new(2), PerSecond = 4, Duration = 1, Children = [part] });
        effect.Simulate(1.5f);
        // The burst of 3 and 4 more during the one second of its duration, all younger than two
        // seconds.
        Assert.Equal(7, effect.Count);
        Assert.Equal(5, part.Count); // those of the last 0.45 seconds

        game.Play(0.6f);
        // At 2.1 seconds the burst is past its lifetime, and the 4 that came later are left.
        Assert.Equal(4, effect.Count);
        effect.Stop(withChildren: false, clear: true);
        Assert.Equal(0, effect.Count);
        // The effect has no particles left, but its part was not stopped and keeps it alive.
        Assert.True(effect.IsAlive);
        // Now the parts stop as well. They make nothing new, but what is in the air lives out its
        // 0.45 seconds, which the half second below covers.
        effect.Stop();
        Assert.NotEqual(0, part.Count);
        game.Play(0.5f);
        Assert.False(effect.IsAlive);
    }

    [Fact]
    public void It_can_leave_out_the_scale_of_its_parents()
    {
        var emitter = new Emitter { Speed = new(0), Size = new(10), Scale = 3, ScalesLocally = true };
        game.Add(new Canvas { Children = [new Element { Scale = 5, Children = [emitter] }] });
        emitter.Emit(1);
        game.RunFrame();
        ReadOnlySpan<Vertex> corners = game.Graphics.Shown!.Vertices;
        // 10 times its own scale of 3; with the parent's 5 it would be 150.
        Assert.Equal(30, corners[3].Position.X - corners[0].Position.X, 0.01f);
    }

    [Fact]
    public void A_particle_can_take_its_time_to_reach_its_size()
    {
        var emitter = new Emitter { Speed = new(0), Size = new(10), GrowSeconds = 0.4f };
        game.Add(new Canvas { Children = [emitter] });
        emitter.Emit(1);
        // Grows evenly, a quarter of its size for each 0.1 seconds, and stays at 10 once the 0.4
        // are over.
        foreach (float size in (float[])[2.5f, 5, 7.5f, 10, 10])
        {
            ReadOnlySpan<Vertex> corners = game.RunFrame(0.1f).Graphics.Shown!.Vertices;
            Assert.Equal(size, corners[3].Position.X - corners[0].Position.X, 0.01f);
        }
    }

    /// <summary>The least of ten: now and then the runtime takes memory of its own.</summary>
    private long BytesOfAFrame()
    {
        long least = long.MaxValue;
        for (int i = 0; i < 10; i++)
        {
            // Counts this thread alone, so work elsewhere does not disturb the number.
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.RunFrame();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    private Vector2 Middle()
    {
        // Corners 0 and 3 lie opposite each other, so half their sum is the middle of the first
        // particle.
        ReadOnlySpan<Vertex> corners = game.Graphics.Shown!.Vertices;
        Vector3 middle = (corners[0].Position + corners[3].Position) / 2;
        return new(middle.X, middle.Y);
    }
}
