using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Layout;

namespace Engine.Text;

/// <summary>A row of glyphs, from <paramref name="First"/> to before <paramref name="End"/>.</summary>
/// <param name="Top">Below the first line's upper edge.</param>
/// <param name="Width">Without spaces at the end.</param>
/// <param name="Shortened">An ellipsis follows.</param>
internal readonly record struct TextLine(int First, int End, float Top, float Width, float Height, float LargestSize, bool Shortened);

/// <summary>A text set in lines. All lengths are those of the shaped text times <see cref="Scale"/>.</summary>
internal sealed class TextBlock
{
    private readonly List<TextLine> lines = [];
    private readonly float lineHeightPerSize;
    private readonly float ellipsisPerSize;

    /// <param name="leastBreak">Lines end at no weaker place.</param>
    public TextBlock(ShapedText text, TextStyle style, float scale, float room, FontFace ellipsisFace, LineBreak leastBreak = LineBreak.InClause)
    {
        (Text, Scale) = (text, scale);
        lineHeightPerSize = style.LineHeight / style.Size;
        EllipsisFace = ellipsisFace;
        ellipsisPerSize = ellipsisFace.Advance('…');
        Break(room / scale, leastBreak);
    }

    public ShapedText Text { get; }

    public float Scale { get; }

    public FontFace EllipsisFace { get; }

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>Of the letters.</summary>
    public float LargestSize { get; private set; }

    /// <summary>A word was longer than a line.</summary>
    public bool HasBrokenWord { get; private set; }

    public bool IsShortened => lines.Exists(line => line.Shortened);

    /// <summary>A line's upper-left corner, from that of the place in which the text lies; y up.</summary>
    public Vector2 CornerOf(in TextLine line, Vector2 place, Anchor align) => new(
        (place.X - line.Width * Scale) * align.Middle.X,
        -(place.Y - Height) * (1 - align.Middle.Y) - line.Top * Scale);

    /// <summary>What was said of the letter at a point, given from the upper-left corner of the place.</summary>
    public Look? LookAt(Vector2 point, Vector2 place, Anchor align)
    {
        foreach (TextLine line in lines)
        {
            Vector2 corner = CornerOf(line, place, align);
            if (point.Y > corner.Y || point.Y <= corner.Y - line.Height * Scale) continue;
            float x = corner.X;
            for (int i = line.First; i < line.End; i++)
            {
                float end = x + Text.Glyphs[i].Advance * Scale;
                if (point.X >= x && point.X < end) return Text.LookOf(Text.Glyphs[i]);
                x = end;
            }
        }
        return null;
    }

    /// <summary>Drops the lines that are too many and ends the last one, and every one that is too long, with an ellipsis.</summary>
    public void Shorten(float room, float height, int mostLines)
    {
        int count = 1;
        float used = lines[0].Height * Scale;
        while (count < lines.Count && count < mostLines && used + lines[count].Height * Scale <= height) used += lines[count++].Height * Scale;
        bool dropped = count < lines.Count;
        lines.RemoveRange(count, lines.Count - count);
        for (int i = 0; i < count; i++)
            if (lines[i].Width * Scale > room || dropped && i == count - 1) lines[i] = Shorten(lines[i], room / Scale);
        Measure();
    }

    private void Break(float room, LineBreak leastBreak)
    {
        List<Glyph> glyphs = Text.Glyphs;
        int first = 0, breakAt = 0;
        float width = 0;
        for (int i = 0; i < glyphs.Count; i++)
        {
            Glyph glyph = glyphs[i];
            if (glyph.Break == LineBreak.Always)
            {
                AddLine(first, i, i);
                (first, breakAt, width) = (i + 1, i + 1, 0);
                continue;
            }
            if (glyph.Break >= leastBreak) breakAt = i;
            width += glyph.Advance;
            if (width <= room || i == first || IsSpace(i)) continue;

            if (breakAt <= first)
            {
                HasBrokenWord = true;
                breakAt = i;
            }
            AddLine(first, breakAt, breakAt);
            first = breakAt;
            i = first - 1; // the rest of the word is measured again, from the start of its line
            width = 0;
        }
        AddLine(first, glyphs.Count, glyphs.Count - 1);
        Measure();
    }

    /// <param name="sizeFrom">An empty line is as high as this glyph.</param>
    private void AddLine(int first, int end, int sizeFrom)
    {
        int visible = end;
        while (visible > first && IsSpace(visible - 1)) visible--;
        float width = 0, size = 0;
        for (int i = first; i < end; i++)
        {
            if (i < visible) width += Text.Glyphs[i].Advance;
            size = Math.Max(size, Text.Glyphs[i].Size);
        }
        if (size == 0) size = sizeFrom >= 0 ? Text.Glyphs[sizeFrom].Size : Text.EmptySize;
        lines.Add(new(first, visible, 0, width, size * lineHeightPerSize, size, false));
    }

    private TextLine Shorten(TextLine line, float room)
    {
        float ellipsis = ellipsisPerSize * line.LargestSize;
        int end = line.End;
        float width = line.Width;
        while (end > line.First && (width + ellipsis > room || IsSpace(end - 1))) width -= Text.Glyphs[--end].Advance;
        return line with { End = end, Width = width + ellipsis, Shortened = true };
    }

    private void Measure()
    {
        Width = Height = LargestSize = 0;
        foreach (ref TextLine line in CollectionsMarshal.AsSpan(lines))
        {
            line = line with { Top = Height / Scale };
            Width = Math.Max(Width, line.Width * Scale);
            Height += line.Height * Scale;
            LargestSize = Math.Max(LargestSize, line.LargestSize * Scale);
        }
    }

    private bool IsSpace(int glyph) => Text.IsSpace(Text.Glyphs[glyph]);
}
