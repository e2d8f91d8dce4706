using Engine.Drawing.Particles;

namespace Game.Foundation;

/// <summary>One effect made of several emitters, which tells when the last particle has gone.</summary>
public class KDRParticles : Node
{
    private readonly Emitter[] managedParticleSystems;
    private float lastScale = 1;
    private Action? onParticlesEnded;
    private bool wasAlive;

    public KDRParticles(params Emitter[] emitters)
    {
        managedParticleSystems = emitters;
        foreach (Emitter emitter in emitters) Add(emitter);
    }

    /// <summary>Gets the emitters ready for their first play.</summary>
    public void PrewarmParticles()
    {
        foreach (Emitter emitter in managedParticleSystems) emitter.Simulate(0);
    }

    public void Play()
    {
        foreach (Emitter emitter in managedParticleSystems) emitter.Play();
    }

    /// <summary>What flies goes on, unless it is cleared.</summary>
    public void StopParticles(bool withChildren = true, bool clear = false)
    {
        foreach (Emitter emitter in managedParticleSystems) emitter.Stop(withChildren, clear);
    }

    /// <summary>As a factor of the size in which the effect was made.</summary>
    public void SetScale(float scale)
    {
        foreach (Emitter emitter in managedParticleSystems)
        {
            emitter.ScalesLocally = true;
            emitter.LocalScale *= scale / lastScale;
        }
        lastScale = scale;
    }

    /// <summary>Called once for each play.</summary>
    public void SetOnParticlesEndedCallback(Action? callback) => onParticlesEnded = callback;

    protected override void LateUpdate(float seconds)
    {
        bool isAlive = Array.Exists(managedParticleSystems, static emitter => emitter.IsAlive);
        bool ended = wasAlive && !isAlive;
        wasAlive = isAlive;
        if (ended) onParticlesEnded?.Invoke();
    }
}
