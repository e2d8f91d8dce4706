/*
 * Streams a clip from an Ogg Vorbis file held in memory; the reader remembers its place, so reads
 * that follow each other decode straight on.
 */
using System.Numerics;
using NVorbis;

namespace Engine.Sound;

/// <summary>Compressed sound, decoded piece by piece while it plays.</summary>
internal sealed class VorbisSamples(byte[] file) : ISamples
{
    // holds nothing but memory
    private readonly VorbisReader reader = new(new MemoryStream(file));
    private float[] decoded = [];

    public int SamplesPerSecond => reader.SampleRate;

    public long Count => reader.TotalSamples;

    public int Read(long at, Span<Vector2> samples)
    {
        if (at >= Count) return 0;
        // Only a jump, such as a loop's return to 0, has to seek.
        if (at != reader.SamplePosition) reader.SeekTo(at);

        int channels = reader.Channels;
        if (decoded.Length < samples.Length * channels) decoded = new float[samples.Length * channels];
        int count = reader.ReadSamples(decoded, 0, samples.Length * channels) / channels;
        // In mono both indexes are i; in stereo they are 2i and 2i + 1.
        for (int i = 0; i < count; i++) samples[i] = new(decoded[i * channels], decoded[i * channels + channels - 1]);
        return count;
    }
}
