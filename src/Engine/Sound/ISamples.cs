using System.Numerics;

namespace Engine.Sound;

/// <summary>The samples of a clip, decoded when they are asked for. X is the left side, Y the right one, from -1 to 1.</summary>
internal interface ISamples
{
    int SamplesPerSecond { get; }

    long Count { get; }

    /// <summary>Fills the span from a place on, and answers how much there was: 0 at the end.</summary>
    int Read(long at, Span<Vector2> samples);
}
