/*
 * Converts RGBA bytes between straight alpha, as the game has them, and colours multiplied by
 * alpha: Multiply on the way to the device, Divide on the way back.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Between pixels as the game knows them and pixels with alpha multiplied into the colours.</summary>
internal static class Alpha
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // the first pictures are the largest
    public static void Multiply(ReadOnlySpan<byte> from, Span<byte> to)
    {
        // Alpha is taken from the top byte of each uint, which is the pixel's fourth byte in
        // little-endian order.
        ReadOnlySpan<uint> source = MemoryMarshal.Cast<byte, uint>(from);
        Span<uint> target = MemoryMarshal.Cast<byte, uint>(to);
        var solid = new Vector<uint>(0xFF000000);
        for (int i = 0; i < source.Length;)
        {
            if (i + Vector<uint>.Count <= source.Length)
            {
                var pixels = new Vector<uint>(source[i..]);
                Vector<uint> alpha = pixels & solid;
                // A block that is wholly opaque is copied and a wholly transparent one becomes
                // zeros; a mixed block, or a rest shorter than a vector, goes pixel by pixel
                // below.
                if (alpha == solid || alpha == Vector<uint>.Zero)
                {
                    (alpha == solid ? pixels : Vector<uint>.Zero).CopyTo(target[i..]);
                    i += Vector<uint>.Count;
                    continue;
                }
            }
            for (int end = Math.Min(i + Vector<uint>.Count, source.Length); i < end; i++) target[i] = Multiply(source[i]);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Divide(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            // Alpha 0 has no colour to win back and would divide by zero; 255 changes nothing.
            if (alpha is 0 or 255) continue;
            // Half of alpha is added to round to nearest: 64 at alpha 128 gives (16320 + 64) / 128
            // = 128. A part larger than its alpha would pass 255, hence the cap.
            for (int part = i; part < i + 3; part++) pixels[part] = (byte)Math.Min(255, (pixels[part] * 255 + alpha / 2) / alpha);
        }
    }

    private static uint Multiply(uint pixel)
    {
        uint alpha = pixel >> 24;
        return Share(pixel & 0xFF, alpha) | Share(pixel >> 8 & 0xFF, alpha) << 8
            | Share(pixel >> 16 & 0xFF, alpha) << 16 | alpha << 24;
    }

    /// <summary>
    /// 127 is added to round to nearest: 200 at alpha 128 gives (25600 + 127) / 255 = 100.
    /// </summary>
    private static uint Share(uint part, uint alpha) => (part * alpha + 127) / 255;
}
