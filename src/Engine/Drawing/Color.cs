/*
 * Holds a colour as floats, so that reading, mixing and fading lose no steps to bytes. Values may
 * leave the range from 0 to 1 on the way; only Packed clamps and rounds them, for the vertices.
 */
using System.Globalization;

namespace Engine.Drawing;

/// <summary>Four parts from 0 to 1; alpha is not multiplied into the others.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA"; throws for anything else.</summary>
    public static Color Hex(string text, float alpha = 1) =>
        TryHex(text, out Color color) ? color with { A = color.A * alpha } : throw new FormatException($"Not a colour: '{text}'");

    public static bool TryHex(string text, out Color color)
    {
        // A failed read leaves transparent black, not opaque: default skips the constructor's
        // alpha of 1.
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            return false;

        // Six digits get an opaque alpha appended, so "#102030" becomes 0x102030FF and both
        // lengths are split alike.
        if (text.Length == 7) value = value << 8 | 0xFF;
        color = FromBytes((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public static Color FromBytes(byte red, byte green, byte blue, byte alpha = 255) =>
        new(red / 255f, green / 255f, blue / 255f, alpha / 255f);

    /// <summary>
    /// The share is not clamped: 1.5 goes beyond the second colour. Halfway from Clear to White
    /// lies (0.5, 0.5, 0.5, 0.5), a grey.
    /// </summary>
    public static Color Lerp(Color from, Color to, float share) => new(
        from.R + (to.R - from.R) * share, from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share, from.A + (to.A - from.A) * share);

    /// <summary>
    /// Tints part by part; White changes nothing.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color Fade(float opacity) => this with { A = A * opacity };

    /// <summary>Red in the lowest byte, as the graphics device reads it.</summary>
    public uint Packed => ToByte(R) | (uint)ToByte(G) << 8 | (uint)ToByte(B) << 16 | (uint)ToByte(A) << 24;

    /// <summary>
    /// Adding a half makes the cast round: 0.5 gives 128, and 1 gives 255.5, cut to 255. Bytes from
    /// FromBytes come back unchanged.
    /// </summary>
    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
