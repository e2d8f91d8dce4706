namespace Engine.Drawing.Art;

/// <summary>Textures begin with the bottom row, everybody else with the top one.</summary>
internal static class Rows
{
    public static void Flip(Span<byte> pixels, int bytesPerRow)
    {
        Span<byte> kept = bytesPerRow <= 4096 ? stackalloc byte[bytesPerRow] : new byte[bytesPerRow];
        for (int low = 0, high = pixels.Length - bytesPerRow; low < high; low += bytesPerRow, high -= bytesPerRow)
        {
            Span<byte> a = pixels.Slice(low, bytesPerRow), b = pixels.Slice(high, bytesPerRow);
            a.CopyTo(kept);
            b.CopyTo(a);
            kept.CopyTo(b);
        }
    }
}
