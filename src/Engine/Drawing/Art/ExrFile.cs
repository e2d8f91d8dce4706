/*
 * Builds the whole file in memory in the order that the format demands: header, table of row
 * offsets, then the rows from the top. The offsets are calculated before any row exists, so they
 * hold only while each row takes exactly the bytes assumed for it. Rows are split by channel, in
 * the order in which the header lists the channels.
 */
using System.Text;

namespace Engine.Drawing.Art;

/// <summary>Writes the simplest form of an EXR picture: uncompressed rows of 16-bit floats. Skia has no encoder for it.</summary>
internal static class ExrFile
{
    private const int Magic = 20000630, Version = 2, HalfFloat = 1;

    // the format wants the names sorted
    private static readonly (char Name, int Place)[] Channels = [('A', 3), ('B', 2), ('G', 1), ('R', 0)];

    /// <param name="pixels">As a <see cref="Picture"/> has them. The file holds linear light, with alpha multiplied in.</param>
    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var stream = new MemoryStream();
        var file = new BinaryWriter(stream);
        WriteHeader(file, width, height);

        int rowBytes = width * Channels.Length * sizeof(ushort);
        // The table itself, eight bytes a row, lies between the header and the first row.
        long firstRow = stream.Position + height * sizeof(long);
        // Each row has two ints, its number and its byte count, before its data: at a width of 2
        // that is 8 + 16 = 24 bytes from one offset to the next.
        for (long y = 0; y < height; y++) file.Write(firstRow + y * (2 * sizeof(int) + rowBytes));

        for (int y = 0; y < height; y++)
        {
            file.Write(y);
            file.Write(rowBytes);
            // The source begins with the bottom row: of three rows, y = 0 takes the one at index
            // 2.
            WriteRow(file, pixels.Slice((height - 1 - y) * width * 4, width * 4));
        }
        return stream.ToArray();
    }

    private static void WriteHeader(BinaryWriter file, int width, int height)
    {
        file.Write(Numbers(Magic, Version));
        byte[] window = Numbers(0, 0, width - 1, height - 1), one = Numbers(BitConverter.SingleToInt32Bits(1));
        // Each channel takes 18 bytes: its letter, a zero and four ints. One more zero ends the
        // list.
        Attribute("channels", "chlist", [.. Channels.SelectMany(channel => (byte[])[(byte)channel.Name, 0, .. Numbers(HalfFloat, 0, 1, 1)]), 0]);
        Attribute("compression", "compression", [0]);
        Attribute("dataWindow", "box2i", window);
        Attribute("displayWindow", "box2i", window);
        Attribute("lineOrder", "lineOrder", [0]); // the top row first
        Attribute("pixelAspectRatio", "float", one);
        Attribute("screenWindowCenter", "v2f", Numbers(0, 0));
        Attribute("screenWindowWidth", "float", one);
        // An empty name ends the header.
        file.Write((byte)0);

        void Attribute(string name, string type, byte[] value) =>
            file.Write([.. Encoding.ASCII.GetBytes($"{name}\0{type}\0"), .. Numbers(value.Length), .. value]);
    }

    private static void WriteRow(BinaryWriter file, ReadOnlySpan<byte> row)
    {
        foreach ((char name, int place) in Channels)
        {
            for (int start = 0; start < row.Length; start += 4)
            {
                float alpha = row[start + 3] / 255f;
                // Colour is made linear before alpha is multiplied in: 255 with an alpha of 51
                // gives 1 * 0.2 = 0.2. Alpha itself is linear already.
                file.Write((Half)(name == 'A' ? alpha : alpha * ToLinear(row[start + place] / 255f)));
            }
        }
    }

    private static float ToLinear(float srgb) => srgb <= 0.04045f ? srgb / 12.92f : MathF.Pow((srgb + 0.055f) / 1.055f, 2.4f);

    private static byte[] Numbers(params int[] numbers) => [.. numbers.SelectMany(BitConverter.GetBytes)];
}
