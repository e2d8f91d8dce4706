using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Text;

/// <summary>A letter as it was drawn into the atlas.</summary>
/// <param name="Corner">From the point at which the letter stands to the picture's lower-left corner, in pixels.</param>
internal sealed record DrawnGlyph(Sprite? Sprite, Vector2 Corner);

/// <summary>Letters drawn at the exact size of the screen's pixels, each once for all labels.</summary>
internal sealed class GlyphCache
{
    // a letter may begin between two pixels; large ones look right on whole pixels
    private const float FineBelow = 28, HalvesBelow = 60;
    private const int Border = 1;

    // letters are drawn bolder in light colours and thinner in dark ones; at this grey they are as the font has them
    private static readonly SKColor TrueWeight = new(104, 104, 104);

    private readonly record struct Key(FontFace Face, ushort Id, float Pixels, float Shift);

    private readonly AtlasCache<Key, DrawnGlyph> drawn;

    public GlyphCache()
    {
        var atlas = Stage.Current.Shared<Atlas>();
        drawn = new(atlas, key =>
        {
            Picture? picture = Draw(key.Face, key.Id, key.Pixels, key.Shift, out Vector2 corner);
            return new(picture is null ? null : atlas.Add(picture.Width, picture.Height, picture.Pixels), corner);
        });
    }

    /// <summary>The nearest place at which a letter of this size may begin.</summary>
    public static float Snap(float x, float pixels)
    {
        float steps = pixels < FineBelow ? 4 : pixels < HalvesBelow ? 2 : 1;
        return MathF.Round(x * steps) / steps;
    }

    /// <param name="pixels">The size of the font.</param>
    /// <param name="shift">How far right of a whole pixel the letter begins.</param>
    public DrawnGlyph Get(FontFace face, ushort id, float pixels, float shift) => drawn.Get(new(face, id, pixels, shift));

    /// <summary>Null for letters without a picture, such as the space.</summary>
    internal static Picture? Draw(FontFace face, ushort id, float size, float shift, out Vector2 corner)
    {
        using SKFont font = face.At(size);
        using var paint = new SKPaint { Color = TrueWeight, IsAntialias = true };

        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([id], default, bounds, paint);
        int left = (int)MathF.Floor(bounds[0].Left + shift) - Border, right = (int)MathF.Ceiling(bounds[0].Right + shift) + Border;
        int top = (int)MathF.Floor(bounds[0].Top) - Border, bottom = (int)MathF.Ceiling(bounds[0].Bottom) + Border;
        corner = new(left, -bottom);
        if (bounds[0].IsEmpty) return null;

        using var bitmap = new SKBitmap(new(right - left, bottom - top, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([id], font, [new SKPoint(shift - left, -top)]);
        using SKTextBlob letter = builder.Build()!;
        canvas.DrawText(letter, 0, 0, paint);
        return new(bitmap.Width, bitmap.Height, Pixels.Read(bitmap, isWhite: !face.HasColors));
    }
}
