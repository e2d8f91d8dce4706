using Engine.Scene;

namespace Engine.Sound;

/// <summary>Plays one clip at a time. Any number of sources sound together.</summary>
public sealed class SoundSource : ILiving
{
    private readonly Mixer mixer = Mixer.Current;
    private Voice? voice;
    private long position;

    /// <summary>Another clip ends what plays.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (value == field) return;
            Stop();
            field = value;
        }
    }

    public float Volume { get; set { field = value; voice?.Volume = value; } } = 1;

    /// <summary>The speed: 2 plays an octave higher in half the time.</summary>
    public float Pitch { get; set { field = value; voice?.Pitch = value; } } = 1;

    /// <summary>Switched off, the pass that plays is the last one.</summary>
    public bool Loop { get; set { field = value; voice?.Loops = value; } }

    /// <summary>Also true while it waits for its time, not while it is paused.</summary>
    public bool IsPlaying => voice is { Ended: false, Paused: false };

    /// <summary>The place in the clip, in samples of the clip.</summary>
    public long SamplePosition
    {
        get => voice is { Ended: false } ? voice.Position : position;
        set
        {
            if (voice is { Ended: false } playing)
            {
                bool paused = playing.Paused;
                Play(value, 0);
                voice?.Paused = paused;
            }
            else position = value;
        }
    }

    public float Seconds
    {
        get => Clip is null ? 0 : (float)SamplePosition / Clip.SamplesPerSecond;
        set => SamplePosition = Clip is null ? 0 : (long)(value * Clip.SamplesPerSecond);
    }

    public bool Destroyed { get; private set; }

    public void Play() => PlayAt(0);

    /// <summary>Begins exactly at a time of the <see cref="Mixer"/>'s clock; at once when that is over.</summary>
    public void PlayAt(double mixerSeconds) => Play(voice is null ? position : 0, mixer.SampleAt(mixerSeconds));

    public void Stop()
    {
        voice?.Released = true;
        voice = null;
        position = 0;
    }

    public void Pause() => voice?.Paused = true;

    public void Resume() => voice?.Paused = false;

    public void Destroy()
    {
        Stop();
        Destroyed = true;
    }

    private void Play(long from, long startAt)
    {
        Stop();
        if (Clip?.Open() is not { } samples) return;
        voice = new(samples, startAt, Math.Clamp(from, 0, samples.Count - 1)) { Volume = Volume, Pitch = Pitch, Loops = Loop };
        mixer.Add(voice);
    }
}
