using Engine.Drawing.Particles;

namespace Game.CardGame;

/// <summary>Plays one of some sounds in each frame in which an emitter has more particles than before, or fewer.</summary>
public sealed class KDRParticleAudio(Emitter targetParticleSystem) : Node
{
    private int lastUpdateParticleCount;

    public KDRAudioHook[] onBirthSoundsHooks { get; init; } = [];

    public KDRAudioHook[] onDeathSoundsHooks { get; init; } = [];

    protected override void LateUpdate(float seconds)
    {
        int count = targetParticleSystem.Count;
        if (count != lastUpdateParticleCount) PlayOneOf(count > lastUpdateParticleCount ? onBirthSoundsHooks : onDeathSoundsHooks);
        lastUpdateParticleCount = count;
    }

    private void PlayOneOf(KDRAudioHook[] hooks)
    {
        if (hooks.Length > 0) hooks[Stage.Random.Next(hooks.Length)].Play();
    }
}
