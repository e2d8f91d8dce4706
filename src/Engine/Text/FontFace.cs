using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine.Text;

/// <summary>One font file in one weight and width. Faces never change and may be shared by several games.</summary>
public sealed class FontFace
{
    private readonly SKTypeface typeface;
    private readonly SKFont glyphs;

    internal FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        glyphs = new(typeface);
        using Blob blob = typeface.OpenStream(out int index).ToHarfBuzzBlob(); // closes the stream when the last face is gone
        using var face = new Face(blob, index);
        UnitsPerEm = face.UnitsPerEm;
        Shaping = new(face);
        Shaping.SetScale(UnitsPerEm, UnitsPerEm);
        Shaping.SetFunctionsOpenType();
        HasColors = ColorTables.Any(table => typeface.GetTableSize(table) > 0);
    }

    private static readonly uint[] ColorTables = [Tag.Parse("CBDT"), Tag.Parse("COLR"), Tag.Parse("sbix"), Tag.Parse("SVG ")];

    internal int UnitsPerEm { get; }

    internal Font Shaping { get; }

    /// <summary>Its letters are pictures, such as emoji, and take no colour.</summary>
    internal bool HasColors { get; }

    public bool Has(int character) => glyphs.GetGlyph(character) != 0;

    internal ushort GlyphOf(int character) => glyphs.GetGlyph(character);

    /// <summary>The room that a letter takes, for a font size of 1.</summary>
    internal float Advance(int character) => Shaping.GetHorizontalGlyphAdvance(GlyphOf(character)) / (float)UnitsPerEm;

    /// <summary>For drawing letters at a size in pixels.</summary>
    internal SKFont At(float pixels) => new(typeface, pixels)
    {
        Subpixel = true,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.Slight,
    };
}
