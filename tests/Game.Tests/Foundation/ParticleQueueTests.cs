/*
 * Checks how a particle queue hands out effects, takes finished ones back and moves them to
 * another parent, and how an effect is scaled. Time passes only through game.Play, so the
 * lifetimes below decide what is still active.
 */
using Engine.Drawing.Particles;

namespace Game.Tests.Foundation;

public class ParticleQueueTests
{
    [Fact]
    public void An_effect_comes_back_when_its_last_particle_has_gone()
    {
        using var game = new HeadlessGame();
        int made = 0;
        var queue = new KDRParticleQueue(() =>
        {
            made++;
            return new(new Emitter { Burst = 3, Lifetime = new(0.2f) }, new Emitter { Burst = 1, Lifetime = new(0.5f) });
        }, game.Stage.Root);
        queue.InitializeCacheAndPrewarm(1);

        KDRParticles first = queue.Fetch();
        game.Play(0.4f);
        // After 0.4 seconds the first emitter's particles are gone, but the other's live for 0.5,
        // so the effect isn't free and the queue has to make a second.
        Assert.True(first.Active);
        Assert.NotSame(first, queue.Fetch());
        game.Play(0.2f);
        Assert.False(first.Active);

        Assert.Same(first, queue.Fetch());
        game.Play(0.4f);
        // The reused effect has started afresh, or it would have ended by now.
        Assert.True(first.Active);
        Assert.Equal(2, made);
    }

    [Fact]
    public void Scales_are_factors_of_the_first_size()
    {
        using var game = new HeadlessGame();
        var emitter = new Emitter { Scale = 3 };
        var particles = game.Add(new KDRParticles(emitter));
        particles.SetScale(2);
        particles.SetScale(2);
        // The factor applies to the first size: 3 * 2 = 6, not 12.
        Assert.Equal(6, emitter.Scale);
        particles.SetScale(1);
        Assert.Equal(3, emitter.Scale);
    }

    [Fact]
    public void Only_idle_effects_move_to_a_new_parent()
    {
        using var game = new HeadlessGame();
        (Node first, Node second) = (game.Add(new Node()), game.Add(new Node()));
        var queue = new KDRParticleQueue(() => new(new Emitter()), first);
        queue.InitializeCacheAndPrewarm(3);
        KDRParticles playing = queue.Fetch();
        // Three effects already exist, so asking for one makes none, but it moves the two idle
        // ones.
        queue.InitializeCacheAndPrewarm(1, second);
        Assert.Same(playing, Assert.Single(first.Children));
        Assert.Equal(2, second.Children.Count);
    }
}
