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

    private readonly SampleSource source;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;

    private SdlSound(ILog log)
    {
        source = new(log);
        self = GCHandle.Alloc(this);
    }

    public int SamplesPerSecond => 48000;

    public bool Paused
    {
        set
        {
            if (source.Fill is null) return;
            if (value) SDL_PauseAudioStreamDevice(stream);
            else SDL_ResumeAudioStreamDevice(stream);
        }
    }

    /// <summary>Without any device the answer is an output that plays silence in time; on Linux it is heard as soon as there is a
    /// server.</summary>
    /// <param name="program">Its name, for the desktop's volume control.</param>
    public static ISoundOutput Open(string program, ILog log)
    {
        PulseSound? server = OperatingSystem.IsLinux() ? new(program, log) : null;
        if (server is { HasServer: true }) return server;
        var sound = new SdlSound(log);
        if (sound.TryOpen())
        {
            server?.Dispose();
            return sound;
        }
        log.Write(LogLevel.Warning, $"No sound server or device was found ({SDL_GetError()})");
        sound.Dispose();
        return (ISoundOutput?)server ?? new SilentSound();
    }

    public void Start(FillSamples fill)
    {
        source.Fill = fill;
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
        // Never through PulseAudio: this library crashes when that has no output. And without any card ALSA would fill the console
        // with complaints.
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, Directory.Exists("/dev/snd") ? "pipewire,alsa"u8 : "pipewire"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8); // a click is heard at once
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
        fixed (float* first = source.Take(count)) SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
    }
}
