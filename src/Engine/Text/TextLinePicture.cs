/*
 * Sets a text in a single line with TextFitter and copies its letters into a new transparent
 * picture. Draw moves a pen along the glyphs of that line, and AddLetter has GlyphCache draw each
 * one afresh and lays it at the pen. Heights count up from the lowest row.
 */
using System.Numerics;
using Engine.Drawing.Art;
using Engine.Scene;

namespace Engine.Text;

/// <summary>One line of text as a white picture of its own, for what is no label.</summary>
public static class TextLinePicture
{
    /// <summary>Tags are text. A line that is too long becomes narrower, and at last ends with an ellipsis.</summary>
    /// <param name="style">Its sizes are pixels.</param>
    public static Picture Draw(string text, TextStyle style, float mostWidth)
    {
        var fitter = new TextFitter(new MarkedText(text, readsTags: false, Stage.Current.Shared<TextTags>()), style, Stage.Current.Shared<Fonts>());
        // With the style's own size as the smallest, only narrower widths are tried and the scale
        // stays 1, so sizes and advances below need no scaling.
        TextBlock block = fitter.Fit(new(mostWidth, float.PositiveInfinity, false, 1, style.Size));
        TextLine line = block.Lines[0];
        int width = Math.Max(1, (int)MathF.Ceiling(block.Width)), height = Math.Max(1, (int)MathF.Ceiling(line.Height));
        var picture = new Picture(width, height, new byte[width * height * 4]);
        Array.Fill<byte>(picture.Pixels, 255);
        for (int alpha = 3; alpha < picture.Pixels.Length; alpha += 4) picture.Pixels[alpha] = 0;

        // Centres ascent and descent in the line and gives the height of the baseline: for height
        // 30 and size 20, (30 - 0.776 * 20) / 2 = 7.24, so row 7.
        var pen = new Vector2(0, MathF.Round((line.Height - (OpenSans.Ascent - OpenSans.Descent) * line.LargestSize) / 2));
        for (int i = line.First; i < line.End; i++)
        {
            Glyph glyph = block.Text.Glyphs[i];
            if (glyph.Face is not null) AddLetter(picture, glyph.Face, glyph.Id, glyph.Size, pen + glyph.Offset);
            pen.X += glyph.Advance;
        }
        if (line.Shortened) AddLetter(picture, block.EllipsisFace, block.EllipsisFace.GlyphOf('…'), line.LargestSize, pen);
        return picture;
    }

    private static void AddLetter(Picture line, FontFace face, ushort id, float size, Vector2 place)
    {
        // At 12.3 the letter is drawn with a shift of 0.3 and placed from column 12.
        float whole = MathF.Floor(place.X);
        if (GlyphCache.Draw(face, id, size, place.X - whole, out Vector2 corner) is not { } letter) return;
        (int left, int bottom) = ((int)(whole + corner.X), (int)MathF.Round(place.Y + corner.Y));
        for (int y = Math.Max(0, -bottom); y < Math.Min(letter.Height, line.Height - bottom); y++)
            for (int x = Math.Max(0, -left); x < Math.Min(letter.Width, line.Width - left); x++)
            {
                Span<byte> from = letter.Pixels.AsSpan((y * letter.Width + x) * 4, 4);
                Span<byte> to = line.Pixels.AsSpan(((bottom + y) * line.Width + left + x) * 4, 4);
                // The stronger alpha wins, so the empty border of a letter can't wipe out its
                // neighbour.
                if (from[3] > to[3]) from.CopyTo(to);
            }
    }
}
