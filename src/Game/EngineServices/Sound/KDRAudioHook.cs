using Engine.Sound;

namespace Game.EngineServices;

/// <summary>A named sound of the game.</summary>
public sealed class KDRAudioHook(SoundClip? clip, SoundClip? reducedAudioClip = null)
{
    private readonly SoundClip? _clip = clip;
    private readonly SoundClip? _reducedAudioClip = reducedAudioClip;
    private readonly KDRAudioHook[]? takes;

    /// <summary>What is heard now. A player who wants fewer sounds hears the quieter one, or none.</summary>
    public SoundClip? clip => KDRAudioManager.instance is { settings.isReducedAudioEnabled: true } ? _reducedAudioClip : _clip;

    /// <summary>Stays loaded when it hasn't been heard for a while.</summary>
    public bool keepInMemory { get; init; }

    /// <summary>Each time a little higher or lower and softer or louder, so that repeating it doesn't tire. Not for tones.</summary>
    public bool isVaried { get; init; }

    /// <summary>Further recordings of the same. They take turns with this one.</summary>
    public KDRAudioHook[] otherTakes { init => takes = [this, .. value]; }

    /// <summary>The frame in which the interface played it last.</summary>
    internal int LastUIFrame { get; set; } = -1;

    /// <summary>Null when nothing plays; see <see cref="KDRAudioManager.PlayAudioHook"/>.</summary>
    public KDRAudioRequest? Play(Action? onAudioHookPlayed = null, float delay = 0, int timesToPlay = 1, float pitch = 1) =>
        KDRAudioManager.instance?.PlayAudioHook(this, onAudioHookPlayed, delay, timesToPlay, pitch);

    /// <summary>Always in the same order: after a new shuffle a take could come again too soon.</summary>
    internal SoundClip? NextTake() => (takes.GetNextRandomElement(reshuffleOnRestart: false) ?? this).clip;

    public void LoadClip() => clip?.Load();

    public bool IsClipLoaded() => clip is { IsLoaded: true };

    public void UnloadClip()
    {
        _clip?.Unload();
        _reducedAudioClip?.Unload();
        foreach (KDRAudioHook take in takes ?? [])
            if (take != this) take.UnloadClip();
    }
}

public static class KDRAudioHookExtensions
{
    public static KDRAudioRequest? PlayNullCheck(
        this KDRAudioHook? hook, Action? onAudioHookPlayed = null, float delay = 0, int timesToPlay = 1, float pitch = 1) =>
        hook?.Play(onAudioHookPlayed, delay, timesToPlay, pitch);
}
