using Engine.Sound;

namespace Game.EngineServices;

/// <summary>A named sound of the game.</summary>
public sealed class KDRAudioHook(SoundClip? clip, SoundClip? reducedAudioClip = null)
{
    private readonly SoundClip? _clip = clip;
    private readonly SoundClip? _reducedAudioClip = reducedAudioClip;

    /// <summary>What is heard now. A player who wants fewer sounds hears the quieter one, or none.</summary>
    public SoundClip? clip => KDRAudioManager.instance is { settings.isReducedAudioEnabled: true } ? _reducedAudioClip : _clip;

    /// <summary>Stays loaded when it hasn't been heard for a while.</summary>
    public bool keepInMemory { get; init; }

    /// <summary>How much higher or lower it may sound each time, as a share, so that repeating it doesn't tire.</summary>
    public float pitchVariation { get; init; }

    /// <summary>Null when nothing plays; see <see cref="KDRAudioManager.PlayAudioHook"/>.</summary>
    public KDRAudioRequest? Play(Action? onAudioHookPlayed = null, float delay = 0, int timesToPlay = 1, float pitch = 1) =>
        KDRAudioManager.instance?.PlayAudioHook(this, onAudioHookPlayed, delay, timesToPlay, pitch);

    public void LoadClip() => clip?.Load();

    public bool IsClipLoaded() => clip is { IsLoaded: true };

    public void UnloadClip()
    {
        _clip?.Unload();
        _reducedAudioClip?.Unload();
    }
}

public static class KDRAudioHookExtensions
{
    public static KDRAudioRequest? PlayNullCheck(
        this KDRAudioHook? hook, Action? onAudioHookPlayed = null, float delay = 0, int timesToPlay = 1, float pitch = 1) =>
        hook?.Play(onAudioHookPlayed, delay, timesToPlay, pitch);
}
