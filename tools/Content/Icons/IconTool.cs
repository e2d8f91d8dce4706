/*
 * Draws one vector picture at several sizes and packs the PNGs into two icon files. Run passes
 * each format its list of sizes, and Draw renders each size afresh instead of scaling a picture.
 * The Windows file puts all entries in front of the pictures, while the Mac file is a chunk that
 * holds one chunk for each picture.
 */
using System.Buffers.Binary;
using System.Text;
using Engine.Drawing.Art;

namespace Content.Icons;

/// <summary>Writes the program's icon in the forms that Windows and macOS ask for: a table of contents, then pictures as PNG.</summary>
internal static class IconTool
{
    private const string Drawing = "content/art/cards/app_icon.svg", Folder = "src/Desktop/Publish";

    private static readonly int[] WindowsSizes = [16, 24, 32, 48, 64, 128, 256];
    private static readonly (string Kind, int Size)[] MacSizes =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public static void Run()
    {
        if (!VectorArt.TryRead(File.ReadAllBytes(Drawing), out VectorArt? art)) throw new InvalidDataException($"{Drawing} is no drawing");
        Directory.CreateDirectory(Folder);
        File.WriteAllBytes($"{Folder}/Spider.ico", MakeWindowsIcon([.. WindowsSizes.Select(size => (size, Draw(art, size)))]));
        File.WriteAllBytes($"{Folder}/Spider.icns", MakeMacIcon([.. MacSizes.Select(one => (one.Kind, Draw(art, one.Size)))]));
    }

    private static byte[] Draw(VectorArt art, int size) => PictureFile.ToPng(size, size, art.Draw(size, size).Pixels);

    /// <summary>
    /// Each entry tells where its picture starts, counted from the beginning of the file. With
    /// seven pictures the first one starts at 6 + 16 * 7 = 118, and each next one where the one
    /// before it ends.
    /// </summary>
    private static byte[] MakeWindowsIcon((int Size, byte[] Png)[] pictures)
    {
        const int HeaderLength = 6, EntryLength = 16;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        // Three numbers of two bytes make up the six bytes of the header: zero, 1 for an icon, and
        // how many pictures follow.
        foreach (int number in (int[])[0, 1, pictures.Length]) writer.Write((ushort)number);
        int start = HeaderLength + EntryLength * pictures.Length;
        foreach ((int size, byte[] png) in pictures)
        {
            byte side = (byte)size; // 256 is written as 0
            writer.Write([side, side, 0, 0, 1, 0, 32, 0]); // one plane, 32 bits for each pixel
            writer.Write(png.Length);
            writer.Write(start);
            start += png.Length;
        }
        // They must follow in the order of the entries, or the offsets written above point to the
        // wrong pictures.
        foreach ((_, byte[] png) in pictures) writer.Write(png);
        return file.ToArray();
    }

    private static byte[] MakeMacIcon((string Kind, byte[] Png)[] pictures)
    {
        const int HeaderLength = 8;
        byte[] content = [.. pictures.SelectMany(picture => Chunk(picture.Kind, picture.Png))];
        return Chunk("icns", content);

        static byte[] Chunk(string kind, byte[] bytes)
        {
            byte[] length = new byte[4];
            // The length counts its own header too, four letters and four bytes, so a PNG of 100
            // bytes gives 108. Its highest byte comes first, unlike the numbers that BinaryWriter
            // writes for Windows.
            BinaryPrimitives.WriteInt32BigEndian(length, HeaderLength + bytes.Length);
            return [.. Encoding.ASCII.GetBytes(kind), .. length, .. bytes];
        }
    }
}
