/*
 * Turns a text already set in lines into quads measured in pixels. Build goes through the lines,
 * and each letter, picture, underline or ellipsis appends to one shared list, shadows ahead of the
 * text itself. Letters and pictures take their coordinates from sprites, so the list holds for one
 * scale and one version of the atlas. IsFor compares just these two: a change of text, style or
 * place needs a new Build as well.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Layout;

namespace Engine.Text;

/// <summary>One letter, line or picture of a text that is ready to be drawn.</summary>
/// <param name="Area">In pixels, from the upper-left corner of the text's place; y up.</param>
/// <param name="Color">Replaces the label's colour but not its transparency.</param>
internal readonly record struct TextQuad(Rect Area, Rect Coordinates, Color? Color);

/// <summary>A text set in lines, as quads for one size of pixels.</summary>
internal sealed class TextMesh(GlyphCache cache, ArtLibrary art, Painter painter)
{
    // shares of the font size, below the line on which letters stand
    private const float UnderlinePlace = 0.11f, UnderlineWidth = 0.065f;

    private readonly List<TextQuad> quads = [];
    private int atlasVersion;

    public float PixelsPerUnit { get; private set; }

    public IReadOnlyList<TextQuad> Quads => quads;

    public bool IsFor(float pixelsPerUnit) => pixelsPerUnit == PixelsPerUnit && atlasVersion == painter.Atlas.Version;

    public void Build(TextBlock block, TextStyle style, Vector2 place, Anchor align, bool underlined, float pixelsPerUnit)
    {
        PixelsPerUnit = pixelsPerUnit;
        // Drawing a letter can change the atlas and spoil coordinates already in the list, so the
        // pass starts over. If the third pass fails too, its quads stay, but IsFor returns false.
        for (int tries = 0; tries < 3; tries++)
        {
            atlasVersion = painter.Atlas.Version;
            quads.Clear();
            if (style.ShadowBelow > 0) AddLines(block, place, align, style, isShadow: true, underlined: false);
            AddLines(block, place, align, style, isShadow: false, underlined);
            if (atlasVersion == painter.Atlas.Version) return; // else it was full, and the first letters are gone
        }
    }

    private void AddLines(TextBlock block, Vector2 place, Anchor align, TextStyle style, bool isShadow, bool underlined)
    {
        foreach (TextLine line in block.Lines)
        {
            Vector2 start = block.CornerOf(line, place, align);
            // Centres the span from ascent to descent in the line's height. With height 58, size
            // 44 and shares of 1 and 0.3, the letters stand 44.4 units below the corner.
            start.Y -= (line.Height + (OpenSans.Ascent - OpenSans.Descent) * line.LargestSize) / 2 * block.Scale;
            if (isShadow) start.Y -= style.ShadowBelow * block.Scale;
            AddLine(block, line, start * PixelsPerUnit, style, isShadow, underlined);
        }
    }

    /// <param name="start">Where the first letter stands, in pixels.</param>
    private void AddLine(TextBlock block, in TextLine line, Vector2 start, TextStyle style, bool isShadow, bool underlined)
    {
        // The height is rounded once, so the whole line shares a baseline; x keeps its fraction,
        // so rounding errors don't add up.
        float scale = block.Scale * PixelsPerUnit, x = start.X, y = MathF.Round(start.Y);
        for (int i = line.First; i < line.End; i++)
        {
            Glyph glyph = block.Text.Glyphs[i];
            Look look = block.Text.LookOf(glyph);
            Color? color = isShadow ? style.ShadowColor : look.Color;
            float advance = glyph.Advance * scale;
            if (glyph.Face is not null)
                AddGlyph(glyph.Face, glyph.Id, glyph.Size * scale, new(x + glyph.Offset.X * scale, y + glyph.Offset.Y * scale), color);
            else if (look.Picture is { } picture && !isShadow) AddPicture(picture, glyph.Size * scale, new(x, y), color);
            if (!isShadow && (underlined || look.Underlined)) Underline(x, x + advance, y, glyph.Size * scale, color);
            // Pictures skipped in the shadow still advance, which keeps its letters aligned with
            // the text.
            x += advance;
        }
        if (!line.Shortened) return;
        // The ellipsis continues the colour of the last glyph kept; null leaves the label's
        // colour.
        Color? last = isShadow ? style.ShadowColor : line.End > 0 ? block.Text.LookOf(block.Text.Glyphs[line.End - 1]).Color : null;
        AddGlyph(block.EllipsisFace, block.EllipsisFace.GlyphOf('…'), line.LargestSize * scale, new(x, y), last);
    }

    private void AddGlyph(FontFace face, ushort id, float pixels, Vector2 place, Color? color)
    {
        // Whole pixels go into the position and the rest into the drawn glyph: 10.25 gives 10 and
        // 0.25.
        float x = GlyphCache.Snap(place.X, pixels), whole = MathF.Floor(x);
        DrawnGlyph drawn = cache.Get(face, id, pixels, x - whole);
        if (drawn.Sprite is null) return;
        Vector2 corner = new Vector2(whole, MathF.Round(place.Y)) + drawn.Corner;
        quads.Add(new(new(corner, drawn.Sprite.Area.Size), drawn.Sprite.Coordinates, face.HasColors ? Color.White : color));
    }

    private void AddPicture(TextPicture picture, float pixels, Vector2 place, Color? color)
    {
        int size = (int)MathF.Round(pixels * TextPicture.Height);
        if (size < 1 || art.Get(picture.Art, size, size) is not { } sprite) return;
        // The border is subtracted so that the drawing, not its margin, starts at the rounded
        // place.
        Vector2 corner = new(MathF.Round(place.X) - ArtLibrary.Border, MathF.Round(place.Y + pixels * TextPicture.Bottom) - ArtLibrary.Border);
        quads.Add(new(new(corner, sprite.Area.Size), sprite.Coordinates, color ?? (picture.TakesColor ? null : Color.White)));
    }

    private void Underline(float left, float right, float baseline, float pixels, Color? color)
    {
        float thickness = Math.Max(1, MathF.Round(pixels * UnderlineWidth));
        float top = baseline - Math.Max(1, MathF.Round(pixels * UnderlinePlace));
        // Neighbouring glyphs round the same shared edge, so their underlines meet without gap or
        // overlap. At 40 pixels the line is 3 thick and starts 4 below the baseline.
        var area = Rect.FromEdges(MathF.Round(left), top - thickness, MathF.Round(right), top);
        quads.Add(new(area, painter.Atlas.White.Coordinates, color));
    }
}
