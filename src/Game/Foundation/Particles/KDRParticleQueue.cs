namespace Game.Foundation;

/// <summary>Effects of one kind for use again and again: a fetched one plays, and comes back by itself when it has
/// ended.</summary>
public class KDRParticleQueue
{
    private readonly KDRPool<KDRParticles> particlePool;
    private Node poolParent;

    /// <param name="sourceParticles">Makes one effect.</param>
    /// <param name="poolParent">Holds them all.</param>
    public KDRParticleQueue(Func<KDRParticles> sourceParticles, Node poolParent)
    {
        this.poolParent = poolParent;
        particlePool = new(() =>
        {
            KDRParticles made = this.poolParent.Add(sourceParticles());
            made.PrewarmParticles();
            made.Active = false;
            return made;
        });
    }

    /// <summary>Makes effects ahead until this many are idle.</summary>
    public void InitializeCacheAndPrewarm(int numSystemsToCache, Node? particleParent = null)
    {
        if (particleParent is not null) SetTransformParent(particleParent);
        particlePool.Prepopulate(numSystemsToCache - particlePool.Count);
    }

    /// <summary>Effects that are playing stay where they are.</summary>
    public void SetTransformParent(Node newParticleParent)
    {
        poolParent = newParticleParent;
        particlePool.PerformOnEach(idle => idle.SetParent(newParticleParent));
    }

    public KDRParticles Fetch()
    {
        KDRParticles particles = particlePool.Fetch();
        particles.Active = true;
        particles.SetOnParticlesEndedCallback(() => Release(particles));
        particles.Play();
        return particles;
    }

    public void Release(KDRParticles particles)
    {
        particles.SetOnParticlesEndedCallback(null);
        particles.StopParticles(clear: true);
        particles.Active = false;
        particlePool.Return(particles);
    }
}
