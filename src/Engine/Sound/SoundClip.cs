using Engine.Machine;
using Engine.Scene;

namespace Engine.Sound;

/// <summary>A sound file of the shipped content: .wav or .ogg. Its length can be asked before it is loaded. A missing or
/// broken file is logged once and plays nothing.</summary>
public sealed class SoundClip(string path)
{
    private byte[]? file;
    private (long Samples, int PerSecond)? facts;
    private Task<ISamples?>? prepared; // for the next time it plays

    public string Path => path;

    public bool IsLoaded => file is not null;

    public long Samples => Facts.Samples;

    public int SamplesPerSecond => Facts.PerSecond;

    public float Seconds => (float)Samples / SamplesPerSecond;

    private bool IsCompressed => path.EndsWith(".ogg", StringComparison.OrdinalIgnoreCase);

    private (long Samples, int PerSecond) Facts
    {
        get
        {
            prepared?.Wait(); // it finds them out
            if (facts is null) Open(ReadFile());
            return facts!.Value;
        }
    }

    public void Load() => file ??= ReadFile();

    /// <summary>Opens a long clip on another thread, so that the next time it plays doesn't hold up a frame.</summary>
    public void Prepare() => prepared ??= Stage.Current.Platform.InBackground(LoadAndOpen);

    /// <summary>What already plays goes on.</summary>
    public void Unload() => file = null;

    /// <summary>Null when there is nothing to play.</summary>
    internal ISamples? Open()
    {
        if (prepared is not { } opened) return LoadAndOpen();
        prepared = null;
        return opened.Result;
    }

    // an Unload may come meanwhile
    private ISamples? LoadAndOpen() => Open(file ??= ReadFile());

    private ISamples? Open(byte[] bytes)
    {
        if (facts is { Samples: 0 }) return null;
        try
        {
            if (bytes.Length == 0) throw new InvalidDataException("there is no such file");
            ISamples samples = IsCompressed ? new VorbisSamples(bytes) : new WaveSamples(bytes);
            facts = (samples.Count, samples.SamplesPerSecond);
            return samples.Count > 0 ? samples : null;
        }
        catch (Exception error) when (error is InvalidDataException or ArgumentException or EndOfStreamException)
        {
            facts = (0, 1);
            Stage.Current.Platform.Log.Write(LogLevel.Error, $"Sound '{path}' can't be played: {error.Message}");
            return null;
        }
    }

    private byte[] ReadFile() => Stage.Current.Platform.Files.ReadContent(path) ?? [];
}
