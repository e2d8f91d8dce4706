namespace Game.Foundation;

/// <summary>For files that may end too early: a value that isn't there in full is the default, and nothing is read.</summary>
public static class StreamExtensions
{
    public static byte ReadByteSafe(this BinaryReader reader, byte defaultValue = 0) => reader.Has(1) ? reader.ReadByte() : defaultValue;

    public static bool ReadBooleanSafe(this BinaryReader reader, bool defaultValue = false) => reader.Has(1) ? reader.ReadBoolean() : defaultValue;

    public static int ReadInt32Safe(this BinaryReader reader, int defaultValue = 0) => reader.Has(4) ? reader.ReadInt32() : defaultValue;

    public static uint ReadUInt32Safe(this BinaryReader reader, uint defaultValue = 0) => reader.Has(4) ? reader.ReadUInt32() : defaultValue;

    public static float ReadSingleSafe(this BinaryReader reader, float defaultValue = 0) => reader.Has(4) ? reader.ReadSingle() : defaultValue;

    public static double ReadDoubleSafe(this BinaryReader reader, double defaultValue = 0) => reader.Has(8) ? reader.ReadDouble() : defaultValue;

    /// <summary>Always so many bytes; those past the end are the default.</summary>
    public static byte[] ReadBytesSafe(this BinaryReader reader, int count, byte defaultValue = 0) =>
        [.. Enumerable.Range(0, count).Select(_ => reader.ReadByteSafe(defaultValue))];

    private static bool Has(this BinaryReader reader, int bytes) => reader.BaseStream.Length - reader.BaseStream.Position >= bytes;
}
