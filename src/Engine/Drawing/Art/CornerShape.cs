using Engine.Layout;
using SkiaSharp;

namespace Engine.Drawing.Art;

/// <summary>The lower-left corner of a shape; all lengths are pixels.</summary>
/// <param name="Line">The width of a frame; 0 for what is filled.</param>
internal readonly record struct CornerShape(float Radius, float Line, float Blur, bool IsSquare = false)
{
    // what is drawn turned needs a transparent pixel around it
    private const int Border = 1;

    // softer shadows are kept in fewer pixels: nobody sees the difference
    private const float FinestBlur = 12;

    public static CornerShape Filled(float radius) => new(Quarters(radius), 0, 0);

    public static CornerShape Framed(float radius, float width) => new(Quarters(radius), MathF.Round(width), 0);

    public static CornerShape Blurred(float radius, float blur) => new(Quarters(radius), 0, Quarters(blur));

    public CornerPicture Draw(Atlas atlas)
    {
        float scale = Blur > FinestBlur ? FinestBlur / Blur : 1;
        int outside = Border + (int)MathF.Ceiling(Blur * scale * 1.25f);
        int size = outside + (int)MathF.Ceiling(Math.Max(Radius, Line) * scale + Blur * scale * 1.25f) + 1;
        using var bitmap = new SKBitmap(new(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (Blur > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur * scale / 2);

        // the other corners lie far outside the picture
        var area = new SKRect(outside, -3 * size, 4 * size, size - outside);
        using SKRoundRect outer = Rounded(area, Radius * scale);
        if (Line > 0)
        {
            area.Inflate(-Line, -Line);
            using SKRoundRect inner = Rounded(area, Math.Max(0, Radius - Line));
            canvas.DrawRoundRectDifference(outer, inner, paint);
        }
        else canvas.DrawRoundRect(outer, paint);

        Sprite sprite = atlas.Add(size, size, Pixels.Read(bitmap, isWhite: true))
            ?? throw new InvalidOperationException($"A corner of {size} pixels is larger than the atlas");
        return new(sprite, outside / scale, (size - 1) / scale, scale);
    }

    private SKRoundRect Rounded(SKRect area, float radius) => new(area, IsSquare ? 0 : radius);

    // a length that changes in motion must not make a picture for every hair
    private static float Quarters(float length) => MathF.Round(length * 4) / 4;
}

/// <param name="Outside">How far the picture reaches beyond the shape, in pixels of the screen.</param>
/// <param name="Size">Without the last row and column, which are stretched.</param>
/// <param name="Scale">Pixels of the picture for a pixel of the screen.</param>
internal sealed record CornerPicture(Sprite Sprite, float Outside, float Size, float Scale)
{
    /// <summary>The texture coordinates for one of nine parts; the right and upper corners are mirrored.</summary>
    public Rect Part(int column, int row, float width, float height)
    {
        float page = Sprite.Texture.Width;
        (float left, float right) = Along(column, width * Scale);
        (float bottom, float top) = Along(row, height * Scale);
        return Rect.FromEdges(
            (Sprite.Area.X + left) / page, (Sprite.Area.Y + bottom) / page, (Sprite.Area.X + right) / page, (Sprite.Area.Y + top) / page);
    }

    private (float From, float To) Along(int part, float length) => part switch
    {
        0 => (0, length),
        1 => (Sprite.Area.Width - 0.5f, Sprite.Area.Width - 0.5f),
        _ => (length, 0),
    };
}
