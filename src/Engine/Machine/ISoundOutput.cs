namespace Engine.Machine;

/// <summary>Fills stereo samples, left and right in turns, from -1 to 1. May be called on another thread.</summary>
public delegate void FillSamples(Span<float> samples);

public interface ISoundOutput : IDisposable
{
    int SamplesPerSecond { get; }

    /// <summary>Begins to ask for samples, in the pace in which they are heard.</summary>
    void Start(FillSamples fill);

    /// <summary>Asks for no samples meanwhile.</summary>
    bool Paused { set { } }

    /// <summary>Called once a frame, for outputs that have no clock of their own.</summary>
    void Advance(double seconds);
}
