/*
 * Builds a mono wave file of 16-bit samples in memory by writing the header fields and then zeros.
 */
namespace Game.Tests.EngineServices;

internal static class SilentWave
{
    private const int Rate = 8000;

    /// <summary>A wave file in which nothing is heard for a time.</summary>
    public static byte[] File(int seconds)
    {
        int length = Rate * seconds * 2;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // The RIFF size leaves out its own first 8 bytes: 44 of header less 8 is 36.
        writer.Write(36 + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Rate);
        writer.Write(Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(length);
        writer.Write(new byte[length]);
        return file.ToArray();
    }
}
