using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Between pixels as the game knows them and pixels with alpha multiplied into the colours.</summary>
internal static class Alpha
{
    public static void Multiply(ReadOnlySpan<byte> from, Span<byte> to)
    {
        ReadOnlySpan<uint> source = MemoryMarshal.Cast<byte, uint>(from);
        Span<uint> target = MemoryMarshal.Cast<byte, uint>(to);
        for (int i = 0; i < source.Length; i++)
        {
            uint pixel = source[i], alpha = pixel >> 24;
            target[i] = alpha switch
            {
                255 => pixel,
                0 => 0,
                _ => Share(pixel & 0xFF, alpha) | Share(pixel >> 8 & 0xFF, alpha) << 8 | Share(pixel >> 16 & 0xFF, alpha) << 16 | alpha << 24,
            };
        }
    }

    public static void Divide(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha is 0 or 255) continue;
            for (int part = i; part < i + 3; part++) pixels[part] = (byte)Math.Min(255, (pixels[part] * 255 + alpha / 2) / alpha);
        }
    }

    private static uint Share(uint part, uint alpha) => (part * alpha + 127) / 255;
}
