namespace Game.Foundation;

/// <summary>The tables of the DES standard, where bit 1 is the highest, and what the cipher makes of them once.</summary>
internal static class DesTables
{
    private static readonly byte[] KeyBits =
    [
        57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
        63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
    ];

    private static readonly byte[] RoundKeyBits =
    [
        14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
        41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
    ];

    private static readonly byte[] KeyShifts = [1, 1, 2, 2, 2, 2, 2, 2, 1, 2, 2, 2, 2, 2, 2, 1];

    private static readonly byte[] OutputBits =
    [
        16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10, 2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25,
    ];

    // eight boxes of four rows, one hexadecimal digit an entry
    private static readonly string[] Substitutions =
    [
        "E4D12FB83A6C5907" + "0F74E2D1A6CB9538" + "41E8D62BFC973A50" + "FC8249175B3EA06D",
        "F18E6B34972DC05A" + "3D47F28EC01A69B5" + "0E7BA4D158C6932F" + "D8A13F42B67C05E9",
        "A09E63F51DC7B428" + "D709346A285ECBF1" + "D6498F30B12C5AE7" + "1AD069874FE3B52C",
        "7DE3069A1285BC4F" + "D8B56F03472C1AE9" + "A690CB7DF13E5284" + "3F06A1D8945BC72E",
        "2C417AB6853FD0E9" + "EB2C47D150FA3986" + "421BAD78F9C5630E" + "B8C71E2D6F09A453",
        "C1AF92680D34E75B" + "AF427C9561DE0B38" + "9EF528C3704A1DB6" + "432C95FABE17608D",
        "4B2EF08D3C975A61" + "D0B7491AE35C2F86" + "14BDC37EAF680592" + "6BD814A7950FE23C",
        "D2846FB1A93E50C7" + "1FD8A374C56B0E92" + "7B419CE206ADF358" + "21E74A8DFC90356B",
    ];

    /// <summary>For each box and each group of six bits, the bits that it changes in a half block.</summary>
    public static readonly uint[] Boxes = MakeBoxes();

    /// <summary>Two for each round: the parts for the even and the odd boxes, six bits at the top of each byte.</summary>
    public static uint[] RoundKeys(ulong key)
    {
        const uint Half = (1 << 28) - 1;
        ulong used = Pick(key, 64, KeyBits);
        uint left = (uint)(used >> 28), right = (uint)used & Half;
        var keys = new uint[KeyShifts.Length * 2];
        for (int round = 0; round < KeyShifts.Length; round++)
        {
            int shift = KeyShifts[round];
            left = (left << shift | left >> 28 - shift) & Half;
            right = (right << shift | right >> 28 - shift) & Half;
            ulong all = Pick((ulong)left << 28 | right, 56, RoundKeyBits);
            for (int box = 0; box < 8; box++)
                keys[round * 2 + box % 2] |= (uint)(all >> 42 - box * 6 & 63) << 26 - box / 2 * 8;
        }
        return keys;
    }

    private static uint[] MakeBoxes()
    {
        var boxes = new uint[8 * 64];
        for (int i = 0; i < boxes.Length; i++)
        {
            int box = i / 64, input = i % 64;
            int row = input >> 4 & 2 | input & 1, column = input >> 1 & 15;
            uint output = (uint)Convert.ToInt32(Substitutions[box].Substring(row * 16 + column, 1), 16);
            boxes[i] = (uint)Pick((ulong)output << 28 - box * 4, 32, OutputBits);
        }
        return boxes;
    }

    private static ulong Pick(ulong source, int width, byte[] bits)
    {
        ulong picked = 0;
        foreach (byte bit in bits) picked = picked << 1 | source >> width - bit & 1;
        return picked;
    }
}
