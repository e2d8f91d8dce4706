/*
 * Packs a tape into the bytes of an uncompressed wave file, a header of 44 bytes followed by the
 * samples.
 */
namespace Content.Sounds;

public static class WaveFile
{
    /// <summary>One channel with 16 bits a sample.</summary>
    public static byte[] Write(Tape tape)
    {
        int length = tape.Samples.Length * 2;
        using var file = new MemoryStream(44 + length);
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // Counts what follows this field: the header without its first 8 bytes, plus the samples.
        writer.Write(36 + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Tape.Rate);
        writer.Write(Tape.Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(length);
        // Clamped before the cast, since 1.2 would become 39320 and not fit a short.
        foreach (float sample in tape.Samples) writer.Write((short)Math.Clamp(Math.Round(sample * 32767), short.MinValue, short.MaxValue));
        return file.ToArray();
    }
}
