using System.Globalization;
using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Text;

/// <summary>A letter, or a picture between letters, with the room it takes.</summary>
/// <param name="Face">Null for pictures and for the end of a line.</param>
/// <param name="Look">The place of its look in <see cref="MarkedText.Looks"/>.</param>
internal readonly record struct Glyph(
    FontFace? Face, ushort Id, float Size, float Advance, Vector2 Offset, int Character, int Look, LineBreak Break);

/// <summary>All letters of a text in one font width, in a single row: lines are made of it by <see cref="TextBlock"/>.</summary>
internal sealed class ShapedText
{
    private readonly MarkedText text;
    private readonly Fonts fonts;
    private readonly FontWidth width;

    public ShapedText(MarkedText text, TextStyle style, FontWidth width, Fonts fonts)
    {
        (this.text, this.fonts, this.width) = (text, fonts, width);
        EmptySize = style.Size;
        for (int i = 0; i < text.Looks.Count; i++)
        {
            int end = i + 1 < text.Looks.Count ? text.Looks[i + 1].Start : text.Plain.Length;
            AddPart(text.Looks[i].Start, end, i, style);
        }
        float line = 0;
        foreach (Glyph glyph in Glyphs)
        {
            line = glyph.Break == LineBreak.Always ? 0 : line + glyph.Advance;
            LongestLine = Math.Max(LongestLine, line);
        }
    }

    public List<Glyph> Glyphs { get; } = [];

    /// <summary>The height of a line comes from its letters; without any it is this.</summary>
    public float EmptySize { get; }

    /// <summary>How wide the text is when only its own line breaks count.</summary>
    public float LongestLine { get; }

    public Look LookOf(in Glyph glyph) => text.Looks[glyph.Look].Look;

    public bool IsSpace(in Glyph glyph) => glyph.Face is not null && text.Plain[glyph.Character] is ' ' or '\t';

    private void AddPart(int start, int end, int lookIndex, TextStyle style)
    {
        Look look = text.Looks[lookIndex].Look;
        float size = look.Size > 0 ? look.Size : style.Size;
        FontWeight weight = !look.Bold ? style.Weight : style.Weight < FontWeight.Bold ? FontWeight.Bold : FontWeight.ExtraBold;
        if (look.Picture is not null)
        {
            Glyphs.Add(new(null, 0, size, size * TextPicture.Height, default, start, lookIndex, LineBreaks.Before(text.Plain, start)));
            return;
        }
        while (start < end)
        {
            if (text.Plain[start] == '\n')
            {
                Glyphs.Add(new(null, 0, size, 0, default, start++, lookIndex, LineBreak.Always));
                continue;
            }
            FontFace face = FaceAt(start, weight);
            int next = EndOfRun(start, end, face, weight);
            Shape(start, next, face, size, lookIndex);
            start = next;
        }
    }

    /// <summary>A run has one font and one direction. Accents belong to the letter before them, and spaces between words that
    /// run from right to left stay with these.</summary>
    private int EndOfRun(int start, int end, FontFace face, FontWeight weight)
    {
        bool backwards = IsBackwards(start);
        int last = start + LengthAt(start);
        for (int i = last; i < end && text.Plain[i] != '\n'; i += LengthAt(i))
        {
            if (backwards && text.Plain[i] == ' ') continue;
            if (!JoinsLetter(i) && (IsBackwards(i) != backwards || FaceAt(i, weight) != face)) break;
            last = i + LengthAt(i);
        }
        return last;
    }

    private void Shape(int start, int end, FontFace face, float size, int lookIndex)
    {
        Buffer buffer = fonts.ShapingBuffer;
        buffer.ClearContents();
        buffer.AddUtf16(text.Plain, start, end - start);
        buffer.GuessSegmentProperties();
        if (fonts.Language is { } language) buffer.Language = language;
        bool backwards = buffer.Direction == Direction.RightToLeft;
        face.Shaping.Shape(buffer);

        float scale = size / face.UnitsPerEm;
        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            int character = (int)infos[i].Cluster;
            // letters of a cluster stay together, and so does a text that runs from right to left
            bool joined = backwards || i > 0 && infos[i - 1].Cluster == infos[i].Cluster;
            GlyphPosition position = positions[i];
            Glyphs.Add(new(face, (ushort)infos[i].Codepoint, size, position.XAdvance * scale,
                new(position.XOffset * scale, position.YOffset * scale), character, lookIndex,
                joined ? LineBreak.None : LineBreaks.Before(text.Plain, character)));
        }
    }

    private FontFace FaceAt(int index, FontWeight weight)
    {
        Rune.DecodeFromUtf16(text.Plain.AsSpan(index), out Rune rune, out _);
        return fonts.FaceFor(rune.Value, weight, width);
    }

    private int LengthAt(int index) => char.IsSurrogatePair(text.Plain, index) ? 2 : 1;

    private bool JoinsLetter(int index) => text.Plain[index] is '\u200D' or (>= '\uFE00' and <= '\uFE0F')
        || char.GetUnicodeCategory(text.Plain[index]) == UnicodeCategory.NonSpacingMark;

    /// <summary>Hebrew, Arabic and their neighbours run from right to left.</summary>
    private bool IsBackwards(int index) =>
        text.Plain[index] is (>= '\u0590' and <= '\u08FF') or (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFE');
}
