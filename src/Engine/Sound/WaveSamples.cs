/*
 * Walks a wave file's chunks once, in the constructor, and keeps the format and a view of the
 * sound's bytes, not a copy; Read turns them into floats when asked. A file that breaks the rules
 * throws InvalidDataException, which SoundClip logs and answers with silence.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace Engine.Sound;

/// <summary>A wave file with 16 bits a sample, mono or stereo.</summary>
internal sealed class WaveSamples : ISamples
{
    private const int HeaderLength = 12, ChunkHeaderLength = 8;

    private readonly ReadOnlyMemory<byte> data;
    private readonly int channels;

    public WaveSamples(ReadOnlyMemory<byte> file)
    {
        if (file.Length < HeaderLength || !file.Span[..4].SequenceEqual("RIFF"u8) || !file.Span[8..12].SequenceEqual("WAVE"u8))
            throw new InvalidDataException("Not a wave file");

        for (int at = HeaderLength; at + ChunkHeaderLength <= file.Length;)
        {
            ReadOnlySpan<byte> name = file.Span.Slice(at, 4);
            uint length = BinaryPrimitives.ReadUInt32LittleEndian(file.Span[(at + 4)..]);
            at += ChunkHeaderLength;
            // Compared before the casts to int: a length that passes is within the file and fits.
            if (length > file.Length - at) throw new InvalidDataException("The wave file is cut off");

            ReadOnlyMemory<byte> chunk = file.Slice(at, (int)length);
            if (name.SequenceEqual("fmt "u8)) (channels, SamplesPerSecond) = ReadFormat(chunk.Span);
            else if (name.SequenceEqual("data"u8)) data = chunk;
            // The length leaves out the padding byte: 5 bytes are stepped over as 6.
            at += (int)length + (int)(length % 2); // chunks begin at even places
        }
        // Still 0 when no format chunk came, and Count divides by it. Without a data chunk Count
        // is 0 and nothing plays.
        if (channels == 0) throw new InvalidDataException("The wave file doesn't say its format");
    }

    public int SamplesPerSecond { get; }

    public long Count => data.Length / (2 * channels);

    public int Read(long at, Span<Vector2> samples)
    {
        // With 100 samples left, a span of 256 gets 100; at the end it gets 0.
        int count = (int)Math.Clamp(Count - at, 0, samples.Length);
        ReadOnlySpan<byte> source = data.Span[((int)at * channels * 2)..];
        for (int i = 0; i < count; i++)
        {
            // -32768 becomes -1, and 32767 stays just below 1.
            float left = BinaryPrimitives.ReadInt16LittleEndian(source[(i * channels * 2)..]) / 32768f;
            float right = channels == 1 ? left : BinaryPrimitives.ReadInt16LittleEndian(source[(i * 4 + 2)..]) / 32768f;
            samples[i] = new(left, right);
        }
        return count;
    }

    private static (int Channels, int SamplesPerSecond) ReadFormat(ReadOnlySpan<byte> format)
    {
        // The last field read begins at 14 and takes 2 bytes; anything after it is ignored.
        if (format.Length < 16) throw new InvalidDataException("The wave file's format is cut off");
        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        int samplesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        // Kind 1 is plain PCM. Read counts on 2 bytes a value and at most two channels.
        if (kind != 1 || channels is not (1 or 2) || bits != 16 || samplesPerSecond < 1)
            throw new InvalidDataException($"Wave files need 16 bits and one or two channels, not {bits} and {channels} (kind {kind})");
        return (channels, samplesPerSecond);
    }
}
