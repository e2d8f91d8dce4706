using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Machine;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>The system's loudspeakers. When they are unplugged the system goes on to ask for samples in time, and moves
/// to the next device by itself.</summary>
public sealed unsafe class SdlSound : ISoundOutput
{
    private const int Channels = 2;

    private readonly ILog log;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;
    private FillSamples? fill;
    private float[] samples = new float[4096];

    private SdlSound(ILog log)
    {
        this.log = log;
        self = GCHandle.Alloc(this);
    }

    public int SamplesPerSecond => 48000;

    public bool Paused
    {
        set
        {
            if (fill is null) return;
            if (value) SDL_PauseAudioStreamDevice(stream);
            else SDL_ResumeAudioStreamDevice(stream);
        }
    }

    /// <summary>Without any device the answer is an output that plays silence in time.</summary>
    public static ISoundOutput Open(ILog log)
    {
        var sound = new SdlSound(log);
        if (sound.TryOpen()) return sound;
        log.Write(LogLevel.Warning, $"There is no sound: {SDL_GetError()}");
        sound.Dispose();
        return new SilentSound();
    }

    public void Start(FillSamples fill)
    {
        this.fill = fill;
        SDL_ResumeAudioStreamDevice(stream);
    }

    public void Advance(double seconds) { }

    public void Dispose()
    {
        if (stream is not null) SDL_DestroyAudioStream(stream); // waits for the other thread
        if (self.IsAllocated) self.Free();
        stream = null;
    }

    private bool TryOpen()
    {
        // without any card this library would fill the console with complaints
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd")) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var wanted = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = Channels, freq = SamplesPerSecond };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Fill, GCHandle.ToIntPtr(self));
        return stream is not null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint owner, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        if (wantedBytes > 0 && GCHandle.FromIntPtr(owner).Target is SdlSound sound) sound.Fill(wantedBytes / sizeof(float));
    }

    private void Fill(int count)
    {
        count += count % Channels;
        if (samples.Length < count) samples = new float[count];
        Span<float> wanted = samples.AsSpan(0, count);
        wanted.Clear();
        try
        {
            fill?.Invoke(wanted);
        }
        catch (Exception error)
        {
            fill = null; // it would fail a hundred times a second
            log.Write(LogLevel.Error, $"The sound stopped: {error}");
        }
        fixed (float* first = wanted) SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
    }
}
