/*
 * Copies a bitmap into RGBA bytes whose alpha is not multiplied in, then swaps the rows so that
 * the bottom one comes first. One Read allocates the array and passes it to the other, which also
 * fills a caller's span, such as one band of a larger picture. Whitening comes last and leaves
 * alpha alone.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>From drawn bitmaps, which begin with the top row, to the pixels of a <see cref="Texture"/>.</summary>
internal static class Pixels
{
    /// <param name="isWhite">Only the drawing's transparency matters.</param>
    public static byte[] Read(SKBitmap bitmap, bool isWhite = false)
    {
        byte[] pixels = new byte[bitmap.Width * bitmap.Height * 4];
        Read(bitmap, pixels);
        if (isWhite) Whiten(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()));
        return pixels;
    }

    /// <summary>
    /// The span must be exactly Width * Height * 4 bytes: the copy runs through a bare pointer, and
    /// the flip finds the last row from the span's end.
    /// </summary>
    public static unsafe void Read(SKBitmap bitmap, Span<byte> pixels)
    {
        var info = new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using SKPixmap source = bitmap.PeekPixels();
        fixed (byte* target = pixels) source.ReadPixels(info, (nint)target, info.RowBytes);
        FlipRows(pixels, info.RowBytes);
    }

    public static void FlipRows(Span<byte> pixels, int bytesPerRow)
    {
        byte[] kept = new byte[bytesPerRow];
        // Of three rows the outer two trade places; low then meets high and the middle one stays.
        for (int low = 0, high = pixels.Length - bytesPerRow; low < high; low += bytesPerRow, high -= bytesPerRow)
        {
            Span<byte> a = pixels.Slice(low, bytesPerRow), b = pixels.Slice(high, bytesPerRow);
            a.CopyTo(kept);
            b.CopyTo(a);
            kept.CopyTo(b);
        }
    }

    private static void Whiten(Span<uint> colors)
    {
        // On a little-endian machine alpha is the highest byte, so 0x80102030 becomes 0x80FFFFFF.
        for (int i = 0; i < colors.Length; i++) colors[i] |= 0x00FFFFFF;
    }
}
