namespace Game.Foundation;

/// <summary>Effects of one kind for use again and again: a fetched one plays, and comes back by itself when it has
/// ended.</summary>
/// <param name="sourceParticles">Makes one effect.</param>
/// <param name="poolParent">Holds them all.</param>
public class KDRParticleQueue(Func<KDRParticles> sourceParticles, Node poolParent)
{
    private readonly KDRPool<KDRParticles> particlePool = new(() =>
    {
        KDRParticles made = poolParent.Add(sourceParticles());
        made.Active = false;
        return made;
    });

    /// <summary>Makes effects ahead until this many are idle.</summary>
    public void InitializeCacheAndPrewarm(int numSystemsToCache) =>
        particlePool.Prepopulate(numSystemsToCache - particlePool.Count);

    public KDRParticles Fetch()
    {
        KDRParticles particles = particlePool.Fetch();
        particles.Active = true;
        particles.SetOnParticlesEndedCallback(() => Release(particles));
        particles.Play();
        return particles;
    }

    public void Release(KDRParticles argParticles)
    {
        argParticles.SetOnParticlesEndedCallback(null);
        argParticles.StopParticles(clear: true);
        argParticles.Active = false;
        particlePool.Return(argParticles);
    }
}
