using Engine.Machine;

namespace Engine.Desktop;

/// <summary>What a sound device plays next.</summary>
internal sealed class SampleSource(ILog log)
{
    private float[] samples = new float[4096];

    /// <summary>Null plays silence.</summary>
    public FillSamples? Fill { get; set; }

    /// <summary>They hold until the next call.</summary>
    public ReadOnlySpan<float> Take(int count)
    {
        if (samples.Length < count) samples = new float[count];
        Span<float> wanted = samples.AsSpan(0, count);
        wanted.Clear();
        try
        {
            Fill?.Invoke(wanted);
        }
        catch (Exception error)
        {
            Fill = null; // it would fail a hundred times a second
            log.Write(LogLevel.Error, $"The sound stopped: {error}");
        }
        return wanted;
    }
}
