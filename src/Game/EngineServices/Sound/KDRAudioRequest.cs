using Engine.Sound;

namespace Game.EngineServices;

/// <summary>One sound that plays or waits to play. Keep it to stop the sound; once that has ended, it is empty.</summary>
public sealed class KDRAudioRequest(
    KDRAudioHook requestedHook, SoundSource usedAudioSource, int timesToPlay, Action? onAudioHookPlayed, float delay, float pitch)
{
    /// <summary>Plays until it is stopped.</summary>
    public const int INFINITE_LOOP = -1;

    public KDRAudioHook? requestedHook { get; private set; } = requestedHook;
    public SoundSource? usedAudioSource { get; private set; } = usedAudioSource;
    public Action? onAudioHookPlayed { get; private set; } = onAudioHookPlayed;

    /// <summary>0 once the last of several passes plays.</summary>
    public int timesToPlay { get; internal set; } = timesToPlay;

    /// <summary>Real seconds until the sound starts.</summary>
    public float remainingDelay { get; internal set; } = delay;

    public float pitch { get; } = pitch;

    internal float timeRemainingUntilLoopClear { get; set; }

    internal void Dispose()
    {
        requestedHook = null;
        usedAudioSource = null;
        onAudioHookPlayed = null;
        timesToPlay = 0;
        remainingDelay = 0;
    }
}
